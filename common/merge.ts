/**
 * The merge of styles, themes, pictures and user types: records key by key, lists element by element.
 * An undefined value leaves the earlier one, null replaces it.
 * (The tenant configuration's layers are built with a rule of their own, in which lists replace lists.)
 */

export type DeepPartial<T> = T extends (...args: never[]) => unknown
  ? T
  : T extends readonly (infer E)[]
    ? readonly DeepPartial<E>[]
    : T extends object
      ? { [K in keyof T]?: DeepPartial<T[K]> }
      : T

type Bag = Record<string, unknown>

/** Plain records and lists are walked through; everything else (dates, functions, views) is a value. */
export function isPlainRecord(value: unknown): value is Bag {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value)
  return (prototype === Object.prototype || prototype === null) && !('$$typeof' in value)
}

/** A copy that shares no record and no list with the original. */
export function deepCopy<T>(value: T): T {
  if (Array.isArray(value)) return value.map(deepCopy) as T
  if (!isPlainRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([key, held]) => [key, deepCopy(held)])) as T
}

function mergeInto(target: Bag | unknown[], source: Bag | unknown[]) {
  const held = target as Bag
  for (const [key, value] of Object.entries(source)) {
    if (value === undefined || key === '__proto__') continue
    const earlier = Object.hasOwn(held, key) ? held[key] : undefined
    const bothLists = Array.isArray(value) && Array.isArray(earlier)
    if (bothLists || (isPlainRecord(value) && isPlainRecord(earlier)))
      mergeInto(earlier as Bag | unknown[], value as Bag | unknown[])
    else held[key] = deepCopy(value)
  }
}

/** Merges `source` into `target` itself, so that everybody who holds a part of it sees the change. */
export function mergeInPlace(target: object, ...sources: (object | null | undefined)[]): void {
  for (const source of sources) if (source) mergeInto(target as Bag, source as Bag)
}

/** A new value; neither the target nor the sources change. */
export function deepMerge<T extends object>(target: T, ...sources: (DeepPartial<T> | null | undefined)[]): T
export function deepMerge<T extends object, S extends object>(target: T, source: S | null | undefined): T & S
export function deepMerge(target: object, ...sources: (object | null | undefined)[]): object {
  const merged = deepCopy(target)
  mergeInPlace(merged, ...sources)
  return merged
}
