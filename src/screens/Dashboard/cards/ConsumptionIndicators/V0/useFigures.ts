/*
 * Gathers the consumption figures of one period from one of two sources. An ordinary meter's come
 * from the first billed period, a smart meter's from the periods kept in the consumption state.
 * The hook picks the source by its argument and gives both the same shape, so a caller reads them
 * alike. The target, the error and the loading flag follow the same choice.
 */
import { getMetricByType } from '@app/components/charts/consumptionRecords'
import { getPeriodValue } from '@app/components/charts/periodConcepts'
import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { UtilityConfiguration } from '@app/config'
import {
  type ConsumptionType,
  type MetricValue,
  METRICS,
  type PeriodConsumption,
  TOTAL,
} from '@app/services/consumptionTypes'
import { useAppSelector } from '@app/store/hooks'

import { getCurrentSmartLastPeriods, getLastClosedPeriod } from './kpis'

const { concept } = UtilityConfiguration.consumption.parameters.graph

/** In kWh; the previous one is that of a year before. */
export type Figures = {
  current?: number
  previous?: number
  startDate?: string
  endDate?: string
  /** What the customer wants to consume at most. */
  target?: Partial<MetricValue>
}

function getSmartFigures(periods?: readonly PeriodConsumption[] | null): Figures {
  const closed = getLastClosedPeriod(periods)
  // A metric may be missing or hold something other than a number; both end as undefined, so that
  // they aren't taken for a consumption of zero.
  const readEnergy = (list: ConsumptionType) => {
    const metric = getMetricByType(closed, list, METRICS.ENERGY, TOTAL)
    return metric && typeof metric.value === 'number' ? metric.value : undefined
  }
  return {
    current: readEnergy('current_consumption'),
    previous: readEnergy('last_consumption'),
    startDate: closed?.start_date,
    endDate: closed?.end_date,
  }
}

/** The last period's consumption: what was billed, or what the smart meter measured. */
export function useFigures(isSmart: boolean): Figures & { error?: string | null; loading: boolean } {
  const { periods, error, loading } = useBilledPeriods()
  const { deleteConsumptionTargetLoading, lastPeriods, lastPeriodsError, lastPeriodsLoading } =
    useAppSelector((state) => state.consumption)
  // Undefined while there are no billed periods, hence the optional reads of its dates below.
  const [period] = periods
  const figures = isSmart
    ? getSmartFigures(lastPeriods)
    : {
        current: getPeriodValue(period, concept),
        previous: getPeriodValue(period, { ...concept, before: true }),
        startDate: period?.period_started_on,
        endDate: period?.period_ended_on,
      }
  // The target is read from the current period, at index 1, while the smart consumption comes from
  // the closed one, at index 2.
  const target = getMetricByType(
    getCurrentSmartLastPeriods(lastPeriods),
    'current_consumption',
    METRICS.CONSUMPTION_TARGET,
    TOTAL,
  )
  // A reload of smart periods that are already in the state doesn't count as loading; only the
  // first load does. The loading of the billed periods counts for both kinds of meter.
  return {
    ...figures,
    target: isSmart && target ? target : undefined,
    error: isSmart ? lastPeriodsError : error,
    loading: loading || deleteConsumptionTargetLoading || (isSmart && lastPeriodsLoading && !lastPeriods),
  }
}
