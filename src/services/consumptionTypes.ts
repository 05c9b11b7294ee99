/** The vocabulary of the consumption screens, and the records in which the backend reports consumption. */

/** Levels of a consumption chart: a year of periods, a period of days, a day of hours. */
export const HISTORY_GRAPHIC_GRANULARITY = {
  YEAR: 'year',
  PERIOD: 'period',
  DAY: 'day',
  HOUR: 'hour',
  MINUTES: 'minute',
} as const
export type Granularity = (typeof HISTORY_GRAPHIC_GRANULARITY)[keyof typeof HISTORY_GRAPHIC_GRANULARITY]

/** The three lists of metrics that a period carries. */
export const CONSUMPTION_TYPES = {
  CURRENT_CONSUMPTION: 'current_consumption',
  PROJECTED_CONSUMPTION: 'projected_consumption',
  LAST_CONSUMPTION: 'last_consumption',
} as const
export type ConsumptionType = (typeof CONSUMPTION_TYPES)[keyof typeof CONSUMPTION_TYPES]

export const METRICS = {
  AMOUNT: 'amount',
  BALANCE: 'bill_amount',
  CARBON_FOOTPRINT: 'CarbonFootprint',
  CONSUMPTION_TARGET: 'target_consumption',
  COSINE_PHI: 'cosin_phi',
  ENERGY: 'energy',
  POWER: 'power',
  TANGENT_PHI: 'tangent_phi',
  TANGENT: 'tangent',
} as const

/** The value type that holds a metric's total. */
export const TOTAL = 'total'

export const METRIC_UNITS: Record<string, string | undefined> = {
  [METRICS.POWER]: 'kW',
  [METRICS.ENERGY]: 'kWh',
  [METRICS.AMOUNT]: '$',
  [METRICS.CARBON_FOOTPRINT]: 'kgCO2',
}

/** Values of an account's `chart_type`. */
export const CHART_TYPE_T1 = 'T1'
export const CHART_TYPE_T2 = 'T2'
export const CHART_TYPE_T3 = 'T3'

/** How many billed periods are in view first. */
export const VISIBILITY = 6

export const CONSUMPTION = 'consumption'
export const CONSUMPTIONS_BEFORE = 'consumptions_before'
export const METER_READING = 'meterReading'
export const BIMESTRAL_SPAN = 'bimestral'

/** Of every date that goes to the backend and comes from it. */
export const FORMAT_DATE = 'YYYY-MM-DD'
export const COMPLETE_DATE = 'dddd DD [de] MMMM'
export const DAY_MONTH_DATE = 'DD MMM'

/** By these fields a configured selector picks a concept. */
export const CONCEPT_MATCH_KEYS = ['service_quantity_identifier', 'time_of_use', 'unit_of_measure'] as const

/** `value` is a date or an hour for the types that tell when something was highest. */
export type MetricValue = {
  type: string
  unit?: string
  magnitude?: string
  value?: number | string | null
}

export type ConsumptionMetric = { metric: string; values?: MetricValue[] }

type MetricLists = Partial<Record<ConsumptionType, ConsumptionMetric[]>>

export type ConsumptionHour = MetricLists & {
  year?: number
  period?: number
  day: string
  hour: number
  frequency?: string
}

export type ConsumptionDay = MetricLists & {
  year?: number
  period?: number
  day: string
  workday?: boolean
  frequency?: string
  hours?: ConsumptionHour[]
}

/** A billing period of an account with a smart meter. */
export type PeriodConsumption = MetricLists & {
  year?: number
  period?: number
  smart?: boolean
  start_date?: string
  end_date?: string
  days?: ConsumptionDay[]
  /** The shares of the period that are billed one by one. */
  settlements?: PeriodConsumption[]
  /** Of a settlement: how it differs from the last one, as a fraction. */
  last_consumption_comparison?: number
  bill_external_id?: string
}

/** A register of the meter: a reading is a whole number above the last one, up to `max_value`. */
export type RecordToRead = {
  last_reading?: number
  last_reading_at?: string
  /** How many digits the register has before the comma. */
  integers?: number
  max_value?: number
}

/** `description` tells in Markdown how to read this meter. Of the registers, the first one counts. */
export type MeterInfo = { meter?: { description?: string; records_to_read?: RecordToRead[] } }

/** What a reading lets expect: the running period first, then the one before. */
export type ConsumptionProjection = { periods?: PeriodConsumption[] }
export type ConsumptionProjectionRecord = ConsumptionProjection & { created_at: string }

export type YearlyConsumptionHistory = {
  year?: string
  projected_consumption?: ConsumptionMetric[]
  periods?: PeriodConsumption[]
}

export type ConsumptionConcept = {
  service_quantity_identifier?: string | null
  time_of_use?: string | null
  unit_of_measure?: string | null
  value?: number | string | null
}

/** What a record of the second generation measured, the same a year before, and what is projected. */
export type ConceptRecord = {
  concepts?: ConsumptionConcept[] | null
  concepts_before?: ConsumptionConcept[] | null
  concepts_projected?: ConsumptionConcept[] | null
}

export type SmartHistoryPeriod = ConceptRecord & {
  /** "YYYYMM" */
  period: string
  smart?: boolean
  start_date?: string
  end_date?: string
  bill_external_id?: string
  days?: (ConceptRecord & { day: string; hours?: (ConceptRecord & { hour: number })[] })[]
}
