import type { SelectOption } from './types'

const ACCENTS = /[\u0300-\u036f]/g
const fold = (text: string) => text.normalize('NFD').replace(ACCENTS, '').toLowerCase().trim()

/** The options whose label holds the term, whatever its capitals and accents. */
export function filterByQuery<Option extends SelectOption>(options: readonly Option[], query: string) {
  const term = fold(query)
  return term ? options.filter(({ label = '' }) => fold(label).includes(term)) : [...options]
}
