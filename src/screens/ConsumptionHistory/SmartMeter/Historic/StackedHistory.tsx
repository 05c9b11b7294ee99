/*
 * Shows a year of bills as twelve stacked bars, with the details of the pressed one underneath.
 * The year comes from the caller's selection, while the pressed bar is state of this view and is
 * kept by its key. On each render that key is looked up among the year's periods, and the period
 * found feeds both the details block and the link to its bill. Changing the year has to clear the
 * key first.
 */
import { useNavigation } from '@react-navigation/native'
import { type RefObject, useState } from 'react'
import type { ScrollView } from 'react-native'

import type { ChartBar } from '@app/components/charts/billedPeriods'
import { getBillRoute } from '@app/components/charts/billOfPeriod'
import { ChartDetails } from '@app/components/charts/ChartDetails'
import { getBalanceData } from '@app/components/charts/concepts'
import { generateAccessiblePaletteGradients } from '@app/components/charts/functions'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import { getPeriodId, getShortPeriod } from '@app/components/charts/smartHistory'
import { StackedBarChart } from '@app/components/charts/StackedBarChart'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'

import { getYearLevel, type HistoryViewProps, type YearlyHistories } from './options'

const { YEAR } = HISTORY_GRAPHIC_GRANULARITY
const MONTHS = 12

/** One stack of concepts for each month; those that have no bill stand empty. */
export function processChartData(histories: YearlyHistories, year: string): ChartBar[] {
  const periods = histories[year]?.periods ?? []
  // The array runs over the months and not over the periods, so a gap keeps its place. Index 2
  // looks for period 3; if the year has none, the bar gets the key '3-nodata' and no values, and
  // April still stands fourth.
  return Array.from({ length: MONTHS }, (_, index) => {
    const period = periods.find((one) => one.period === index + 1)
    const label = getShortPeriod({ year: Number(year), period: index + 1 })
    if (!period) return { key: `${index + 1}-nodata`, label, values: [] }
    const values = getBalanceData(period) ?? []
    // The empty type is only a default: it is spread first, so an entry that brings its own type
    // keeps it.
    return { key: getPeriodId(period), label, values: values.map((entry) => ({ type: '', ...entry })) }
  })
}

/** What each period of a year cost, and of what that was made. */
export function StackedHistory({
  chartData,
  selection,
  onSelect,
  scrollViewRef,
}: HistoryViewProps & { scrollViewRef: RefObject<ScrollView | null> }) {
  const { year } = selection
  const navigation = useNavigation<AppNavigation>()
  const [selectedBar, setSelectedBar] = useState<string>()
  const { stackedBarChart } = UtilityConfiguration.charts
  // Bars with data have getPeriodId as their key, so the same id leads from the pressed bar back
  // to its period. Without a match there are no details.
  const period = chartData[year]?.periods?.find((one) => getPeriodId(one) === selectedBar)
  const bill = getBillRoute(period)

  return (
    <>
      <GranularityToggle
        selectedGranularity={YEAR}
        selectorOptions={[
          getYearLevel({
            chartData,
            selection,
            onSelect: (changes) => {
              // The key belongs to the year being left, so it goes before the caller hears of the
              // new one.
              setSelectedBar(undefined)
              onSelect(changes)
            },
          }),
        ]}
      />
      <StackedBarChart
        barWidth={stackedBarChart.barWidth}
        chartData={processChartData(chartData, year)}
        generateGradients={generateAccessiblePaletteGradients}
        selectedBar={selectedBar}
        xAxisColor={AppColors.dark05}
        onBarPress={setSelectedBar}
      />
      {period ? (
        <ChartDetails
          standalone
          generateGradients={generateAccessiblePaletteGradients}
          period={period}
          scrollViewRef={scrollViewRef}
          withSubtitle={stackedBarChart.chartDetails.withSubtitle}
          onGoToDetails={bill && (() => navigation.navigate(ROUTES.BillDetails, bill))}
        />
      ) : null}
    </>
  )
}
