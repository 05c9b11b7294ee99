/*
 * Pins down two rules of a deposit: which balance lends its signature to the item, and which typed
 * amounts the form takes. Both run on plain values, without a store or a screen, so a failure
 * points at `getDepositItem` or `getDepositRules` alone.
 */
import { getDepositItem } from './deposit'
import { getDepositRules } from './form'

const balance = (amount: number, signature: string) => ({
  concept: 'total_balance',
  amount,
  is_payable: true,
  is_visible: true,
  signature,
  timestamp: '2026-03-01',
})

it('signs a deposit only where the account owes that very amount', () => {
  const balances = [balance(100, 'a'), balance(250.5, 'b')]
  const item = { amount: 250.5, client_number: '10-7', concept: 'deposito_anticipado' }
  expect(getDepositItem('10-7', 250.5, balances)).toEqual({
    ...item,
    signature: 'b',
    timestamp: '2026-03-01',
  })
  // A near miss gets neither key: 250 finds nothing among 100 and 250.5.
  expect(getDepositItem('10-7', 250, balances)).toEqual({ ...item, amount: 250 })
})

it.each([
  { limits: { minimum_value: 100, maximum_value: 500 }, typed: '99,99', accepted: false },
  { limits: { minimum_value: 100, maximum_value: 500 }, typed: '100', accepted: true },
  { limits: { minimum_value: 100, maximum_value: 500 }, typed: '500,01', accepted: false },
  { limits: undefined, typed: '750000', accepted: true },
  { limits: undefined, typed: '0', accepted: false },
])('accepts $typed within $limits: $accepted', ({ accepted, limits, typed }) => {
  const { validate } = getDepositRules(limits)
  // One complaint is enough to refuse, as each check answers undefined for a good value.
  expect(validate.every((check) => check(typed) === undefined)).toBe(accepted)
})
