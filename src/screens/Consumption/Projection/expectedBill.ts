/*
 * Reshapes the first period of a projection into the structure of a bill. Its first settlement
 * becomes the current one and the others the remaining ones, while the charges are looked up by
 * the names that the configuration gives.
 */
import { getAmountOfDays, getProjectedEnergyAmount } from '@app/components/charts/projectedAmounts'
import type { ProjectionTabParameters } from '@app/config/types'
import type { ConsumptionProjection, PeriodConsumption } from '@app/services/consumptionTypes'
import { ENERGY_TYPES } from '@smart-bill/record'
import type { SmartBill } from '@smart-bill/types'

type Options = {
  /** The account's rate. */
  rate?: string
  unit?: string
  constants?: ProjectionTabParameters['constants']
  /**
   * False leaves the list of charges empty. Left out, it counts as true.
   */
  hasCharge?: boolean
  /** "YYYY-MM-DD" */
  today: string
}

/** A projection as the bill that it lets expect, to be explained like any other. */
export function toExpectedBill(
  { periods: [period] = [] }: ConsumptionProjection,
  { rate, unit = 'kWh', constants = {}, hasCharge = true, today }: Options,
): SmartBill | undefined {
  const [first, ...others] = period?.settlements ?? []
  // Without a settlement there is nothing to bill, and callers have to handle undefined.
  if (!period || !first) return undefined
  const { BILL_AMOUNT, CONCEPT_FIXED, CONCEPT_VARIABLE, FIXED_AMOUNT, VARIABLE_AMOUNT } = constants
  // Rounds to whole units, and an amount that can't be found counts as 0.
  const getEnergy = (settlement: PeriodConsumption) =>
    Math.round(getProjectedEnergyAmount(settlement, constants.ENERGY, constants.PROJECTED) ?? 0)
  // Dates in the form "YYYY-MM-DD" sort as strings in the order of time. The comparison is strict,
  // so a settlement that ends today isn't billed yet.
  const toSettlement = (settlement: PeriodConsumption, index: number) => ({
    number: index + 1,
    days: getAmountOfDays(settlement.start_date, settlement.end_date),
    issued_on: settlement.end_date,
    isBilled: Boolean(settlement.end_date && settlement.end_date < today),
    consumptions: [{ magnitude: ENERGY_TYPES.ACTIVE, unit, value: getEnergy(settlement) }],
  })

  // Leads from the type of an amount to the concept shown for it. Types without a concept, such as
  // taxes in the tests, are left out below.
  const concepts = new Map([
    [FIXED_AMOUNT, CONCEPT_FIXED],
    [VARIABLE_AMOUNT, CONCEPT_VARIABLE],
  ])
  // Those of the same settlement as the consumption, where they are told apart.
  const amounts = [first, period].map(({ projected_consumption }) =>
    projected_consumption?.find(({ metric }) => metric === BILL_AMOUNT),
  )
  // Takes the bill amount of the first settlement and falls back to the period's total when the
  // settlement has none. A null value becomes a charge of 0.
  const charges = (amounts.find(Boolean)?.values ?? []).flatMap(({ type, value }) => {
    const concept = concepts.get(type)
    return concept && hasCharge ? [{ concept, amount: Number(value ?? 0) }] : []
  })

  return {
    periods: [
      {
        current: true,
        number: String(period.period ?? ''),
        year: String(period.year ?? ''),
        settlements: {
          start_date: first.start_date,
          end_date: (others.at(-1) ?? first).end_date,
          current: toSettlement(first, 0),
          remaining: others.map((settlement, index) => toSettlement(settlement, index + 1)),
        },
      },
    ],
    client: { rate: { purchased: rate, charges } },
  }
}
