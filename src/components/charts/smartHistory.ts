/** Turns what a smart meter measured into bars, lines and options: a year of periods, a period of days, a day of hours. */
import dayjs from 'dayjs'

import { numberFormatter } from '@app/i18n/numbers'
import {
  type ConsumptionDay,
  type ConsumptionMetric,
  FORMAT_DATE,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  METRICS,
  type PeriodConsumption,
  TOTAL,
  type YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'

import { getPeriodData, getPeriodDuration } from './functions'

/** A slot of the bar chart. */
export type ChartItem = {
  key: string
  value: number
  /** The same a year before, as a second bar beside the first. */
  lastValue?: number
  mainLabel: string
  /** Stands above the main one. */
  smallLabel?: string
  selectable: boolean
  /** Not measured by a smart meter, so there are no days behind it. */
  isSmart: boolean
  isNonWorkday?: boolean
  /** Above the hired power. */
  isOver?: boolean
  /** What the bar says when it is read aloud. */
  description: string
}

/** A point of a line over the bars, in the slot `xValue`. */
export type LinePoint = { value: number; lastValue?: number; xValue: number }

export type PeriodOption = PeriodConsumption & { id: string; value: string; label: string }
export type DayOption = ConsumptionDay & { id: string; value: string; label: string }

/** How the values of a chart are read and written. `factor` turns consumption into its carbon footprint. */
export type Measure = { metric: string; unit: string; factor?: number }

const HOURS = 24
const MONTHS = 12
const DAYS = ['D', 'L', 'M', 'M', 'J', 'V', 'S']
const TEMPERATURE = 'temperature'

const pad = (value: number) => String(value).padStart(2, '0')

export const getPeriodId = ({ year, period }: PeriodConsumption): string => `${year}-${period}`

/** "03/25" */
export const getShortPeriod = ({ year = 0, period = 0 }: PeriodConsumption): string =>
  `${pad(period)}/${pad(year % 100)}`

export const toPeriodOption = (period: PeriodConsumption): PeriodOption => {
  const id = getPeriodId(period)
  return { ...period, id, value: id, label: `Período ${getShortPeriod(period)}` }
}

export const writeDay = (day?: string, withYear = false): string =>
  day ? dayjs(day).format(withYear ? 'D [de] MMMM [de] YYYY' : 'D [de] MMMM') : ''

export const getDaysToShow = (days: readonly ConsumptionDay[] = []): DayOption[] =>
  days.map((record) => ({ ...record, id: record.day, value: record.day, label: writeDay(record.day) }))

export const getTotal = (metrics: ConsumptionMetric[] | undefined, { metric, factor = 1 }: Measure): number =>
  (getPeriodData(metrics, metric, TOTAL) ?? 0) * factor

/** Power is told in few kW, of which the decimals count; large figures go without. */
export const writeQuantity = (value: number, unit: string): string =>
  `${numberFormatter(value).format(Math.abs(value) < 100 ? '0,0.[0]' : '0,0')} ${unit}`.trim()

export function getGranularityLength(granularity: Granularity, period?: PeriodConsumption): number {
  if (granularity === HISTORY_GRAPHIC_GRANULARITY.YEAR) return MONTHS
  if (granularity === HISTORY_GRAPHIC_GRANULARITY.DAY) return HOURS
  if (granularity !== HISTORY_GRAPHIC_GRANULARITY.PERIOD) return 0
  return period ? getPeriodDuration(period.start_date, period.end_date) : 31
}

/** The days of a period, each with what was measured on it. */
export function getCalendar(period: PeriodConsumption): { day: string; record?: ConsumptionDay }[] {
  const records = new Map(period.days?.map((record) => [record.day, record]))
  const start = dayjs(period.start_date)
  return Array.from(
    { length: getGranularityLength(HISTORY_GRAPHIC_GRANULARITY.PERIOD, period) },
    (_, index) => {
      const day = start.add(index, 'day').format(FORMAT_DATE)
      return { day, record: records.get(day) }
    },
  )
}

const isOver = (value: number, hiredPower: number) => hiredPower > 0 && value > hiredPower

/** One bar for each month of the year, whether it was measured or not. */
export function processYear(
  year: string,
  history: YearlyConsumptionHistory | undefined,
  measure: Measure,
): ChartItem[] {
  const periods = new Map(history?.periods?.map((period) => [period.period, period]))
  return Array.from({ length: MONTHS }, (_, index) => {
    const period = periods.get(index + 1)
    const mainLabel = getShortPeriod({ year: Number(year), period: index + 1 })
    const value = getTotal(period?.current_consumption, measure)
    const isSmart = Boolean(period?.smart)
    return {
      key: period ? getPeriodId(period) : `${mainLabel} sin datos`,
      value,
      lastValue: getTotal(period?.last_consumption, measure),
      mainLabel,
      selectable: isSmart,
      isSmart,
      description: `${mainLabel}: ${writeQuantity(value, measure.unit)}`,
    }
  })
}

export const processPeriod = (period: PeriodConsumption, measure: Measure, hiredPower = 0): ChartItem[] =>
  getCalendar(period).map(({ day, record }) => {
    const date = dayjs(day)
    const value = getTotal(record?.current_consumption, measure)
    return {
      key: day,
      value,
      mainLabel: date.format('DD'),
      smallLabel: DAYS[date.day()],
      selectable: Boolean(record),
      isSmart: true,
      isNonWorkday: record ? !record.workday : false,
      isOver: isOver(value, hiredPower),
      description: `${writeDay(day)}: ${writeQuantity(value, measure.unit)}`,
    }
  })

/** Nothing for a day whose hours aren't known. */
export function processDay(day: ConsumptionDay | undefined, measure: Measure, hiredPower = 0): ChartItem[] {
  if (!day?.hours?.length) return []
  const hours = new Map(day.hours.map((record) => [record.hour, record]))
  return Array.from({ length: HOURS }, (_, hour) => {
    const value = getTotal(hours.get(hour)?.current_consumption, measure)
    return {
      key: String(hour),
      value,
      mainLabel: pad(hour),
      selectable: false,
      isSmart: true,
      isOver: isOver(value, hiredPower),
      description: `${hour} h: ${writeQuantity(value, measure.unit)}`,
    }
  })
}

const isWarm = ({ value }: LinePoint) => value > 0

/** Missing temperatures, and those of 0 °C or below, leave no point. */
export const getYearTemperatures = (history?: YearlyConsumptionHistory): LinePoint[] =>
  (history?.periods ?? [])
    .map(({ period = 1, current_consumption, last_consumption }) => ({
      value: getPeriodData(current_consumption, TEMPERATURE, 'daily_avg') ?? 0,
      lastValue: getPeriodData(last_consumption, TEMPERATURE, 'daily_avg') ?? 0,
      xValue: period - 1,
    }))
    .filter(isWarm)

export const getPeriodTemperatures = (period: PeriodConsumption): LinePoint[] =>
  getCalendar(period)
    .map(({ record }, xValue) => ({
      value: getPeriodData(record?.current_consumption, TEMPERATURE, 'hourly_avg') ?? 0,
      xValue,
    }))
    .filter(isWarm)

/** The power that the customer pays for, in kW; 0 when none is told. */
export const getHiredConsumption = (period: PeriodConsumption, isFuture: boolean): number =>
  getPeriodData(
    isFuture ? period.projected_consumption : period.current_consumption,
    METRICS.POWER,
    'purchased_power',
  ) ?? 0

const TEMPERATURE_SETTING = { label: 'Temperatura', value: TEMPERATURE }
const PREVIOUS_YEAR_SETTING = { label: 'Año anterior', value: 'prevYear' }
export const ALL_SETTINGS = [TEMPERATURE_SETTING.value, PREVIOUS_YEAR_SETTING.value]

/** What a chart of this granularity can show besides its bars. */
export const getModalSettingsOptions = (granularity: Granularity): { label: string; value: string }[] => {
  if (granularity === HISTORY_GRAPHIC_GRANULARITY.YEAR) return [PREVIOUS_YEAR_SETTING, TEMPERATURE_SETTING]
  return granularity === HISTORY_GRAPHIC_GRANULARITY.PERIOD ? [TEMPERATURE_SETTING] : []
}

export const getDetailTitle = (label: string): string => `Indicadores ${label.toLowerCase()}`
