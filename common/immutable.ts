/**
 * How slices change their state: each function gives a new record, or the very record it was given when
 * nothing changes, so that selectors and screens don't run again for nothing.
 */
import { type DeepPartial, isPlainRecord } from './merge'

type Bag = Record<string, unknown>

/** Whether two values hold the same: an emptied list is emptied again, an answer brings what is already there. */
function isSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((member, index) => isSame(member, other[index]))
  if (!isPlainRecord(one) || !isPlainRecord(other)) return false
  const keys = Object.keys(one)
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => Object.hasOwn(other, key) && isSame(one[key], other[key]))
  )
}

/** The new record, with the held one's objects where both hold the same; the held record when they do everywhere. */
export function keepSame<T extends object>(held: T, next: T): T {
  if (held === next) return held
  const keys = Object.keys(next) as (keyof T)[]
  const same = keys.filter((key) => Object.hasOwn(held, key) && isSame(held[key], next[key]))
  if (same.length === keys.length && keys.length === Object.keys(held).length) return held
  const rebuilt = same.filter((key) => !Object.is(held[key], next[key]))
  return rebuilt.length === 0
    ? next
    : { ...next, ...Object.fromEntries(rebuilt.map((key) => [key, held[key]])) }
}

/** The record with the keys of `changes` replaced. */
export function merge<T extends object>(record: T, changes: Partial<T> | null | undefined): T {
  if (!changes) return record
  const changed = (Object.keys(changes) as (keyof T)[]).some(
    (key) => !Object.hasOwn(record, key) || !Object.is(record[key], changes[key]),
  )
  return changed ? { ...record, ...changes } : record
}

/** As `merge`, but where both values of a key are records they are merged in turn. Lists replace lists. */
export function mergeDeep<T extends object>(record: T, changes: DeepPartial<T> | null | undefined): T {
  if (!changes) return record
  const merged: Bag = {}
  for (const [key, value] of Object.entries(changes)) {
    const held = Object.hasOwn(record, key) ? (record as Bag)[key] : undefined
    merged[key] = isPlainRecord(held) && isPlainRecord(value) ? mergeDeep(held, value) : value
  }
  return merge(record, merged as Partial<T>)
}

export const set = <T extends object, K extends keyof T>(record: T, key: K, value: T[K]): T =>
  merge(record, { [key]: value } as unknown as Partial<T>)

/** Sets the value at a path of keys; records that are missing on the way are made. */
export function setIn<T extends object>(record: T, path: readonly (string | number)[], value: unknown): T {
  const [key, ...rest] = path
  if (key === undefined) return record
  const held = (record as Bag)[key]
  const next = rest.length === 0 ? value : setIn((held ?? {}) as object, rest, value)
  if (Object.hasOwn(record, key) && Object.is(held, next)) return record
  const changed: object = Array.isArray(record) ? [...record] : { ...record }
  return Object.assign(changed, { [key]: next }) as T
}

/** The record without some of its keys. */
export function without<T extends object, K extends keyof T>(record: T, ...keys: K[]): Omit<T, K> {
  if (!keys.some((key) => Object.hasOwn(record, key))) return record
  const rest = { ...record }
  for (const key of keys) delete rest[key]
  return rest
}
