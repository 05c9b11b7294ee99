/*
 * Lists the claims or procedures of the current account without pages. On focus it requests the
 * filed forms in every status and, where enabled, the workflow responses; both are joined and
 * narrowed to the wanted status while rendering. The account selector sits above the loading area,
 * so it stays in place while an account change reloads the list.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'

import { getRequestReview } from '@app/components/storeReview'
import { AppColors } from '@app/components/theme/colors'
import { IS_PROD } from '@app/config/environment'
import { AccountSelector } from '@app/navigation/TopBar/AccountSelector'
import { actionCreators } from '@app/store/forms/actions'
import { shouldShowWithoutData } from '@app/store/forms/formTypes'
import { hasStatus, selectResponses } from '@app/store/forms/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { isWorkflowEnabled, selectWorkflowResponses } from '@app/store/workflows/selectors'
import { QVLoading } from '@kit'

import { NothingListed } from './NothingListed'
import type { ListParams } from './params'
import { ResponseList } from './ResponseList'

/** The claims or procedures of the current account: those in progress, the closed ones, or all. */
export function WholeList({ formStatus, formType }: ListParams) {
  const dispatch = useAppDispatch()
  const { accounts, changeAccountAndViewLoading, currentAccount, loadingGetAccount, loadingGetAccounts } =
    useAppSelector((state) => state.account)
  const accountId = currentAccount?.id
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const filed = useAppSelector((state) => selectResponses(state, formType))
  const begun = useAppSelector((state) => selectWorkflowResponses(state, formType))
  // Waits for both sources, so that the list isn't shown with one of them and then grows.
  const isLoading = useAppSelector(
    ({ forms, workflows }) => forms[`${formType}FormResponsesLoading`] || workflows.workflowResponsesLoading,
  )
  const hasFailed = useAppSelector(({ forms }) => forms[`${formType}FormResponsesError`] !== null)
  // Without an account, loading depends on the type: it goes ahead just where
  // shouldShowWithoutData answers false.
  const isAllowed = accountId !== undefined || !shouldShowWithoutData(formType, [])

  // Serves focus, pull to refresh and retry. A change of account makes a new function, which
  // useFocusEffect runs while the screen is in front, so switching accounts reloads by itself.
  const reload = useCallback(() => {
    if (!isAllowed) return
    // The status is left undefined on purpose of the filter further down: one answer serves the
    // open, the closed and the full list.
    void dispatch(
      actionCreators.getFormResponses(formType, accountId, undefined, {
        quiet: true,
        successCallback: () => getRequestReview(dispatch, preferences),
      }),
    )
    // Workflows are requested outside production, for an enabled type and with an account; failing
    // one of these, the filed forms are still read.
    if (!IS_PROD && isWorkflowEnabled(formType) && accountId !== undefined)
      void dispatch(workflowsActionCreators.getWorkflowResponses(accountId))
  }, [accountId, dispatch, formType, isAllowed, preferences])
  useFocusEffect(reload)

  // Filed forms come before workflows, and the status filter applies to both. If 3 are filed and 2
  // begun but none matches, the empty state is shown.
  const shown = [...filed, ...begun].filter(hasStatus(formStatus))

  return (
    <>
      {accounts.length > 0 ? (
        <View style={[styles.account, { backgroundColor: AppColors.actionNeutral05 }]}>
          <AccountSelector />
        </View>
      ) : null}
      <QVLoading
        loading={
          isLoading ||
          loadingGetAccount ||
          Boolean(loadingGetAccounts) ||
          Boolean(changeAccountAndViewLoading)
        }
        style={styles.screen}
      >
        {shown.length === 0 ? (
          <NothingListed hasFailed={hasFailed} status={formStatus} type={formType} onRetry={reload} />
        ) : (
          <ResponseList responses={shown} type={formType} onRefresh={reload} />
        )}
      </QVLoading>
    </>
  )
}

/**
 * The screen style lets the loading area, and the list or message in it, take the height left
 * under the selector.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  account: { paddingHorizontal: 16, paddingBottom: 12 },
})
