/*
 * Checks that both conversions round down to whole numbers.
 */
import { kwhToPercentage, percentageToKwh } from './target'

it.each([
  { total: 287, percentage: 10, kwh: 258 },
  { total: 287, percentage: 25, kwh: 215 },
  { total: 300, percentage: 10, kwh: 270 },
])('saves $percentage% of $total kWh with $kwh', ({ total, percentage, kwh }) => {
  expect(percentageToKwh(total, percentage)).toBe(kwh)
})

it('tells what a target of the customer saves, if anything', () => {
  // For 400 kWh, (300 - 400) * 100 / 300 is -33.3, which floors to -34.
  expect([250, 400, 1].map((kwh) => kwhToPercentage(300, kwh))).toEqual([16, -34, 99])
})
