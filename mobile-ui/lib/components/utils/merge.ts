type PlainRecord = Record<string, unknown>

const isPlainRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/** A new record with `over` laid over `under`, key by key; absent values leave what is there. */
export function mergeRecords<Under extends object>(under: Under, over: object | null | undefined): Under
export function mergeRecords(under: object, over: object | null | undefined): object {
  const merged: PlainRecord = { ...under }
  for (const [key, value] of Object.entries(over ?? {})) {
    if (value === undefined) continue
    const before = merged[key]
    merged[key] = isPlainRecord(before) && isPlainRecord(value) ? mergeRecords(before, value) : value
  }
  return merged
}

/** Whether two records hold the same values, however deep. */
export function holdsTheSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true
  if (!isPlainRecord(one) || !isPlainRecord(other)) return false
  const keys = Object.keys(one)
  return keys.length === Object.keys(other).length && keys.every((key) => holdsTheSame(one[key], other[key]))
}
