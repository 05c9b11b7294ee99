/** Two days of the demo account by the hour, and one of its periods by the day. */
import type {
  ConsumptionDay,
  ConsumptionMetric,
  PeriodConsumption,
  YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'

import {
  dayFirst,
  type DayReading,
  daysBetween,
  isWeekend,
  mean,
  metric,
  NO_READING,
  periodPower,
  PURCHASED_POWER,
  type Reading,
  readingMetrics,
  round,
  sum,
  summary,
  toDay,
  toReading,
  vary,
} from './metrics'

const HOURS = 24
/**
 * The curve of `duringDay` is 0 at this hour, a half at 8 and 1 at 14, twelve hours later. Moving
 * it moves the peak along with it.
 */
const QUIET_HOUR = 2

/** From its lowest in the night to its highest in the afternoon, and back. */
const duringDay = (hour: number) => (1 - Math.cos(((hour - QUIET_HOUR) / HOURS) * 2 * Math.PI)) / 2

/**
 * `low` and `high` are the energy of the quietest and of the busiest hour, before `vary` shifts
 * them by up to 1.5 % either way. With 240 and 394, hour 14 gives 394 × 0.9889 = 389.63 kWh and,
 * times 1.08, a power of 420.80 kW.
 */
function hoursOf(low: number, high: number): Reading[] {
  return Array.from({ length: HOURS }, (_, hour) => {
    const energy = (low + (high - low) * duringDay(hour)) * vary(hour, 0.03)
    // The tangent rises with the load, from 0.165 in the quiet hour to about 0.435 at the peak,
    // and `toReading` derives the cosine from it.
    return toReading(energy, energy * 1.08, 0.165 + 0.27 * duringDay(hour) * vary(hour * 5, 0.05))
  })
}

/**
 * The place in the list serves as the hour, so `hours` must be in order from midnight. If two
 * hours share the highest value, the earlier one is named.
 */
function hourSummary(hours: Reading[], name: keyof Reading, own: { total: number; hourly_avg: number }) {
  const values = hours.map((hour) => hour[name])
  const highest = Math.max(...values)
  return { ...own, hourly_max: highest, hourly_argmax: values.indexOf(highest) }
}

function hourlyDay(day: string, hours: Reading[], temperature: number | null): ConsumptionDay {
  // Fixed to the period in which the two days below fall, the one of `accountConsumptionInfo` that
  // starts on 2023-03-11. Days of another period would need these passed in.
  const [year, period] = [2023, 4]
  const valuesOf = (name: keyof Reading) => hours.map((hour) => hour[name])
  // Adds the hours as already rounded, so the day agrees with the hours that are shown under it;
  // the test compares them.
  const energy = round(sum(valuesOf('energy')))
  // The day takes the highest tangent and the lowest cosine of its hours. Both come from the same
  // hour, up to rounding, since the cosine falls as the tangent grows.
  const tangent = Math.max(...valuesOf('tangent_phi'))
  const cosine = Math.min(...valuesOf('cosin_phi'))
  // The day's power is that of its highest hour, not a sum. It is split off so that
  // `purchased_power` can follow it directly in the list of values.
  const { total, ...power } = hourSummary(hours, 'power', {
    total: Math.max(...valuesOf('power')),
    hourly_avg: mean(valuesOf('power')),
  })
  const spread = (name: keyof Reading, value: number) =>
    metric(name, hourSummary(hours, name, { total: value, hourly_avg: value / HOURS }))

  // The weekend alone decides on `workday` here; holidays aren't looked up. An hour's `frequency`
  // reads like '11/03/2023 07:00', padded to two digits.
  return {
    year,
    period,
    day,
    workday: !isWeekend(day),
    frequency: dayFirst(day),
    projected_consumption: [],
    current_consumption: [
      spread('energy', energy),
      metric('power', { total, purchased_power: PURCHASED_POWER, ...power }),
      metric('target_consumption'),
      spread('tangent_phi', tangent),
      spread('cosin_phi', cosine),
      metric('temperature', { hourly_avg: temperature }),
    ],
    hours: hours.map((reading, hour) => ({
      year,
      period,
      day,
      hour,
      frequency: `${dayFirst(day)} ${String(hour).padStart(2, '0')}:00`,
      projected_consumption: [],
      current_consumption: readingMetrics(reading),
    })),
  }
}

/** Whatever days are asked for. */
export const periodConsumptionHistory: PeriodConsumption = {
  projected_consumption: [],
  days: [hourlyDay('2023-03-11', hoursOf(240, 394), null), hourlyDay('2023-03-12', hoursOf(220, 286), 38)],
}

/**
 * Both ends count, which makes 29 days. `WARMTH` has an entry for each of them by position, so a
 * new start or end needs that list changed too.
 */
const START = '2022-12-13'
const END = '2023-01-10'
/**
 * A Saturday, whose zeros lower the average of the days off. The day stays in the list and in the
 * count.
 */
const SILENT_DAY = '2022-12-17'
// From the first day to the last; the thermometer was off on some.
const WARMTH = [
  27,
  28,
  29,
  null,
  null,
  24,
  26,
  28,
  30,
  31,
  null,
  null,
  29,
  27,
  26,
  28,
  30,
  null,
  null,
  32,
  31,
  null,
  30,
  25,
  null,
  null,
  20,
  26,
  31,
]

/**
 * The period's summaries and its list of days are both made from this one array. Workdays lie
 * within 14 % of 10,900 kWh and days off within 11 % of 5450. A day past the end of `WARMTH` would
 * get a null temperature instead of an undefined one.
 */
const yearlyDays = daysBetween(START, END).map((day, index): DayReading => {
  const workday = !isWeekend(day)
  const energy = workday ? 10_900 * vary(index, 0.28) : 5450 * vary(index, 0.22)
  return {
    ...(day === SILENT_DAY ? NO_READING : toReading(energy, energy / 15, 0.389 * vary(index * 3, 0.22))),
    day,
    workday,
    temperature: WARMTH[index] ?? null,
  }
})

/** The period's own totals count more than the days that the meter told of. */
const daily = (total: number) => ({ total, daily_avg: total / yearlyDays.length })

/**
 * Whatever stands here goes into the bill's total, the previous balance too: together
 * 78,597,251.59. A figure that mustn't be added has to be kept out of this object.
 */
const amounts = {
  fixed_amount: 6341.27,
  power_amount: 651_204.8,
  variable_amount: 17_612_380.44,
  taxes: 6_208_915.63,
  purchased_power_amount: 379_126.4,
  power_excess_fee: 48_870.15,
  previous_balance: 53_690_412.9,
}

/**
 * The total is set by hand and lies above the days' own highest power, which can't pass 12,426 /
 * 15 = 828.4; `daily_max` still comes from the days.
 */
const { total: highestPower, ...power } = summary(yearlyDays, 'power', {
  total: 1303,
  daily_avg: mean(yearlyDays.map((day) => day.power)),
})

/**
 * Evaluated once on loading, after `yearlyDays`, whose length `daily` divides by: 1,467,478 / 29
 * is about 50,602.69 kWh a day. The temperature leaves out the days without one, so it divides by
 * 20 and not by 29.
 */
const current: ConsumptionMetric[] = [
  metric('energy', summary(yearlyDays, 'energy', daily(1_467_478))),
  periodPower({ total: highestPower, purchased_power: PURCHASED_POWER, ...power }),
  metric('target_consumption'),
  metric('bill_amount', { ...amounts, total: round(sum(Object.values(amounts))) }),
  metric('tangent_phi', summary(yearlyDays, 'tangent_phi', daily(0.15))),
  metric('cosin_phi', summary(yearlyDays, 'cosin_phi', daily(0.988936))),
  metric('temperature', {
    daily_avg: mean(yearlyDays.flatMap(({ temperature }) => (temperature === null ? [] : [temperature]))),
  }),
]

/** Whatever year is asked for. */
export const yearlyConsumptionHistory: YearlyConsumptionHistory = {
  year: '2023',
  projected_consumption: [],
  periods: [
    {
      year: 2023,
      period: 1,
      smart: true,
      start_date: START,
      end_date: END,
      bill_external_id: '400129300118',
      projected_consumption: [],
      current_consumption: current,
      last_consumption: [
        metric('energy', daily(696_863)),
        periodPower({ total: 1456, purchased_power: PURCHASED_POWER }),
        metric('tangent_phi', daily(0.17)),
        metric('cosin_phi', daily(0.985853)),
        metric('temperature', { daily_avg: 29.81 }),
      ],
      days: yearlyDays.map((day) => toDay(day, 2023, 1)),
    },
  ],
}
