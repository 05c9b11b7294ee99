/**
 * What the smart meters measured, by period, day and hour. Hours add up to their day, days to their period, and
 * a closed period to its bill. The readings end with yesterday.
 */
import { type BackendAccount, findAccount } from './accounts'
import { billsOf } from './bills'
import { ApiError, type BackendState, definePart, type Routes } from './core'
import { CASA, CONSORCIO } from './sampleAccounts'
import { type BackendBill, conceptsOf } from './sampleBills'

/**
 * The value is text when it names a day, a number for amounts and hours, and null when there was
 * nothing to choose from.
 */
type Value = { type: string; unit?: string; magnitude?: string; value: number | string | null }
type Metric = { metric: string; values: Value[] }
type Hour = { hour: number; energy: number; power: number }
/**
 * Energy is the sum of the hours in kWh; power is the highest of the hours in kW, not their sum.
 */
type Day = {
  day: string
  workday: boolean
  energy: number
  power: number
  temperature: number
  hours: Hour[]
}

/** What a household expects to use, in kWh; changed and removed by the customer. */
const targetsPart = definePart('consumptionTargets', () => new Map<number, number>([[CASA, 300]]))

/** Of the power that is hired, and of the highest quarter of an hour against the hour's energy. */
const POWER: Record<number, { hired: number; peak: number }> = {
  [CASA]: { hired: 4, peak: 3 },
  [CONSORCIO]: { hired: 50, peak: 2 },
}
/**
 * For accounts that have no entry above.
 */
const USUAL_POWER = { hired: 4, peak: 3 }

/** A household's day: asleep, breakfast, lunch, and everybody home in the evening. */
const DAY_PROFILE = [
  3, 2.4, 2.2, 2, 2, 2.2, 2.9, 3.9, 4, 3.6, 3.5, 3.8, 4.8, 5, 4.3, 4, 4, 4.4, 5.2, 6.4, 7.4, 7.6, 6.2, 4.4,
]
/**
 * Mean degrees Celsius by month, January first, so the index is the month less one.
 */
const WARMTH = [25.1, 24, 22, 18.2, 14.8, 11.9, 11.2, 13.1, 15.2, 18.1, 21.2, 23.8]
/**
 * Month and day without a year, so they hold in every year.
 */
const HOLIDAYS = ['01-01', '05-01', '05-25', '07-09', '12-08', '12-25']

/** Months, the current one included, that the meters have been smart for. */
const SMART_MONTHS = 14
/**
 * The current month is included. It has to stay within the smart months, as earlier ones have no
 * days to count.
 */
const STATISTIC_MONTHS = 8
/**
 * Each year uses less than the one before: 107 kWh in one year stand for 100 in the next.
 */
const SAVED_PER_YEAR = 1.07

/**
 * Back to a number after toFixed, so that the JSON holds numbers and not texts.
 */
const round = (value: number, decimals = 2) => Number(value.toFixed(decimals))
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
/**
 * An empty list gives 0; dividing by its length would give NaN, which JSON turns into null.
 */
const mean = (values: number[]) => (values.length > 0 ? sum(values) / values.length : 0)

/** Between 0 and 1, always the same for the same text. */
function chance(seed: string): number {
  // Math.imul keeps the products within 32 bits, so the result doesn't depend on how large the
  // numbers would have grown.
  let hash = 2166136261
  for (const letter of seed) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  // Texts that differ in their last letter would come out close together.
  for (const [shift, factor] of [
    [16, 0x85ebca6b],
    [13, 0xc2b2ae35],
  ] as const)
    hash = Math.imul(hash ^ (hash >>> shift), factor)
  // The shift by 0 makes the signed number unsigned. Divided by 2 to the 32nd, it can be 0 but
  // never reaches 1.
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32
}

/** Parts of a total in these proportions; the last one takes what rounding leaves. */
function share(total: number, weights: number[]): number[] {
  // The weights may not be empty or add up to 0, as the parts are divided by their sum.
  const whole = sum(weights)
  const parts = weights.map((weight) => round((total * weight) / whole))
  // 10 in three equal parts gives 3.33, 3.33 and 3.34, so the parts still add up to 10.
  parts[parts.length - 1] = round(total - sum(parts.slice(0, -1)))
  return parts
}

