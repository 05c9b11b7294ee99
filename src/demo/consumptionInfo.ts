/** The last billing periods of the demo account, the newest first. */
import type { PeriodConsumption } from '@app/services/consumptionTypes'

import { SmartCustomer } from './keys'
import {
  type DayReading,
  daysBetween,
  isWeekend,
  mean,
  metric,
  NO_READING,
  periodPower,
  PURCHASED_POWER,
  round,
  sum,
  summary,
  toDay,
  toReading,
  vary,
} from './metrics'

/**
 * These turn weekdays into days off; a weekend is one already. In the period from 2023-03-11 to
 * 2023-08-18 there are 115 weekdays, eight of them are listed here, and the 107 workdays that the
 * test expects remain. A new date in that range changes that count.
 */
const HOLIDAYS = [
  '2023-02-20',
  '2023-02-21',
  '2023-03-24',
  '2023-04-06',
  '2023-04-07',
  '2023-05-01',
  '2023-05-25',
  '2023-05-26',
  '2023-06-19',
  '2023-06-20',
]

/** The meter was being changed. */
const MISSING_DAYS = ['2023-06-03', '2023-06-04', '2023-06-10', '2023-06-11', '2023-07-09']

/** The meter was there, but told nothing. */
const SILENT_DAYS = [
  '2023-03-29',
  '2023-03-30',
  '2023-04-12',
  '2023-04-13',
  '2023-05-09',
  '2023-05-10',
  '2023-05-20',
  '2023-06-13',
  '2023-06-14',
  '2023-06-24',
]

/**
 * Must lie within a measured period and outside `SILENT_DAYS`, or its energy is lost and another
 * day becomes the period's `daily_argmax`.
 */
const HOTTEST_DAY = '2023-03-14'
/**
 * Has to stay above what `readDay` can give to another workday, which is at most 10,400 × 1.15 =
 * 11,960, for this day to be the peak. Its power follows as 14,158.32 / 15 = 943.89, the highest
 * of its period too.
 */
const HOTTEST_DAY_ENERGY = 14_158.32
/**
 * The meter's other values of this day stay; just the cosine becomes 0, and that 0 counts in the
 * period's average.
 */
const DAY_WITHOUT_COSINE = '2023-04-26'

/**
 * Degrees by month from January on, read at the month's number less one: '2023-03-14' gives 3 - 1
 * = 2, so 23. A month past the end of the list falls back to 20 in `readDay`.
 */
const WARMTH = [26, 25, 23, 18, 15, 12, 11, 13]

/**
 * `index` is the place among the days that are left once `MISSING_DAYS` are out, and it seeds
 * `vary`. The figures are therefore the same on each run, but taking out a day or moving a
 * period's start changes those of the days after it.
 */
function readDay(day: string, index: number): DayReading {
  const workday = !isWeekend(day) && !HOLIDAYS.includes(day)
  const warmth = WARMTH[Number(day.slice(5, 7)) - 1] ?? 20
  // `vary` moves a value by half its width either way: a workday lies between 8840 and 11,960 kWh,
  // another day between 4770 and 5830.
  const energy =
    day === HOTTEST_DAY ? HOTTEST_DAY_ENERGY : (workday ? 10_400 : 5300) * vary(index, workday ? 0.3 : 0.2)
  // The seeds `index * 3` here and `index * 7` for the temperature keep these from rising and
  // falling in step with the energy.
  const reading = toReading(energy, energy / 15, 0.389 * vary(index * 3, 0.22))
  // The order of the spreads matters: the zero cosine must come after the reading that it
  // replaces. A silent day still has its date and its zeros, so it counts in the averages, whereas
  // a null temperature is left out of them.
  return {
    ...(SILENT_DAYS.includes(day) ? NO_READING : reading),
    ...(day === DAY_WITHOUT_COSINE && { cosin_phi: 0 }),
    day,
    workday,
    temperature: index % 11 === 5 ? null : Math.round(warmth * vary(index * 7, 0.3)),
  }
}

/**
 * The total is worked out from the parts, so the two can't drift apart, and a part added to the
 * object is counted too. For the period that began on 2023-03-11 it is 27,988,540.63 + 22,853.87 +
 * 2,690,118.20 + 1,367,196 + 0 = 32,068,708.70.
 */
function bill(amounts: { variable: number; power: number; excess: number }) {
  const parts = {
    variable_amount: amounts.variable,
    fixed_amount: 22_853.87,
    power_amount: amounts.power,
    purchased_power_amount: 1_367_196,
    power_excess_fee: amounts.excess,
  }
  return metric('bill_amount', { total: round(sum(Object.values(parts))), ...parts })
}

/**
 * Both dates belong to the period.
 */
type Frame = { year: number; period: number; start_date: string; end_date: string }
type Projection = { energy: number; power: number; bill: Parameters<typeof bill>[0] }

/**
 * The average is over the calendar days of the frame, with `MISSING_DAYS` counted in, unlike the
 * measured figures: 262,944 kWh over the 32 days from 2023-08-19 to 2023-09-19 make 8217 a day.
 */
