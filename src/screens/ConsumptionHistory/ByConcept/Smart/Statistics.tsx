/*
 * Loads the account's smart statistics into the store whenever the screen gains focus, and draws
 * one of them as a ring or as bars. The configured option and its enabled granularity decide which
 * records are taken from the store; everything below follows from those two choices at render
 * time. The rings and the weekday bars read the records after toStatistics, while the hour and
 * month bars read one tab directly. Nothing derived is kept in state, so a new load or choice
 * can't leave an old chart behind.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { historicContainerHorizontalPadding } from '@app/components/charts/DataTypeToggle'
import { Action } from '@app/components/charts/GranularityToggle'
import { RoundSelector } from '@app/components/charts/RoundSelector'
import { useConditions } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { formatPeriod } from '@common/collections'
import { QVLoading, QVTabs } from '@kit'

import { HorizontalBars, type Row } from '../../SmartMeter/Statistics/HorizontalBars'
import { getWeekdays } from '../../SmartMeter/Statistics/records'
import { DailyAverage, WeekRing } from '../../SmartMeter/Statistics/Rings'
import { getStatisticsTabs, toStatistics } from './statisticsRecords'

/** How an account uses what the tenant configures: by the hour, by the weekday, and at most in each month. */
export function Statistics() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { statistics, statisticsError, statisticsLoading } = useAppSelector((state) => state.consumption)
  const options = useConditions(UtilityConfiguration.statistics.tabs)
  const [chosen, setChosen] = useState<string>()
  const [wanted, setWanted] = useState<string>()
  const [isRadial, setIsRadial] = useState(true)

  // Without an account nothing is requested. The callback must stay memoised: useFocusEffect runs
  // again whenever it gets a new function, so an inline one would load on each render. A change of
  // account makes a new one on purpose, which reloads while the screen is in focus.
  const load = useCallback(() => {
    if (accountId !== undefined) void dispatch(actionCreators.getSmartStatistics())
  }, [accountId, dispatch])
  useFocusEffect(load)

  // The choice is kept as a label, not as an object, so it survives a new options array. A label
  // that is no longer offered falls back to the first option; with no options at all, the tabs
  // stay empty and the no-results message shows.
  const option = options.find(({ label }) => label === chosen) ?? options[0]
  const granularities = Object.entries(option?.graphicType ?? {})
    .filter(([, { enabled }]) => enabled)
    .map(([id, type]) => ({ ...type, id }))
  // The wanted granularity outlives a change of option: it applies again where the option enables
  // it, else the first enabled one is used.
  const granularity = granularities.find(({ id }) => id === wanted) ?? granularities[0]

  const unit = option?.concept.unit_of_measure ?? ''
  const tabs = option && granularity ? getStatisticsTabs(statistics, option.concept, granularity.id) : []
  const ofAllDays = tabs.find(({ name }) => name === 'all') ?? tabs[0]
  const asStatistics = toStatistics(tabs, unit)

  const getRows = (): Row[] => {
    if (granularity?.id === 'daily')
      return (ofAllDays?.hours ?? []).map(({ hour, value }) => ({
        key: String(hour),
        label: `${hour} h`,
        value,
        unit,
      }))
    if (granularity?.id === 'weekly')
      return getWeekdays(asStatistics).map(({ long, value }) => ({ key: long, label: long, value, unit }))
    // Sorted as text, on a copy, because the array may belong to the store's state.
    return (ofAllDays?.periods ?? [])
      .toSorted((one, other) => one.period.localeCompare(other.period))
      .map(({ period, value }) => ({ key: period, label: formatPeriod(period), value, unit }))
  }

  // Only the daily and weekly statistics have a ring. Others get bars even while isRadial is true,
  // so the customer's form is still there on returning to them.
  const drawChart = () => {
    if (isRadial && granularity?.id === 'daily')
      return <DailyAverage statistics={asStatistics} withDayTypes={granularity.withDayTypeOptions} />
    if (isRadial && granularity?.id === 'weekly') return <WeekRing statistics={asStatistics} />
    return <HorizontalBars marksHighest rows={getRows()} />
  }
  // The highest days have one form only.
  const hasForms = granularity?.id !== 'monthly_max_day' && (granularity?.graphs.length ?? 0) > 1

  // The loading state covers the screen only while there is nothing to draw; a reload on focus
  // keeps the earlier figures visible. Refresh is offered after an error, not for an empty answer.
  return (
    <QVLoading loading={statisticsLoading && tabs.length === 0} style={styles.fill}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {options.length > 1 ? (
          <QVTabs
            hierarchy="primary"
            selectedIndex={option ? options.indexOf(option) : 0}
            tabs={options.map(({ label }) => ({ label }))}
            onChange={({ label }) => setChosen(label)}
          />
        ) : null}
        <View style={styles.selector}>
          <View style={styles.side} />
          <RoundSelector
            accessibilityLabel="Elegir la estadística"
            keySelector="id"
            options={granularities.map(({ id, label }) => ({ id, label, value: id }))}
            value={granularity?.id}
            onChange={(id) => setWanted(String(id))}
          />
          <Action
            accessibilityLabel={isRadial ? 'Ver como barras' : 'Ver como círculo'}
            hidden={!hasForms}
            Icon={isRadial ? 'IconChartBar' : 'IconChartDonut2'}
            style={styles.side}
            onPress={() => setIsRadial(!isRadial)}
          />
        </View>
        <NoResultsWrapper
          error={tabs.length === 0}
          message={statisticsError || t('WithoutData:noDataFound')}
          onRefresh={statisticsError ? load : undefined}
        >
          {drawChart()}
        </NoResultsWrapper>
      </ScrollView>
    </QVLoading>
  )
}

/**
 * The blank view and the action share the width of side, which keeps the selector centred between
 * them.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: historicContainerHorizontalPadding, paddingBottom: 32 },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
  },
  side: { width: 44 },
})