const pad = (value: number) => String(value).padStart(2, '0')
/**
 * 0 is Sunday. Noon in UTC, read in UTC, gives the same weekday in whatever time zone the backend
 * runs.
 */
const weekdayOf = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay()
const isWorkday = (day: string) => ![0, 6].includes(weekdayOf(day)) && !HOLIDAYS.includes(day.slice(5))

/** "YYYYMM" to the days of its month. */
function daysOf(period: string): string[] {
  const [year, month] = [Number(period.slice(0, 4)), Number(period.slice(4))]
  // The month counts from 1 here but from 0 in Date, so day 0 is the last day of the month itself:
  // 202402 gives 29.
  const count = new Date(Date.UTC(year, month, 0)).getUTCDate()
  return Array.from({ length: count }, (_, index) => `${year}-${pad(month)}-${pad(index + 1)}`)
}

/**
 * The padded month makes periods sort as text in the order of time, which the comparisons with <
 * and > below rely on.
 */
const periodOf = (year: number, month: number) => `${year}${pad(month)}`
/**
 * A negative number of years goes forward: 202405 with -1 gives 202505.
 */
const yearBefore = (period: string, years = 1) => `${Number(period.slice(0, 4)) - years}${period.slice(4)}`

/** A bill's concepts under the names that meters have for them. */
function amountsOfBill({ subsidy_level }: BackendAccount, bill: BackendBill) {
  // Depends on the order in which conceptsOf lists them, and on the fixed charge being the first
  // line of the energy. What is missing counts as 0, except the subsidy, which is left out.
  const [energy, taxes, lighting, subsidy] = conceptsOf(bill, Boolean(subsidy_level))
  return [
    { type: 'fixed_amount', value: energy?.lines[0]?.amount ?? 0 },
    { type: 'variable_amount', value: energy?.lines[1]?.amount ?? 0 },
    { type: 'taxes', value: taxes?.total ?? 0 },
    { type: 'other_concepts', value: lighting?.total ?? 0 },
    ...(subsidy ? [{ type: 'adjustments', value: subsidy.total }] : []),
  ]
}

/**
 * Keeps no readings: each call works them out from the account, its bills and the calendar, with
 * chance in the place of random numbers. The same account on the same date therefore tells the
 * same figures at every endpoint. Everything with days or hours starts from measure; the methods
 * whose names begin with "to" only give it the shape of an answer.
 */
class Meter {
  private readonly state: BackendState
  private readonly account: BackendAccount
  private readonly peaks: { hired: number; peak: number }

  constructor(state: BackendState, account: BackendAccount) {
    this.state = state
    this.account = account
    this.peaks = POWER[account.id] ?? USUAL_POWER
  }

  private get target(): Metric {
    const target = this.state.get(targetsPart).get(this.account.id)
    // Without a target, or with one of 0, the metric is still there but has no values.
    const values = target ? [{ type: 'total', unit: 'kWh', magnitude: 'energia activa', value: target }] : []
    return { metric: 'target_consumption', values }
  }

  private billOf(period: string) {
    return billsOf(this.state, this.account).find((bill) => bill.period === period)
  }

  /** Of the whole month: as billed, or what the same month of another year lets expect. */
  private energyOf(period: string): number {
    // Tries the month itself, then a year later, a year earlier, and two years each way. A bill of
    // 107 kWh from a year earlier gives 107 / 1.07 = 100; one of 100 from a year later gives 107.
    for (const years of [0, -1, 1, -2, 2]) {
      const bill = this.billOf(yearBefore(period, years))
      if (bill) return round(bill.consumption / SAVED_PER_YEAR ** years)
    }
    // No bill to go by, so the month counts as 0 and so do its days.
    return 0
  }

  private isSmart(period: string) {
    // The comparison leaves out the month 14 back, so the current one and the 13 before it are
    // smart. Later months pass too, but measure finds no past days in them.
    return period > this.state.calendar.period(-SMART_MONTHS)
  }

