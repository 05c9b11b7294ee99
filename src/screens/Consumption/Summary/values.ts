import { getConsumptionData } from '@app/components/charts/consumptionRecords'
import type { ConceptSelector } from '@app/config/types'
import type { ConceptRecord } from '@app/services/consumptionTypes'
import { valueOrDash } from '@common/text'

/** A configured value of a period: as a number to reckon with, and as a text, which is a dash where it is missing. */
export function readConcept(record: ConceptRecord | undefined, selector?: Partial<ConceptSelector>) {
  const { value, formatedValue } = getConsumptionData(record, selector)
  const number = value === null || value === undefined || value === '' ? undefined : Number(value)
  const known = Number.isFinite(number) ? number : undefined
  return { value: known, text: String(valueOrDash(known === undefined ? undefined : formatedValue)) }
}
