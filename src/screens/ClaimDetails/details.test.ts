/*
 * Fixes how filed details become text: single values through `writeValue`, nested ones through
 * `toLines`.
 */
import { setUpDates } from '@app/setup/dates'

import { toLines, writeValue } from './details'

// Has to run before the cases, one of which writes a date.
beforeAll(setUpDates)

it.each([
  { value: null, text: '-' },
  { value: '  ', text: '-' },
  { value: 'SIN LUZ', text: 'Sin luz' },
  { value: 'Vivo en Av. Mitre', text: 'Vivo en Av. Mitre' },
  { value: '2026-03-05T12:30:00-03:00', text: '05/03/2026 - 12:30' },
  { value: 12.5, text: '12,5' },
  { value: true, text: 'Sí' },
])('writes $value as $text', ({ value, text }) => {
  expect(writeValue(value)).toBe(text)
})

// The bare list `['a']` sits inside the list of `Reclamo`, so its entry lands at depth 2, while
// `Motivo` stays at 1.
it('lists sections, what is in them and lists within lists, each a level deeper', () => {
  const details = [
    { name: 'Reclamo', value: [{ name: 'Motivo', value: 'Otro' }, ['a']] },
    { name: 'Aparatos', value: ['Heladera', 'Horno'] },
  ]
  expect(toLines(details)).toEqual([
    { depth: 0, name: 'Reclamo' },
    { depth: 1, name: 'Motivo', value: 'Otro' },
    { depth: 2, value: 'a' },
    { depth: 0, name: 'Aparatos' },
    { depth: 1, value: 'Heladera' },
    { depth: 1, value: 'Horno' },
  ])
})
