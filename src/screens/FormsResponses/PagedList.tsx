/*
 * Lists claims or procedures page by page, leaving the narrowing of filed forms to the backend. A
 * load on focus sends account, status and page size; the answer returns through the forms state,
 * with page information that drives the paginator. Responses of workflows are read separately and
 * put after the filed ones. An empty result goes to NothingListed, the rest to ResponseList.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { Paginator } from '@app/components/Paginator'
import { COMMON_PAGES_SIZE } from '@app/components/Paginator/pages'
import { getRequestReview } from '@app/components/storeReview'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators } from '@app/store/forms/actions'
import { hasStatus, selectResponses } from '@app/store/forms/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { isWorkflowEnabled, selectWorkflowResponses } from '@app/store/workflows/selectors'
import { QVButton, QVLoading } from '@kit'

import { NothingListed } from './NothingListed'
import type { ListParams } from './params'
import { ResponseList } from './ResponseList'

/**
 * A filter that isn't set isn't an array and counts as 0.
 */
const countOf = (value: unknown) => (Array.isArray(value) ? value.length : 0)

/** One page at a time, as the backend narrows and counts them. */
export function PagedList({ formStatus, formType }: ListParams) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const { groupExternalKeys, scopes, selectedAccounts } = useAppSelector(
    (state) => state.account.procedureFilters,
  )
  const filed = useAppSelector((state) => selectResponses(state, formType))
  const begun = useAppSelector((state) => selectWorkflowResponses(state, formType))
  // Just the workflow responses are filtered here; for the filed ones the status already went with
  // the request.
  const responses = [...filed, ...begun.filter(hasStatus(formStatus))]
  const listed = useAppSelector(({ forms }) => forms[`${formType}FormResponses`])
  const loading = useAppSelector(({ forms }) => forms[`${formType}FormResponsesLoading`])
  const hasFailed = useAppSelector(({ forms }) => forms[`${formType}FormResponsesError`] !== null)
  const [pageSize, setPageSize] = useState(COMMON_PAGES_SIZE[0].value)

  // Without a page number the request leaves the page open, as on focus, refresh and retry. A new
  // page size, status or account makes a new load, and the focus effect below then runs it, so
  // setPageSize needs no request of its own.
  const load = useCallback(
    (pageNumber?: number) =>
      void dispatch(
        actionCreators.getFormResponses(formType, accountId, formStatus, {
          pageNumber,
          pageSize,
          quiet: true,
          successCallback: () => getRequestReview(dispatch, preferences),
        }),
      ),
    [accountId, dispatch, formStatus, formType, pageSize, preferences],
  )
  // Wrapped so that load is called without a page number and nothing is returned as a cleanup.
  useFocusEffect(useCallback(() => load(), [load]))
  useFocusEffect(
    useCallback(() => {
      // Workflow responses are asked for by account, so without one there is nothing to request.
      if (isWorkflowEnabled(formType) && accountId !== undefined)
        void dispatch(workflowsActionCreators.getWorkflowResponses(accountId))
    }, [accountId, dispatch, formType]),
  )

  // The store may hold a plain array, which has no page information; the total is then the count
  // of filed forms.
  const pages = Array.isArray(listed) ? undefined : listed.meta?.pages_information
  // Two group keys and one account show as 3 on the button.
  const filters = countOf(groupExternalKeys) + countOf(selectedAccounts)
  const hasList = responses.length > 0
  const total = pages?.total_count ?? filed.length

  // A count of 0 is turned into undefined, and the icon takes its place.
  const filterButton = (
    <QVButton
      count={filters || undefined}
      Icon={filters ? undefined : 'IconFilter'}
      size="large"
      variant="semitransparent"
      onPress={() => navigation.navigate(ROUTES.ProceduresFilter)}
    >
      {t('CustomerSupport:filterProcedures')}
    </QVButton>
  )
  // The total is compared with the first page size, not the chosen one. If that first size were
  // 10, then 15 forms shown 20 at a time would still have the paginator, and the size could be
  // changed back. Its pages count from 0, so current_page 3 becomes 2 and a missing one 0. With an
  // empty list the filter button stays while filters or scopes are set, so a filter that hides
  // everything can be undone.
  return (
    <QVLoading loading={loading} style={styles.screen}>
      {hasList ? (
        <ResponseList
          footer={
            total > COMMON_PAGES_SIZE[0].value ? (
              <Paginator
                disabledNextPage={!pages?.next_page}
                disabledPrevPage={!pages?.prev_page}
                itemsToShow={pageSize}
                pageLenght={total}
                selectedPage={(pages?.current_page ?? 1) - 1}
                onChangePageSize={setPageSize}
                onGoToNextPage={() => load(pages?.next_page ?? undefined)}
                onGoToPrevPage={() => load(pages?.prev_page ?? undefined)}
              />
            ) : null
          }
          header={filterButton}
          responses={responses}
          type={formType}
          onRefresh={() => load()}
        />
      ) : (
        <View style={styles.screen}>
          {filters || scopes ? <View style={styles.filter}>{filterButton}</View> : null}
          <NothingListed
            hasFailed={hasFailed}
            icon="IconFileSearch"
            status={formStatus}
            type={formType}
            onRetry={() => load()}
          />
        </View>
      )}
    </QVLoading>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, filter: { padding: 16 } })