  measure(period: string): Day[] {
    // An empty list tells the callers to fall back on the sum of the month.
    if (!this.isSmart(period)) return []
    // Days from today on are dropped at the end; dates written as YYYY-MM-DD compare correctly as
    // text.
    const today = this.state.calendar.date()
    const days = daysOf(period)
    // A factor around 1: a width of 0.6 goes from 0.7 to 1.3. The account is part of the seed, so
    // two accounts differ on the same day.
    const wobble = (seed: string, width: number) =>
      1 - width / 2 + width * chance(`${this.account.id} ${seed}`)
    // The whole month is shared out before the coming days are dropped. Sharing only the past days
    // would put the full month's energy on them and change every day's figure each morning.
    // Weekends and holidays weigh 1.2 against 1.
    const energies = share(
      this.energyOf(period),
      days.map((day) => (isWorkday(day) ? 1 : 1.2) * wobble(day, 0.6)),
    )
    return days
      .map((day, index): Day => {
        const energy = energies[index] ?? 0
        // Sharing the day's energy, already rounded, makes the hours add up to it. Each hour's
        // weight varies by up to a quarter. With a peak of 3, an hour of 0.5 kWh has a power of
        // 1.5 kW.
        const hours = share(
          energy,
          DAY_PROFILE.map((part, hour) => part * wobble(`${day} ${hour}`, 0.5)),
        ).map((value, hour) => ({ hour, energy: value, power: round(value * this.peaks.peak) }))
        // The temperature strays up to 4 degrees from the month's mean: January with a chance of
        // 0.75 gives 25.1 + 8 × 0.25 = 27.1. Its seed has no account in it, so the weather is the
        // same for everybody.
        const month = Number(day.slice(5, 7)) - 1
        return {
          day,
          workday: isWorkday(day),
          energy,
          power: Math.max(...hours.map(({ power }) => power)),
          temperature: round((WARMTH[month] ?? 18) + 8 * (chance(`warmth ${day}`) - 0.5), 1),
          hours,
        }
      })
      .filter(({ day }) => day < today)
  }

  /** The same figures for energy and power, over days or over hours. */
  private figures(
    entries: { at: string | number; workday?: boolean; energy: number; power: number }[],
    by: string,
  ): Metric[] {
    const ofQuantity = (quantity: 'energy' | 'power'): Metric => {
      const [unit, magnitude] = quantity === 'energy' ? ['kWh', 'energia activa'] : ['kW', 'potencia']
      const values = entries.map((entry) => entry[quantity])
      // The 0 keeps an empty list from giving -Infinity. Not rounded yet, so the search below
      // finds the entry that equals it, the first one if several do.
      const highest = Math.max(0, ...values)
      const of = (type: string, value: number): Value => ({ type, unit, magnitude, value: round(value) })
      // Only days say whether they are workdays, so this is used for the daily figures alone.
      const among = (workday: boolean) =>
        mean(entries.filter((entry) => entry.workday === workday).map((entry) => entry[quantity]))
      // Energy adds up, but power doesn't: hours of 1.5 and 2 kW have 2 as their total, not 3.5.
      return {
        metric: quantity,
        values: [
          of('total', quantity === 'energy' ? sum(values) : highest),
          of(`${by}_avg`, mean(values)),
          of(`${by}_max`, highest),
          {
            type: `${by}_argmax`,
            unit: by === 'daily' ? 'day' : 'hour',
            value: entries.find((entry) => entry[quantity] === highest)?.at ?? null,
          },
          ...(by === 'daily' ? [of('workdays_avg', among(true)), of('non_workdays_avg', among(false))] : []),
          ...(quantity === 'power' ? [of('purchased_power', this.peaks.hired)] : []),
        ],
      }
    }
    return [ofQuantity('energy'), ofQuantity('power')]
  }

  toDays(period: string, withHours: boolean) {
    // Here the period is the bare month: 202405 becomes year 2024 and period 5.
    const place = { year: Number(period.slice(0, 4)), period: Number(period.slice(4)) }
    return this.measure(period).map(({ day, workday, temperature, hours }) => {
      // 2024-05-09 becomes 09/05/2024.
      const written = day.split('-').reverse().join('/')
      // Spreading false adds nothing, so without hours the field is absent and not an empty list.
      return {
        ...place,
        day,
        workday,
        frequency: written,
        current_consumption: [
          ...this.figures(
            hours.map((hour) => ({ ...hour, at: hour.hour })),
            'hourly',
          ),
          { metric: 'temperature', values: [warmth('hourly_avg', temperature)] },
        ],
        projected_consumption: [],
        ...(withHours && {
          hours: hours.map(({ hour, energy, power }) => ({
            ...place,
            day,
            hour,
            frequency: `${written} ${pad(hour)}:00`,
            current_consumption: [
              total('energy', 'kWh', 'energia activa', energy),
              total('power', 'kW', 'potencia', power),
            ],
            projected_consumption: [],
          })),
        }),
      }
    })
  }

