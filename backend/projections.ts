/**
 * What customers read on their meters, and what it lets expect of the running period. Small supplies are read every
 * two months and pay a reading in two bills; larger ones and smart meters are read and billed every month.
 */
import { type BackendAccount, findAccount } from './accounts'
import { ApiError, type BackendState, definePart, type Routes } from './core'
import { MAMA } from './sampleAccounts'
import { type BackendBill, sampleBills } from './sampleBills'

/**
 * Milliseconds in a day, the unit that Date.parse differences are divided by.
 */
const DAY = 24 * 60 * 60 * 1000
/**
 * Sent to the app as the number of digits to copy. It also sets the highest reading: 10 ** 5 - 1
 * is 99999.
 */
const DIGITS = 5
/** The register began with the oldest bill that is known. */
const METER_START = 12000
/**
 * Passed as `count` to sampleBills, so it replaces the 13 or 6 bills of a plan. Changing it moves
 * every last reading, because the register adds up all these bills.
 */
const MONTHS_KNOWN = 30
/**
 * Pesos for one month. It goes in once for each amountsOf call, so a projection of two months
 * carries 7961.
 */
const FIXED_CHARGE = 3980.5
/** What is left of a bill without taxes and the fixed charge. */
const VARIABLE_SHARE = 0.62

const HOW_TO_READ = `Buscá en tu medidor la fila de números junto a **kWh** y copiá los que están en negro, de izquierda a derecha.

Si el medidor es digital, esperá a que la pantalla muestre el código **1.8.0**.`

const round = (value: number, decimals = 0) => Number(value.toFixed(decimals))
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
/**
 * Counts both ends: the 1st to the 10th is 10 days, and a day to itself is 1, so a division by it
 * never meets zero on the first day. Dates without a time are parsed as UTC, so each day has 24
 * hours.
 */
const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / DAY) + 1

type Span = { start_date: string; end_date: string }
type Amounts = { energy: number; fixed: number; variable: number }

const spanOf = (bill: BackendBill): Span => ({
  start_date: bill.period_started_on,
  end_date: bill.period_ended_on,
})

/**
 * The total is worked out here from its two parts, so Amounts never holds one that could disagree.
 * Money is rounded to cents only at this point.
 */
const metricsOf = ({ energy, fixed, variable }: Amounts) => {
  const money = (type: string, value: number) => ({ type, unit: 'ars', value: round(value, 2) })
  return [
    { metric: 'energy', values: [{ type: 'total', unit: 'kWh', value: energy }] },
    {
      metric: 'bill_amount',
      values: [
        money('total', fixed + variable),
        money('fixed_amount', fixed),
        money('variable_amount', variable),
      ],
    },
  ]
}

/**
 * Adds up months into a period. The fixed charges are added too, and an empty list gives zeros.
 */
const add = (parts: Amounts[]): Amounts => ({
  energy: sum(parts.map(({ energy }) => energy)),
  fixed: sum(parts.map(({ fixed }) => fixed)),
  variable: sum(parts.map(({ variable }) => variable)),
})

/** A period is named by the month, or the pair of months, in which it ends. */
const nameOf = (months: number, end_date: string) => ({
  year: Number(end_date.slice(0, 4)),
  period: Math.ceil(Number(end_date.slice(5, 7)) / months),
})

/**
 * Built anew for each request from the account's sample bills. It stores nothing, so a reading
 * that a customer sends never moves the last reading.
 */
class Register {
  /**
   * Bills in a period, 1 or 2. It decides how many months are projected, how many past bills are
   * compared and how the period is numbered.
   */
  private readonly months: number
  /**
   * Newest first, so index 0 is the last bill read.
   */
  private readonly bills: BackendBill[]

