/*
 * Turns a billed period into the reference that a simulation is compared with. The configuration
 * tells which of its values are read as consumption and amount. A missing value counts as 0, while
 * a period without a `period` gives undefined.
 */
import { getPeriodValue } from '@app/components/charts/periodConcepts'
import { UtilityConfiguration } from '@app/config'
import type { BilledPeriod } from '@app/services/accountTypes'

/** The billed month that a simulation starts from. */
export type ReferencePeriod = {
  period: string
  /** kWh */
  consumption: number
  amount: number
  period_started_on?: string
  period_ended_on?: string
}

const { amount, consumption } = UtilityConfiguration.consumptionSimulator.consumptionPeriod

export const toReferencePeriod = (period?: BilledPeriod): ReferencePeriod | undefined =>
  period?.period
    ? {
        period: String(period.period),
        consumption: getPeriodValue(period, consumption) ?? 0,
        amount: getPeriodValue(period, amount) ?? 0,
        period_started_on: period.period_started_on,
        period_ended_on: period.period_ended_on,
      }
    : undefined