  /** A billed month as its bill tells it; the current one without taxes, which are only known at its end. */
  private amounts(period: string, energy: number): Metric {
    const bill = this.billOf(period)
    // Without a bill the amount is a fixed charge and the energy at its price: 100 kWh at 62 give
    // 3980.5 + 6200 = 10180.5.
    const parts = bill
      ? amountsOfBill(this.account, bill)
      : Object.entries({ fixed_amount: 3980.5, variable_amount: energy * this.priceOf(period) }).map(
          ([type, value]) => ({ type, value: round(value) }),
        )
    // The total comes from the bill where there is one, and from the sum of the parts otherwise.
    const all = [
      { type: 'total', value: bill?.amount ?? round(sum(parts.map(({ value }) => value))) },
      ...parts,
    ]
    return {
      metric: 'bill_amount',
      values: all.map((part) => ({ ...part, unit: 'ars', magnitude: 'argentine peso' })),
    }
  }

  /** Of a kWh, without taxes. */
  private priceOf(period: string): number {
    // A month without a bill takes the price from the first bill in the list, and 0 if the account
    // has none. A bill of 31000 for 310 kWh gives 31000 × 0.62 / 310 = 62.
    const bill = this.billOf(period) ?? billsOf(this.state, this.account)[0]
    return bill ? (bill.amount * 0.62) / bill.consumption : 0
  }

  private projected(period: string): Metric[] {
    // The energy of the whole month, while the consumed figures of the current month stop at
    // yesterday.
    const energy = this.energyOf(period)
    return [
      total('energy', 'kWh', 'energia activa', energy),
      {
        metric: 'power',
        values: [{ type: 'purchased_power', unit: 'kW', magnitude: 'potencia', value: this.peaks.hired }],
      },
      total('bill_amount', 'ars', 'argentine peso', round(3980.5 + energy * this.priceOf(period))),
    ]
  }

  /** What is known of a month, whether its days were measured or only its sum. */
  private consumed(period: string): Metric[] {
    const days = this.measure(period)
    const energy = days.length > 0 ? round(sum(days.map((day) => day.energy))) : this.energyOf(period)
    // A smart month without a measured day, such as the current one on its first day, tells 0. A
    // month from before the smart meter has only its sum to tell.
    const measured =
      days.length > 0
        ? this.figures(
            days.map((day) => ({ ...day, at: day.day })),
            'daily',
          )
        : [total('energy', 'kWh', 'energia activa', this.isSmart(period) ? 0 : energy)]
    const month = Number(period.slice(4)) - 1
    // The mean of the measured days, or the month's usual warmth when there are none.
    const temperature = days.length > 0 ? mean(days.map((day) => day.temperature)) : (WARMTH[month] ?? 18)
    // The cosine and tangent figures take only the period as their seed, so they are the same for
    // every account; the cosine stays between 0.91 and 0.99.
    return [
      ...measured,
      this.amounts(period, energy),
      {
        metric: 'cosin_phi',
        values: [{ type: 'total', magnitude: 'coseno fi', value: round(0.91 + 0.08 * chance(period)) }],
      },
      {
        metric: 'tangent_phi',
        values: [{ type: 'total', magnitude: 'tangente fi', value: round(0.2 + 0.2 * chance(period)) }],
      },
      { metric: 'temperature', values: [warmth('daily_avg', round(temperature, 1))] },
    ]
  }

  toPeriod(period: string, { withDays = false } = {}) {
    const days = daysOf(period)
    const current = this.state.calendar.period()
    const span = {
      year: Number(period.slice(0, 4)),
      period: Number(period.slice(4)),
      start_date: days[0],
      end_date: days.at(-1),
    }
    // A coming month has nothing consumed, so the target stands alone there beside the projection.
    if (period > current)
      return { ...span, current_consumption: [this.target], projected_consumption: this.projected(period) }
    // The current month has readings, target and projection; a closed one only its readings. Both
    // are set against the same month a year before.
    return {
      ...span,
      smart: this.isSmart(period),
      bill_external_id: this.billOf(period)?.external_id,
      current_consumption: [...this.consumed(period), ...(period === current ? [this.target] : [])],
      projected_consumption: period === current ? this.projected(period) : [],
      last_consumption: this.consumed(yearBefore(period)),
      ...(withDays && { days: this.toDays(period, false) }),
    }
  }

