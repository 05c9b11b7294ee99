/*
 * Pins down how a selection is resolved against a list of periods, and what the chart and the
 * detail cards make of the result. What resolve returns is handed on to getLevels, getSlots or
 * getFigures, together with the same shared periods. Only getPercentage is tested on bare numbers.
 */
import type { HistoryDetailOption, HistoryTabConfig } from '@app/config/types'
import type { SmartHistoryPeriod } from '@app/services/consumptionTypes'

import { getLevels, getSlots } from './chart'
import { getFigures, getPercentage } from './details'
import { resolve, type Selection } from './selection'

const energy = { label: null, service_quantity_identifier: null, time_of_use: null, unit_of_measure: 'kWh' }
const hired = { ...energy, unit_of_measure: 'kW' }
const kWh = (value: number) => [{ unit_of_measure: 'kWh', value }]

const dayOf = (day: string, value: number, hours?: number[]) => ({
  day,
  concepts: kWh(value),
  hours: hours?.map((one, hour) => ({ hour, concepts: kWh(one) })),
})

/**
 * The periods run from oldest to newest and differ in how deep their records go: 202511 has no
 * days, 202512 has a day without hours, and 202601 spans four days, of which the 1st and the 3rd
 * have records and only the 1st has hours. The cases below rely on these gaps.
 */
const periods: SmartHistoryPeriod[] = [
  { period: '202511', concepts: kWh(50) },
  { period: '202512', smart: true, concepts: kWh(70), days: [dayOf('2025-12-01', 7)] },
  {
    period: '202601',
    smart: true,
    start_date: '2026-01-01',
    end_date: '2026-01-04',
    concepts: [...kWh(30), { unit_of_measure: 'kW', value: 9 }],
    days: [dayOf('2026-01-01', 8, [3, 5]), dayOf('2026-01-03', 12)],
  },
]
const tab: HistoryTabConfig = {
  label: 'Energía',
  granularity: ['year', 'period', 'day'],
  bars: [energy],
  levels: [{ ...hired, granularity: ['period'], upperLimit: true }],
}

it.each<[string, Selection, string[], object]>([
  ['the newest year first', {}, tab.granularity, { granularity: 'year', year: '2026' }],
  ['another year', { year: '2025' }, tab.granularity, { year: '2025', period: periods[1] }],
  ['the days of a period', { period: '202512', granularity: 'period' }, tab.granularity, { year: '2025' }],
  [
    'the year of a period without days',
    { period: '202511', granularity: 'period' },
    tab.granularity,
    { granularity: 'year', period: periods[0] },
  ],
  [
    'the first day with hours',
    { period: '202601', granularity: 'day' },
    tab.granularity,
    { granularity: 'day', day: periods[2]?.days?.[0] },
  ],
  [
    'the period of a day whose hours have not come',
    { period: '202601', granularity: 'day', day: '2026-01-03' },
    tab.granularity,
    { granularity: 'period', period: periods[2] },
  ],
  ['the coarsest level that the tab has', { granularity: 'year' }, ['period'], { granularity: 'period' }],
])('shows %s', (_name, selection, granularity, shown) => {
  expect(resolve(selection, { granularity }, periods)).toMatchObject(shown)
})

it('keeps a place for days without a record, and marks those beyond a level', () => {
  const shown = resolve({ period: '202601', granularity: 'period' }, tab, periods)
  expect(getLevels(tab, shown).map(({ value }) => value)).toEqual([9])
  // One slot for each date from 2026-01-01 to 2026-01-04. The level is the period's 9 kW, so 8
  // stays below it and 12 goes beyond it. A day without a record stays undefined instead of
  // counting as zero.
  expect(getSlots(periods, { tab, shown }).map(({ value, isOver }) => [value, isOver])).toEqual([
    [8, false],
    [undefined, false],
    [12, true],
    [undefined, false],
  ])
})

it('reckons a card with the records that have a value, of the year on show alone', () => {
  const option: HistoryDetailOption = {
    ...energy,
    id: 'one',
    title: 'En {{ time }}: {{ value }}',
    showUnit: '',
  }
  const at = (selection: Selection) => getFigures(option, resolve(selection, tab, periods), periods)
  // The year adds up 50 + 70 = 120, without the 30 of 2026. Its highest value, 70, belongs to
  // 12/25.
  expect(at({ year: '2025' })).toMatchObject({ title: 'En 2025: 120 kWh', max: 70, subtitle: '12/25' })
  // Two of the four days have a value, so the mean is (8 + 12) / 2 = 10 and not 20 / 4 = 5.
  expect(at({ period: '202601', granularity: 'period' })).toMatchObject({ sum: 20, mean: 10, max: 12 })
  expect(at({ period: '202601', granularity: 'day' })).toMatchObject({ value: '8 kWh', subtitle: '1 h' })
})

// Without a limit the share stops at 100. Past a limit the bar stands for the value instead, so
// the expected 80 is 10 / 12.5. A missing or zero reference gives 0, not a division by zero.
it.each([
  [5, 10, false, 50],
  [12, 10, false, 100],
  [12.5, 10, true, 80],
  [5, undefined, true, 0],
  [0, 0, true, 0],
])('fills a bar of %s against %s (limit: %s) by %s percent', (value, reference, isLimit, share) => {
  expect(getPercentage(value, reference, isLimit)).toBe(share)
})
