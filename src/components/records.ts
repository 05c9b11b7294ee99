/** The fields of shared backend records that components rely on. */

/** A permission flag blocks its feature only when it is exactly false. */
type PermissionFlag = boolean | null

export type AccountPropTypes = {
  id: number
  main?: boolean
  client_number: string
  address: string
  holder_name: string
  /** Tariff code, such as "T3". */
  rate: string
  status?: string
  adherence_to_automatic_debit?: string
  adherence_to_digital_bill?: string
  user_adherence_to_digital_bill?: boolean | null
  bills_synchronized?: boolean
  /** Some answers carry a count, some only whether there are any. */
  new_notifications: boolean | number
  digital_bill_adherence_form_id?: number
  automatic_debit_adherence_form_id?: number
  complaint_form_id?: number
  can_download_bill?: PermissionFlag
  can_view_bill_history?: PermissionFlag
  can_manage_payments?: PermissionFlag
  can_view_consumptions?: PermissionFlag
  contact_emails?: string[]
}

type PeriodValues = {
  /** Year and month, such as "202306". */
  period: string
  amount: number
  period_started_on: string
  period_ended_on: string
  consumption?: number
  consumption_on_peak?: number
  consumption_remainder?: number
  consumption_valley?: number
  billed_power?: number
  power_billed_on_peak?: number
  power_billed_remainder?: number
  power_billed_valley?: number
  /** The hired power. */
  purchased_power?: number
  purchased_power_on_peak?: number
  agreed_power_on_peak?: number
  exceeded_power_on_peak?: number
  power_billed_off_peak?: number
  purchased_power_off_peak?: number
  agreed_power_off_peak?: number
  exceeded_power_off_peak?: number
  reactive_energy?: number
  phi_tangent?: number
}

/** One billed consumption period of an account. */
export type PeriodsPropTypes = PeriodValues & {
  consumption_unit: string
  power_unit: string
  reactive_energy_unit: string
  /** What the customer wanted to consume at most. */
  target_consumption?: number | null
  /** The same period one year earlier. */
  consumptions_before?: PeriodValues
  /** What the period's bill was made of. */
  concepts?: { concept: string | number; amount: number }[]
}

export type AlertPropTypes = { id?: string; alert_type?: string; title?: string; message?: string }

/** Periods prepared for a chart. */
export type FormattedPeriodsPropTypes = {
  period?: number
  consumption?: number
  periodData?: Partial<PeriodsPropTypes>
}[]
