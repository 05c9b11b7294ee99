/** Reads billed periods by the concepts that tenants configure, whichever generation of the backend told them. */
import { UtilityConfiguration } from '@app/config'
import type { ConceptSelector } from '@app/config/types'
import type { BilledPeriod } from '@app/services/accountTypes'
import {
  type ConceptRecord,
  type ConsumptionConcept,
  METRIC_UNITS,
  METRICS,
} from '@app/services/consumptionTypes'

import { getConsumptionData } from './consumptionRecords'

type PeriodValues = Partial<Pick<BilledPeriod, 'amount' | 'billed_power' | 'consumption' | 'purchased_power'>>

const carriesConcepts = (_period: BilledPeriod): _period is BilledPeriod & ConceptRecord =>
  UtilityConfiguration.consumptionHistory.version !== 'V1'

const powerOf = (service_quantity_identifier: string, value?: number): ConsumptionConcept => ({
  service_quantity_identifier,
  unit_of_measure: METRIC_UNITS[METRICS.POWER],
  value,
})

/** The first generation names its figures. */
const toConcepts = ({
  amount,
  billed_power,
  consumption,
  purchased_power,
}: PeriodValues = {}): ConsumptionConcept[] => [
  { unit_of_measure: METRIC_UNITS[METRICS.ENERGY], value: consumption },
  { unit_of_measure: METRIC_UNITS[METRICS.POWER], value: billed_power },
  { unit_of_measure: METRIC_UNITS[METRICS.AMOUNT], value: amount },
  powerOf('registrada', billed_power),
  powerOf('contratada', purchased_power),
]

/** Some figures come as texts, which must not be added as such. */
function toNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

/** A billed period in the later generation's words. */
export const toConceptRecord = (period: BilledPeriod): ConceptRecord =>
  carriesConcepts(period)
    ? period
    : { concepts: toConcepts(period), concepts_before: toConcepts(period.consumptions_before) }

export const getPeriodValue = (
  period: BilledPeriod | undefined,
  selector: Partial<ConceptSelector> = {},
): number | undefined => period && toNumber(getConsumptionData(toConceptRecord(period), selector).value)
