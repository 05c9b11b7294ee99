/** What was filed, as lines that can be read one below the other. */
import { writeDate } from '@app/components/calendarDates'
import { numberFormatter } from '@app/i18n/numbers'
import type { FormDetailNode } from '@app/services/formTypes'
import { capitalize } from '@common/text'

const MOMENT = /^\d{4}-\d\d-\d\dT\d\d:\d\d.*(Z|[+-]\d\d:?\d\d)$/

export function writeValue(value: string | number | boolean | null | undefined): string {
  if (typeof value === 'boolean') return value ? 'Sí' : 'No'
  if (typeof value === 'number')
    return Number.isInteger(value) ? numberFormatter(value).format() : String(value).replace('.', ',')
  const text = value?.trim()
  if (!text) return '-'
  if (MOMENT.test(text)) return writeDate(text, 'DD/MM/YYYY - HH:mm') ?? text
  // Codes and lists of the backend shout; what customers wrote stays as they wrote it.
  return text === text.toUpperCase() ? capitalize(text) : text
}

export type Line = { depth: number; name?: string; value?: string }

export function toLines(node: FormDetailNode, depth = 0): Line[] {
  if (Array.isArray(node))
    return node.flatMap((item) => toLines(item, Array.isArray(item) ? depth + 1 : depth))
  if (typeof node !== 'object' || node === null) return [{ depth, value: writeValue(node) }]
  const { name, value } = node
  return typeof value === 'object' && value !== null
    ? [{ depth, name }, ...toLines(value, depth + 1)]
    : [{ depth, name, value: writeValue(value) }]
}
