/*
 * Shows billed gas consumption as one bar for each period, with a drawer for the period that is
 * pressed. The effect asks the store for the periods of the current account, useBilledPeriods
 * delivers them, and toPosition turns each into a chart position. The selection is held as the
 * period's text and looked up in the current list, so chart and drawer read the same records.
 */
import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { ConceptChart } from '@app/components/charts/ConceptChart'
import { Legend } from '@app/components/charts/ConceptChart/Legend'
import { BarSwatch, YEAR_FILLS, yearGradients } from '@app/components/charts/ConceptChart/yearFills'
import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { DATE_FORMATS } from '@app/components/dates'
import { DrawerTitle } from '@app/components/DrawerTitle'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import type { BilledPeriod } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVDetailDrawer, QVLabel, QVLoading, QVRoundView } from '@kit'

import { DrawerContentItem } from './DrawerContent'

const BAR_WIDTH = 30
const HEIGHT = 300

/** The gas tenant writes the year first. */
const writePeriod = ({ period }: BilledPeriod) => `${String(period).slice(2, 4)}/${String(period).slice(4)}`

/**
 * The check comes first because dayjs(undefined) stands for the present moment, so a missing date
 * would be written as today. Null and an empty string give an empty text too.
 */
const writeDay = (day?: string | null) => (day ? dayjs(day).format(DATE_FORMATS.DAY_MONTH_YEAR) : '')

/**
 * Measured against the device's clock, not against the newest period. Early in January, before a
 * bill of the new year exists, all bars have the colour of the last year; so do bars that are
 * older still.
 */
const isOfThisYear = ({ period }: BilledPeriod) => String(period).startsWith(dayjs().format('YYYY'))

/**
 * A period without consumption has no value for its bar, while the description reads it as 0. A
 * consumption of 0 is kept as a value, since ?? replaces only null and undefined.
 */
const toPosition = (period: BilledPeriod) => {
  // Takes the digits apart by position: 202601 becomes "26/01". This expects four digits for the
  // year, followed by the rest of the period.
  const label = writePeriod(period)
  return {
    key: String(period.period),
    label,
    description: `${label}: ${period.consumption ?? 0} ${period.consumption_unit}`,
    stacks: [
      [
        {
          value: period.consumption ?? undefined,
          fill: isOfThisYear(period) ? YEAR_FILLS.current : YEAR_FILLS.last,
        },
      ],
    ],
  }
}

const WithoutData = () => (
  <View style={styles.empty}>
    <Image
      resizeMode="contain"
      source={AssetRegistry.Consumption.Period.withoutData}
      style={styles.picture}
    />
    <QVLabel weight="bold">{t('Graphics:withNoDataTitle')}</QVLabel>
    <QVLabel colorTheme="gray" style={styles.centered}>
      {t('Graphics:withNoDataDescription')}
    </QVLabel>
  </View>
)

/** The gas that was billed for each two months. */
export function GasConsumptionHistory() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { periods, error, isAskedFor, loading } = useBilledPeriods()
  const [selected, setSelected] = useState<string>()
  // Both sides are compared as text, since the selection is stored that way. The pressed index can
  // be used on periods directly because the positions are mapped from it in the same order. If the
  // list changes and no longer has the period, the result is undefined and the drawer closes.
  const period = periods.find((one) => String(one.period) === selected)

  // Runs again when the id changes, so a switch of account fetches its periods, and does nothing
  // as long as there is no account.
  useEffect(() => {
    if (accountId !== undefined) void dispatch(accountActions.getPeriods())
  }, [accountId, dispatch])

  // Built on each render, also while loading or after an error, when the list may still be empty.
  // The loading and error wrappers below receive it as their child.
  const history =
    periods.length === 0 ? (
      <WithoutData />
    ) : (
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <View style={styles.titles}>
          <QVLabel variant="title3" weight="bold">
            {t('Graphics:title')}
          </QVLabel>
          <QVLabel colorTheme="gray">{t('Graphics:description')}</QVLabel>
        </View>
        <ConceptChart
          startsAtFirst
          barWidth={BAR_WIDTH}
          fills={yearGradients}
          height={HEIGHT}
          positions={periods.map(toPosition)}
          unit={t('Graphics:yLabelUnit')}
          onPress={(index) => setSelected(String(periods[index]?.period))}
        />
        <QVLabel style={styles.centered} variant="small">
          {t('Graphics:xLabelUnit')}
        </QVLabel>
        <Legend
          entries={[
            { label: t('Graphics:prevYear'), swatch: <BarSwatch fill={YEAR_FILLS.last} /> },
            { label: t('Graphics:currentYear'), swatch: <BarSwatch fill={YEAR_FILLS.current} /> },
          ]}
        />
      </ScrollView>
    )

  // Before the effect has asked for the periods, an account counts as loading, so that an empty
  // list isn't taken for an answer. Without an account nothing will be asked for, and waiting for
  // it would never end. The refresh repeats the same request as the effect.
  return (
    <QVRoundView>
      <QVLoading loading={loading || (accountId !== undefined && !isAskedFor)} style={styles.fill}>
        <NoResultsWrapper
          error={error}
          message={error ?? undefined}
          onRefresh={() => void dispatch(accountActions.getPeriods())}
        >
          {history}
        </NoResultsWrapper>
      </QVLoading>
      <QVDetailDrawer
        header={<DrawerTitle title={period ? `Período ${writePeriod(period)}` : ''} />}
        ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
        visible={Boolean(period)}
        width="100%"
        onClose={() => setSelected(undefined)}
      >
        {period ? (
          <ScrollView contentContainerStyle={styles.details}>
            <DrawerContentItem
              title={t('ChartDetails:periodInitialDate')}
              value={writeDay(period.period_started_on)}
            />
            <DrawerContentItem
              title={t('ChartDetails:periodFinalDate')}
              value={writeDay(period.period_ended_on)}
            />
            <DrawerContentItem
              title={t('ChartDetails:consumption')}
              unit={period.consumption_unit}
              value={String(period.consumption ?? 0)}
            />
          </ScrollView>
        ) : null}
      </QVDetailDrawer>
    </QVRoundView>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  titles: { gap: 4 },
  centered: { textAlign: 'center' },
  picture: { width: 240, height: 180 },
  details: { gap: 12, paddingVertical: 16 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
})
