import { NoResults, type NoResultsProps } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

type Props = Pick<NoResultsProps, 'message' | 'style'>

/** Where a screen has no account to work on: there is none, or they couldn't be loaded, which says nothing of that. */
export function NoAccounts({ message = t('AccountsList:messageNoAccounts'), style }: Props) {
  const hasFailed = useAppSelector((state) => Boolean(state.account.getAccountsError))
  const dispatch = useAppDispatch()
  return hasFailed ? (
    <NoResults
      message={t('AccountOptions:messageNoAccountsError')}
      onRefresh={() => void dispatch(accountActions.getAccounts())}
      style={style}
    />
  ) : (
    <NoResults message={message} style={style} />
  )
}
