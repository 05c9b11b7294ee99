/*
 * Checks both shapes of a flow: one item per debt, or a single item when only a balance was
 * chosen.
 */
import { getPaymentItems } from './items'

it('hands over what is left of each debt, with the signature that the backend gave it', () => {
  const debts = [
    {
      external_id: 'A',
      client_number: '10-1',
      amount: '100.5',
      balance: null,
      signature: 's',
      timestamp: 't',
    },
    { external_id: 'B', client_number: '10-1', amount: 300, balance: 120 },
  ]
  // A has no balance, so its amount '100.5' counts, turned into a number; B still owes 120 of 300.
  // toEqual overlooks keys that are undefined.
  expect(getPaymentItems({ amount: 220.5, clientNumber: '10-1', debts })).toEqual([
    { amount: 100.5, client_number: '10-1', id: 'A', signature: 's', timestamp: 't' },
    { amount: 120, client_number: '10-1', id: 'B' },
  ])
})

it('hands over a chosen balance as one item', () => {
  const flow = { accountId: 1, amount: 80, clientNumber: '10-1', concept: 'total_balance', signature: 's' }
  expect(getPaymentItems(flow)).toEqual([
    { amount: 80, client_number: '10-1', concept: 'total_balance', signature: 's' },
  ])
})
