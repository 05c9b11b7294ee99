/** A bill made ready to be explained, as the backend describes it. */

export type Consumption = {
  magnitude: string
  /** "total" or "diario". */
  type?: string
  unit: string
  value: number
  /** There when the reading exceeded its limit. */
  alert_message?: string
}

/** The part of a period that one bill charges. */
export type Settlement = {
  number: number
  days: number
  issued_on?: string
  consumptions?: Consumption[]
  /** Told by the order of the settlements where it is missing. */
  isBilled?: boolean
  colorTheme?: string
  icon?: string
}

export type BillPeriod = {
  /** True on the period of the bill itself. */
  current?: boolean
  number: string
  year: string
  issued_on?: string
  /** Positive when less was consumed than a year before. */
  additional_information?: { savings_percentage?: number }
  consumptions?: Consumption[]
  settlements?: {
    periodicity?: string
    total_settlements?: number
    total_settlements_days?: number
    start_date?: string
    end_date?: string
    current?: Settlement
    remaining?: Settlement[]
  }
}

export type ReadingPeriod = {
  /** "inicio" or "fin". */
  moment: string
  type: string
  subtype?: string
  date: string
  records?: { unit: string; magnitude: string; value: number }[]
}

export type BillConceptLine = { title: string; description?: string; amount: number }

export type ExplainedConcept = {
  title: string
  /** Credits are negative. */
  total: number
  description?: string
  lines?: BillConceptLine[]
}

export type RateCharge = {
  concept: string
  amount: number
  lines?: { title?: string; amount: number }[]
}

export type ExplainedClient = {
  holder_name?: string
  client_number?: string
  account_address?: string
  postal_address?: string
  city?: string
  district?: string
  adherence_to_digital_bill?: boolean
  email_digital_bill?: string
  iva_condition?: string
  transformation_center?: string
  feeder_line?: string
  delinquency?: { title?: string }
  rate?: { purchased?: string; category?: string; description?: string; charges?: RateCharge[] }
}

export type SmartBill = {
  bill_type?: string
  bill_number?: string
  meter_number?: string
  debt_status_label?: string
  /** Draws the state of the debt as a warning. */
  warning?: boolean
  expirations?: { number: number; date: string; amount: number }[]
  periods?: BillPeriod[]
  client?: ExplainedClient
  particular_conditions?: string[]
  reading_periods?: ReadingPeriod[]
  detail?: { total_amount?: number; concepts?: ExplainedConcept[] }
  current_period_avg_temperature?: number | null
  previous_period_avg_temperature?: number | null
  attachment?: { title?: string; subtitle?: string }
  /** The power has been exceeded again and again. */
  reiteration?: boolean
}

/** An open end is null. */
export type ConsumptionRange = [from: number, to: number | null]

export type SubRateStage = { category: number; name: string; color?: string; range: ConsumptionRange }

/** A band of consumption that the rate charges in its own way. */
export type RateStage = {
  group: number
  range: ConsumptionRange
  unit: string
  sub_rate_stages: SubRateStage[]
}
