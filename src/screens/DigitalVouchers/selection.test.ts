/*
 * Checks the pure functions behind the voucher list: what is sent as filters, when the list is
 * grouped by month, and how the groups are ordered.
 */
import { setUpDates } from '@app/setup/dates'

import { countFilters, getVoucherSections, matchesSectionConditions, serializeFilters } from './selection'

// Runs before the tests because getVoucherSections formats month names, and the expected titles
// are Spanish.
setUpDates()

it('sends only the filters that have a value', () => {
  const applied = new Map([
    ['status', new Set(['expired', 'available'])],
    ['format', new Set<string>()],
  ])
  // The empty `format` set is dropped, and `status` keeps the order of insertion rather than the
  // alphabet.
  expect(serializeFilters(applied)).toEqual({ status: ['expired', 'available'] })
  expect(countFilters(applied)).toBe(2)
})

// Every chosen value must be allowed, and without conditions nothing matches.
it.each<{ chosen?: string[]; conditions?: Record<string, string[]>; matches: boolean }>([
  { chosen: ['available'], conditions: { status: ['available', 'expired'] }, matches: true },
  { chosen: ['available', 'redeemed'], conditions: { status: ['available'] }, matches: false },
  { chosen: undefined, conditions: { status: ['available'] }, matches: false },
  { chosen: ['available'], conditions: {}, matches: false },
  { chosen: ['available'], conditions: undefined, matches: false },
])('groups by month when $chosen meets $conditions: $matches', ({ chosen, conditions, matches }) => {
  expect(matchesSectionConditions(chosen ? { status: chosen } : {}, conditions)).toBe(matches)
})

it('keeps the order of the list in its months', () => {
  const vouchers = ['2026-03-05', '2026-01-31', '2026-03-30'].map((expires_in) => ({
    stored_payment_method_token: expires_in,
    expires_in,
  }))
  // The first and third vouchers share March although January stands between them.
  const [march, january, last] = vouchers
  expect(getVoucherSections(vouchers)).toEqual([
    { title: 'Marzo 2026', data: [march, last] },
    { title: 'Enero 2026', data: [january] },
  ])
})
