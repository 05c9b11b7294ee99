/*
 * Checks which rows getDebtRows returns and in what order, comparing only their keys so that
 * titles and rendered values play no part. Settings are passed in, which keeps the configured ones
 * out of the result.
 */
import type { Debt } from '@app/services/accountTypes'

import { getDebtRows } from './rows'

const debt: Debt = { external_id: 'A', client_number: '10-1', amount: 100, period: '202611' }
const keys = (more: Partial<Debt>, settings: Parameters<typeof getDebtRows>[1]) =>
  getDebtRows({ ...debt, ...more }, settings).map(({ key }) => key)

it.each([
  { because: 'nothing tells what is left of it', more: { balance: null }, shown: ['period', 'amount'] },
  { because: 'nothing is left of it', more: { balance: 0 }, shown: ['period', 'amount', 'balance'] },
  { because: 'it has no amount', more: { amount: 0 }, shown: ['period'] },
  { because: 'it has no period', more: { period: undefined }, shown: ['amount'] },
])('shows $shown of a debt when $because', ({ more, shown }) => {
  const on = { enabled: true }
  const settings = { balance: { ...on, order: 3 }, amount: { ...on, order: 2 }, period: { ...on, order: 1 } }
  expect(keys(more, settings)).toEqual(shown)
})

it('keeps the usual order of rows that the distributor gives the same place', () => {
  // Both rows have order 1, and the settings name externalId first. documentType still leads,
  // because a stable sort keeps ties in the order of the row list.
  const tied = { enabled: true, order: 1 }
  expect(keys({ document_type: 'Factura' }, { externalId: tied, documentType: tied })).toEqual([
    'documentType',
    'externalId',
  ])
})
