/*
 * Checks that a number keeps its brand however often the shared table is rearranged, and that
 * brand and validity are judged apart.
 */
import { cardTable, fixCreditCardsPatterns, getIssuer, isValidCardNumber } from './cards'

it('names a number alike from the first call on', () => {
  const number = '6042011234567890'
  const first = getIssuer(number)
  fixCreditCardsPatterns(cardTable)
  fixCreditCardsPatterns(cardTable)
  expect([first, getIssuer(number)]).toEqual(['cabal', 'cabal'])
  expect(cardTable.map(({ type }) => type).slice(-6)).toEqual([
    'cabal',
    'naranja',
    'maestro',
    'visaelectron',
    'hipercard',
    'visa',
  ])
  // Rearranging moves entries; a repeated type would mean that one was added twice.
  expect(new Set(cardTable.map(({ type }) => type)).size).toBe(cardTable.length)
})

// A number can have a brand and still be invalid: "5896570000000000" has a Luhn sum of 32, and
// "411111111111111" has 15 digits where Visa takes 13, 16 or 19.
it.each([
  ['4111 1111-1111 1111', 'visa', true],
  ['4917300800000000', 'visaelectron', true],
  ['5105105105105100', 'mastercard', true],
  ['378282246310005', 'amex', true],
  ['6759649826438453', 'maestro', true],
  ['5896570000000000', 'cabal', false],
  ['5895620000000001', 'naranja', false],
  ['411111111111111', 'visa', false],
  ['0000', undefined, false],
])('%s is %s', (number, issuer, valid) => {
  expect(getIssuer(number)).toBe(issuer)
  expect(isValidCardNumber(number)).toBe(valid)
})
