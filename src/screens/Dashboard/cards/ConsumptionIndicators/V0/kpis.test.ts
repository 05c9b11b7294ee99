/*
 * Checks the card's arithmetic and wording against fixed numbers: how two consumptions compare,
 * how a figure is written with its unit, and which configured key figures an account gets.
 */
import { getAccountKPIs, getKPIConsumption, writeFigure } from './kpis'

// A percentage needs two known, nonzero numbers: 1 against 3 gives |1/3 - 1| * 100, written
// 66,67%, while a 0 or undefined on either side leaves it out and yields 'decreased'.
it.each([
  { current: 110, previous: 100, variation: 'increased', percentage: '10,00%' },
  { current: 90, previous: 100, variation: 'decreased', percentage: '10,00%' },
  { current: 1, previous: 3, variation: 'decreased', percentage: '66,67%' },
  { current: 100.9, previous: 100.9, variation: 'isEqual', percentage: '0,00%' },
  { current: 0, previous: 100, variation: 'decreased', percentage: undefined },
  { current: 100, previous: undefined, variation: 'decreased', percentage: undefined },
])('compares $current with $previous', ({ current, previous, variation, percentage }) => {
  const comparison = getKPIConsumption(current, previous)
  expect([comparison.variation, comparison.percentage]).toEqual([variation, percentage])
})

it('tells a consumption of nothing from one that is not known', () => {
  // 1234.6 is rounded to 1235 before the thousands dot goes in.
  expect([1234.6, 0, undefined].map((value) => writeFigure(value, 'kWh'))).toEqual([
    '1.235 kWh',
    '0 kWh',
    '- kWh',
  ])
})

it('keeps the key figures that are on and apply to the account', () => {
  const KPIs = [
    { id: 'Energy', enabled: true },
    { id: 'CarbonFootprint', enabled: false },
    { id: 'ConsumptionTarget', enabled: true, accountConditions: [{ is_social_rate: true }] },
  ]
  // The account carries no is_social_rate, so the target is dropped although it is enabled.
  const account = { id: 1, client_number: '10-1', holder_name: 'Lucía', rate: 'T1' }
  expect(getAccountKPIs(KPIs, account).map(({ id }) => id)).toEqual(['Energy'])
})
