/**
 * The bills of the sample accounts. A bill's amounts all follow from its total: the same concepts stand in its
 * detail, in its explanation and on the printed page. Whether it is paid is told by the account's debts.
 */
import { type BackendAccount, CASA, CONSORCIO, DEPTO_VIEJO, LOCAL, MAMA, sampleDebts } from './sampleAccounts'
import type { Calendar } from './dates'

export type BackendBill = {
  external_id: string
  id: number
  account_id: number
  /** "YYYYMM" */
  period: string
  amount: number
  consumption: number
  issued_on: string
  period_started_on: string
  period_ended_on: string
  first_expiration_on: string
  second_expiration_on: string
  read_on: string
  document_number: string
  /** Of the bills that share a reading. */
  settlement_number: number
  /** Missing on a bill that was still owed when the sample customer was made. */
  paid_on?: string
}

export type BackendConcept = {
  title: string
  total: number
  description: string
  lines: { title: string; description: string; amount: number }[]
}

type Plan = {
  /** Of the newest bill; the older ones count down. */
  serial: number
  amount: number
  consumption: number
  count: number
  /** Months from the current one to the newest bill's. */
  newest: number
}

const USUAL_PLAN: Plan = { serial: 140, amount: 29870.4, consumption: 265, count: 13, newest: -1 }
const PLANS: Record<number, Plan> = {
  [CASA]: { serial: 413, amount: 38450.9, consumption: 342, count: 13, newest: -1 },
  [LOCAL]: { serial: 303, amount: 63920, consumption: 610, count: 13, newest: -1 },
  [MAMA]: { serial: 210, amount: 23410, consumption: 208, count: 13, newest: -1 },
  [CONSORCIO]: { serial: 118, amount: 600000, consumption: 7840, count: 13, newest: -1 },
  [DEPTO_VIEJO]: { serial: 96, amount: 12840.75, consumption: 74, count: 6, newest: -9 },
}

/** Summers and winters take more, by calendar month. */
const SEASON = [1.18, 1.12, 0.98, 0.86, 0.92, 1.14, 1.22, 1.16, 0.95, 0.87, 0.93, 1.08]
const RISE_PER_MONTH = 0.985
/** The customers have been saving energy. */
const SAVED_PER_MONTH = 1.006

const lastDayOf = (period: string) => {
  const [year, month] = [period.slice(0, 4), period.slice(4)]
  return `${year}-${month}-${new Date(Date.UTC(Number(year), Number(month), 0)).getUTCDate()}`
}

const toCents = (amount: number) => Math.round(amount * 100) / 100
const seasonOf = (period: string) => SEASON[Number(period.slice(4)) - 1] ?? 1

/** Every bill of an account, the newest first; `count` also brings those that are too old for its list. */
export function sampleBills(
  calendar: Calendar,
  { id, chart_type, client_number, is_prepaid }: BackendAccount,
  count?: number,
) {
  if (is_prepaid) return []
  const plan = PLANS[id] ?? USUAL_PLAN
  const debts = new Map(
    sampleDebts(calendar)
      .flatMap(([, list]) => list)
      .map((debt) => [debt.external_id, debt]),
  )
  const newestSeason = seasonOf(calendar.period(plan.newest))

  return Array.from({ length: count ?? plan.count }, (_, age): BackendBill => {
    const month = plan.newest - age
    const period = calendar.period(month)
    const season = seasonOf(period) / newestSeason
    const serial = String(plan.serial - age).padStart(8, '0')
    const external_id = `${client_number.slice(-4)}-${serial}`
    const debt = debts.get(external_id)
    const expires = 6 + (month + 1) * 30
    const lastDay = lastDayOf(period)
    return {
      external_id,
      id: id * 100 + age,
      account_id: id,
      period,
      amount: debt?.amount ?? toCents(plan.amount * season * RISE_PER_MONTH ** age),
      consumption: Math.round(plan.consumption * season * SAVED_PER_MONTH ** age),
      issued_on: debt?.issued_on ?? calendar.date(expires - 18),
      period_started_on: calendar.dayOfMonth(month, 1),
      period_ended_on: lastDay,
      first_expiration_on: debt?.first_expiration_on ?? calendar.moment(expires),
      second_expiration_on: calendar.moment(expires + 10),
      read_on: `${lastDay}T10:30:00.000-03:00`,
      document_number: `B-0012-${serial}`,
      // Small supplies pay each reading in two bills; the newest one is the second of its pair.
      settlement_number: chart_type === 'T1' && age % 2 === 0 ? 2 : 1,
      ...(debt ? {} : { paid_on: calendar.date(expires - 13) }),
    }
  })
}

/** A share of an amount; the last line takes what rounding leaves, so that the lines always add up. */
function split(total: number, lines: readonly [title: string, description: string, share: number][]) {
  let rest = total
  return lines.map(([title, description, share], index) => {
    const amount = index === lines.length - 1 ? toCents(rest) : toCents(total * share)
    rest -= amount
    return { title, description, amount }
  })
}

const SUBSIDY = 0.12

/** What a bill is made of. Its parts add up to its amount, to the cent. */
export function conceptsOf({ amount, consumption }: BackendBill, isSubsidised: boolean): BackendConcept[] {
  const subsidy = isSubsidised ? -toCents(amount * SUBSIDY) : 0
  const gross = toCents(amount - subsidy)
  const [energy = 0, taxes = 0, others = 0] = split(gross, [
    ['', '', 0.74],
    ['', '', 0.21],
    ['', '', 0.05],
  ]).map((part) => part.amount)

  const concepts: BackendConcept[] = [
    {
      title: 'Energía',
      total: energy,
      description: 'Lo que consumiste en el período y el costo fijo de tener el servicio.',
      lines: split(energy, [
        ['Cargo fijo', 'Se paga todos los meses, con o sin consumo.', 0.14],
        [`Cargo variable (${consumption} kWh)`, 'Los kWh que consumiste, por el precio de cada uno.', 0.86],
      ]),
    },
    {
      title: 'Impuestos y tasas',
      total: taxes,
      description: 'Tributos nacionales, provinciales y municipales que recaudamos por ley.',
      lines: split(taxes, [
        ['IVA', 'Impuesto al Valor Agregado.', 0.72],
        ['Contribución provincial', 'Ley provincial de energía.', 0.18],
        ['Tasa municipal', 'Tasa de tu municipio.', 0.1],
      ]),
    },
    {
      title: 'Alumbrado público',
      total: others,
      description: 'Lo cobramos por cuenta y orden de tu municipio.',
      lines: split(others, [['Alumbrado público', 'Ordenanza municipal.', 1]]),
    },
  ]
  if (subsidy) {
    concepts.push({
      title: 'Subsidio Estado Nacional',
      total: subsidy,
      description: 'La parte de tu consumo que paga el Estado Nacional.',
      lines: [{ title: 'Bonificación nivel 2', description: 'Según tu nivel de ingresos.', amount: subsidy }],
    })
  }
  return concepts
}
