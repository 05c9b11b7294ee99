/*
 * Checks the balance selectors on hand-built states for both ways of keeping balances, setting the
 * strategy in the shared configuration before each read and restoring it afterwards. No action is
 * dispatched; the store only yields a complete initial state.
 */
import { UtilityConfiguration } from '@app/config'

import { createAppStore } from '..'
import { balanceSelector, canPaySelector, messageSelector } from './balance'
import type { Account, BalanceEntry } from './types'

const { account } = createAppStore().getState()

const record: Account = { id: 7, client_number: '10-1', holder_name: '', rate: '', balance_message: 'Al día' }
const entry = (fields: Partial<BalanceEntry>): BalanceEntry => ({
  concept: 'total',
  amount: 0,
  is_payable: false,
  is_visible: false,
  ...fields,
})
const stateOf = (balance?: number, entries?: BalanceEntry[]) => {
  // Entries are filed by account id. An empty record stands for nothing loaded.
  const entriesById: Record<number, BalanceEntry[]> = entries ? { [record.id]: entries } : {}
  return { account: { ...account, currentAccount: { ...record, balance }, balance: entriesById } }
}

const { balances } = UtilityConfiguration.payment.parameters
const own = balances.strategy
afterEach(() => {
  balances.strategy = own
})

describe('the balance of the current account', () => {
  // The false cases need validateAmount to be enabled, since otherwise paying is allowed whatever
  // the balance.
  it.each([
    { balance: 120.5, canPay: true },
    { balance: 0, canPay: false },
    { balance: -50, canPay: false },
    { balance: undefined, canPay: false },
  ])('in its own record: $balance', ({ balance, canPay }) => {
    balances.strategy = 'openItem'
    // The payable entry of 999 is a decoy: with this strategy only the account's own record
    // counts.
    const state = stateOf(balance, [entry({ amount: 999, is_payable: true, is_visible: true })])
    expect(balanceSelector(state)).toBe(balance)
    expect(canPaySelector(state)).toBe(canPay)
    expect(messageSelector(state)).toBe('Al día')
  })

  it.each([
    { because: 'nothing is loaded', entries: undefined, amount: undefined, canPay: false, message: '' },
    {
      because: 'no entry is both payable and visible',
      entries: [entry({ amount: 80, is_payable: true, message: 'Vence hoy' }), entry({ is_visible: true })],
      amount: 80,
      canPay: false,
      message: 'Vence hoy',
    },
    {
      because: 'a later entry can be paid',
      entries: [entry({ amount: 80 }), entry({ is_payable: true, is_visible: true })],
      amount: 80,
      canPay: true,
      message: '',
    },
  ])('as entries, when $because', ({ entries, amount, canPay, message }) => {
    balances.strategy = 'balanceForward'
    // Here the record's 999 is the decoy. Amount and message come from the first entry, while a
    // later one may still allow payment.
    const state = stateOf(999, entries)
    expect(balanceSelector(state)).toBe(amount)
    expect(canPaySelector(state)).toBe(canPay)
    expect(messageSelector(state)).toBe(message)
  })

  it('is unknown without an account', () => {
    const state = { account: { ...account, currentAccount: null } }
    expect([balanceSelector(state), canPaySelector(state)]).toEqual([undefined, false])
  })
})
