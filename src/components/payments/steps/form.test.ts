/*
 * Checks that getCardToPay returns only the fields of the card chosen now, and nothing when that
 * card is incomplete.
 */
import { getCardToPay } from './form'

const stored = { token: 'card-1', payment_method: 'visa_debito' }
const typed = {
  credit_card: { number: '4507', cvc: '739' },
  payment_method: 'visa_credito',
  store_card: true,
}

it.each([
  {
    chosen: stored,
    pays: { payment_method: 'visa_debito', rememberedCard: stored, securityCode: '123' },
  },
  { chosen: 'new_credit_card' as const, pays: typed },
  { chosen: undefined, pays: typed },
])('pays with $chosen alone, whatever was chosen before', ({ chosen, pays }) => {
  // The typed card's fields and a security code are present in each case, so only rememberedCard
  // can decide the result.
  expect(getCardToPay({ ...typed, rememberedCard: chosen, securityCode: '123' })).toEqual(pays)
})

it('pays with no card that is not whole', () => {
  // Here the number is missing; in the next case the method is empty.
  expect(getCardToPay({ rememberedCard: 'new_credit_card', payment_method: 'visa_credito' })).toBeUndefined()
  expect(getCardToPay({ ...typed, payment_method: '' })).toBeUndefined()
})
