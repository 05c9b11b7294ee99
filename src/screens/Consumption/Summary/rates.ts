/** Where a consumption stands among the rates of the account. */
import { getComparableRates } from '@app/components/billEstimate'
import type { Account } from '@app/services/accountTypes'
import type { ConsumptionLevel, ConsumptionRate } from '@app/services/smartConsumptionService'

const ROWS = 3

type Place = {
  current: ConsumptionRate
  /** The dearer one that comes after it. */
  next?: ConsumptionRate
  /** The current one among its neighbours. */
  shown: ConsumptionRate[]
}

const holds = ({ range }: ConsumptionRate, value: number) => range[1] === 'Infinity' || range[1] >= value

export function placeAmongRates(
  table: readonly ConsumptionLevel[],
  account: Pick<Account, 'normalized_rate' | 'subsidy_level'> | null | undefined,
  value?: number,
): Place | undefined {
  const rates = getComparableRates(table, account)
  const index = value === undefined ? -1 : rates.findIndex((rate) => holds(rate, value))
  const current = rates[index]
  if (!current) return undefined
  const first = Math.max(0, Math.min(index - 1, rates.length - ROWS))
  return { current, next: rates[index + 1], shown: rates.slice(first, first + ROWS) }
}
