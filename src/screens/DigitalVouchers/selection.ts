/** Which vouchers are listed, and under which headings. */
import { readDate } from '@app/components/calendarDates'
import type { Voucher } from '@app/components/vouchers/records'
import { UtilityConfiguration } from '@app/config'
import { capitalize } from '@common/text'

/** The values that are chosen in each group of filters, in the order in which they were chosen. */
export type Filters = ReadonlyMap<string, ReadonlySet<string>>
type SerializedFilters = Record<string, string[]>

export const serializeFilters = (applied: Filters): SerializedFilters =>
  Object.fromEntries(
    Array.from(applied, ([key, values]) => [key, Array.from(values)] as const).filter(
      ([, values]) => values.length > 0,
    ),
  )

export const countFilters = (applied: Filters): number =>
  Array.from(applied.values()).reduce((count, values) => count + values.size, 0)

/** A selection to change, with an entry for each group that there is. */
export const buildMapFromActive = (applied?: Filters): Filters =>
  new Map(
    UtilityConfiguration.digitalVouchers.parameters.filters.map(({ key }) => [
      key,
      new Set(applied?.get(key)),
    ]),
  )

export function toggleFilter(filters: Filters, key: string, value: string): Filters {
  const values = new Set(filters.get(key))
  if (!values.delete(value)) values.add(value)
  return new Map(filters).set(key, values)
}

/** Only lists that are narrowed far enough are grouped by month. */
export function matchesSectionConditions(
  filters: SerializedFilters,
  conditions: Record<string, string[]> = {},
): boolean {
  const entries = Object.entries(conditions)
  return (
    entries.length > 0 &&
    entries.every(([key, allowed]) => filters[key]?.every((value) => allowed.includes(value)) ?? false)
  )
}

export type Section = { title: string; data: Voucher[] }

/** By the month in which they expire; months and vouchers keep the order of the list. */
export function getVoucherSections(vouchers: readonly Voucher[]): Section[] {
  const sections = new Map<string, Voucher[]>()
  for (const voucher of vouchers) {
    const title = capitalize(readDate(voucher.expires_in)?.format('MMMM YYYY'))
    sections.set(title, [...(sections.get(title) ?? []), voucher])
  }
  return Array.from(sections, ([title, data]) => ({ title, data }))
}
