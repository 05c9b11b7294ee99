type Properties = Record<string, unknown>

const isRecord = (value: unknown): value is Properties =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** The fields of both records, at every depth; the second one's values win where it has any. */
export function mergeProperties<Value>(
  first: Readonly<Record<string, Value>> | undefined,
  second: Readonly<Record<string, Value>> | undefined,
): Record<string, Value> {
  const merged: Record<string, Value> = { ...first }
  for (const [key, value] of Object.entries(second ?? {})) {
    const held = merged[key]
    if (value === undefined || value === null) continue
    merged[key] = isRecord(held) && isRecord(value) ? (mergeProperties(held, value) as Value) : value
  }
  return merged
}
