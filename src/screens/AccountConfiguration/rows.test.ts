/*
 * Checks how an account's fields become rows and where a tenant's own attributes land among them.
 * The table feeds partial accounts to `getAccountInfo` and looks at a single row each time, while
 * the other two tests call `mergeCustomAttributes` directly with made-up rows. The table's
 * expectations also depend on the tenant configuration and on the Spanish texts in force.
 */
import type { Account } from '@app/services/accountTypes'

import { type AccountRow, getAccountInfo, mergeCustomAttributes } from './rows'

const rowOf = (rows: readonly AccountRow[], key: string) => rows.find((row) => row.key === key)

it.each<{ account: Partial<Account>; row: string; shows: object | undefined; because: string }>([
  {
    account: {},
    row: 'digitalBill',
    shows: { value: 'Adherido', action: 'manageBill' },
    because: 'an absent state or flag is no refusal',
  },
  {
    account: { adherence_to_digital_bill: 'unsubscribed', can_manage_digital_bill: false },
    row: 'digitalBill',
    shows: { value: 'No adherido', action: undefined },
    because: 'somebody else manages the bill',
  },
  { account: { is_prepaid: true }, row: 'digitalBill', shows: undefined, because: 'prepaid has no bill' },
  { account: { is_prepaid: true }, row: 'automaticDebit', shows: undefined, because: 'nor a debit' },
  { account: {}, row: 'subsidyLevel', shows: undefined, because: 'it has no level' },
  {
    account: { subsidy_level: 'nivel_3' },
    row: 'subsidyLevel',
    shows: { value: 'Nivel 3' },
    because: 'it has one',
  },
  {
    account: { profile: '0' },
    row: 'accountProfile',
    shows: { value: 'Perfil 0', help: 'Perfil de visualización restringido' },
    because: 'nobody knows profiles by number',
  },
  {
    account: { status: 'inactive', status_label: 'Servicio dado de baja' },
    row: 'status',
    shows: { value: 'Servicio dado de baja', badge: expect.objectContaining({ colorTheme: 'error' }) },
    because: 'the label speaks and the state colours',
  },
])('shows $row of $account: $because', ({ account, row, shows }) => {
  // The second argument is true throughout, so whether the bill row appears depends on the account
  // alone. `toMatchObject` ignores whatever else the row holds.
  const found = rowOf(getAccountInfo(account, true), row)
  if (shows) expect(found).toMatchObject(shows)
  else expect(found).toBeUndefined()
})

it('puts a tenant’s own attributes in their places', () => {
  const rows = ['alias', 'address', 'city'].map((key) => ({ key, detail: key }))
  const attributes = [
    { key: 'zone', label: 'Zona', order: 2 },
    { key: 'route', label: 'Ruta', order: 9 },
  ]
  // The fixed rows count as 1, 2 and 3. Zone, with order 2, ties with the address and comes after
  // it; route, with order 9, goes last and, having no value, shows a dash.
  expect(mergeCustomAttributes(rows, attributes, { zone: 'Sur' })).toEqual([
    rows[0],
    rows[1],
    { detail: 'Zona', value: 'Sur' },
    rows[2],
    { detail: 'Ruta', value: '-' },
  ])
})

it('shows a tenant’s attributes of an account that has none', () => {
  const attributes = [{ key: 'zone', label: 'Zona', order: 1 }]
  expect(mergeCustomAttributes([], attributes, undefined)).toEqual([{ detail: 'Zona', value: '-' }])
})
