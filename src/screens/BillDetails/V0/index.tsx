/*
 * Fetches a bill and shows it as a list or as a chart, with a toggle between the two. The bill's
 * id comes from the route, the result arrives through the store, and the views read it from there
 * or get it passed on. The toggle and the chart need a period, so without one only the list can be
 * shown.
 */
import { useCallback, useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { QVLoading } from '@kit'

import { ChartDetails } from '@app/components/charts/ChartDetails'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isEmpty } from '@common/collections'

import { CHART_DETAIL, type DetailType, detailTypes } from './detailTypes'
import { DetailToggle } from './DetailToggle'
import { FlatDetails } from './FlatDetails'
import { getCurrentPeriod } from './period'

/** What a bill is made of, as a list or as a chart. */
export function BillDetails({ route }: ScreenProps<'BillDetails'>) {
  // The route may bring a bill, a period or neither. A period that is not an object is ignored,
  // and the bill's own id goes before the one in the period.
  const { bill, period: routePeriod } = route.params ?? {}
  const chosenPeriod = typeof routePeriod === 'object' ? routePeriod : undefined
  const billId = bill?.external_id ?? chosenPeriod?.bill_external_id

  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const smartBill = useAppSelector((state) => state.bill.smartBill)
  const isLoading = useAppSelector((state) => state.bill.smartBillLoading)
  const hasFailed = useAppSelector((state) => Boolean(state.bill.smartBillError))
  const [detailType, setDetailType] = useState<DetailType>(detailTypes[0])

  // The void matters: an effect may return only a cleanup function or nothing, and load is passed
  // to the effect directly. A new billId makes a new load and so a new fetch.
  const load = useCallback(() => void dispatch(billActions.getSmartBill(billId)), [dispatch, billId])
  // Asked for before anything is drawn: the store still holds the bill that was looked at before.
  useLayoutEffect(load, [load])

  // A failure counts as missing even if the store still has a bill. Only a failure offers a retry;
  // an empty bill does not.
  const isMissing = hasFailed || isEmpty(smartBill)
  // A period from the route is used at once, also while loading. Otherwise it is derived from the
  // bill, but only after loading has ended, so that it is not taken from the previous bill.
  const period = chosenPeriod ?? (isLoading || isMissing ? undefined : getCurrentPeriod(smartBill))

  return (
    <QVErrorBoundary>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
        showsVerticalScrollIndicator={false}
        style={{ backgroundColor: AppColors.light01 }}
      >
        {period ? <DetailToggle options={detailTypes} selected={detailType} onPress={setDetailType} /> : null}
        <QVLoading loading={isLoading} style={styles.loading}>
          <NoResultsWrapper error={isMissing} onRefresh={hasFailed ? load : undefined}>
            {period && detailType.id === CHART_DETAIL ? (
              <ChartDetails period={period} smartBill={smartBill} />
            ) : (
              <FlatDetails status={bill?.status} />
            )}
          </NoResultsWrapper>
        </QVLoading>
      </ScrollView>
    </QVErrorBoundary>
  )
}

/**
 * The content grows to at least the height of the screen, which gives the loading area, with flex
 * 1, room to fill.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, padding: 16 },
  loading: { flex: 1 },
})
