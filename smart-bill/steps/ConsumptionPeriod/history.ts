/*
 * Turns the bill's periods into the items of the history chart, sorted, labelled and marked.
 */
import {
  areSamePeriods,
  comparePeriods,
  CONSUMPTION_TYPES,
  getCurrentPeriod,
  getLastYearPeriod,
} from '../../record'
import type { BillPeriod } from '../../types'
import { writeShortPeriod } from '../../writing'

export type HistoryChartItem = {
  label: string
  value: number
  current: boolean
  /** The same period a year before. */
  prevCurrent: boolean
}

/** The periods that have a total, the oldest first. */
export function formatPeriods(periods: readonly BillPeriod[] = []): HistoryChartItem[] {
  // The record functions take a bill, so the periods are wrapped in one, copied because the
  // parameter is readonly.
  const bill = { periods: [...periods] }
  const current = getCurrentPeriod(bill)
  const lastYear = getLastYearPeriod(bill)
  return periods.toSorted(comparePeriods).flatMap((period) => {
    const total = period.consumptions?.find(({ type }) => type === CONSUMPTION_TYPES.TOTAL)
    // The empty array makes flatMap drop a period without a total, whereas a total without a value
    // stays as 0.
    return total
      ? {
          label: writeShortPeriod(period),
          value: total.value ?? 0,
          current: areSamePeriods(period, current),
          prevCurrent: areSamePeriods(period, lastYear),
        }
      : []
  })
}
