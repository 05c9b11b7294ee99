/** Reads one value out of the records in which the backend reports consumption. */
import type { ConceptSelector } from '@app/config/types'
import { numberFormatter } from '@app/i18n/numbers'
import {
  CONCEPT_MATCH_KEYS,
  type ConceptRecord,
  type ConsumptionConcept,
  type ConsumptionType,
  type MetricValue,
  type PeriodConsumption,
} from '@app/services/consumptionTypes'

type Selector = Partial<ConceptSelector> & { projected?: boolean }

const normalise = (field: unknown): string => String(field || '').toLowerCase()

const write = (value: unknown, { format, unit_of_measure }: Selector, pattern: string): string =>
  format
    ? numberFormatter(value).format(format)
    : `${numberFormatter(value).format(pattern)} ${unit_of_measure ?? ''}`

export const isConcept = (one: ConsumptionConcept, selector: Selector): boolean =>
  CONCEPT_MATCH_KEYS.every((key) => normalise(one[key]) === normalise(selector[key]))

/** The concept that a configured selector names, with its value as a text for the screen. */
export function getConsumptionData(
  record: ConceptRecord | undefined,
  selector: Selector = {},
): ConsumptionConcept & { formatedValue: string } {
  const { concepts, concepts_before, concepts_projected } = record ?? {}
  const ofSelector = selector.projected ? concepts_projected : concepts
  const list = selector.before ? concepts_before : ofSelector
  const concept = list?.find((one) => isConcept(one, selector))
  return { ...concept, value: concept?.value, formatedValue: write(concept?.value, selector, '0,00') }
}

/** Only numbers count; anything else is written as 0. */
export const formatConcept = (value: unknown, selector: Selector = {}): string =>
  write(Number.isFinite(value) ? value : 0, selector, '0,0.[00]')

/** The value of a metric, or an empty text where the period has none. */
export const getMetricByType = (
  record: PeriodConsumption | undefined,
  listKey: ConsumptionType,
  metric: string,
  type: string,
): Partial<MetricValue> | '' =>
  record?.[listKey]?.find((one) => one.metric === metric)?.values?.find((one) => one.type === type) ?? ''
