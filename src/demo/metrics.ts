/** How the demo account's meter writes what it measures, and the days that its records are made of. */
import type { ConsumptionDay, ConsumptionMetric, MetricValue } from '@app/services/consumptionTypes'

export const PURCHASED_POWER = 1200

type Quantity = 'energy' | 'power' | 'tangent_phi' | 'cosin_phi'
export type MetricName = Quantity | 'bill_amount' | 'temperature' | 'target_consumption'

const WRITING: Record<MetricName, { unit?: string; magnitude: string }> = {
  energy: { unit: 'kWh', magnitude: 'energia activa' },
  power: { unit: 'kW', magnitude: 'potencia' },
  target_consumption: { unit: 'kWh', magnitude: 'energia activa' },
  bill_amount: { unit: 'ars', magnitude: 'argentine peso' },
  tangent_phi: { magnitude: 'tangente fi' },
  cosin_phi: { magnitude: 'coseno fi' },
  temperature: { unit: 'C', magnitude: 'celsius' },
}

/** These tell when something was highest. */
const MOMENT_UNITS: Record<string, string | undefined> = { daily_argmax: 'day', hourly_argmax: 'hour' }

/** One metric with its values by type, in this order. */
export function metric(name: MetricName, values: Record<string, MetricValue['value']> = {}) {
  return {
    metric: name,
    values: Object.entries(values).map(([type, value]): MetricValue => {
      const moment = MOMENT_UNITS[type]
      return moment ? { type, unit: moment, value } : { type, ...WRITING[name], value }
    }),
  } satisfies ConsumptionMetric
}

/** Of a whole period the power says that it is the active one. */
export function periodPower(values: Record<string, MetricValue['value']>): ConsumptionMetric {
  const power = metric('power', values)
  return {
    ...power,
    values: power.values.map((value) =>
      value.type === 'total' ? { ...value, magnitude: 'potencia activa' } : value,
    ),
  }
}

export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
export const mean = (values: number[]) => sum(values) / values.length
export const round = (value: number, decimals = 2) => Number(value.toFixed(decimals))

/** A factor around 1, always the same for the same seed, so that no two days look alike. */
export const vary = (seed: number, width: number) => 1 + width * (((seed * 37) % 101) / 100 - 0.5)

/** What the meter told of an hour or of a day. */
export type Reading = Record<Quantity, number>

export const NO_READING: Reading = { energy: 0, power: 0, tangent_phi: 0, cosin_phi: 0 }

/** The power and its factor that go with so much energy. */
export function toReading(energy: number, power: number, tangent: number): Reading {
  return {
    energy: round(energy),
    power: round(power),
    tangent_phi: round(tangent, 6),
    cosin_phi: round(1 / Math.hypot(1, tangent), 6),
  }
}

export const readingMetrics = (reading: Reading): ConsumptionMetric[] => [
  metric('energy', { total: reading.energy }),
  metric('power', { total: reading.power, purchased_power: PURCHASED_POWER }),
  metric('target_consumption'),
  metric('tangent_phi', { total: reading.tangent_phi }),
  metric('cosin_phi', { total: reading.cosin_phi }),
]

export type DayReading = Reading & { day: string; workday: boolean; temperature: number | null }

const DAY = 86_400_000

/** "YYYY-MM-DD" of every day between the two, both included. */
export function daysBetween(start: string, end: string): string[] {
  const first = Date.parse(start)
  const count = (Date.parse(end) - first) / DAY + 1
  return Array.from({ length: count }, (_, index) => new Date(first + index * DAY).toISOString().slice(0, 10))
}

export const isWeekend = (day: string) => [0, 6].includes(new Date(day).getUTCDay())

/** "DD/MM/YYYY" */
export const dayFirst = (day: string) => day.split('-').reverse().join('/')

export const toDay = (reading: DayReading, year: number, period: number): ConsumptionDay => ({
  year,
  period,
  day: reading.day,
  workday: reading.workday,
  frequency: dayFirst(reading.day),
  projected_consumption: [],
  current_consumption: [
    ...readingMetrics(reading),
    metric('temperature', { hourly_avg: reading.temperature }),
  ],
})

/** What a period says of its days, next to figures of its own. */
export function summary(days: DayReading[], name: Quantity, own: { total: number; daily_avg: number }) {
  const highest = days.reduce((one, other) => (other[name] > one[name] ? other : one))
  const of = (workday: boolean) => mean(days.filter((day) => day.workday === workday).map((day) => day[name]))
  return {
    ...own,
    daily_max: highest[name],
    daily_argmax: highest.day,
    workdays_avg: of(true),
    non_workdays_avg: of(false),
  }
}
