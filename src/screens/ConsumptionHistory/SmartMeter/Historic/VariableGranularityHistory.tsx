/*
 * Draws energy, power or carbon footprint at three levels that share one chart: the months of a
 * year, the days of a period and the hours of a day. Year and period are drawn from the yearly
 * histories in the props, but the hours are requested from the store for one period at a time. The
 * caller owns the selection; this view derives from it the period and the day to show, and
 * pressing a bar or using the toggle sends changes back through onSelect. The block under the
 * chart and the two detail screens read the same derived values.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BarChart } from '@app/components/charts/BarChart'
import { getAnnualConsumption } from '@app/components/charts/functions'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import {
  CoFootprintPeriodDetail,
  DayChartDetail,
  PowerPeriodChartDetail,
} from '@app/components/charts/PeriodBlocks'
import { ChartTools } from '@app/components/charts/PeriodBlocks/ChartTools'
import { fillEntry, type LegendEntry, lineEntry } from '@app/components/charts/PeriodBlocks/modals'
import {
  ALL_SETTINGS,
  getDaysToShow,
  getDetailTitle,
  getHiredConsumption,
  getPeriodTemperatures,
  getTotal,
  getYearTemperatures,
  processDay,
  processPeriod,
  processYear,
  toPeriodOption,
  writeDay,
} from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { HISTORY_GRAPHIC_GRANULARITY, METRICS } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { styles as tabStyles } from '../styles'
import { getYearLevel, type HistoryViewProps } from './options'

const { DAY, PERIOD, YEAR } = HISTORY_GRAPHIC_GRANULARITY

/**
 * A function and not a constant, so that the texts are translated when the view renders and not
 * once when the module loads.
 */
const getLegend = (): LegendEntry[] => [
  fillEntry(t('Graphics:smartCurrentYear'), 'smartCurrent'),
  fillEntry(t('Graphics:smartPreviousYear'), 'smartPrevious'),
  lineEntry(t('Graphics:currentDailyAvgTemp')),
  lineEntry(t('Graphics:previousDailyAvgTemp'), true),
  fillEntry(t('Graphics:noSmartCurrentYear'), 'noSmartCurrent'),
  fillEntry(t('Graphics:noSmartPreviousYear'), 'noSmartPrevious'),
  { label: t('Graphics:noBusinessDays'), color: AppColors.light04 },
]

