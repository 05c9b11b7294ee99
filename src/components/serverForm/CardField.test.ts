import { CARD_KEYS } from '@forms/values'

import { getFirstError, withExpiry } from './CardField'

it.each([
  { expiry: '08/27', parts: { expMonth: '08', expYear: '2027' } },
  { expiry: '08', parts: { expMonth: '08', expYear: '20' } },
  { expiry: '', parts: {} },
])('splits the expiry "$expiry"', ({ expiry, parts }) => {
  const before = { expMonth: '01', expYear: '2026', number: '4111' }
  expect(withExpiry({ ...before, expiry }, CARD_KEYS)).toEqual({ expiry, number: '4111', ...parts })
})

it('says what is wrong first, however it is reported', () => {
  expect(getFirstError('{"cardNumber":"Número","expires":"Fecha"}')).toBe('Número')
  expect(getFirstError('Campo obligatorio')).toBe('Campo obligatorio')
})
