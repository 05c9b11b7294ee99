/** What the accounts consumed: their billed periods. */
import { type BackendAccount, findAccount } from './accounts'
import { billsOf } from './bills'
import { ApiError, type Routes } from './core'
import { type BackendBill, sampleBills } from './sampleBills'

/**
 * Thirteen monthly bills reach back to the same month of the year before. It applies when
 * `periods` is absent; a given 0 is kept and answers an empty list.
 */
const USUAL_PERIODS = 13
const MONTHS = 12

/** Of what a meter with time bands counts, and of the power that its account hires. */
const BANDS = { consumption_on_peak: 0.28, consumption_remainder: 0.47, consumption_valley: 0.25 }
const HIRED_KW = 50

/**
 * toFixed answers text, so Number turns it back and drops trailing zeros: 12.50 becomes 12.5.
 */
const round = (value: number, decimals = 0) => Number(value.toFixed(decimals))

/** Large accounts have a meter that tells time bands and power; the others only tell their energy. */
function measured({ chart_type }: BackendAccount, { consumption }: BackendBill) {
  // Accounts of type T1, or without a type, stop here. The missing power fields are what later
  // keeps kW entries out of conceptsOf.
  if (!chart_type || chart_type === 'T1') return { consumption }
  // A bill of 9900 kWh gives 60 kW, which is 10 over the hired 50; its bands are 2772, 4653 and
  // 2475. Each band is rounded on its own, so for other figures their sum can differ slightly from
  // the total. The excess never goes below 0.
  const power = round(consumption / 165, 1)
  return {
    consumption,
    ...Object.fromEntries(Object.entries(BANDS).map(([band, share]) => [band, round(consumption * share)])),
    billed_power: power,
    purchased_power: HIRED_KW,
    exceeded_power_on_peak: Math.max(0, round(power - HIRED_KW, 1)),
    phi_tangent: 0.38,
  }
}

/**
 * One figure with its unit. The identifier tells apart entries that share a unit, such as the
 * registered and the hired kW; it is null where the unit says enough.
 */
type Concept = {
  service_quantity_identifier: string | null
  time_of_use: string | null
  unit_of_measure: string
  value: number
}

/**
 * Names the measured fields that conceptsOf reads. It is used as a Partial because small accounts
 * lack the power ones.
 */
type BilledPower = Record<'billed_power' | 'consumption' | 'purchased_power', number>

/** What a kWh weighs in carbon, and what that equals. */
const FOOTPRINT = { kgCO2: 0.53, km: 2.6, trees: 0.025, paper: 88 }

/** The same figures as the later generation tells them. */
function conceptsOf(account: BackendAccount, bill: BackendBill | undefined): Concept[] {
  // A month without a bill a year before arrives as undefined and becomes an empty list, so
  // callers needn't check for it.
  if (!bill) return []
  // `kind` is spread last so that it can replace the nulls above it.
  const concept = (unit_of_measure: string, value: number, kind: Partial<Concept> = {}): Concept => ({
    service_quantity_identifier: null,
    time_of_use: null,
    unit_of_measure,
    value,
    ...kind,
  })
  const power: Partial<BilledPower> = measured(account, bill)
  return [
    concept('kWh', bill.consumption),
    concept('$', bill.amount),
    ...Object.entries(FOOTPRINT).map(([unit, factor]) => concept(unit, round(bill.consumption * factor, 2))),
    ...(power.billed_power
      ? [concept('kW', power.billed_power, { service_quantity_identifier: 'registrada' })]
      : []),
    ...(power.purchased_power
      ? [concept('kW', power.purchased_power, { service_quantity_identifier: 'contratada' })]
      : []),
  ]
}

/**
 * Used for a bill and for its counterpart a year before, so both sides of the comparison have the
 * same fields.
 */
const valuesOf = (account: BackendAccount, bill: BackendBill) => ({
  period: bill.period,
  period_started_on: bill.period_started_on,
  period_ended_on: bill.period_ended_on,
  amount: bill.amount,
  ...measured(account, bill),
})

/** What of an account's bill falls to one of its service points: the same for each. */
const shareOf =
  ({ service_points_external_ids: points }: BackendAccount, point?: string) =>
  (bill?: BackendBill): BackendBill | undefined => {
    // Without a point the whole bill stands. A missing bill also leaves here, before the point is
    // checked, and stays undefined for conceptsOf.
    if (!bill || !point) return bill
    if (!points.includes(point)) throw new ApiError(404, 'not_found', 'Esta cuenta no tiene ese punto.')
    const { length } = points
    // With three points, a bill of 1000 and 100 kWh gives each 333.33 and 33 kWh. The remainder of
    // the rounding isn't handed to any point, so the shares may not add up to the bill. The spread
    // makes a copy and leaves the stored bill as it was.
    return { ...bill, amount: round(bill.amount / length, 2), consumption: round(bill.consumption / length) }
  }

export function consumption({ on, state }: Routes) {
  on(
    'GET',
    '/api/v1/accounts/:id/consumptions',
    { job: true, query: { periods: 'int?', service_point_external_id: 'text?' } },
    ({ userId, params, query }) => {
      const account = findAccount(state, userId, params.id)
      const bills = billsOf(state, account)
      // Makes twelve months more than the account has bills and drops the first twelve, so that
      // the same index means the same month a year earlier. With 24 bills, 36 are made and bill 0
      // is paired with sample 12. This needs both lists to run monthly from the newest.
      const yearBefore = sampleBills(state.calendar, account, bills.length + MONTHS).slice(MONTHS)
      return bills.slice(0, query.periods ?? USUAL_PERIODS).map((bill, index) => {
        // Can be undefined as far as the types know; the spread below then leaves
        // `consumptions_before` out altogether.
        const before = yearBefore[index]
        return {
          ...valuesOf(account, bill),
          consumption_unit: 'kWh',
          power_unit: 'KW',
          reactive_energy_unit: 'kVArh',
          ...(before && { consumptions_before: valuesOf(account, before) }),
        }
      })
    },
  )

  on(
    'GET',
    '/api/v2/accounts/:id/consumptions',
    { job: true, query: { periods: 'int?', service_point_external_id: 'text?' } },
    ({ userId, params, query }) => {
      const account = findAccount(state, userId, params.id)
      // Account and point are fixed once, and the resulting function serves both the bill and its
      // counterpart. An unknown point throws its 404 when the first bill is converted, not on this
      // line.
      const ofPoint = shareOf(account, query.service_point_external_id)
      const bills = billsOf(state, account)
      // The same pairing by index as in the first generation: position 0 here is twelve months
      // older than bill 0.
      const yearBefore = sampleBills(state.calendar, account, bills.length + MONTHS).slice(MONTHS)
      return bills.slice(0, query.periods ?? USUAL_PERIODS).map((bill, index) => ({
        period: bill.period,
        period_started_on: bill.period_started_on,
        period_ended_on: bill.period_ended_on,
        concepts: conceptsOf(account, ofPoint(bill)),
        concepts_before: conceptsOf(account, ofPoint(yearBefore[index])),
        concepts_projected: [],
      }))
    },
  )
}