const project = ({ start_date, end_date }: Frame, projection: Projection) => [
  metric('energy', {
    daily_avg: Math.round(projection.energy / daysBetween(start_date, end_date).length),
    total: projection.energy,
  }),
  metric('power', { total: projection.power, purchased_power: PURCHASED_POWER }),
  bill(projection.bill),
]

type Measured = {
  projection: Projection
  bill: Parameters<typeof bill>[0]
  /** The same days of the year before. */
  before: { energy: number; power: number; tangent: number; cosine: number; temperature: number }
}

/**
 * Builds the days first and takes the measured figures from them, so that a period and its days
 * agree. What can't be derived, which is the projection, the bill and the year before, comes from
 * the caller.
 */
function measuredPeriod(frame: Frame, { projection, bill: amounts, before }: Measured): PeriodConsumption {
  // Filter before mapping, because `readDay` takes its seed from the place in the filtered list.
  // Of 161 calendar days 156 remain.
  const days = daysBetween(frame.start_date, frame.end_date)
    .filter((day) => !MISSING_DAYS.includes(day))
    .map(readDay)
  const valuesOf = (name: 'energy' | 'power' | 'tangent_phi' | 'cosin_phi') => days.map((day) => day[name])
  const average = (name: Parameters<typeof valuesOf>[0]) => mean(valuesOf(name))
  // The total of the power is its highest day and not a sum. It is taken apart here so that
  // `purchased_power` can go between `total` and `daily_avg` below, as `metric` keeps the order of
  // the keys.
  const { total, daily_avg, ...power } = summary(days, 'power', {
    total: Math.max(...valuesOf('power')),
    daily_avg: average('power'),
  })
  // A ratio can't be added up over days, so its total is the average as well.
  const factor = (name: 'tangent_phi' | 'cosin_phi') =>
    metric(name, summary(days, name, { total: average(name), daily_avg: average(name) }))

  // The year before has no days of its own here, so its energy is spread over the days counted
  // now: 1,287,430.5 / 156 is about 8252.76.
  return {
    year: frame.year,
    period: frame.period,
    smart: true,
    start_date: frame.start_date,
    end_date: frame.end_date,
    projected_consumption: project(frame, projection),
    current_consumption: [
      metric(
        'energy',
        summary(days, 'energy', { total: round(sum(valuesOf('energy'))), daily_avg: average('energy') }),
      ),
      periodPower({ total, purchased_power: PURCHASED_POWER, daily_avg, ...power }),
      metric('target_consumption'),
      bill(amounts),
      factor('tangent_phi'),
      factor('cosin_phi'),
      metric('temperature', {
        daily_avg: mean(days.flatMap(({ temperature }) => (temperature === null ? [] : [temperature]))),
      }),
    ],
    last_consumption: [
      metric('energy', { total: before.energy, daily_avg: before.energy / days.length }),
      periodPower({ total: before.power, purchased_power: PURCHASED_POWER }),
      metric('tangent_phi', { total: before.tangent, daily_avg: before.tangent }),
      metric('cosin_phi', { total: before.cosine, daily_avg: before.cosine }),
      metric('temperature', { daily_avg: before.temperature }),
    ],
    days: days.map((day) => toDay(day, frame.year, frame.period)),
  }
}

/**
 * Begins on the day after the last measured period ends; move the two dates together.
 */
const running: Frame = { year: 2023, period: 5, start_date: '2023-08-19', end_date: '2023-09-19' }

/**
 * The running period must stay first: `updateMockedConsumptionTarget` puts the target into the
 * first one, replacing its `current_consumption`, and the test takes the second for the measured
 * one. That update sets a new record on `SmartCustomerData` and leaves this constant as it was.
 */
export const accountConsumptionInfo: { accountId: number; periods: PeriodConsumption[] } = {
  accountId: SmartCustomer.SMART_ACCOUNT_ID,
  periods: [
    {
      ...running,
      projected_consumption: project(running, {
        energy: 262_944,
        power: 872,
        bill: { variable: 20_316_480.55, power: 1_842_310.4, excess: 48_920.16 },
      }),
    },
    measuredPeriod(
      { year: 2023, period: 4, start_date: '2023-03-11', end_date: '2023-08-18' },
      {
        projection: {
          energy: 1_352_078,
          power: 968,
          bill: { variable: 28_904_116.2, power: 2_716_402.75, excess: 61_377.9 },
        },
        bill: { variable: 27_988_540.63, power: 2_690_118.2, excess: 0 },
        before: { energy: 1_287_430.5, power: 931, tangent: 0.402113, cosine: 0.927781, temperature: 16.4 },
      },
    ),
    measuredPeriod(
      { year: 2023, period: 3, start_date: '2023-02-09', end_date: '2023-03-10' },
      {
        projection: {
          energy: 268_410,
          power: 851,
          bill: { variable: 21_480_233.1, power: 1_903_776.35, excess: 39_804.22 },
        },
        bill: { variable: 21_075_610.48, power: 1_871_240.9, excess: 0 },
        before: { energy: 255_906.25, power: 822, tangent: 0.398027, cosine: 0.929102, temperature: 25.1 },
      },
    ),
  ],
}
