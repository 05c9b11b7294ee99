/*
 * Loads the meter's data and the projections made since the last billed period, and draws the tab
 * from the newest of them. Both the button and the cards without a bill open the same reading
 * sheet. A submitted reading is sent off to be projected, after which the history is fetched
 * again, and the new projection reaches the chart and the cards through the store.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { METRICS, type RecordToRead } from '@app/services/consumptionTypes'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel, QVLoading, Surface } from '@kit'

import { PROJECTION } from '../tabs'
import { ExpectedBill } from './ExpectedBill'
import { ProjectionCard } from './ProjectionCard'
import { ProjectionChart } from './ProjectionChart'
import { ReadingSheet } from './ReadingSheet'

/**
 * Looked up once, when the module loads. If the tab or its energy series isn't configured, the
 * chart gets an empty list.
 */
const tab = UtilityConfiguration.consumption.parameters.tabs.find(({ value }) => value === PROJECTION)
const series = tab?.parameters?.tabs?.find(({ metric }) => metric === METRICS.ENERGY)?.data ?? []

/** What the running period is going to come to, by every reading that was given in it. */
export function Projection() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const accountId = account?.id
  const {
    consumptionProjectionHistory: history,
    consumptionProjectionHistoryLoading,
    consumptionProjectionLoading,
    meterInfoError,
  } = useAppSelector((state) => state.consumption)
  /** The running period begins where the newest billed one ends. */
  const billedUntil = useBilledPeriods().periods[0]?.period_ended_on
  const [isReading, setIsReading] = useState(false)
  // The account whose meter request has come back. The store's error may still be that of the
  // previous account, so it is trusted only when this id matches the current one.
  const [answeredFor, setAnsweredFor] = useState<number>()

  useEffect(() => {
    if (account)
      void dispatch(consumptionActions.getMeterInfo(account)).then(() => setAnsweredFor(account.id))
  }, [account, dispatch])
  // Waits for both the account and the end of its newest billed period. The cleanup empties the
  // history when either changes or the screen goes away, so that one account's projections aren't
  // shown under another.
  useEffect(() => {
    if (accountId === undefined || !billedUntil) return
    void dispatch(consumptionActions.getAccountConsumptionProjectionHistory(accountId, billedUntil))
    return () => void dispatch(consumptionActions.cleanConsumptionProjectionHistory())
  }, [accountId, billedUntil, dispatch])

  // Nothing can be projected for a meter that isn't known.
  const isUseless = answeredFor === accountId && Boolean(meterInfoError)
  // Leaving is a side effect and has to wait until the render is done.
  useEffect(() => {
    if (isUseless) navigation.goBack()
  }, [isUseless, navigation])

  // Closes the sheet first and then awaits the projection before anything is fetched, because the
  // screen draws from the history and an earlier request could miss the new entry.
  const project = async ({ last_reading = 0, last_reading_at = '' }: RecordToRead, reading: number) => {
    setIsReading(false)
    if (accountId === undefined) return
    await dispatch(
      consumptionActions.getConsumptionProjection(accountId, last_reading, last_reading_at, reading, 'v2'),
    )
    // Without a billed period there is no start date to ask from, just as in the effect above.
    if (billedUntil)
      await dispatch(consumptionActions.getAccountConsumptionProjectionHistory(accountId, billedUntil))
  }

  // The history runs from oldest to newest, so the last entry is the latest projection. It is
  // undefined when the history is empty, which selects the empty state below.
  const projection = history.at(-1)
  // Shared by the empty state and the filled one, which show it in different places.
  const button = (
    <QVButton colorTheme="primary" size="large" onPress={() => setIsReading(true)}>
      {t('ProjectionHistory:projectionGenerate')}
    </QVButton>
  )

  return (
    <QVLoading
      loading={Boolean(consumptionProjectionLoading || consumptionProjectionHistoryLoading)}
      style={styles.tab}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {projection ? (
          <View style={styles.block}>
            <QVLabel variant="title3" weight="medium">
              {t('ProjectionHistory:title')}
            </QVLabel>
            <QVLabel colorTheme="gray">{t('ProjectionHistory:subtitle')}</QVLabel>
            {button}
          </View>
        ) : (
          <Surface style={[styles.block, styles.empty]}>
            <QVLabel variant="title3" weight="medium">
              {t('ProjectionHistory:noResults')}
            </QVLabel>
            <QVLabel colorTheme="gray" style={styles.centered}>
              {`${t('ProjectionHistory:noResultsSubtitle1')} ${t('ProjectionHistory:noResultsSubtitle2')}`}
            </QVLabel>
            {button}
          </Surface>
        )}
        {projection ? <ProjectionChart history={history} series={series} /> : null}
        <ProjectionCard projection={projection} />
        <ExpectedBill projection={projection} tab={tab} onMissing={() => setIsReading(true)} />
      </ScrollView>
      <ReadingSheet
        visible={isReading}
        onClose={() => setIsReading(false)}
        onRead={(record, reading) => void project(record, reading)}
      />
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  block: { gap: 12 },
  empty: { alignItems: 'center', padding: 24, borderRadius: 8 },
  centered: { textAlign: 'center' },
})
