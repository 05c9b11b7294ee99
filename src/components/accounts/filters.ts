import { SUBSCRIBED_FROM_UTILITY, UNSUBSCRIBED } from '@app/config/statuses'
import type { AccountFilters } from '@app/store/account/types'

const ADHERENCES = ['adherence_to_automatic_debit', 'adherence_to_digital_bill']

/** What an item holds under a field. The backend has several words for who has joined something; customers know one. */
export function valueOf(item: object, field: string): unknown {
  const held: unknown = Object.hasOwn(item, field) ? Reflect.get(item, field) : undefined
  return held && held !== UNSUBSCRIBED && ADHERENCES.includes(field) ? SUBSCRIBED_FROM_UTILITY : held
}

const passes = (held: unknown, wanted: string | readonly string[]): boolean => {
  if (typeof wanted !== 'string') return wanted.length === 0 || wanted.some((value) => value === held)
  if (Array.isArray(held)) return held.includes(wanted)
  return (typeof held === 'boolean' ? String(held) : held) === wanted
}

/** What the saved filter leaves of any list of accounts. Its entries must all be met; of a list, one value. */
export function externalApplyFilters<Item extends object>(filters: AccountFilters, items: Item[]): Item[] {
  const entries = Object.entries(filters)
  if (entries.length === 0) return items
  return items.filter((item) => entries.every(([field, wanted]) => passes(valueOf(item, field), wanted)))
}
