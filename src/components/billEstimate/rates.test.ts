/*
 * Checks how a consumption is matched to a stage and how a month's bill is computed, using a small
 * table with one rate and two subsidy levels. The estimates run `getRateStages` first and hand its
 * result to `getAmountByRate`, so those cases cover both together.
 */
import type { ConsumptionLevel, ConsumptionRate } from '@app/services/smartConsumptionService'

import { getAmountByRate, getCategory, getRateStages } from './rates'

/**
 * The 99 ahead of each price must not reach the bill, which reads the last value of each list.
 */
const rate = (
  name: string,
  from: number,
  to: number | 'Infinity',
  price: number,
  more: Partial<ConsumptionRate> = {},
): ConsumptionRate => ({
  name,
  range: [from, to],
  charge: [{ value: 99 }, { value: 10 }],
  variableCharge: [{ value: 99 }, { value: price }],
  ...more,
})

const full = [rate('R1', 0, 150, 0.6), rate('R2', 150, 300, 0.7), rate('R3', 300, 'Infinity', 0.8)]
const reduced = [rate('R1', 0, 300, 0.4), rate('R2', 300, 'Infinity', 0.5, { maximum_cap: 0.9 })]
const table: ConsumptionLevel[] = [
  {
    rate: 'T1R',
    levels: [
      { name: 'high_subsidies', consumptionLimit: '', rates: full },
      { name: 'low_subsidies', consumptionLimit: 300, standardizedVariableCharge: 0.1, rates: reduced },
    ],
  },
]
const options = { withEstimate: true, withSocialRate: false }

it('finds the stage of a consumption', () => {
  const { stages } = getRateStages(table, { normalized_rate: 'T1R' }, options)
  // Both ends of a range count here and the first match wins, so 150 stays in R1. The bill
  // differs: there a range excludes its end, and 150 is priced by R2.
  const names = [-5, 0, 150, 151, 300, 301, 5000].map((value) => getCategory(stages, value))
  expect(names).toEqual(['R1', 'R1', 'R1', 'R2', 'R2', 'R3', 'R3'])
  expect(getCategory(undefined, 10)).toBeUndefined()
})

describe('the estimated bill', () => {
  const estimate = (currentConsumption: number, facts = {}, withSocialRate = false) => {
    const currentAccount = { normalized_rate: 'T1R', subsidy_level: 'nivel_2', ...facts }
    const rates = getRateStages(table, currentAccount, { ...options, withSocialRate })
    return getAmountByRate({ ...rates, currentAccount, currentConsumption })
  }

  // The first case: 300 kWh at 0.5 plus 50 kWh at the unsubsidised 0.8 is 190, the fixed 10 makes
  // 200, and 200 * 1.31421 rounds to 263. With the social rate the credit is 22.5, which leaves
  // 177.5; that is below the capped 180, so 177.5 is taxed.
  it.each([
    { kWh: 350, amount: 263, because: 'what goes beyond the limit is not subsidised' },
    { kWh: 350, facts: { district: 'Ciudad Autonoma de Bs As' }, amount: 255, because: 'taxes are lower' },
    { kWh: 350, isSocial: true, amount: 233, because: 'the credit is more than the cap' },
    { kWh: 300, amount: 210, because: 'the limit itself is subsidised' },
    { kWh: 100, facts: { subsidy_level: '' }, amount: 92, because: 'no subsidy means the full price' },
    { kWh: -20, amount: undefined, because: 'nobody consumes less than nothing' },
    { kWh: 100, facts: { normalized_rate: 'T9' }, amount: undefined, because: 'the rate is unknown' },
  ])('of $kWh kWh is $amount: $because', ({ kWh, facts, isSocial, amount }) => {
    expect(estimate(kWh, facts, isSocial)).toBe(amount)
  })

  it('counts what lies between two ranges to the lower one', () => {
    // R1 excludes its end and R2 starts at 151, so the fallback takes the last rate starting at or
    // below 150. That is R1: 150 at 1 per kWh plus the fixed 10.
    const consumptionLevels = [rate('R1', 0, 150, 1), rate('R2', 151, 300, 2)]
    const amount = getAmountByRate({
      consumptionLevels,
      excessConsumptionRates: [],
      currentConsumption: 150,
    })
    expect(amount).toBe(Math.round(160 * 1.31421))
  })
})
