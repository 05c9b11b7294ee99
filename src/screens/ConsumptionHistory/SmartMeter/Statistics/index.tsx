/*
 * Fetches the statistics of the current account whenever the tab gains focus and shows one of
 * three graphs for energy or power. The chosen metric narrows the stored statistics to one list,
 * and the chosen graph is a component that receives that list. Both choices are local and
 * independent, so changing the metric keeps the graph.
 */
import { useFocusEffect } from '@react-navigation/native'
import dayjs from 'dayjs'
import { type ComponentType, useCallback, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { DataTypeToggle, type ToggleOption } from '@app/components/charts/DataTypeToggle'
import { RoundSelector } from '@app/components/charts/RoundSelector'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { METRICS } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { styles as tabStyles } from '../styles'
import { HorizontalBars } from './HorizontalBars'
import {
  dataTypeOptions,
  findStatistic,
  getStatistics,
  getWeekdays,
  type Statistics as StatisticList,
} from './records'
import { DailyAverage, WeekRing } from './Rings'

/**
 * Shared by the three graphs so that they can be swapped. `DailyAverage` takes no account of
 * `dataType`, and `WeeklyAverage` picks its form by it.
 */
type ChartProps = { statistics: StatisticList; dataType: string }

/** Powers don't add up to a week, so they stand side by side. */
const WeeklyAverage = ({ statistics, dataType }: ChartProps) =>
  dataType === METRICS.POWER ? (
    <HorizontalBars
      rows={getWeekdays(statistics).map(({ long, value, unit }) => ({ key: long, label: long, value, unit }))}
    />
  ) : (
    <WeekRing statistics={statistics} />
  )

/**
 * `toSorted` copies, which leaves the array in the store as it was. Days are compared as text,
 * which is chronological for dates written like 2023-09-02; that one is labelled 09/2023.
 */
const DailyMax = ({ statistics }: ChartProps) => (
  <HorizontalBars
    marksHighest
    rows={(findStatistic(statistics, 'monthly_max_day')?.all ?? [])
      .toSorted((one, other) => one.day.localeCompare(other.day))
      .map(({ day, value }) => ({ key: day, label: dayjs(day).format('MM/YYYY'), ...value }))}
  />
)

/**
 * The selector works with the ids, and `value` holds the component to draw. The first entry
 * matches the initial state of `graph`.
 */
const graphOptions: { id: string; label: string; value: ComponentType<ChartProps> }[] = [
  { id: '0', label: 'Diaria promedio', value: DailyAverage },
  { id: '1', label: 'Semanal promedio', value: WeeklyAverage },
  { id: '2', label: 'Máxima diaria', value: DailyMax },
]

/** How an account uses energy and power: by the hour, by the weekday, and on the highest day of each month. */
export function Statistics() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { statistics, statisticsError, statisticsLoading } = useAppSelector((state) => state.consumption)
  const [dataType, setDataType] = useState<string>(METRICS.ENERGY)
  const [graph, setGraph] = useState('0')

  // `useFocusEffect` runs again when its callback changes, so without `useCallback` each render in
  // focus would send another request. The braces and `void` keep the promise from being returned,
  // as an effect may return nothing but a cleanup function.
  const load = useCallback(() => {
    if (accountId !== undefined) void dispatch(actionCreators.getStatistics(accountId))
  }, [accountId, dispatch])
  useFocusEffect(load)

  // Empty when nothing is stored or the metric is missing; the wrapper below then stands in for
  // the graph.
  const list = getStatistics(statistics, dataType)
  // Capitalised because JSX would take a lowercase name for a built-in element. Another graph is
  // another component, so the kind of day chosen in `DailyAverage` starts again at "all" after a
  // change.
  const Chart = graphOptions.find(({ id }) => id === graph)?.value ?? DailyAverage

  // The full wait is for the first load; later refreshes leave the earlier figures on screen.
  return (
    <QVLoading loading={statisticsLoading && !statistics} style={tabStyles.loading}>
      <ScrollView contentContainerStyle={tabStyles.content} showsVerticalScrollIndicator={false}>
        <DataTypeToggle<ToggleOption>
          options={dataTypeOptions}
          selected={{ id: dataType }}
          onPress={({ id }) => setDataType(id)}
        />
        <NoResultsWrapper
          error={list.length === 0}
          message={statisticsError ?? undefined}
          onRefresh={statisticsError ? load : undefined}
        >
          <View style={styles.selector}>
            <RoundSelector
              accessibilityLabel="Elegir la estadística"
              options={graphOptions}
              value={graph}
              onChange={(option) => setGraph(String(option))}
              keySelector="id"
            />
          </View>
          <Chart dataType={dataType} statistics={list} />
        </NoResultsWrapper>
      </ScrollView>
    </QVLoading>
  )
}

const styles = StyleSheet.create({ selector: { alignItems: 'center', paddingVertical: 12 } })
