import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import 'dayjs/locale/es'

dayjs.extend(customParseFormat)

type NameTable<N extends string, P extends string> = {
  readonly [K in N]: P extends '' ? K : `${P}:${K}`
}

/** A table of names from a list of names; with a prefix, each value is the prefix, a colon and the name. */
export function stringArrayToObject<const N extends string, const P extends string = ''>(
  names: readonly N[],
  prefix?: P,
): NameTable<N, P> {
  if (names.some((name) => typeof name !== 'string' || name === ''))
    throw new Error('Action names must be strings and must not be empty')
  return Object.freeze(
    Object.fromEntries(names.map((name) => [name, prefix ? `${prefix}:${name}` : name])),
  ) as NameTable<N, P>
}

/** "a, b y c" */
export function formatListInternationalization(items: readonly string[]): string {
  const others = items.slice(0, -1).filter(Boolean).join(', ')
  return [others, items.at(-1)].filter(Boolean).join(' y ')
}

/** True for null, undefined, the empty text, and lists and records without entries. */
export function isEmpty(value: unknown): value is null | undefined | '' {
  if (value === null || value === undefined || value === '') return true
  if (Array.isArray(value)) return value.length === 0
  if (value instanceof Date || value instanceof RegExp) return false
  if (value instanceof Map || value instanceof Set) return value.size === 0
  return typeof value === 'object' && Object.keys(value).length === 0
}

/** True for an absent value and for a record or list without entries of its own. */
export function objectIsEmpty(value: unknown): boolean {
  if (value instanceof Date) return false
  return !value || (typeof value === 'object' && Object.keys(value).length === 0)
}

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds))

export const flatten = <T>(lists: readonly (readonly T[])[]): T[] => lists.flatMap((list) => list)

/** The members of the first list that stand in all others. Takes the lists one by one, or one list of lists. */
export function intersect<T>(...lists: readonly (readonly T[])[]): T[]
export function intersect<T>(lists: readonly (readonly T[])[]): T[]
export function intersect<T>(
  ...given: readonly (readonly T[])[] | readonly [readonly (readonly T[])[]]
): T[] {
  const lists = given.length === 1 && given[0]!.every(Array.isArray) ? given[0] : given
  const [first = [], ...others] = lists as readonly (readonly T[])[]
  return first.filter((member) => others.every((list) => list.includes(member)))
}

/** The step of a sum over a list; amounts that arrive as texts count as numbers. */
export const reducerAccumulator = (total: number, value: number | string | null | undefined): number =>
  total + (Number(value) || 0)

const withoutAccents = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .trim()
    .toLowerCase()

/** Whether two texts are the same word, whatever their case and the blanks around them. */
export function stringCompare(a: string | null | undefined, b: string | null | undefined): boolean {
  if (typeof a !== 'string' || typeof b !== 'string') return false
  return a.trim().toLowerCase() === b.trim().toLowerCase()
}

/** Like `stringCompare`, and "Energía" is the same as "energia". */
export function stringToCompareWithoutAccentsInclusive(
  text: string | null | undefined,
  expected: string | null | undefined,
): boolean {
  if (typeof text !== 'string' || typeof expected !== 'string') return false
  return withoutAccents(text) === withoutAccents(expected)
}

/** Whether whole numbers, in whatever order, follow one another without a gap. */
export function consecutives(positions: readonly number[]): boolean {
  const sorted = [...positions].sort((a, b) => a - b)
  return sorted.every((position, index) => index === 0 || position === sorted[index - 1]! + 1)
}

/** "identity_card" becomes "identityCard". */
export const toCamel = (name: string): string =>
  name.replace(/_+([a-zA-Z0-9])/g, (_, letter: string) => letter.toUpperCase())

const PERIOD_FORMATS = ['YYYYMM', 'MM/YYYY', 'YYYY-MM', 'YYYYMMDD', 'YYYY-MM-DD', 'DD/MM/YYYY']

/**
 * A billing period ("202403", "03/2024") or a date as text, month names in Spanish.
 * Of a date-time only the written day counts: a period doesn't move with the time zone.
 */
export function formatPeriod(period: string | number | null | undefined, format?: string | null): string {
  if (period === null || period === undefined || period === '') return ''
  const written = String(period).replace(/T.*$/, '').trim()
  const date = PERIOD_FORMATS.map((form) => dayjs(written, form, true)).find((parsed) => parsed.isValid())
  return date ? date.locale('es').format(format || 'MM/YYYY') : String(period)
}

/** The content of a base64 text, one character a byte; nothing when it has none or isn't base64. */
export function decodeBase64(text: string | null | undefined): string | undefined {
  const content = text?.replace(/\s/g, '')
  if (!content || !/^[A-Za-z0-9+/]+={0,2}$/.test(content)) return undefined
  try {
    return atob(content)
  } catch {
    return undefined
  }
}

/** The value at a dotted path ("complete_address.coordinates.latitude"). */
export function valueAtPath(record: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>(
      (value, key) =>
        typeof value === 'object' && value !== null && Object.hasOwn(value, key)
          ? (value as Record<string, unknown>)[key]
          : undefined,
      record,
    )
}

/** Whether a record holds something at every dotted path; 0 and false are something, an empty text isn't. */
export const hasRequiredKeys = (record: unknown, paths: readonly string[]): boolean =>
  paths.every((path) => {
    const value = valueAtPath(record, path)
    return value !== undefined && value !== null && value !== ''
  })

/** The title that a successful answer carries, else the fallback. */
export function retrieveSuccessTitle(answer: unknown, fallback: string): string {
  const title = valueAtPath(answer, 'title')
  return typeof title === 'string' && title ? title : fallback
}

/** The label of an analytics event: its kind, how it went and, when there is one, a text. */
export const handleLabel = (kind: string, ok = true, text = ''): string =>
  `BRNT | ${kind} | ${ok ? '-OK-' : '-NOT OK-'} |${text ? ` ${text} |` : ''}`

export const handleErrorLabel = (text: string, type = ''): string =>
  `BRNT | Error | -ERROR- |${type ? ` ${type} | ` : ''} ${text} |`
