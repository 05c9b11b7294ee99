/*
 * Checks the calculations behind the cards without rendering anything: yearly change and bar
 * heights, billed and pending settlements, the stages of a rate, and limits with their banner. No
 * module is mocked, so the readers of the record run for real, and the small bills made here must
 * have the shape those readers expect.
 */
import type { SmartBill } from '../types'
import { findStage, getCurrentRate, getFilledShare, getLimit, type Stage } from './billing/rate'
import { getBillingsToShow, getBillMonths } from './consumptions/Billing'
import { getBarHeight, getConsumptionChange } from './consumptions/comparison'
import { getBannerText, getInfo, type ProgressBarConcept } from './consumptions/limits'

const period = (year: string, value: number) => ({
  number: '3',
  year,
  consumptions: [{ magnitude: 'Energía activa', type: 'total', unit: 'kWh', value }],
})

// Half the highest consumption gives 0.5 to the 6th power, 1/64 of the 152 between the smallest
// and largest bar: 8 + 2.375 = 10.375. The fall of 2.5 % becomes -2 because Math.round takes
// halves upwards. Two years at 0 have no change to speak of, and both bars keep the minimum.
it.each([
  { now: 200, before: 100, change: 100, heights: [160, 10.375] },
  { now: 97.5, before: 100, change: -2 },
  { now: 100, before: 100, change: 0, heights: [160, 160] },
  { now: 0, before: 0, change: undefined, heights: [8, 8] },
])('$now kWh after $before kWh change by $change %', ({ now, before, change, heights }) => {
  // The newer year has to come first, since the change is read by position.
  const periods = [period('2024', now), period('2023', before)]
  expect(getConsumptionChange(periods)).toBe(change)
  if (heights) expect(periods.map((one) => getBarHeight(periods, one))).toEqual(heights)
})

it('tells the settlements that were billed from those that are still to come', () => {
  const of = (number: number) => ({ number, days: 30 })
  const rows = getBillingsToShow({ current: of(2), remaining: [of(1), of(3)] }, 'bimestral')
  expect(rows.map(({ isBilled, number }) => [number, isBilled])).toEqual([
    [2, true],
    [1, true],
    [3, false],
  ])
  // The same kind of settlements, asked for with a monthly span, come down to one row.
  expect(getBillingsToShow({ current: of(2), remaining: [of(1)] }, 'monthly')).toHaveLength(1)
  // A settlement that hasn't been issued adds no month, so one of the two remains.
  const issued = { ...of(1), issued_on: '2024-11-30' }
  expect(getBillMonths({ current: issued, remaining: [of(2)] })).toHaveLength(1)
})

describe('the stages of a rate', () => {
  const stages: Stage[] = [
    { name: 'R1', range: [0, 150] },
    { name: 'R2', range: [150, 300] },
    { name: 'R3', range: [300, 'Infinity'] },
  ]

  // In the first row 225 lies halfway between 150 and 300. A category wins over the consumption:
  // the same 225 is charged as R1 when the category says so. Without a consumption the share is 0,
  // and a rate outside these stages keeps its name.
  it.each([
    { purchased: 'T1-R1', consumption: 225, rate: 'T1-R2', share: 0.5 },
    { purchased: 'T1', consumption: 9999, rate: 'T1-R3', share: 1 },
    { purchased: 'T1', category: 'R1', consumption: 225, rate: 'T1-R1', share: 1 / 3 },
    { purchased: 'T1-R1', consumption: undefined, rate: 'T1-R1', share: 0 },
    { purchased: 'T2-BT', consumption: 0, rate: 'T2-BT', share: 0 },
  ])(
    '$consumption kWh of $purchased are charged as $rate',
    ({ category, consumption, purchased, rate, share }) => {
      const stage = findStage(stages, consumption, category)
      expect(getCurrentRate(purchased, stage?.name)).toBe(rate)
      expect(getFilledShare(stages, stage, consumption)).toBe(share)
    },
  )

  // The open end is the string 'Infinity', not a number, and has to come out as no limit.
  it('have a limit while they end', () => {
    expect(stages.map((stage) => getLimit(stage))).toEqual([150, 300, undefined])
  })
})

describe('limits', () => {
  // The id is part of both banner texts, so a result shows which concept it came from and which of
  // its two texts was used.
  const concept = (id: number, min: boolean): ProgressBarConcept => ({
    id,
    title: 'Potencia',
    min,
    data: {
      registered: { magnitude: 'registrada', label: 'Registrada' },
      limit: { magnitude: 'convenida', label: 'Contratada' },
      excess: { magnitude: 'excedida', label: 'Excedida' },
    },
    accountConditions: [{ rate: 'T2' }],
    banner: `uno ${id}`,
    doubleBanner: `dos ${id}`,
  })
  // The excess is given on its own because getInfo reads it from the bill and doesn't derive it
  // from the other two. The limit is fixed at 10.
  const billOf = (registered: number, excess: number): SmartBill => ({
    client: { rate: { purchased: 'T2-BT' } },
    periods: [
      {
        current: true,
        number: '1',
        year: '2024',
        consumptions: [
          { magnitude: 'registrada', unit: 'kW', value: registered },
          { magnitude: 'convenida', unit: 'kW', value: 10 },
          { magnitude: 'excedida', unit: 'kW', value: excess },
        ],
      },
    ],
  })

  // For a maximum the ratio is 12 / 10 = 1.2; for a minimum it is inverted, 10 / 8 = 1.25 and 10 /
  // 20 = 0.5. With nothing registered the progress is 0 rather than a division by zero.
  it.each([
    { min: false, registered: 12, excess: 2, variant: 'exceeded', progressValue: 1.2 },
    { min: true, registered: 8, excess: 2, variant: 'penalty', progressValue: 1.25 },
    { min: true, registered: 20, excess: 0, variant: 'default', progressValue: 0.5 },
    { min: false, registered: 0, excess: 0, variant: 'default', progressValue: 0 },
  ])('$registered of 10 kW are $variant (minimum: $min)', ({ excess, min, registered, ...expected }) => {
    expect(getInfo([concept(1, min)], billOf(registered, excess))[0]).toMatchObject(expected)
  })

  it('warn in one sentence, also of two at once', () => {
    const exceeded = [1, 2, 3].flatMap((id) => getInfo([concept(id, false)], billOf(12, 2)))
    const textOf = (count: number, repeated = false) => getBannerText(exceeded.slice(0, count), repeated)
    expect([textOf(1), textOf(2), textOf(3)]).toEqual(['uno 1', 'dos 2', undefined])
    // With reiteration a single concept gets no text of its own, and two take the plain banner of
    // the second instead of its double one.
    expect([textOf(1, true), textOf(2, true)]).toEqual([undefined, 'uno 2'])
    // An empty bill has no rate, so no concept applies and the result is an empty list, not an
    // error.
    expect(getInfo([concept(1, false)], {})).toEqual([])
  })
})
