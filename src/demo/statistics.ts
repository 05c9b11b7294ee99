/** What some months of the demo account's readings come to, by hour, weekday and day. */
import { mean, sum } from './metrics'

/**
 * Spread into every figure beside its `value`, so the unit and labels travel with the number.
 */
type Writing = { type: string; unit: string; magnitude: string }

// From midnight on; the working days are busy in the afternoon, the others hardly change.
const ENERGY = {
  workdays: [
    289, 271, 268, 270, 283, 305, 338, 372, 408, 441, 468, 489, 509, 521, 527, 516, 494, 458, 421, 385, 356,
    332, 312, 300,
  ],
  non_workdays: [
    196, 180, 174, 176, 183, 192, 201, 208, 214, 219, 222, 225, 227, 229, 230, 229, 227, 224, 221, 218, 214,
    210, 207, 202,
  ],
}
const POWER = {
  workdays: [
    306, 288, 284, 287, 300, 326, 364, 404, 446, 484, 511, 530, 548, 558, 562, 551, 527, 490, 451, 412, 383,
    358, 336, 318,
  ],
  non_workdays: [
    212, 199, 195, 197, 205, 218, 229, 238, 246, 252, 255, 257, 259, 260, 261, 260, 257, 253, 248, 243, 238,
    231, 225, 218,
  ],
}

// Sunday first.
const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']
/**
 * The weight of the working-day curve in a whole week; the remaining 2/7 goes to the other curve.
 */
const WORKDAYS_IN_A_WEEK = 5 / 7

/**
 * Keys must start with a four-digit year, and their order matters: `period` is the position in
 * this list, so '2022-12-29' gets 1 and '2023-01-19' gets 2. A day inserted in the middle
 * renumbers those after it.
 */
const HIGHEST_ENERGY = {
  '2022-12-29': 12_528.4,
  '2023-01-19': 13_204.16,
  '2023-02-14': 13_871.04,
  '2023-03-02': 13_990.72,
  '2023-03-14': 14_158.32,
  '2023-05-03': 11_402.88,
  '2023-06-07': 10_295.04,
  '2023-07-12': 10_814.4,
}
/**
 * January has two days here, so '2023-01-05' becomes period 2 and '2023-01-26' period 3.
 */
const HIGHEST_POWER = {
  '2022-12-29': 842.4,
  '2023-01-05': 868.32,
  '2023-01-26': 902.88,
  '2023-02-14': 1136.16,
  '2023-03-14': 943.89,
  '2023-05-03': 781.92,
  '2023-06-07': 636,
  '2023-07-12': 702.72,
}

type Source = {
  metric: 'energy' | 'power'
  average: Writing
  highest: Writing
  hours: typeof ENERGY
  /** A day of hours comes to their sum in energy, and to their mean in power. */
  toDay: (hours: number[]) => number
  /**
   * Seven values, Sunday first, because the index picks the name from WEEKDAYS. Their mean is the
   * weekly figure, which doesn't depend on `hours`.
   */
  weekdays: number[]
  highestDays: Record<string, number>
}

/**
 * The hourly curves feed the daily and hourly entries, `weekdays` the weekly and weekday ones, and
 * `highestDays` the last. Nothing is rounded here, so blended values keep their fractions.
 */
function statisticsOf({ metric, average, highest, hours, toDay, weekdays, highestDays }: Source) {
  const { workdays, non_workdays } = hours
  // Blends the curves hour by hour: energy at midnight is 289 × 5/7 + 196 × 2/7, about 262.43. An
  // hour missing from the non-working curve takes the working value unchanged.
  const all = workdays.map(
    (value, hour) => value * WORKDAYS_IN_A_WEEK + (non_workdays[hour] ?? value) * (1 - WORKDAYS_IN_A_WEEK),
  )
  const inAverage = (value: number) => ({ ...average, value })
  const byHour = (values: number[]) => values.map((value, hour) => ({ hour, value: inAverage(value) }))
  return {
    metric,
    statistics: [
      {
        type: 'daily_avg',
        statistic: {
          all: inAverage(toDay(all)),
          workdays: inAverage(toDay(workdays)),
          non_workdays: inAverage(toDay(non_workdays)),
        },
      },
      {
        type: 'hourly_avg',
        statistic: { all: byHour(all), workdays: byHour(workdays), non_workdays: byHour(non_workdays) },
      },
      { type: 'weekly_avg', statistic: { all: inAverage(mean(weekdays)) } },
      {
        type: 'weekday_avg',
        statistic: {
          all: weekdays.map((value, index) => ({ weekday: WEEKDAYS[index], value: inAverage(value) })),
        },
      },
      {
        type: 'monthly_max_day',
        statistic: {
          all: Object.entries(highestDays).map(([day, value], index) => ({
            year: day.slice(0, 4),
            period: index + 1,
            day,
            value: { ...highest, value },
          })),
        },
      },
    ],
  }
}

/**
 * Energy adds its hours up to a day, while power averages them, since summed kW readings would not
 * be a power.
 */
export const accountStatistics = {
  statistic_metrics: [
    statisticsOf({
      metric: 'energy',
      average: { type: 'energy_avg', unit: 'kWh', magnitude: 'energia promedio' },
      highest: { type: 'energy', unit: 'kWh', magnitude: 'energia' },
      hours: ENERGY,
      toDay: sum,
      weekdays: [3616, 7460, 8853, 7850, 7742, 7531, 4520],
      highestDays: HIGHEST_ENERGY,
    }),
    statisticsOf({
      metric: 'power',
      average: { type: 'power_avg', unit: 'kW', magnitude: 'potencia promedio' },
      highest: { type: 'power', unit: 'kW', magnitude: 'potencia' },
      hours: POWER,
      toDay: mean,
      weekdays: [196, 478, 560, 508, 496, 486, 251],
      highestDays: HIGHEST_POWER,
    }),
  ],
}
