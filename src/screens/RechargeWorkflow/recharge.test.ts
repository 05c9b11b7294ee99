/*
 * Checks the helpers behind a recharge without a screen, store or form: turning a typed amount
 * into a number, holding that amount to its limits, and telling the code to load from those that
 * go before it. The cases are tables or small literals passed straight to the helpers.
 */
import { getAmountRules, readAmount } from '@app/components/payments/typedAmount'
import { getConfigurationTokens, getRechargeCode } from '@app/components/recharges/codes'

it.each([
  ['120,50', 120.5],
  ['120', 120],
  ['', 0],
  [undefined, 0],
])('reads the typed amount %s as %s', (typed, amount) => {
  expect(readAmount(typed)).toBe(amount)
})

it.each([
  { typed: '', accepted: false },
  { typed: '49', accepted: false },
  { typed: '50', accepted: true },
  { typed: '500', accepted: true },
  { typed: '501', accepted: false },
])('accepts an amount of "$typed" between 50 and 500: $accepted', ({ typed, accepted }) => {
  const { validate } = getAmountRules(50, 500)
  // A check answers undefined when it has no objection, so the amount is accepted only if none
  // objects; 50 and 500 themselves pass.
  expect(validate.every((check) => check(typed) === undefined)).toBe(accepted)
})

describe('the codes of a recharge', () => {
  const update = { key: 'key_change', label: 'Actualización', value: '1111' }
  const recharge = { key: 'recharge_token', label: 'Recarga', value: '2222' }

  it('are the one to load and those that go before it', () => {
    expect(getConfigurationTokens([update, recharge])).toEqual([update])
    // The recharge_token entry wins over the separate 3333, which is used under a default label
    // when there is no list.
    expect(getRechargeCode('3333', [update, recharge])).toEqual({ label: 'Recarga', value: '2222' })
  })
  it('may come as a single one, or not at all', () => {
    expect(getRechargeCode('3333', null)).toEqual({ label: 'Código de recarga', value: '3333' })
    expect(getRechargeCode(null, [update])).toBeUndefined()
  })
})
