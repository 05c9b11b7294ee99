/** The records of a user's supply accounts, as the backend names them, and the state of their slice. */

/** A flag blocks its feature only when it is exactly false. */
type PermissionFlag =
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
} & Partial<Record<PermissionFlag, boolean | null>>

export type BalanceEntry = {
  concept: string
  amount: number
  is_payable: boolean
  is_visible: boolean
  payable_by_interbanking?: boolean
  order?: number
  expirations?: unknown[] | null
  message?: string
}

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
  alias?: string
}

/** The association dialog's steps. */
export type AssociationStep = 'AccountInput' | 'AccountSelection' | 'AccountAlias'

export type AccountState = {
  accounts: Account[]
  currentAccount: Account | null
  /** The id that the last account change asked for: a fetched record becomes current only when it equals this. */
  currentAccountId?: number
  /** Accounts whose complete record is in the list, so that changing to them needs no request. */
  updatedAccounts: number[]
  loadingGetAccounts: boolean
  getAccountsError: string | null
  loadingGetAccount: boolean
  getAccountError: string | null
  changeAccountAndViewLoading: boolean
  isListView: boolean
  inAccountSelector: boolean
  associationPending: boolean
  currentStep: AssociationStep
  tempAccount: AccountLookupRecord | null
  tempAccountDetails: AccountLookupRecord[] | null
  tempAccountList: AccountLookupRecord[]
  loadingAccountDetails: boolean
  loadingAddAccount: boolean
  balance: Record<number, BalanceEntry[]>
  balanceLoading: boolean
  balanceError: string | false
  alerts: Record<number, AccountAlert[]>
  alertsLoading: boolean
  alertsError?: string
}
