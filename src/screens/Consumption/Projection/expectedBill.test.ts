/*
 * Checks how a projection is turned into a bill: its dates, numbering, billed state, rounded
 * consumption and charges. The fixtures give the whole period other totals than its settlements,
 * so a figure taken from the wrong level would show.
 */
import type { ConsumptionMetric } from '@app/services/consumptionTypes'

import { toExpectedBill } from './expectedBill'

/**
 * The null amount must come out as a charge of zero, and the taxes must be dropped because no
 * concept is configured for them.
 */
const metrics = (energy: number, fixed: number): ConsumptionMetric[] => [
  { metric: 'energy', values: [{ type: 'total', value: energy }] },
  {
    metric: 'bill_amount',
    values: [
      { type: 'fixed', value: fixed },
      { type: 'variable', value: null },
      { type: 'taxes', value: 50 },
    ],
  },
]
/**
 * Names no energy metric, so the energy is found by the default names.
 */
const constants = {
  BILL_AMOUNT: 'bill_amount',
  FIXED_AMOUNT: 'fixed',
  VARIABLE_AMOUNT: 'variable',
  CONCEPT_FIXED: 'cargo fijo',
  CONCEPT_VARIABLE: 'cargo variable',
}
/**
 * 180.4 is there for the rounding to 180.
 */
const settlements = [
  { start_date: '2024-03-01', end_date: '2024-03-31', projected_consumption: metrics(180.4, 1200) },
  { start_date: '2024-04-01', end_date: '2024-04-30', projected_consumption: metrics(170, 1200) },
]

it('tells a projection as the bills that it will come to', () => {
  const periods = [{ projected_consumption: metrics(350.4, 2400), settlements }]
  const bill = toExpectedBill({ periods }, { rate: 'T1-R1', constants, today: '2024-04-10' })
  const { current, remaining, start_date, end_date } = bill?.periods?.[0]?.settlements ?? {}
  expect([start_date, end_date]).toEqual(['2024-03-01', '2024-04-30'])
  // It ended on 2024-03-31, before the given today of 2024-04-10, and so counts as billed. The
  // second one ends on 2024-04-30 and doesn't.
  expect(current).toMatchObject({ number: 1, issued_on: '2024-03-31', isBilled: true })
  expect(current?.consumptions?.[0]).toMatchObject({ unit: 'kWh', value: 180 })
  expect(remaining).toMatchObject([{ number: 2, issued_on: '2024-04-30', isBilled: false }])
  // 1200 belongs to the first settlement. The period's own fixed amount is 2400.
  expect(bill?.client?.rate?.charges).toEqual([
    { concept: 'cargo fijo', amount: 1200 },
    { concept: 'cargo variable', amount: 0 },
  ])
})

it("reads the backend's own names", () => {
  // Neither name matches the defaults, so 404 can be found only through the constants.
  const projected_consumption = [{ metric: 'active_energy', values: [{ type: 'projected', value: 404 }] }]
  const names = { ENERGY: 'active_energy', PROJECTED: 'projected' }
  const bill = toExpectedBill(
    { periods: [{ settlements: [{ projected_consumption }] }] },
    { constants: names, today: '2024-04-10' },
  )
  expect(bill?.periods?.[0]?.settlements?.current?.consumptions?.[0]?.value).toBe(404)
})

it('expects nothing of a projection without settlements, and one bill of a single one', () => {
  expect(toExpectedBill({ periods: [{}] }, { today: '2024-04-10' })).toBeUndefined()
  const bill = toExpectedBill(
    { periods: [{ settlements: settlements.slice(0, 1) }] },
    { today: '2024-03-10' },
  )
  // With a single settlement the bill ends where that settlement does.
  expect(bill?.periods?.[0]?.settlements).toMatchObject({ end_date: '2024-03-31', remaining: [] })
})
