/*
 * Checks the two pure helpers of the card field: how a typed expiry is split into month and year,
 * and how an error text is shared out among the parts.
 */
import { CARD_KEYS } from '@forms/values'

import { getMessages, withExpiry } from './CardField'

it.each([
  { expiry: '08/27', parts: { expMonth: '08', expYear: '2027' } },
  { expiry: '08', parts: { expMonth: '08', expYear: '20' } },
  { expiry: '', parts: {} },
])('splits the expiry "$expiry"', ({ expiry, parts }) => {
  // Starts with an old month and year, so the empty case proves they are removed.
  const before = { expMonth: '01', expYear: '2026', number: '4111' }
  expect(withExpiry({ ...before, expiry }, CARD_KEYS)).toEqual({ expiry, number: '4111', ...parts })
})

it('tells each part what is wrong with it, however it is reported', () => {
  expect(getMessages('{"cardNumber":"Número","expires":"Fecha"}')).toEqual({
    cardNumber: 'Número',
    expires: 'Fecha',
  })
  expect(getMessages('Campo obligatorio')).toMatchObject({
    cardNumber: 'Campo obligatorio',
    holderName: 'Campo obligatorio',
  })
})
