/*
 * Checks which date fields validateEventDateRange marks as wrong for a given range.
 */
import dayjs from 'dayjs'

import { validateEventDateRange } from './steps'

/**
 * Counted from today, so the cases about the future hold on whatever day they run.
 */
const day = (days: number) => dayjs().add(days, 'day').format('DD/MM/YYYY')

it.each([
  { start: day(0), end: day(0), wrong: [] },
  { start: day(-1), end: day(0), wrong: [] },
  { start: day(1), end: undefined, wrong: ['idevento_desde'] },
  { start: day(0), end: day(1), wrong: ['idevento_hasta'] },
  { start: '05/03/2024', end: '04/03/2024', wrong: ['idevento_desde', 'idevento_hasta'] },
  { start: undefined, end: day(-3), wrong: [] },
  // The field itself says what is wrong with it.
  { start: '31/02/2024', end: day(0), wrong: [] },
])('from $start to $end: $wrong', ({ start, end, wrong }) => {
  const errors = validateEventDateRange({ idevento_desde: start, idevento_hasta: end })
  // The order of the keys counts too: the start's error must come before the end's.
  expect(Object.keys(errors)).toEqual(wrong)
})