  constructor(
    private readonly state: BackendState,
    account: BackendAccount,
  ) {
    // Quinta, which has only a prepaid meter number, ends here with a 404.
    if (!account.meter_number)
      throw new ApiError(404, 'not_found', 'No encontramos el medidor de esta cuenta.')
    // Mamá is T1 without a smart meter and gets 2. Casa is T1 with one and gets 1, and so does
    // Local, being T2.
    this.months = account.chart_type === 'T1' && !account.smart_meter ? 2 : 1
    this.bills = sampleBills(state.calendar, account, MONTHS_KNOWN)
  }

  get lastReading() {
    return METER_START + sum(this.bills.map(({ consumption }) => consumption))
  }

  toAnswer() {
    const record = {
      last_reading: this.lastReading,
      last_reading_at: this.bills[0]?.read_on,
      integers: DIGITS,
      max_value: 10 ** DIGITS - 1,
    }
    return { meter: { description: HOW_TO_READ, records_to_read: [record] } }
  }

  /** One month for each bill of the running period. */
  private get spans(): Span[] {
    // The running period starts with the current month, offset 0. Each month ends on the day
    // before the next one's first, which spares a table of month lengths.
    const { calendar } = this.state
    return Array.from({ length: this.months }, (_, month) => {
      const after = Date.parse(calendar.dayOfMonth(month + 1, 1)) - DAY
      return {
        start_date: calendar.dayOfMonth(month, 1),
        end_date: new Date(after).toISOString().slice(0, 10),
      }
    })
  }

  /** What was used up to a day goes on in the same way until the end. */
  project(consumed: number, day = this.state.calendar.date()) {
    const { spans, months } = this
    // Turned to oldest first, so that index 0 is compared with the first month of the running
    // period.
    const before = this.bills.slice(0, months).toReversed()
    const span = { start_date: spans[0]?.start_date ?? '', end_date: spans.at(-1)?.end_date ?? '' }
    // 60 kWh by the 10th make 6 a day, and so 180 in a month of 30 days.
    const daily = consumed / daysBetween(span.start_date, day)
    // Pesos per kWh in the newest bill. For Mamá it is 23410 * 0.62 / 208, about 69.78. The 1
    // stands in for a missing or zero consumption, which would otherwise divide by zero.
    const price = ((this.bills[0]?.amount ?? 0) * VARIABLE_SHARE) / (this.bills[0]?.consumption || 1)
    const amountsOf = (energy: number): Amounts => ({
      energy: round(energy),
      fixed: FIXED_CHARGE,
      variable: energy * price,
    })
    const projected = spans.map((one) => amountsOf(daily * daysBetween(one.start_date, one.end_date)))
    // Past months are priced again from their consumption at the newest price, so they can differ
    // from the amounts on their bills.
    const billed = before.map(({ consumption }) => amountsOf(consumption))
    // The running period comes first and the one before it second. The comparison is a fraction:
    // 220 kWh projected against 200 billed gives 0.1, and less use gives a negative number.
    return {
      periods: [
        {
          ...nameOf(months, span.end_date),
          ...span,
          current_consumption: metricsOf(amountsOf(consumed)),
          projected_consumption: metricsOf(add(projected)),
          settlements: spans.map((one, index) => ({
            ...one,
            current_consumption: [],
            projected_consumption: metricsOf(projected[index] ?? amountsOf(0)),
            last_consumption_comparison: round(
              (projected[index]?.energy ?? 0) / (before[index]?.consumption || 1) - 1,
              3,
            ),
          })),
        },
        {
          ...nameOf(months, before.at(-1)?.period_ended_on ?? span.start_date),
          start_date: before[0]?.period_started_on,
          end_date: before.at(-1)?.period_ended_on,
          current_consumption: metricsOf(add(billed)),
          projected_consumption: [],
          settlements: before.map((bill, index) => ({
            ...spanOf(bill),
            current_consumption: metricsOf(billed[index] ?? amountsOf(0)),
            projected_consumption: [],
          })),
        },
      ],
    }
  }
}

type Projection = ReturnType<Register['project']> & { created_at: string }

/** The newest last. One account has read its meter before. */
const projectionsPart = definePart('projections', () => new Map<number, Projection[]>())

