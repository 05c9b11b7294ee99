/*
 * Checks how a projection is read, using small hand-built periods instead of backend data. The
 * first two tests follow settlements and their fallback from projected to measured energy; the
 * last covers day counts, ranges and titles.
 */
import type { ConsumptionMetric, PeriodConsumption } from '@app/services/consumptionTypes'
import { setUpDates } from '@app/setup/dates'

import {
  getAmountOfDays,
  getPeriodTitle,
  getProjectedEnergyAmount,
  readProjection,
  writeRange,
} from './projectedAmounts'

// The last test expects Spanish month names while dayjs starts out in English, so dates are set up
// before any test runs.
beforeAll(setUpDates)

/**
 * The daily average stands before the total, so a reader that took the first value would give 1.
 */
const energy = (value: number): ConsumptionMetric[] => [
  {
    metric: 'energy',
    values: [
      { type: 'daily_avg', value: 1 },
      { type: 'total', value },
    ],
  },
]

it('takes the settlements that the tenant bills, and the last one before them', () => {
  const periods: PeriodConsumption[] = [
    {
      projected_consumption: energy(600),
      settlements: [{ start_date: '2024-03-01' }, { start_date: '2024-04-01' }],
    },
    { settlements: [{ current_consumption: energy(280) }] },
  ]
  const monthly = readProjection({ periods }, 'monthly')
  expect([monthly.settlements.length, monthly.projected, monthly.lastConsumption]).toEqual([1, 600, 280])
  expect(readProjection({ periods }, 'bimestral').settlements).toHaveLength(2)
  expect(readProjection({}, 'monthly')).toMatchObject({ settlements: [], projected: undefined })
})

it('expects of a settlement what is projected, or what it came to', () => {
  // An empty projected list counts as none, so the measured 180 is taken.
  expect(getProjectedEnergyAmount({ projected_consumption: [], current_consumption: energy(180) })).toBe(180)
  expect(
    getProjectedEnergyAmount({ projected_consumption: energy(200), current_consumption: energy(180) }),
  ).toBe(200)
  expect(getProjectedEnergyAmount({})).toBeUndefined()
})

it('counts the days of a range with both its ends', () => {
  const days = [
    ['2024-03-01', '2024-03-31'],
    ['2024-03-05', '2024-03-05'],
    ['2024-02-01', '2024-03-01'],
  ].map(([start, end]) => getAmountOfDays(start, end))
  // February 2024 has 29 days, and 1 March makes 30.
  expect(days).toEqual([31, 1, 30])
  expect(writeRange('2024-03-05', '2024-04-03')).toBe('05 Mar - 03 Abr')
  expect(getPeriodTitle('2024-03-15')).toBe('Marzo de 2024')
})
