/*
 * Lists the forms of one type that the customer filed, either for one account or without any, and
 * narrows them by status. On focus, and when the chosen owner changes, load requests the owner's
 * forms and the store receives them. The status is applied locally with the predicates from
 * getStatuses, so changing it needs no request. The filtered list then goes through usePager,
 * whose pages the list shows, and both selects restart that pager.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { usePager } from '@app/components/Paginator/usePager'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { getRequestReview } from '@app/components/storeReview'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { NothingListed } from '@app/screens/FormsResponses/NothingListed'
import { ResponseList } from '@app/screens/FormsResponses/ResponseList'
import { actionCreators } from '@app/store/forms/actions'
import { FORM_SCOPES } from '@app/store/forms/formTypes'
import { selectResponses } from '@app/store/forms/selectors'
import type { ListedType } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading, QVSelect } from '@kit'

import { ALL, getStatuses } from './statuses'

declare module '@app/navigation/params' {
  interface RouteParams {
    GeneratedForms: { formType: ListedType; title: string }
  }
}

/**
 * Sent as the page size of the single request. No further page is requested here, so the status
 * filter and the pager work on at most what this one brings.
 */
const WHOLE_LIST = 1000

/** What the customer filed without an account. */
const USER_FORM = 'userForm'

/** Everything that the customer has filed of one kind, account by account. */
export function GeneratedForms({ route }: ScreenProps<'GeneratedForms'>) {
  const { formType } = route.params
  const dispatch = useAppDispatch()
  const { accounts, currentAccount } = useAppSelector((state) => state.account)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const responses = useAppSelector((state) => selectResponses(state, formType))
  // The store keeps loading and error state per form type under composed keys: claim reads
  // claimFormResponsesLoading and claimFormResponsesError.
  const loading = useAppSelector(({ forms }) => forms[`${formType}FormResponsesLoading`])
  const hasFailed = useAppSelector(({ forms }) => forms[`${formType}FormResponsesError`] !== null)
  // Holds either a numeric account id or the USER_FORM marker. The type of the value tells them
  // apart in load, so account ids must stay numbers.
  const [owner, setOwner] = useState<number | string>(currentAccount?.id ?? USER_FORM)
  const [status, setStatus] = useState(ALL)

  const load = useCallback(() => {
    const accountId = typeof owner === 'number' ? owner : undefined
    // For USER_FORM the id is undefined and no account is found, so the request below carries no
    // client number and the user scope. With an account found, it carries that one client number
    // and the account scope.
    const owned = accounts.find(({ id }) => id === accountId)
    void dispatch(
      actionCreators.getFormResponses(formType, accountId, ALL, {
        // Narrowed by this screen's own questions, and whole: its statuses are finer than the backend's.
        filter: {
          client_numbers: owned ? [owned.client_number] : [],
          group_external_keys: [],
          scopes: [owned ? FORM_SCOPES.ACCOUNT : FORM_SCOPES.USER],
        },
        pageSize: WHOLE_LIST,
        quiet: true,
        successCallback: () => getRequestReview(dispatch, preferences),
      }),
    )
  }, [accounts, dispatch, formType, owner, preferences])
  // Runs load on focus and again while focused when load gets a new identity, which is how another
  // owner triggers a request. Without useCallback, each render would send one.
  useFocusEffect(load)

  const statuses = getStatuses(formType)
  // A status that isn't among the choices has no predicate, and then nothing passes the filter
  // below.
  const includes = statuses.find(({ value }) => value === status)?.includes
  // Without an account, responses that name one are dropped. With an account, the id isn't
  // compared here: the request has already narrowed the responses to it.
  const found = responses.filter(
    (response) => (owner !== USER_FORM || response.account_id === undefined) && includes?.(response),
  )
  const { pager, restart, shown } = usePager(found)

  const noAccount = t(
    formType === 'claim' ? 'GeneratedForms:claimsForUser' : 'GeneratedForms:proceduresForUser',
  )
  return (
    <QVErrorBoundary>
      <View style={styles.filters}>
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          clearable={false}
          options={[
            { label: noAccount, value: USER_FORM },
            ...accounts.map(({ address, client_number, id }) => ({
              label: `${client_number} - ${address}`,
              value: id,
            })),
          ]}
          title={t('GeneratedForms:account')}
          value={owner}
          onChange={(next) => {
            // A cleared select falls back to no account. The status goes back to all, and the
            // pager restarts because the new owner's list may have fewer pages than the one being
            // read.
            setOwner(next ?? USER_FORM)
            setStatus(ALL)
            restart()
          }}
        />
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          clearable={false}
          options={statuses.map(({ label, value }) => ({ label, value }))}
          title={t('GeneratedForms:status')}
          value={status}
          onChange={(next) => {
            // Filters what is already loaded, so no request follows; the pager restarts since the
            // narrower list may not reach the current page.
            setStatus(next ?? ALL)
            restart()
          }}
        />
      </View>
      <QVLoading loading={loading} style={styles.screen}>
        {found.length === 0 ? (
          <NothingListed hasFailed={hasFailed} status="all" type={formType} onRetry={load} />
        ) : (
          <ResponseList footer={pager} responses={shown} type={formType} onRefresh={load} />
        )}
      </QVLoading>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Beside each other, an address would be cut off.
  filters: { gap: 8, padding: 16, paddingBottom: 0 },
})