  /** The same readings as the later generation tells them. */
  toConceptPeriod(period: string, { withHours = false, isProjected = false } = {}) {
    const days = this.measure(period)
    // Keyed by month and day, so that 05-09 finds the 05-09 of the year before. With 14 smart
    // months, only the current month and the one before it have such days.
    const before = new Map(this.measure(yearBefore(period)).map((day) => [day.day.slice(5), day]))
    // The month is passed along with its days because it is needed when the list is empty: the
    // energy then comes from the bills, and the registered power is left out.
    const ofDays = (list: Day[], month: string): Concept[] => {
      const energy = list.length > 0 ? round(sum(list.map((day) => day.energy))) : this.energyOf(month)
      const power = list.length > 0 ? Math.max(...list.map((day) => day.power)) : undefined
      return [
        ...measuredConcepts(energy, power),
        concept('$', this.billOf(month)?.amount ?? round(energy * this.priceOf(month))),
        concept('kW', this.peaks.hired, 'contratada'),
      ]
    }
    // All days of the calendar month, so the end date is its last day even while the month is
    // still running.
    const span = daysOf(period)
    return {
      period,
      smart: this.isSmart(period),
      start_date: span[0],
      end_date: span.at(-1),
      bill_external_id: this.billOf(period)?.external_id,
      concepts: ofDays(days, period),
      concepts_before: ofDays([...before.values()], yearBefore(period)),
      concepts_projected: isProjected ? measuredConcepts(this.energyOf(period)) : [],
      days: days.map(({ day, energy, power, hours }) => {
        // Undefined for a day that the year before didn't have, such as February 29, or had no
        // readings for.
        const sameDay = before.get(day.slice(5))
        return {
          day,
          concepts: measuredConcepts(energy, power),
          concepts_before: sameDay ? measuredConcepts(sameDay.energy, sameDay.power) : [],
          concepts_projected: [],
          ...(withHours && {
            hours: hours.map((hour) => ({
              hour: hour.hour,
              concepts: measuredConcepts(hour.energy, hour.power),
              concepts_before: [],
              concepts_projected: [],
            })),
          }),
        }
      }),
    }
  }

  /**
   * Rewrites the result of toStatistics instead of measuring again, so both generations tell the
   * same numbers.
   */
  toConceptStatistics() {
    return this.toStatistics().map(({ metric, statistics }) => {
      const valuesOf = (type: string) =>
        (statistics.find((one) => one.type === type)?.statistic ?? {}) as Record<string, unknown>
      // Takes the number out of a nested value; whatever has none counts as 0.
      const plain = (value: unknown) => (value as { value?: number } | undefined)?.value ?? 0
      const listOf = (value: unknown) => (value ?? []) as { value: unknown; [field: string]: unknown }[]
      // Keeps the one field that names the entry, such as its hour or weekday, beside the bare
      // number.
      const entriesOf = (value: unknown, field: string) =>
        listOf(value).map((entry) => ({ [field]: entry[field], value: plain(entry.value) }))
      // One entry for each month with readings. Below, the day 2024-05-09 becomes the period
      // 202405, and the total is the highest of all these months.
      const highest = listOf(valuesOf('monthly_max_day').all)
      return {
        ...(metric === 'energy' ? concept('kWh', 0) : concept('kW', 0, 'registrada')),
        statistics: [
          {
            type: 'daily',
            tabs: ['all', 'workdays', 'non_workdays'].map((name) => ({
              name,
              total: plain(valuesOf('daily_avg')[name]),
              hours: entriesOf(valuesOf('hourly_avg')[name], 'hour'),
            })),
          },
          {
            type: 'weekly',
            tabs: [
              {
                name: 'all',
                total: plain(valuesOf('weekly_avg').all),
                days: entriesOf(valuesOf('weekday_avg').all, 'weekday'),
              },
            ],
          },
          {
            type: 'monthly_max_day',
            tabs: [
              {
                name: 'all',
                total: Math.max(0, ...highest.map(({ value }) => plain(value))),
                periods: highest.map(({ day, value }) => ({
                  period: String(day).slice(0, 7).replace('-', ''),
                  value: plain(value),
                })),
              },
            ],
          },
        ],
      }
    })
  }

