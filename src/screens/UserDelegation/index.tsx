/*
 * Lets the customer tick accounts and name one person who gets access to them. The accounts in the
 * store are narrowed to those that can be delegated, the form returns the ticked ids, and these
 * are turned back into accounts for a single request. Loading the accounts replaces the whole
 * screen, whereas sending only affects the wrapper around the form.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { DelegationForm, type DelegationValues } from '@app/components/accounts/delegation/DelegationForm'
import { formatValues, isDelegable } from '@app/components/accounts/delegation/request'
import { FormLoading } from '@app/components/auth/FormLoading'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as delegationActions } from '@app/store/delegation/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

/** Delegates several accounts to one person, all on one screen. */
export function UserDelegation() {
  const held = useAppSelector((state) => state.account.accounts)
  const isLoading = useAppSelector((state) => state.account.loadingGetAccounts)
  const isSending = useAppSelector((state) => state.delegation.delegateLoading)
  const accounts = useMemo(() => held.filter(isDelegable), [held])
  const dispatch = useAppDispatch()
  const { top } = useSafeAreaInsets()

  // The form holds ids, the request needs accounts. Filtering keeps the order of the list and
  // drops ids that are no longer in it: with accounts 4, 7 and 9 and ticks 9 and 4, the request
  // gets 4 and 9.
  const send = ({ accounts: ticked = [], ...values }: DelegationValues) => {
    const chosen = accounts.filter(({ id }) => ticked.includes(id))
    // Nothing ticked ends in a message, and no request goes out.
    if (chosen.length === 0) dispatch(snackbar.displayError(t('UserDelegation:noAccounts')))
    else void dispatch(delegationActions.createDelegation(formatValues(values, chosen)))
  }

  // Checked before the empty list, which would otherwise claim that there are no accounts while
  // they are still on their way.
  if (isLoading) return <LoadingRender />
  // Also true when the customer has accounts but none of them can be delegated.
  if (accounts.length === 0) {
    return (
      <NoResults
        message={t('UserDelegation:messageNoAccounts')}
        onRefresh={() => void dispatch(accountActions.getAccounts())}
        style={{ flex: 1 }}
      />
    )
  }
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <FormLoading loading={isSending}>
        <DelegationForm accounts={accounts} onSubmit={send} />
      </FormLoading>
    </View>
  )
}
