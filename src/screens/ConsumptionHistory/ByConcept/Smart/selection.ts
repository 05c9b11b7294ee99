/** What the history shows: a year by its periods, a period by its days, or a day by its hours. */
import dayjs from 'dayjs'

import type { HistoryTabConfig } from '@app/config/types'
import {
  FORMAT_DATE,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  type SmartHistoryPeriod,
} from '@app/services/consumptionTypes'

const { DAY, PERIOD, YEAR } = HISTORY_GRAPHIC_GRANULARITY

export type HistoryDay = NonNullable<SmartHistoryPeriod['days']>[number]

/** What the customer has chosen; what is missing follows from the history. */
export type Selection = { granularity?: Granularity; year?: string; period?: string; day?: string }

export type Shown = {
  granularity: Granularity
  year: string
  period?: SmartHistoryPeriod
  day?: HistoryDay
}

export const yearOf = ({ period }: SmartHistoryPeriod): string => period.slice(0, 4)

/** From the oldest to the newest. */
export const inOrder = (periods: readonly SmartHistoryPeriod[]): SmartHistoryPeriod[] =>
  periods.toSorted((one, other) => Number(one.period) - Number(other.period))

const today = () => dayjs().format(FORMAT_DATE)

/** Periods that have begun. */
export const getPastPeriods = (periods: readonly SmartHistoryPeriod[]) =>
  inOrder(periods).filter(({ start_date }) => !start_date || start_date < today())

/** The period in which today lies, else the newest one. */
export const getRunningPeriod = (periods: readonly SmartHistoryPeriod[]): SmartHistoryPeriod | undefined =>
  periods.find(({ start_date = '', end_date = '' }) => start_date < today() && end_date > today()) ??
  periods.at(-1)

const hasDays = ({ days = [] }: SmartHistoryPeriod) => days.length > 0
const hasHours = ({ hours = [] }: HistoryDay) => hours.length > 0

/** Without days there is no period to open, and without hours no day; then the next coarser level is shown. */
export function resolve(
  selection: Selection,
  { granularity: offered }: Pick<HistoryTabConfig, 'granularity'>,
  periods: readonly SmartHistoryPeriod[],
): Shown {
  const wanted = selection.granularity ?? offered[0]
  const granularity = offered.includes(wanted ?? '') ? wanted : offered[0]
  const ofYear = periods.findLast((one) => !selection.year || yearOf(one) === selection.year)
  const chosen = periods.find(({ period }) => period === selection.period) ?? ofYear ?? periods.at(-1)
  const year = chosen ? yearOf(chosen) : ''
  const isEmpty = !chosen || !hasDays(chosen)
  const isTooFine = Boolean(selection.period) && isEmpty && offered.includes(YEAR)
  if ((granularity !== PERIOD && granularity !== DAY) || isTooFine)
    return { granularity: YEAR, year, period: chosen }

  const period = isEmpty && !selection.period ? (periods.findLast(hasDays) ?? chosen) : chosen
  const day = period?.days?.find((one) => one.day === selection.day) ?? period?.days?.find(hasHours)
  return granularity === DAY && day && hasHours(day)
    ? { granularity, year, period, day }
    : { granularity: PERIOD, year, period }
}