  toStatistics() {
    // Oldest first: age 0 is seven months back and age 7 is the current month.
    const months = Array.from({ length: STATISTIC_MONTHS }, (_, age) =>
      this.state.calendar.period(age - STATISTIC_MONTHS + 1),
    ).map((period) => this.measure(period))
    const days = months.flat()
    const kinds = {
      all: days,
      workdays: days.filter(({ workday }) => workday),
      non_workdays: days.filter(({ workday }) => !workday),
    }
    return (['energy', 'power'] as const).map((quantity) => {
      const unit = quantity === 'energy' ? 'kWh' : 'kW'
      const name = quantity === 'energy' ? 'energia' : 'potencia'
      const average = (values: number[]) => ({
        type: `${quantity}_avg`,
        unit,
        magnitude: `${name} promedio`,
        value: round(mean(values)),
      })
      // Applies one calculation to all days, to workdays and to the others, and keeps the names of
      // the three groups.
      const byKind = <T>(read: (list: Day[]) => T) =>
        Object.fromEntries(Object.entries(kinds).map(([kind, list]) => [kind, read(list)]))
      // The index is compared with weekdayOf, so the names have to start with Sunday.
      const weekdays = WEEKDAYS.map((weekday, index) => ({
        weekday,
        value: average(days.filter(({ day }) => weekdayOf(day) === index).map((day) => day[quantity])),
      }))
      // The weekly average is the mean of the seven weekday averages. It is therefore the figure
      // of a day, not the sum of a week, and each weekday counts the same however many of them
      // were measured.
      return {
        metric: quantity,
        statistics: [
          { type: 'daily_avg', statistic: byKind((list) => average(list.map((day) => day[quantity]))) },
          {
            type: 'hourly_avg',
            statistic: byKind((list) =>
              DAY_PROFILE.map((_, hour) => ({
                hour,
                value: average(list.map(({ hours }) => hours[hour]?.[quantity] ?? 0)),
              })),
            ),
          },
          { type: 'weekly_avg', statistic: { all: average(weekdays.map(({ value }) => value.value)) } },
          { type: 'weekday_avg', statistic: { all: weekdays } },
          {
            type: 'monthly_max_day',
            statistic: {
              all: months
                .filter((month) => month.length > 0)
                .map((month) => {
                  // Months without readings are filtered out first, since reduce without a
                  // starting value throws on an empty list. Of equal days the earlier one stays.
                  const { day, ...highest } = month.reduce((one, other) =>
                    other[quantity] > one[quantity] ? other : one,
                  )
                  const value = { type: quantity, unit, magnitude: name, value: highest[quantity] }
                  // The year is text here, while the period is a number: 2024-05-09 gives "2024"
                  // and 5.
                  return { year: day.slice(0, 4), period: Number(day.slice(5, 7)), day, value }
                }),
            },
          },
        ],
      }
    })
  }
}

type Concept = {
  service_quantity_identifier: string | null
  time_of_use: string | null
  unit_of_measure: string
  value: number
}

/**
 * The identifier tells apart concepts with the same unit: hired and registered power are both in
 * kW.
 */
const concept = (
  unit_of_measure: string,
  value: number,
  service_quantity_identifier: string | null = null,
): Concept => ({ service_quantity_identifier, time_of_use: null, unit_of_measure, value })

/**
 * Kilograms of CO2: 100 kWh give 53.
 */
const CARBON_PER_KWH = 0.53

/**
 * Only an undefined power is left out; a measured 0 stays in the list.
 */
const measuredConcepts = (energy: number, power?: number): Concept[] => [
  concept('kWh', energy),
  concept('kgCO2', round(energy * CARBON_PER_KWH)),
  ...(power === undefined ? [] : [concept('kW', power, 'registrada')]),
]

/**
 * In the order of getUTCDay, where Sunday is 0. It is declared after the class, which works
 * because the class reads it only when a method runs.
 */
const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']