/** A year by its periods, a period by its days, and a day by its hours. */
export function VariableGranularityHistory({
  chartData,
  selectedDataType,
  selection,
  onSelect,
}: HistoryViewProps) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { accountPeriodHistory, accountPeriodHistoryError, accountPeriodHistoryLoading } = useAppSelector(
    (state) => state.consumption,
  )
  const carbonFootprint = useAppSelector((state) => state.utility.configuration?.carbon_footprint)
  const [settings, setSettings] = useState(ALL_SETTINGS)

  const { granularity, year } = selection
  const { dataType, id, unit } = selectedDataType
  const isCarbonFootprint = id === METRICS.CARBON_FOOTPRINT
  const isPower = dataType === METRICS.POWER
  // The footprint reads the energy metric with another unit and a factor. When the configuration
  // has no factor it becomes 0, while the other data types use 1 and keep their figures as they
  // are.
  const measure = {
    metric: dataType,
    unit,
    factor: isCarbonFootprint ? (carbonFootprint?.carbon_dioxide_per_kilowatt_hour ?? 0) : 1,
  }

  // Only periods read by a smart meter can be opened by days. The year's bars are made from the
  // whole history, so they aren't limited by this filter.
  const periods = (chartData[year]?.periods ?? []).filter(({ smart }) => smart).map(toPeriodOption)
  // An id that isn't among these periods, or none at all, falls back to the last period of the
  // list. The result is undefined only when the year has no smart period.
  const period = periods.find((one) => one.id === selection.periodId) ?? periods.at(-1)
  const { start_date, end_date } = period ?? {}
  // Serves the effect below, the retry in openDay and the refresh button. Without an account or
  // both dates there is nothing to ask for, and it returns without a request.
  const loadHours = () => {
    if (accountId === undefined || !start_date || !end_date) return
    void dispatch(actionCreators.getAccountPeriodConsumptionHistory(accountId, start_date, end_date))
  }
  // The hours are asked for as soon as a period is settled, even in the year view, so they may
  // already be there when a day is opened. The function is new on each render; the dependencies
  // are the values it reads, so only a change of account or dates repeats the request.
  useLayoutEffect(loadHours, [accountId, dispatch, end_date, start_date])

  // Until this period's hours have come, those that are held may be another one's.
  const areHeld = Boolean(period) && !accountPeriodHistoryLoading && !accountPeriodHistoryError
  const days = getDaysToShow(areHeld ? accountPeriodHistory.days : [])
  // The same fallback as for the period: a day that isn't in this period gives its last one.
  const day = days.find((one) => one.id === selection.day) ?? days.at(-1)
  // While the hours are loading or have failed, the days of the period itself fill the toggle, so
  // a day can still be picked.
  const daysToOpen = areHeld ? days : getDaysToShow(period?.days)
  // Both ways into the day view pass here. A pressed bar brings its key as the day; the toggle
  // brings nothing, and the day already selected stays. With no days to open the granularity
  // doesn't change.
  const openDay = (changes: { day?: string } = {}) => {
    if (daysToOpen.length === 0) return
    onSelect({ ...changes, granularity: DAY })
    // What failed once is asked for again.
    if (accountPeriodHistoryError && !accountPeriodHistoryLoading) loadHours()
  }
  const isDay = granularity === DAY
  const isYear = granularity === YEAR

  // Stays 0 outside the days of a period of power. The same number goes to processPeriod and to
  // the chart's level line, so both work with one limit.
  const hiredPower = isPower && granularity === PERIOD && period ? getHiredConsumption(period, false) : 0
  const labels = { [YEAR]: year, [PERIOD]: period?.label, [DAY]: writeDay(day?.day) }
  // A granularity without an entry here, or an entry without a text, gives an empty label.
  const label = (granularity in labels && labels[granularity as keyof typeof labels]) || ''

  // Historic mounts this view only when the selected year has a history, so the year's case counts
  // on one. A missing period gives no bars.
  const getBars = () => {
    if (isYear) return processYear(year, chartData[year], measure)
    if (isDay) return processDay(day, measure)
    return period ? processPeriod(period, measure, hiredPower) : []
  }
  // The hours have no temperature line, and switching the setting off removes it from the other
  // two levels as well.
  const getTemperatures = () => {
    if (!settings.includes('temperature') || isDay) return []
    return isYear ? getYearTemperatures(chartData[year]) : period ? getPeriodTemperatures(period) : []
  }
  const temperatures = getTemperatures()
  // Last year's figures are compared in the year view alone. Their temperature line takes only
  // points with a lastValue above 0; a point without one counts as 0 and is left out.
  const withLastValue = isYear && settings.includes('prevYear')

  // In the year view this is still the period, but drawBlock returns before using it.
  const shown = isDay ? day : period
  const total = getTotal(shown?.current_consumption, measure)
  const title = getDetailTitle(isDay ? writeDay(day?.day) : (period?.label ?? ''))
  // While a day is shown, the title names that day, but accumulatedValue is still the total of its
  // whole period.
  const goToDetail = () =>
    navigation.navigate(ROUTES.PeriodConsumptionDetail, {
      type: isPower ? METRICS.POWER : METRICS.ENERGY,
      title,
      currentPeriod: period,
      currentDay: day,
      granularity,
      accumulatedValue: getTotal(period?.current_consumption, measure),
      withTotal: true,
      withDetail: false,
    })
  // The footprint screen receives energy in kWh along with the carbon configuration, and not the
  // total to which the factor was already handed.
  const goToFootprint = () => {
    const energy = { metric: METRICS.ENERGY, unit: 'kWh' }
    // The periods of the loaded years in one row, the older year first. Here they aren't filtered
    // by smart, and a year without a history adds none.
    const consumptions = Object.keys(chartData)
      .sort()
      .flatMap((one) => chartData[one]?.periods ?? [])
      .map(({ current_consumption }) => ({ consumption: getTotal(current_consumption, energy) }))
    navigation.navigate(ROUTES.Co2FootprintDetail, {
      currentConsumption: getTotal(shown?.current_consumption, energy),
      annualConsumption: getAnnualConsumption(consumptions),
      unit,
      carbonFootprint,
      title,
      periodLabel: isDay ? writeDay(day?.day, true) : label,
    })
  }

  // The order of the cases matters: power has a block of its own for a period, but for a day it
  // falls through to the last one, which it shares with energy.
  const drawBlock = () => {
    if (isYear || !shown) return null
    if (isCarbonFootprint)
      return (
        <CoFootprintPeriodDetail
          currentConsumption={total}
          currentPeriod={label}
          onGoToDetail={goToFootprint}
        />
      )
    if (isPower && !isDay)
      return (
        <PowerPeriodChartDetail currentConsumption={period?.current_consumption} onGoToDetail={goToDetail} />
      )
    return (
      <DayChartDetail
        amount={total}
        title={isPower ? 'Máxima horaria' : t('ConsumptionHistory:accumulated')}
        unit={unit}
        onGoToDetail={goToDetail}
      />
    )
  }

  // The bars of a year and of a period don't need the hours, so a failed request takes the place
  // of the chart only in the day view.
  const hasFailed = isDay && Boolean(accountPeriodHistoryError) && !day

  return (
    <>
      <GranularityToggle
        selectedGranularity={granularity}
        selectorOptions={[
          getYearLevel({ chartData, selection, onSelect }),
          {
            granularity: PERIOD,
            options: periods,
            selectedValue: period?.id,
            // Dropping the day lets the new period open on its last one.
            onChange: (periodId) => onSelect({ periodId, day: undefined }),
            Icon: 'IconCalendarEvent',
            actionLabel: 'Ver un período por días',
            placeholder: 'Elegí un período',
          },
          {
            granularity: DAY,
            options: daysToOpen,
            selectedValue: day?.id ?? selection.day,
            onChange: (chosen) => onSelect({ day: chosen }),
            Icon: 'IconClock',
            actionLabel: 'Ver un día por horas',
            placeholder: 'Elegí un día',
          },
        ]}
        onChangeGranularity={(chosen) => (chosen === DAY ? openDay() : onSelect({ granularity: chosen }))}
      />
      <QVLoading loading={isDay && accountPeriodHistoryLoading} style={tabStyles.loading}>
        <NoResultsWrapper
          error={hasFailed}
          message={accountPeriodHistoryError ?? undefined}
          onRefresh={loadHours}
        >
          <BarChart
            alternativeLinearChartData={
              withLastValue ? temperatures.filter(({ lastValue = 0 }) => lastValue > 0) : []
            }
            chartData={getBars()}
            levels={[
              { value: hiredPower, color: AppColors.charts.hiredPowerColor, label: t('Graphics:hiredPower') },
            ]}
            linearChartData={temperatures}
            showGrid={UtilityConfiguration.charts.barChart.variableGranularityHistory.showGrid}
            withHourlyIndicators={isDay}
            withLastValue={withLastValue}
            yUnit={unit}
            onBarPress={({ key }) =>
              isYear
                ? onSelect({ granularity: PERIOD, periodId: key, day: undefined })
                : openDay({ day: key })
            }
          />
          <View style={styles.tools}>
            <ChartTools
              granularity={granularity}
              legend={getLegend()}
              settings={settings}
              onChangeSettings={setSettings}
            />
          </View>
          {drawBlock()}
        </NoResultsWrapper>
      </QVLoading>
    </>
  )
}

const styles = StyleSheet.create({ tools: { paddingBottom: 12 } })
