/*
 * Describes the statistics held in the store and reads them: `getStatistics` picks the list of one
 * metric, `findStatistic` one entry of that list, and `getWeekdays` turns the weekday averages
 * into labelled values in calendar order. Missing data comes back as an empty list or undefined,
 * so callers need no check for null.
 */
import { METRICS } from '@app/services/consumptionTypes'
import type { ConsumptionState } from '@app/store/consumption/types'

type Measured = { unit?: string; value: number }
type Kinds<T> = Partial<Record<DayType, T>>

/** What the backend works out over the readings of a meter, for one metric. */
type StatisticTypes = {
  daily_avg: Kinds<Measured>
  hourly_avg: Kinds<{ hour: number; value: Measured }[]>
  weekly_avg: { all?: Measured }
  weekday_avg: { all?: { weekday: string; value: Measured }[] }
  monthly_max_day: { all?: { day: string; value: Measured }[] }
}

/**
 * `statistic` has a different shape for each `type`; `findStatistic` ties the two together.
 */
export type Statistics = { type: string; statistic: object }[]

export type ConsumptionStatistics = { statistic_metrics?: { metric: string; statistics?: Statistics }[] }

/**
 * `as const` keeps the literal values, from which `DayType` is derived. They are also the keys by
 * which the averages are looked up.
 */
export const daysToConsiderOptions = [
  { id: '0', label: 'Todos', value: 'all' },
  { id: '1', label: 'Hábil', value: 'workdays' },
  { id: '2', label: 'No Hábil', value: 'non_workdays' },
] as const
export type DayType = (typeof daysToConsiderOptions)[number]['value']

export const dataTypeOptions = [
  { id: METRICS.ENERGY, label: 'Energía' },
  { id: METRICS.POWER, label: 'Potencia' },
]

/**
 * The cast isn't checked at run time: the result has the shape in `StatisticTypes` only if the
 * backend sends it so.
 */
export const findStatistic = <Type extends keyof StatisticTypes>(
  statistics: Statistics,
  type: Type,
): StatisticTypes[Type] | undefined =>
  statistics.find((one) => one.type === type)?.statistic as StatisticTypes[Type] | undefined

/** The second generation of statistics is kept in the same place; it has no metrics. */
export const getStatistics = (held: ConsumptionState['statistics'], metric: string): Statistics =>
  (held as ConsumptionStatistics | null)?.statistic_metrics?.find((one) => one.metric === metric)
    ?.statistics ?? []

/**
 * `name` is compared exactly with the backend's `weekday`, so it must stay in lowercase English.
 */
const WEEKDAYS = [
  { name: 'monday', short: 'LU', long: 'Lunes' },
  { name: 'tuesday', short: 'MA', long: 'Martes' },
  { name: 'wednesday', short: 'MI', long: 'Miércoles' },
  { name: 'thursday', short: 'JU', long: 'Jueves' },
  { name: 'friday', short: 'VI', long: 'Viernes' },
  { name: 'saturday', short: 'SA', long: 'Sábado' },
  { name: 'sunday', short: 'DO', long: 'Domingo' },
]

/** From Monday on. */
export const getWeekdays = (statistics: Statistics) => {
  const averages = findStatistic(statistics, 'weekday_avg')?.all ?? []
  // Weekdays without an average are left out, not filled with 0. If Sunday and Monday arrive in
  // that order, the result is LU, DO.
  return WEEKDAYS.flatMap(({ name, ...labels }) => {
    const average = averages.find(({ weekday }) => weekday === name)
    return average ? [{ ...labels, ...average.value }] : []
  })
}
