/** The records of a user's supply accounts, as the backend names them. */

/** A flag blocks its feature only when it is exactly false. */
export type PermissionFlag =
  | 'can_access_consumptions_section'
  | 'can_cancel_claims_user'
  | 'can_create_claims'
  | 'can_create_complaints'
  | 'can_create_inquiries'
  | 'can_create_procedures'
  | 'can_delegate'
  | 'can_download_bill'
  | 'can_finalize_claims'
  | 'can_finalize_complaints'
  | 'can_finalize_inquiries'
  | 'can_finalize_payment'
  | 'can_finalize_procedures'
  | 'can_manage_account_association'
  | 'can_manage_digital_bill'
  | 'can_manage_group_accounts'
  | 'can_manage_notifications'
  | 'can_manage_payment_plan'
  | 'can_manage_payments'
  | 'can_reiterate_claims_user'
  | 'can_request_social_rate'
  | 'can_request_social_rate_status'
  | 'can_view_bill_history'
  | 'can_view_claims'
  | 'can_view_consumption_projection'
  | 'can_view_consumptions'
  | 'can_view_payment_history'
  | 'can_view_payment_plan'
  | 'can_view_procedures'
  | 'can_view_projections'
  | 'can_view_simulator'
  | 'can_view_smart_bill'

export type Adherence = 'subscribed' | 'unsubscribed' | 'subscribed_from_utility'

export type Account = {
  id: number
  client_number: string
  holder_name: string
  rate: string
  alias?: string | null
  relationship?: string
  address?: string
  city?: string
  district?: string
  latitude?: number
  longitude?: number
  profile?: string
  custom_attributes?: Record<string, string>
  groups_names?: string[]
  contact_emails?: string[]
  client_document_type?: string
  client_document_number?: string
  normalized_rate?: string
  chart_type?: string
  is_social_rate?: boolean | null
  subsidy_level?: string
  balance?: number
  balance_message?: string
  status?: string
  status_label?: string
  payment_blocked?: boolean
  premium?: boolean
  depends_on_electricity?: boolean
  new_notifications?: number
  adherence_to_automatic_debit?: Adherence
  adherence_to_digital_bill?: Adherence
  suggest_digital_bill_adherence?: boolean
  smart_meter?: boolean
  is_prepaid?: boolean | null
  meter_number?: string | null
  meter_prepaid_number?: string | null
  service_points_external_ids?: string[]
  main?: boolean
  client_type?: string
} & Partial<Record<PermissionFlag, boolean | null>>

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
export type BilledPeriod = PeriodValues & {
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

export type BalanceEntry = {
  concept: string
  amount: number
  is_payable: boolean
  is_visible: boolean
  payable_by_interbanking?: boolean
  order?: number
  expirations?: unknown[] | null
  message?: string
  /** When the backend signs the amount, it wants both back with the payment. */
  signature?: string
  timestamp?: string
}

/** Some tenants answer one record for the whole balance instead of its concepts. */
export type PlainBalance = Partial<BalanceEntry> & { balance: number }

export type AccountAlert = {
  id: string
  alert_type?: string
  title?: string
  message?: string
  category?: 'commercial' | 'danger' | 'outage' | 'success' | 'warning'
  action_type?: 'claim' | 'navigation' | 'procedure' | 'redirect'
  meta?: { form_code?: string; destination?: string; button_text?: string; link?: string }
}

export type AccountGroup = {
  group_id: number
  group_name: string
  client_numbers: string[]
  total_accounts: number
  total_balance: number | string
  account_ids?: number[]
}

export type AccountGroupsSummary = {
  total_accounts: number
  total_balance: number | string
  groups: AccountGroup[]
}

/** A supply that the association's lookup found, with what the user adds before it is associated. */
export type AccountLookupRecord = {
  client_number: string
  address?: string
  holder_name?: string
  category?: string
  district?: string
  relationship?: string
  alias?: string | null
}

/** One payable debt. Amounts arrive as texts at times. */
export type Debt = {
  external_id: string
  client_number: string
  /** What was billed. */
  amount: number | string
  /** What is still owed; it counts more than `amount`. */
  balance?: number | string | null
  balance_details?: string | null
  period?: string
  period_started_on?: string
  period_ended_on?: string
  issued_on?: string
  first_expiration_on?: string
  settlement_number?: string
  document_type?: string
  document_number?: string
  name?: string
  status?: string
  payable?: boolean
  required?: boolean
  downloadable?: boolean
  payable_by_interbanking?: boolean
  has_subconcepts?: boolean
  barcode?: string | null
  signature?: string | null
  timestamp?: string | null
}

export type DebtSubconcept = {
  external_id: string
  name: string
  amount: number | string
  client_number?: string
  required?: boolean
  payable?: boolean
  signature?: string | null
  timestamp?: string | null
}

export type DebtWithSubconcepts = Debt & { subconcepts?: DebtSubconcept[] }

/** `payment_amount_cap` is the most that can be paid at once with a method; none when there is no limit. */
export type AccountPaymentMethod = { payment_method: string; payment_amount_cap?: number | null }

export type AccountDebtsAnswer = {
  debts: Debt[]
  payment_methods?: AccountPaymentMethod[]
  other_payment_methods?: { payment_method: string }[]
  message?: string | null
}

export type AccountExecutive = {
  name?: string | null
  email?: string | null
  contact_center_phone?: string | null
  working_schedule?: string | null
}

export type OutageStage = { status: string; status_description?: string }

export type Outage = {
  active?: boolean
  outage_type?: string
  outage_type_label?: string
  outage_description?: string
  started_at?: string
  completion_at?: string
  affected_user_amount?: number
  last_update_at?: string
  status_detail?: {
    status?: string
    status_label?: string
    status_description?: string
    status_historic?: OutageStage[]
  }
  additional_information?: { key: string; label: string; value: string }[]
}

/** An empty `outage` means that the supply works. */
export type TechnicalStatus = { outage?: Outage }
