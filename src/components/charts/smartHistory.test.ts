/*
 * Runs the chart preparation on small made-up records and compares the bars, points and figures
 * that come out. One shared period with a gap and a negative day serves the day, temperature and
 * year tests. The later tests cover the scale, the target marker, the power percentage and the
 * boxes of the detail screen, each with its own numbers.
 */
import { getBoxesDetails } from '@app/screens/PeriodConsumptionDetail/boxes'
import type { ConsumptionMetric, PeriodConsumption } from '@app/services/consumptionTypes'

import { getMaxValue, getScale } from './BarChart/layout'
import { getPercentage } from './PeriodBlocks'
import { consumptionTargetIndicatorPositions } from './PeriodChartDetail/target'
import { getPeriodTemperatures, processDay, processPeriod, processYear } from './smartHistory'

/**
 * Without a factor the totals pass through unscaled.
 */
const POWER = { metric: 'power', unit: 'kW' }
const ENERGY = { metric: 'energy', unit: 'kWh' }

const metric = (name: string, value: number, type = 'total'): ConsumptionMetric => ({
  metric: name,
  values: [{ type, value }],
})

/** Over the new year, with a day that the meter didn't report. */
const period: PeriodConsumption = {
  year: 2025,
  period: 1,
  smart: true,
  start_date: '2024-12-30',
  end_date: '2025-01-03',
  days: [
    ['2024-12-30', 5, true],
    ['2024-12-31', 6, true],
    ['2025-01-02', 5.5, true],
    ['2025-01-03', -2, false],
  ].map(([day, value, workday]) => ({
    day: String(day),
    workday: Boolean(workday),
    current_consumption: [metric('power', Number(value)), metric('temperature', Number(value), 'hourly_avg')],
  })),
}

describe('the bars of a smart meter', () => {
  it('puts each day of a period in its own place', () => {
    // The hired power is 5. The first day measures exactly 5 and isn't over, because the
    // comparison is strict, while 6 and 5.5 are. The unreported 1 January still gets a bar, with
    // value 0.
    const bars = processPeriod(period, POWER, 5)
    expect(bars.map(({ key, value }) => [key, value])).toEqual([
      ['2024-12-30', 5],
      ['2024-12-31', 6],
      ['2025-01-01', 0],
      ['2025-01-02', 5.5],
      ['2025-01-03', -2],
    ])
    // At the hired power itself nothing is exceeded, and without one nothing ever is.
    expect(bars.map(({ isOver }) => isOver)).toEqual([false, true, false, true, false])
    expect(processPeriod(period, POWER).some(({ isOver }) => isOver)).toBe(false)
    // 1 January has no record, so nothing says that it isn't a workday and it stays unmarked. Only
    // 3 January was reported as one.
    expect(bars.map(({ isNonWorkday }) => isNonWorkday)).toEqual([false, false, false, false, true])
    // 31 December 2024 was a Tuesday, day 2 of a week that starts on Sunday, hence the letter M.
    expect(bars[1]).toMatchObject({ mainLabel: '31', smallLabel: 'M' })
    // Slots are numbered before the points without warmth are dropped. So the gap at 2 and the -2
    // at 4 vanish, but 2 January keeps slot 3 and stays above its bar.
    expect(getPeriodTemperatures(period).map(({ xValue }) => xValue)).toEqual([0, 1, 3])
  })

  it('always shows twelve months, and opens those of a smart meter', () => {
    // Only months 1 and 3 are present, and only the first carries the smart flag. The factor of
    // 0.5 halves both years: 100 becomes 50 and 80 becomes 40.
    const periods = [
      { ...period, current_consumption: [metric('energy', 100)], last_consumption: [metric('energy', 80)] },
      { year: 2025, period: 3, current_consumption: [metric('energy', 90)] },
    ]
    const bars = processYear('2025', { periods }, { ...ENERGY, factor: 0.5 })
    expect(bars).toHaveLength(12)
    expect(bars[0]).toMatchObject({ key: '2025-1', value: 50, lastValue: 40, selectable: true })
    expect(bars[2]).toMatchObject({ mainLabel: '03/25', value: 45, selectable: false })
    // Months without data build their key from their own label, such as "02/25 sin datos", so no
    // two bars share one.
    expect(new Set(bars.map(({ key }) => key)).size).toBe(12)
    expect(processYear('2024', undefined, ENERGY).every(({ value }) => value === 0)).toBe(true)
  })

  it('shows a day hour by hour once its hours are known', () => {
    const day = '2025-01-02'
    expect(processDay({ day }, ENERGY)).toEqual([])
    const hours = processDay(
      { day, hours: [{ day, hour: 3, current_consumption: [metric('energy', 1.2)] }] },
      ENERGY,
    )
    expect(hours).toHaveLength(24)
    // A figure below 100 keeps one decimal, written with a comma.
    expect(hours[3]).toMatchObject({ mainLabel: '03', value: 1.2, description: '3 h: 1,2 kWh' })
  })

  it('has a scale for nothing, for credits and for huge values', () => {
    for (const value of [0, -50, 1e9]) {
      const { ticks, toHeight } = getScale(getMaxValue([{ value }]))
      expect(ticks.length).toBeGreaterThan(3)
      expect(toHeight(value)).toBeGreaterThanOrEqual(0)
      expect(toHeight(value)).toBeLessThanOrEqual(210)
    }
  })
})

// In these rows the arrow stands two below the target's share of the bar: 300 of 400 is 75 and
// gives 73. A target of 500 lies beyond the bar and stops at 98.
it.each([
  { target: 300, arrowPosition: 73, textPosition: 60 },
  { target: 500, arrowPosition: 98, textPosition: 70 },
  { target: 20, arrowPosition: 3, textPosition: 0 },
])('points at a target of $target on a bar of 400', ({ target, ...positions }) => {
  expect(consumptionTargetIndicatorPositions(target, 300, 400, 90)).toEqual(positions)
})

it('holds the highest power against the hired one, whichever is larger', () => {
  // The larger number is the whole, so the order of the arguments doesn't matter to the share. Two
  // zeros must give 0, not the NaN of a division by zero.
  expect([getPercentage(10, 7.5), getPercentage(5, 6), getPercentage(0, 0)]).toEqual([75, (5 / 6) * 100, 0])
})

it('tells the figures of a period, without those that the meter lacks', () => {
  const record = {
    current_consumption: [
      {
        metric: 'energy',
        values: [
          { type: 'total', value: 300, unit: 'kWh' },
          { type: 'daily_avg', value: 10, unit: 'kWh' },
          { type: 'workdays_avg', value: 9, unit: 'kWh' },
        ],
      },
      metric('temperature', 15.8, 'daily_avg'),
    ],
  }
  // Each call overrides only the options under test, and the boxes are cut down to label and
  // value.
  const read = (options: Partial<Parameters<typeof getBoxesDetails>[0]>) =>
    getBoxesDetails({ record, metric: 'energy', ...options }).map(({ label, value }) => [label, value])
  // With workdays chosen, the daily average is the 9 of the workdays and not the overall 10.
  expect(read({ withTotal: true, daysToConsider: 'workdays' })).toEqual([
    ['Energía', 300],
    ['Promedio diario', 9],
    ['Temperatura', 15.8],
  ])
  expect(read({ granularity: 'year' })).toEqual([])
})