const total = (metric: string, unit: string, magnitude: string, value: number): Metric => ({
  metric,
  values: [{ type: 'total', unit, magnitude, value }],
})
const warmth = (type: string, value: number): Value => ({ type, unit: 'C', magnitude: 'celsius', value })

const CLOSED_PERIODS = 5

export function smartMeters({ on, state }: Routes) {
  // Looks the account up for the user who asks and makes a new meter for each request.
  const meterOf = (userId: number, id = '') => {
    const account = findAccount(state, userId, id)
    if (!account.smart_meter)
      throw new ApiError(404, 'not_found', 'Esta cuenta no tiene un medidor inteligente.')
    return new Meter(state, account)
  }

  on('GET', '/api/v1/accounts/:id/smart_meters/last_periods', { job: true }, ({ userId, params }) => {
    const meter = meterOf(userId, params.id)
    // Seven months, newest first: the next one, the current one and five closed ones. Age 1 is the
    // current month, the only one that brings its days.
    const months = Array.from({ length: CLOSED_PERIODS + 2 }, (_, age) => state.calendar.period(1 - age))
    return {
      accountId: Number(params.id),
      periods: months.map((month, age) => meter.toPeriod(month, { withDays: age === 1 })),
    }
  })

  on(
    'GET',
    '/api/v1/accounts/:id/smart_meters/history',
    { job: true, query: { granularity: 'text', year: 'int?', start_date: 'text?', end_date: 'text?' } },
    ({ userId, params, query: { granularity, year, start_date, end_date } }) => {
      const meter = meterOf(userId, params.id)
      const current = state.calendar.period()
      if (year) {
        const months = Array.from({ length: 12 }, (_, month) => periodOf(year, month + 1))
        // Months after the current one are left out, so a coming year gives an empty list and not
        // projections.
        const periods = months
          .filter((month) => month <= current)
          .map((month) => meter.toPeriod(month, { withDays: true }))
        return { year: String(year), projected_consumption: [], periods }
      }
      if (!start_date || !end_date) throw new ApiError(400, 'param_is_missing', 'Faltan las fechas o el año.')
      // Two dates in the same month give that month once; otherwise its days would be listed
      // twice.
      const months = [...new Set([start_date, end_date].map((day) => day.slice(0, 7).replace('-', '')))]
      // Whole months are measured here, and the filter below cuts them to the two dates, both
      // included.
      const days = months.flatMap((month) => meter.toDays(month, granularity === 'hour'))
      return {
        projected_consumption: [],
        days: days.filter(({ day }) => day >= start_date && day <= end_date),
      }
    },
  )

  on('GET', '/api/v1/accounts/:id/smart_meters/statistics', { job: true }, ({ userId, params }) => ({
    statistic_metrics: meterOf(userId, params.id).toStatistics(),
  }))

  on(
    'GET',
    '/api/v2/accounts/:id/smart_meters/history',
    { job: true, query: { granularity: 'text', quantity: 'int?', periods: 'list?', projected: 'bool?' } },
    ({ userId, params, query: { granularity, quantity = 0, periods, projected } }) => {
      const meter = meterOf(userId, params.id)
      // The current month first: a quantity of 3 gives it and the two before. Periods that are
      // named in the query win over this, and without either the answer is an empty list.
      const newest = Array.from({ length: quantity }, (_, age) => state.calendar.period(-age))
      return (periods ?? newest).map((period) =>
        meter.toConceptPeriod(String(period), { withHours: granularity === 'hour', isProjected: projected }),
      )
    },
  )

  on('GET', '/api/v2/accounts/:id/smart_meters/statistics', { job: true }, ({ userId, params }) =>
    meterOf(userId, params.id).toConceptStatistics(),
  )

  const target = '/api/v1/accounts/:id/smart_meters/target_consumption'
  on('PUT', target, { job: true, body: { target_consumption: 'num' } }, ({ userId, params, body }) => {
    // The targets are kept by the account's numeric id, while the id in the address is text. Going
    // through the account also keeps to what this user can find.
    const { id } = findAccount(state, userId, params.id)
    // Replaces an earlier target; the current month tells the new one from the next request on.
    state.get(targetsPart).set(id, body.target_consumption)
  })
  on('DELETE', target, { job: true }, ({ userId, params }) => {
    // Removing a target that isn't there changes nothing and is no error.
    state.get(targetsPart).delete(findAccount(state, userId, params.id).id)
  })
}
