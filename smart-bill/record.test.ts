import { getComparisonRows } from './steps/ConsumptionComparison/rows'
import { formatPeriods } from './steps/ConsumptionPeriod/history'
import { getIndicatorPosition } from './steps/RatesDefinition/geometry'
import { getCurrentPeriod, getLastYearPeriod, getSettlementItems, getTotalConsumption } from './record'
import { TEXT_NAMES, type ExplainerTexts } from './texts'
import type { BillPeriod, RateStage, SmartBill } from './types'

/**
 * The magnitude has no accent on purpose: the lookups ask for "Energía activa" and must still find
 * it.
 */
const energy = (value: number, type?: string) => ({ magnitude: 'energia activa', type, unit: 'kWh', value })

/**
 * Splits the value over two settlements: the current one, number 2, takes 90 and number 1 the
 * rest, so 200 leaves 110.
 */
const bimester = (number: string, year: string, value: number, current = false): BillPeriod => ({
  current,
  number,
  year,
  consumptions: [energy(value, 'total')],
  settlements: {
    periodicity: 'BIMESTRAL',
    total_settlements: 2,
    total_settlements_days: 61,
    end_date: `${year}-02-28`,
    current: { number: 2, days: 30, consumptions: [energy(90)] },
    remaining: [{ number: 1, days: 31, consumptions: [energy(value - 90)] }],
  },
})

/**
 * Listed newest first, so the calendar order expected of the history has to come from sorting.
 * Only the first period is current.
 */
const bill: SmartBill = {
  periods: [bimester('1', '2024', 200, true), bimester('6', '2023', 0), bimester('1', '2023', 250)],
  current_period_avg_temperature: -2.5,
  previous_period_avg_temperature: 21.5,
}

// Each text is its own name, so that a row shows where its title comes from.
const config = {
  texts: Object.fromEntries(TEXT_NAMES.map((name) => [name, name])) as ExplainerTexts,
  formatters: {
    numberFormatter: (value?: number | string | null) => value,
    percentageFormatter: (ratio?: number | null) => ratio,
    clientNumberFormatter: (text: string) => text,
    rateFormatter: (rate: string) => rate,
  },
}

// The settlements are collected with the current one first, so getting number 1 before number 2
// proves that they are sorted.
it('finds the parts of a bill whatever their accents, and nothing in a record without them', () => {
  expect(getTotalConsumption(getCurrentPeriod(bill), 'Energía activa').value).toBe(200)
  expect(getLastYearPeriod(bill)).toMatchObject({ number: '1', year: '2023' })
  expect(getSettlementItems(bill)).toMatchObject([
    { number: 1, value: 110, isCurrent: false },
    { number: 2, value: 90, isCurrent: true },
  ])
  // The lone period isn't marked as current, so there is no number to match and no year before to
  // find.
  expect([getCurrentPeriod({}), getLastYearPeriod({ periods: [bimester('1', '2024', 1)] })]).toEqual([{}, {}])
  expect(getSettlementItems({})).toEqual([])
})

// A period of 0 keeps its place among the bars, and only the period with the current one's number,
// a year earlier, is marked.
it('draws the periods in the order of the calendar and marks the same one of the year before', () => {
  expect(
    formatPeriods(bill.periods).map(({ label, prevCurrent, value }) => [label, value, prevCurrent]),
  ).toEqual([
    ['1/23', 250, true],
    ['6/23', 0, false],
    ['1/24', 200, false],
  ])
})

describe('the comparison with the year before', () => {
  // Keys the rows by title, which lets a test look at a few of them and ignore their order.
  const rowsOf = (record: SmartBill, disabled = false) =>
    Object.fromEntries(
      getComparisonRows(record, config, disabled).map(({ title, lastYear, current }) => [
        title,
        [lastYear, current],
      ]),
    )

  // The halves show which way temperatures round: 21.5 goes up to 22 and -2.5 up to -2.
  it('sets both periods beside each other', () => {
    expect(rowsOf(bill)).toMatchObject({
      periodYear: ['1/2023', '1/2024'],
      totalConsumption: ['250 kWh', '200 kWh'],
      averageTemperature: ['22 temperatureUnity', '-2 temperatureUnity'],
    })
  })

  // Keeps just the current period and one temperature. The last check turns the comparison off,
  // where the current period goes by the month its settlements end in.
  it('has no temperatures without both, and dashes for a year that is not there', () => {
    const young = { periods: bill.periods?.slice(0, 1), current_period_avg_temperature: 20 }
    const rows = rowsOf(young)
    expect(rows).toMatchObject({ periodYear: ['noData', '1/2024'], totalConsumption: ['-', '200 kWh'] })
    expect(rows).not.toHaveProperty('averageTemperature')
    expect(rowsOf(bill, true).periodYear?.[1]).toBe('02/2024')
  })
})

// Each of the two stages takes half of the scale: 75 is the middle of the first, so 0.25, and 150
// its end. The second has no upper limit, yet 9000 must stop at 1.
it.each([
  { value: 0, position: 0 },
  { value: 75, position: 0.25 },
  { value: 150, position: 0.5 },
  { value: 251, position: 0.75 },
  { value: 9000, position: 1 },
])('points at $position of the stages for $value kWh', ({ value, position }) => {
  const stage = (group: number, range: [number, number | null]): RateStage => ({
    group,
    range,
    unit: 'kWh',
    sub_rate_stages: [{ category: group, name: `R${group}`, range }],
  })
  expect(getIndicatorPosition(value, [stage(1, [0, 150]), stage(2, [151, null])])).toBe(position)
})