/**
 * Fills the account's list on first use and returns the stored array itself, so a push by the
 * caller is kept.
 */
function projectionsOf(state: BackendState, account: BackendAccount): Projection[] {
  const held = state.get(projectionsPart)
  const first = state.calendar.dayOfMonth(0, 1)
  const readings = account.id === MAMA ? [-9, -4] : []
  const list =
    held.get(account.id) ??
    readings.map((days, index): Projection => {
      // ISO dates sort as text, so the last one is the later. On the 3rd of a month both readings
      // would fall in the month before, and both are moved to the 1st.
      const day = [first, state.calendar.date(days)].toSorted().at(-1) ?? first
      const daily = 6 + index
      return {
        created_at: `${day}T12:00:00.000-03:00`,
        ...new Register(state, account).project(daily * daysBetween(first, day), day),
      }
    })
  held.set(account.id, list)
  return list
}

type Reading = { last_reading: number; last_reading_at: string; current_reading: number }

/**
 * The fallback to an empty object lets null or undefined be taken apart and fail the checks.
 * Number.isInteger also refuses fractions, NaN and numbers sent as text.
 */
const isReading = (record: unknown): record is Reading => {
  const { last_reading, last_reading_at, current_reading } = (record ?? {}) as Partial<Reading>
  return (
    typeof last_reading === 'number' &&
    typeof last_reading_at === 'string' &&
    Number.isInteger(current_reading)
  )
}

export function projections({ on, state }: Routes) {
  on('GET', '/api/v2/accounts/last_reading', { job: true, query: { client_number: 'text' } }, (call) =>
    new Register(state, findAccount(state, call.userId, call.query.client_number)).toAnswer(),
  )
  on(
    'GET',
    '/api/v1/accounts/:id/service_point',
    { job: true, query: { meter_number: 'text' } },
    ({ userId, params, query }) => {
      const account = findAccount(state, userId, params.id ?? '')
      // An account whose meter number is null matches no text, so it gets the same 404 as a wrong
      // number.
      if (account.meter_number !== query.meter_number)
        throw new ApiError(404, 'not_found', 'No encontramos el medidor de esta cuenta.')
      return new Register(state, account).toAnswer()
    },
  )

  for (const version of ['v1', 'v2'])
    on(
      'POST',
      `/api/${version}/accounts/:id/service_points/proyected_consumptions`,
      { job: true, body: { records_to_read: 'list' } },
      ({ userId, params, body }) => {
        const account = findAccount(state, userId, params.id ?? '')
        // Only the first record counts. An empty list leaves it undefined, which isReading turns
        // into a 400.
        const [reading] = body.records_to_read
        if (!isReading(reading)) throw new ApiError(400, 'invalid_param', 'Falta la lectura del medidor.')
        const register = new Register(state, account)
        // Reckoned from the register's own last reading, not from the one sent back. A reading
        // equal to it means 0 kWh and is refused below.
        const consumed = reading.current_reading - register.lastReading
        if (consumed <= 0)
          throw new ApiError(
            422,
            'unprocessable_entity',
            'La lectura tiene que ser mayor a la última registrada.',
          )
        const projection = register.project(consumed)
        const created_at = state.calendar.moment(0, '12:00:00')
        // projectionsOf seeds the older readings before this push, which keeps the newest last.
        // The answer below goes out without created_at.
        projectionsOf(state, account).push({ created_at, ...projection })
        return projection
      },
    )

  on(
    'GET',
    '/api/v2/accounts/:id/service_points/projected_consumptions',
    { query: { date: 'text' } },
    ({ userId, params, query }) => {
      // Compared by day as text and strictly later, so projections made on the given day itself
      // are left out.
      const since = query.date.slice(0, 10)
      return projectionsOf(state, findAccount(state, userId, params.id ?? '')).filter(
        ({ created_at }) => created_at.slice(0, 10) > since,
      )
    },
  )
}
