/*
 * Checks which filter fields are offered for four sample accounts, and what becomes of choices
 * that stop leading anywhere. The options are generated and then completed, as a form would need
 * them, and compared by label.
 */
import type { Account } from '@app/store/account/types'

import { clearUnwantedFilters, completeFields, generateFieldOptions, type Selection } from './facets'

/**
 * `more` is spread last, so it overrides the defaults.
 */
const account = (id: number, more: Partial<Account>): Account => ({
  id,
  client_number: String(id),
  holder_name: '',
  rate: 'T1',
  smart_meter: false,
  ...more,
})

/**
 * The fourth account has no city, so it must add no option there.
 */
const accounts = [
  account(1, { city: 'Quilmes', district: 'Quilmes', smart_meter: true }),
  account(2, { city: 'Bernal', district: 'Quilmes', rate: 'T3', groups_names: ['Trabajo'] }),
  account(3, { city: 'Wilde', district: 'Avellaneda', rate: 'T2', groups_names: ['Trabajo', 'Familia'] }),
  account(4, { city: undefined, district: 'Avellaneda' }),
]

/**
 * A field that isn't worth drawing is missing from the result altogether.
 */
const offer = (selection: Selection) =>
  Object.fromEntries(
    completeFields(generateFieldOptions(accounts, selection), selection).map(({ key, options }) => [
      key,
      options.map(({ label }) => label),
    ]),
  )

it('offers what the accounts differ in', () => {
  expect(offer({})).toEqual({
    district: ['Avellaneda', 'Quilmes'],
    city: ['Bernal', 'Quilmes', 'Wilde'],
    groups_names: ['Familia', 'Trabajo'],
    smart_meter: ['No', 'Sí'],
    rate: ['T1', 'T2', 'T3'],
  })
  expect(completeFields(generateFieldOptions([], {}), {})).toEqual([])
})

it('narrows the other fields by a choice, and lets the choice itself be widened', () => {
  // Accounts 1 and 2 are left, and they share the single group 'Trabajo', so grouping disappears.
  expect(offer({ district: ['Quilmes'] })).toEqual({
    district: ['Avellaneda', 'Quilmes'],
    city: ['Bernal', 'Quilmes'],
    smart_meter: ['No', 'Sí'],
    rate: ['T1', 'T3'],
  })
  // Only account 1 is left, so the other fields have at most one value each.
  expect(offer({ smart_meter: 'true' })).toEqual({ smart_meter: ['No', 'Sí'] })
})

it('drops choices that no longer lead to accounts', () => {
  const selection = { district: ['Quilmes'], city: ['Wilde', 'Bernal'], groups_names: 'Familia' }
  const changes: Record<string, unknown> = {}
  // `district` has no set of options here, so its choice is left alone and not reported.
  clearUnwantedFilters({ city: new Set(['Bernal']), groups_names: new Set() }, selection, (key, value) => {
    changes[key] = value
  })
  expect(changes).toEqual({ city: ['Bernal'], groups_names: null })
})
