import { isPlainRecord } from '@common/merge'

import type { Layer } from './types'

type Bag = Record<string, unknown>

const copy = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(copy)
  return isPlainRecord(value) ? lay({}, value) : value
}

/**
 * Lays one layer over another: records key by key; lists, null and everything else replace what stood there.
 * Nothing of the layers themselves is changed or shared but functions and patterns.
 */
function lay(earlier: Bag, later: Bag): Bag {
  const result = { ...earlier }
  for (const [key, value] of Object.entries(later)) {
    const held = result[key]
    result[key] = isPlainRecord(value) && isPlainRecord(held) ? lay(held, value) : copy(value)
  }
  return result
}

export const mergeLayers = <T extends object>(first: T, ...layers: Layer<NoInfer<T>>[]): T =>
  layers.reduce<Bag>((merged, layer) => lay(merged, layer as Bag), lay({}, first as Bag)) as T
