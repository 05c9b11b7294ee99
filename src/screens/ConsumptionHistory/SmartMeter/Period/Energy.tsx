/*
 * Shows the energy of a period or of one of its days, or the same energy as a carbon footprint.
 * The totals are always taken in kWh; the footprint is reached by a factor from the configuration,
 * without which only a message is drawn. The chart has two forms, dial and bars, and the one in
 * use, together with the projection, decides which blocks stand below it. Each way on leads to the
 * energy detail or to the footprint screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import { getPeriodData } from '@app/components/charts/functions'
import { CoFootprintPeriodDetail, DayChartDetail } from '@app/components/charts/PeriodBlocks'
import { PeriodChartDetail } from '@app/components/charts/PeriodChartDetail'
import { getDetailTitle, getTotal, type Measure, writeDay } from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { HISTORY_GRAPHIC_GRANULARITY, METRICS, TOTAL } from '@app/services/consumptionTypes'
import { useAppSelector } from '@app/store/hooks'

import { PeriodChart, type PeriodViewProps } from './PeriodChart'

const ENERGY: Measure = { metric: METRICS.ENERGY, unit: 'kWh' }
const CARBON_UNIT = 'kgCO2'

/** The energy of a period, or the carbon footprint that it stands for. */
export function Energy({ isCarbonFootprint, ...view }: PeriodViewProps & { isCarbonFootprint: boolean }) {
  const { granularity, period, currentDay, isFuturePeriod, isPastPeriod } = view
  const navigation = useNavigation<AppNavigation>()
  const carbonFootprint = useAppSelector((state) => state.utility.configuration?.carbon_footprint)
  // The dial comes first; the chart's onChangeForm switches between the two.
  const [isBars, setIsBars] = useState(false)

  const factor = carbonFootprint?.carbon_dioxide_per_kilowatt_hour
  // The factor goes into the chart's measure only. The totals below use ENERGY itself, so they
  // stay in kWh for the footprint too.
  const measure = isCarbonFootprint ? { ...ENERGY, unit: CARBON_UNIT, factor } : ENERGY
  const isDay = granularity === HISTORY_GRAPHIC_GRANULARITY.DAY
  const shown = isDay ? currentDay : period
  const consumption = getTotal(shown?.current_consumption, ENERGY)
  const accumulated = getTotal(period.current_consumption, ENERGY)
  const projected = getTotal(period.projected_consumption, ENERGY)
  // A target of 0 is treated as no target, which is why this is || and not ??.
  const target = getPeriodData(period.current_consumption, METRICS.CONSUMPTION_TARGET, TOTAL) || undefined

  // The title follows the day when one is shown, but the accumulated and projected values remain
  // those of the whole period.
  const goToDetail = () =>
    navigation.navigate(ROUTES.PeriodConsumptionDetail, {
      type: METRICS.ENERGY,
      title: getDetailTitle(isDay ? writeDay(currentDay?.day) : period.label),
      currentPeriod: period,
      currentDay,
      granularity,
      accumulatedValue: accumulated,
      projectedValue: projected,
      consumptionTarget: target,
      isPastPeriod,
      withTotal: true,
    })
  // Hands over kWh and the carbon configuration, although the unit it names is that of the
  // footprint.
  const goToFootprint = () =>
    navigation.navigate(ROUTES.Co2FootprintDetail, {
      currentConsumption: consumption,
      unit: CARBON_UNIT,
      carbonFootprint,
      title: getDetailTitle(isDay ? writeDay(currentDay?.day) : period.label),
      periodLabel: isDay ? writeDay(currentDay?.day, true) : period.label,
    })

  // Stands below the hooks, which React needs to run in the same order on every render. A factor
  // of 0 passes; only a missing one stops here.
  if (isCarbonFootprint && factor === undefined)
    return <NoResultsWrapper error message={t('ConsumptionHistory:noResults')} />

  const hasProjection = !isCarbonFootprint && !isDay && projected > 0
  // Of a period to come there is nothing but its projection.
  const hasChart = !isFuturePeriod || !hasProjection || Boolean(period.days?.length)

  // For energy, a projection above 0 brings its own block in the period view, and the plain total
  // appears under the bars only when the projection is exactly 0. The footprint's block multiplies
  // here: 200 kWh with a factor of 0.4 reads 80 kgCO2.
  return (
    <>
      {hasChart ? (
        <PeriodChart
          {...view}
          isBars={isBars}
          isCarbonFootprint={isCarbonFootprint}
          measure={measure}
          onChangeForm={() => setIsBars(!isBars)}
          onGoToDetail={isCarbonFootprint ? goToFootprint : goToDetail}
        />
      ) : null}
      {hasProjection ? (
        <PeriodChartDetail
          accumulatedValue={accumulated}
          consumptionTarget={target}
          currentPeriod={period}
          isFuturePeriod={isFuturePeriod}
          projectedValue={projected}
          type={METRICS.ENERGY}
          withoutGoToDetail={isFuturePeriod}
          onGoToDetail={goToDetail}
        />
      ) : null}
      {/* The dial has it in its middle. */}
      {!isCarbonFootprint && isBars && projected === 0 ? (
        <DayChartDetail amount={consumption} title="Energía" unit="kWh" onGoToDetail={goToDetail} />
      ) : null}
      {isCarbonFootprint && isBars ? (
        <CoFootprintPeriodDetail
          currentConsumption={consumption * (factor ?? 0)}
          currentPeriod={isDay ? writeDay(currentDay?.day) : period.label}
          onGoToDetail={goToFootprint}
        />
      ) : null}
    </>
  )
}
