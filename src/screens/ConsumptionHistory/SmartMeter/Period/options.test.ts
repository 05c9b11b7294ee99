/*
 * Checks how the current period is found, when amounts are disabled and how hourly history is
 * merged, on three adjoining billing periods with a faked clock.
 */
import { toPeriodOption } from '@app/components/charts/smartHistory'

import { dataTypeOptions, selectCurrentPeriod, withHistory } from './options'

/**
 * Newest first and without gaps: one ends on 2023-10-19 and the next begins on 2023-10-20. The
 * cast gives the mapped array its fixed length.
 */
const [next, current, last] = [
  ['2023-10-20', '2023-11-19', 11],
  ['2023-09-20', '2023-10-19', 10],
  ['2023-08-20', '2023-09-19', 9],
].map(([start_date, end_date, period]) =>
  toPeriodOption({
    year: 2023,
    period: Number(period),
    start_date: String(start_date),
    end_date: String(end_date),
  }),
) as [ReturnType<typeof toPeriodOption>, ReturnType<typeof toPeriodOption>, ReturnType<typeof toPeriodOption>]

afterEach(() => jest.useRealTimers())

// The first and the last day of the period, since both ends are inclusive.
it.each(['2023-09-20', '2023-10-19'])('begins with the period that contains today, %s', (today) => {
  jest.useFakeTimers({ now: new Date(`${today}T15:00:00-03:00`) })
  expect(selectCurrentPeriod([next, current, last])).toBe(current)
  // A running period can be seen in amounts until its last day is over.
  const isAmountDisabled = (rate: string, period: typeof current) =>
    dataTypeOptions(rate, period).at(-1)?.disabled
  expect([current, last].map((period) => isAmountDisabled('T1R', period))).toEqual([false, true])
  expect(isAmountDisabled('T2', last)).toBe(false)
})

it('adds the hours to the days that have them, and keeps the days of another period out', () => {
  const history = { days: [{ day: '2023-09-02', hours: [] }, { day: '2023-09-01' }] }
  const days = [{ day: '2023-09-02' }, { day: '2023-09-03' }]
  // 09-02 is in both lists and takes the record from the history; 09-01 comes from the history
  // alone and 09-03 from the period.
  expect(withHistory({ ...last, days }, history).days).toEqual([
    { day: '2023-09-01' },
    { day: '2023-09-02', hours: [] },
    { day: '2023-09-03' },
  ])
  // This period begins on 2023-09-20, after both days of the history, so it comes back unchanged.
  expect(withHistory(current, history).days).toBeUndefined()
})
