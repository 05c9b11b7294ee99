/*
 * Runs tables of sample values through the plain functions behind the accounts' screens: lookup,
 * search, filter, selection and the rule on who can be taken off an account. Nothing is rendered
 * and no store is set up; each case calls a function and compares what it returns. The search,
 * filter and selection cases share two sample accounts, so a change to either account shifts what
 * several tables expect.
 */
import type { AccountFilters } from '@app/store/account/types'

import { getLookupCriteria } from './association/methods'
import { areAllChosen, handleSelectAccount } from './AccountsListField/selection'
import { isFixed } from './delegation/holder'
import { externalApplyFilters } from './filters'
import { filterAccountsBySearchString } from './search'

// The rows hold while the tenant's configuration gives these methods no fields of their own, since
// such fields would be read instead of `number`. 'constructor' is a name that plain objects
// inherit, and it must not be taken for a builder.
it.each([
  { accountMethod: 'account', number: '10-2002001', criteria: { client_number: '10-2002001' } },
  {
    accountMethod: 'document',
    number: '30-70987654-6',
    criteria: { document_type: 'cuit', document_number: '30709876546' },
  },
  {
    accountMethod: 'dni',
    number: '28456123',
    criteria: { document_type: 'dni', document_number: '28456123' },
  },
  {
    accountMethod: 'bill',
    number: '77',
    criteria: { external_key: 'external_id', external_value_key: '77' },
  },
  { accountMethod: 'constructor', number: '1', criteria: undefined },
  { accountMethod: 'account', number: '', criteria: undefined },
])('looks $number up by $accountMethod', ({ criteria, ...values }) => {
  expect(getLookupCriteria(values)).toEqual(criteria)
})

const casa = {
  client_number: '10-1',
  alias: 'Casa',
  address: 'Av. Mitre 1',
  rate: 'T1',
  adherence_to_digital_bill: 'subscribed_from_utility',
  smart_meter: true,
  groups_names: ['Trabajo'],
}
/**
 * Differs from `casa` where it matters: a null alias, no groups at all, and another word for
 * having joined the digital bill.
 */
const local = {
  client_number: '10-2',
  alias: null,
  address: 'Colón 20',
  rate: 'T2',
  adherence_to_digital_bill: 'subscribed',
  smart_meter: false,
}

// A null alias must not be searched as the text "null".
it.each([
  { text: 'CASA', found: [casa] },
  { text: 'colón', found: [local] },
  { text: '10-', found: [casa, local] },
  { text: 'null', found: [] },
  { text: '', found: [casa, local] },
])('finds $found.length accounts for "$text"', ({ text, found }) => {
  // The third account has nothing but an empty address and is expected in no result, not even for
  // the empty text.
  expect(filterAccountsBySearchString([casa, local, { address: '' }], text)).toEqual(found)
})

// An empty list asks for nothing, so `rate: []` leaves the choice to `smart_meter`. The last row
// finds both accounts because `valueOf` turns 'subscribed' into the word that `casa` holds.
it.each<{ filters: AccountFilters; left: object[] }>([
  { filters: {}, left: [casa, local] },
  { filters: { smart_meter: 'true' }, left: [casa] },
  { filters: { groups_names: 'Trabajo' }, left: [casa] },
  { filters: { rate: ['T2', 'T3'] }, left: [local] },
  { filters: { rate: [], smart_meter: 'false' }, left: [local] },
  { filters: { rate: ['T1'], smart_meter: 'false' }, left: [] },
  { filters: { adherence_to_digital_bill: 'subscribed_from_utility' }, left: [casa, local] },
])('leaves $left.length accounts under $filters', ({ filters, left }) => {
  expect(externalApplyFilters(filters, [casa, local])).toEqual(left)
})

it('counts all as chosen only when each listed account is', () => {
  // Choosing adds to the list, and choosing the same account again, as with `casa` below, takes it
  // out.
  const chosen = handleSelectAccount(local, handleSelectAccount(casa, []))
  expect(areAllChosen(chosen, [local])).toBe(true)
  expect(areAllChosen(handleSelectAccount(casa, chosen), [casa])).toBe(false)
  // An empty list doesn't count as fully chosen.
  expect(areAllChosen([], [])).toBe(false)
})

it.each([
  { who: 'the customer', document_number: 28456123, word: 'Titular', viewer: 'Titular', stays: true },
  {
    who: 'whom a holder calls one too',
    document_number: 1,
    word: 'Titular',
    viewer: 'Titular',
    stays: false,
  },
  { who: 'the holder, for a guest', document_number: 1, word: 'Titular', viewer: 'Inquilino', stays: true },
  { who: 'another guest', document_number: 1, word: 'Familiar', viewer: 'Inquilino', stays: false },
])('lets $who be taken off an account: not $stays', ({ document_number, word, viewer, stays }) => {
  const person = { document_number, relationship: word }
  // The viewer's number has dots and the person's is a plain number; they match because only their
  // digits are compared.
  expect(isFixed(person, { documentNumber: '28.456.123', relationship: viewer })).toBe(stays)
})
