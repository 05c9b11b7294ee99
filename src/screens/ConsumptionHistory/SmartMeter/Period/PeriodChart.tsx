/*
 * Draws one measure for a period or for one of its days, as a dial or as bars, with a row of
 * legend and controls beneath. The parent owns the choice of form through `isBars` and
 * `onChangeForm`, while the chart keeps the state of its own settings. A future period gets the
 * dial whatever `isBars` says, and no button to change the form. In the bars, `hiredPower` feeds
 * the data, the level and the legend alike, so the three stay in step.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BarChart } from '@app/components/charts/BarChart'
import { CircularChart, DailyAverage } from '@app/components/charts/Dial'
import { Action } from '@app/components/charts/GranularityToggle'
import { ChartTools } from '@app/components/charts/PeriodBlocks/ChartTools'
import { fillEntry, type LegendEntry, lineEntry } from '@app/components/charts/PeriodBlocks/modals'
import {
  ALL_SETTINGS,
  getPeriodTemperatures,
  type Measure,
  type PeriodOption,
  processDay,
  processPeriod,
} from '@app/components/charts/smartHistory'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import {
  type ConsumptionDay,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
} from '@app/services/consumptionTypes'

/** What the tab hands to the view of the chosen data type. */
export type PeriodViewProps = {
  granularity: Granularity
  period: PeriodOption
  /**
   * Absent while no day of the period has hours. `Period` then hands over the period granularity,
   * so DAY arrives together with a day.
   */
  currentDay?: ConsumptionDay
  isFuturePeriod: boolean
  /**
   * Not the negation of `isFuturePeriod`: a running period has not finished either.
   */
  isPastPeriod: boolean
  /** Shows the hours of a day. */
  onSelectDay: (day: string) => void
}

type Props = PeriodViewProps & {
  measure: Measure
  /** Draws its level; bars above it are marked. */
  hiredPower?: number
  /**
   * Reaches the dial of a whole period; the dial of a day and the bars don't receive it.
   */
  isCarbonFootprint?: boolean
  onGoToDetail: () => void
  /** Beside the button that changes the form, while the dial shows. */
  dialLegend?: ReactNode
  /**
   * Held by the parent, because `Power` also decides by it which detail goes below the chart.
   */
  isBars: boolean
  onChangeForm: () => void
}

/**
 * Three entries without hired power, five with it: a level of 0 adds neither the hired level nor
 * the colour of the bars that exceed it.
 */
const getLegend = (hasHiredPower: boolean): LegendEntry[] => [
  fillEntry('Consumo del período', 'smartCurrent'),
  ...(hasHiredPower
    ? [
        {
          label: t('Graphics:exceededPower'),
          color: AppColors.charts.barChart.variableGranularityHistory.overHiredPower,
        },
        { label: t('Graphics:hiredPower'), color: AppColors.charts.hiredPowerColor },
      ]
    : []),
  lineEntry('Temperatura'),
  { label: t('Graphics:noBusinessDays'), color: AppColors.light04 },
]

/** A period by its days, or a day by its hours: as a dial, or as bars with temperatures over them. */
export function PeriodChart({
  granularity,
  period,
  currentDay,
  isFuturePeriod,
  onSelectDay,
  measure,
  hiredPower = 0,
  isCarbonFootprint,
  onGoToDetail,
  dialLegend,
  isBars,
  onChangeForm,
}: Props) {
  // Kept here and not in `ChartTools`, which is unmounted while the dial shows; the choice is
  // still there when the bars come back.
  const [settings, setSettings] = useState(ALL_SETTINGS)
  const isDay = granularity === HISTORY_GRAPHIC_GRANULARITY.DAY

  const dial = isDay ? (
    <DailyAverage
      currentDay={currentDay}
      hiredPower={hiredPower}
      measure={measure}
      onGoToDetail={onGoToDetail}
    />
  ) : (
    <CircularChart
      currentPeriod={period}
      isCarbonFootprint={isCarbonFootprint}
      measure={measure}
      onGoToDetail={onGoToDetail}
    />
  )
  // Temperatures are drawn over the days of a period. The hours of a day get an empty line, even
  // with the setting switched on.
  const showsTemperature = !isDay && settings.includes('temperature')

  return (
    <View>
      {isBars && !isFuturePeriod ? (
        <BarChart
          showGrid
          chartData={
            isDay ? processDay(currentDay, measure, hiredPower) : processPeriod(period, measure, hiredPower)
          }
          levels={[
            { value: hiredPower, color: AppColors.charts.hiredPowerColor, label: t('Graphics:hiredPower') },
          ]}
          linearChartData={showsTemperature ? getPeriodTemperatures(period) : []}
          withHourlyIndicators={isDay}
          yUnit={measure.unit}
          onBarPress={({ key }) => onSelectDay(key)}
        />
      ) : (
        dial
      )}
      <View style={[styles.legend, !isBars && styles.close]}>
        {isBars && !isFuturePeriod ? (
          <ChartTools
            granularity={granularity}
            legend={getLegend(hiredPower > 0)}
            settings={settings}
            onChangeSettings={setSettings}
          />
        ) : (
          <View>{dialLegend}</View>
        )}
        {isFuturePeriod ? null : (
          <Action
            accessibilityLabel={isBars ? 'Ver como círculo' : 'Ver como barras'}
            Icon={isBars ? 'IconChartDonut2' : 'IconChartBar'}
            onPress={onChangeForm}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-end',
    paddingBottom: 12,
  },
  // Beside the foot of the round dial there is room.
  close: { marginTop: -12 },
})
