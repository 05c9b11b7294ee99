/** The bill's period against the same one a year before. */
import { ENERGY_TYPES, getCurrentPeriod, getLastYearPeriod, getTotalConsumption } from '../../record'
import type { BillPeriod, SmartBill } from '../../types'

export const MIN_HEIGHT = 8
export const MAX_HEIGHT = 160
/** Few customers halve their consumption: what they did save has to be seen. */
const SCALE_FACTOR = 6

const valueOf = (period: Partial<BillPeriod>) => getTotalConsumption(period, ENERGY_TYPES.ACTIVE).value ?? 0

/** The current period and, when the record has it, the one of the year before. */
export function getConsumptionPeriodsToCompare(bill: SmartBill): Partial<BillPeriod>[] {
  return [getCurrentPeriod(bill), getLastYearPeriod(bill)].filter(({ number }) => number !== undefined)
}

export function getBarHeight(periods: readonly Partial<BillPeriod>[], period: Partial<BillPeriod>): number {
  const highest = Math.max(...periods.map(valueOf))
  if (highest <= 0) return MIN_HEIGHT
  return MIN_HEIGHT + (Math.max(valueOf(period), 0) / highest) ** SCALE_FACTOR * (MAX_HEIGHT - MIN_HEIGHT)
}

/** How much more than a year before: the heights of the bars only say whether it is more. */
export function getConsumptionDifference(periods: readonly Partial<BillPeriod>[]): number | undefined {
  const [now, before] = periods.map((period) => getTotalConsumption(period, ENERGY_TYPES.ACTIVE).value)
  return now === undefined || before === undefined ? undefined : now - before
}

/** The change in whole percent; nothing when one of the two years has no consumption. */
export function getConsumptionChange([current, lastYear]: readonly Partial<BillPeriod>[]):
  | number
  | undefined {
  const [now, before] = [current, lastYear].map((period) => period && valueOf(period))
  return now && before ? Math.round(((now - before) / before) * 100) : undefined
}
