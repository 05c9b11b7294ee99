/*
 * Checks when a listed response counts as the same filing as the answers just sent. Each row
 * overrides part of one matching response, so a single difference decides the result.
 */
import type { FormResponse } from '@app/services/formTypes'

import { isSameFiling } from './filed'

const HOUR = 60 * 60 * 1000
const ago = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString()
/**
 * One text, one number and one list: the first two are compared as strings, while the list is
 * skipped as an object.
 */
const SENT = { motivo: 'Mudanza', piso: 2, fotos: ['https://files.example/b'] }

it.each([
  { because: 'it was filed a minute ago', more: {}, is: true },
  { because: 'only the files have moved', more: { input_values: { ...SENT, fotos: [] } }, is: true },
  { because: 'lists may leave the answers out', more: { input_values: undefined }, is: true },
  { because: 'it says something else', more: { input_values: { ...SENT, piso: 3 } }, is: false },
  { because: 'it is another form', more: { form_id: 8 }, is: false },
  { because: 'it is old', more: { created_at: ago(30) }, is: false },
  { because: 'it is settled', more: { status: 'finished' as const }, is: false },
])('$is: $because', ({ is, more }) => {
  // `more` is spread last to win over the defaults. For example, `ago(30)` puts the filing 30
  // hours back, past the 24-hour limit.
  const filed = { form_id: 7, status: 'pending', created_at: ago(0), input_values: SENT, ...more }
  expect(isSameFiling(filed as FormResponse, 7, SENT)).toBe(is)
})
