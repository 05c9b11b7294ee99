/*
 * Draws one bill as a scrolling column whose order, switches and per-section settings come from
 * the tenant's configuration. The route params yield a bill id, the id drives a dispatch, and the
 * record that arrives in the store is mapped into table data and chart data. All of this is
 * gathered in a single props object for the sections, so their presses reach the store and the
 * navigator through the callbacks made here. The chosen view, list or chart, is local state that
 * helps decide which sections exist.
 */
import { useCallback, useLayoutEffect, useMemo, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { QVLoading } from '@kit'

import { DownloadDialog } from '@app/components/bills/DownloadDialog'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { getRequestReview } from '@app/components/storeReview'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import type { BillDetailsRecord } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { isEmpty } from '@common/collections'

import { dataMapper } from './mapping'
import { getComponents } from './sections'
import { type DetailTypeId, detailTypes, FLAT_DETAIL, type SectionProps } from './types'

/**
 * One shared object keeps the memo on the mapped data valid; a fresh {} on each render would count
 * as a new record every time.
 */
const NO_RECORD: Partial<BillDetailsRecord> = {}

/** A bill as the tenant's column of sections. */
export function BillDetails({ navigation, route }: ScreenProps<'BillDetails'>) {
  const { externalId: named, period } = route.params ?? {}
  // An explicit id wins over the one inside a period. A period given as text, such as '202606',
  // carries no id, so without externalId nothing is loaded.
  const externalId = named ?? (typeof period === 'object' ? period.bill_external_id : undefined)
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  // The stored record stays inside `bill`, which leaves the name billDetails free for the guarded
  // value below, the one that the sections get.
  const { billDetailsError, billDetailsLoading, ...bill } = useAppSelector((state) => state.bill)
  // After a failure, or without a bill to load, the store still holds the one that was looked at before.
  const billDetails = billDetailsError || !externalId ? NO_RECORD : bill.billDetails
  const [selected, setSelected] = useState<DetailTypeId>(FLAT_DETAIL)
  const { graph, table } = useMemo(() => dataMapper(billDetails), [billDetails])

  // Changes only with the id or dispatch, so the effect runs on mount and again when the route
  // names another bill. Sections get the same function for a retry.
  const load = useCallback(() => {
    if (externalId) void dispatch(billActions.getBillDetails(externalId))
  }, [dispatch, externalId])
  // Asked for before anything is drawn.
  useLayoutEffect(load, [load])

  const handleDownloadBill = () => {
    // Without a record, as after a failed load, the id from the route is used and the download
    // goes out with external_id as its only field.
    const external_id = billDetails.external_id ?? externalId
    if (!account || !external_id) return
    const successCallback = () => getRequestReview(dispatch, preferences ?? {})
    void dispatch(billActions.downloadBill(account, { ...billDetails, external_id }, { successCallback }))
  }
  const handleGoToRechargeWorkflow = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_RECARGAR)
    navigation.navigate(ROUTES.RechargeWorkflow)
  }
  const handleGoToSmartBill = () => {
    // Only an explicit false refuses here; a permission that is null or undefined lets the press
    // through.
    if (!account || !externalId || account.can_view_smart_bill === false) return
    const options = { trackAccessToSmartBillSection: true }
    void dispatch(billActions.initSmartBillFlow(externalId, account.client_number, navigation, options))
  }

  // An empty record counts as an error too, so a screen opened without a bill id has error set.
  // onRefresh is undefined in that case, because load would do nothing. For the way to the
  // histories one permission of the two is enough, and while there is no account it counts as
  // given.
  const section: SectionProps = {
    billDetails,
    billDataTable: table,
    billDataGraph: graph,
    error: billDetailsError || isEmpty(billDetails),
    onRefresh: externalId ? load : undefined,
    canGoToBillsAndPayments:
      account?.can_view_bill_history !== false || account?.can_view_payment_history !== false,
    canDownloadBills: account?.can_download_bill,
    options: detailTypes,
    selected,
    onPress: setSelected,
    handleDownloadBill,
    handleInitPaymentFlow: () => void dispatch(paymentActions.initPaymentFlow()),
    handleGoToBillsAndPayments: () => navigation.navigate(ROUTES.BillsAndPaymentsList),
    handleGoToRechargeWorkflow,
    handleGoToSmartBill,
  }
  const components = getComponents(billDetails, selected)

  return (
    <QVErrorBoundary>
      <QVLoading loading={Boolean(billDetailsLoading)} style={styles.screen}>
        <SafeAreaView
          edges={['bottom', 'left', 'right']}
          style={[styles.screen, { backgroundColor: AppColors.light02 }]}
        >
          <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
            {UtilityConfiguration.billDetails.parameters.layouts.map(({ name, enabled, configuration }) => {
              // A name that the map lacks draws nothing, whether it is unknown or its section does
              // not apply to this bill. A layout without `enabled` counts as switched on.
              const Section = enabled === false ? undefined : components.get(name)
              return Section ? <Section key={name} {...section} {...configuration} /> : null
            })}
          </ScrollView>
          <DownloadDialog />
        </SafeAreaView>
      </QVLoading>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, marginHorizontal: 16, paddingVertical: 20 },
})
