import type { TurnProcedure } from '@app/services/turnsService'
import type { HealthCheck, SurveyEventsConfiguration } from '@app/services/utilityService'

import { createActions } from '../slices'

export const actions = createActions('@@UTILITY', [
  'INIT',
  'GET_CONFIGURATION',
  'GET_SURVEY_EVENTS_CONFIGURATION',
  'GET_HEALTH_CHECK',
  'GET_APP_VERSION_STATUS',
])

/** The tenant's parameters as the backend sets them. Any of them may be missing. */
export type BackendConfiguration = {
  account_association_warning?: number
  accounts_count_to_renavigate?: number
  maximum_accounts_association?: number
  error_reporting_enabled?: boolean
  google_maps_api_key_by_channel?: { mobile?: string }
  google_maps_api_key?: string
  store_links?: { android?: string; ios?: string }
  max_payment_amount?: number
  max_credit_payment_amount?: number
  max_debit_payment_amount?: number
  invalid_bins?: string[]
  prepaid_recharge_minimum?: number
  prepaid_recharge_maximum?: number
  advanced_deposit?: { minimum_value?: number; maximum_value?: number }
  payment_gateway_url?: string
  payment_gateway_api_key?: string
  payment_gateway_apikey?: string
  promotions?: { enabled_payment_promo?: boolean; excluded_rates?: string[] }
  payment_promo?: boolean
  carbon_footprint?: {
    carbon_dioxide_per_kilowatt_hour?: number
    trees_per_kilowatt_hour?: number
    km_per_kilowatt_hour?: number
    sheets_per_kilowatt_hour?: number
  }
  terms_and_conditions_url?: string
  digital_bill_terms_and_conditions_url?: string
  turns_procedure_requirements_url?: string
  automatic_debit_adherence_form_code?: string
  automatic_debit_modification_form_code?: string
  profile_upgrade_form_code?: string
  payment_plan_form_code?: string
  reiteration_form_code?: string
  two_lines_shortcuts_enabled?: boolean
  turn_forms?: TurnProcedure[]
  attention_type_values?: string[]
}

/** The built-in general parameters under those of the backend; after a failed load, only the first two. */
export type ServerConfiguration = BackendConfiguration & {
  failed?: boolean
  /** It failed for want of a connection. */
  unreachable?: boolean
  use_balance_ep?: boolean
  show_zero_balance?: boolean
  show_negative_balance?: boolean
}

/** `message` is the HTTP client's problem, when there is one. */
export type HealthCheckFailure = { message?: string; display_message?: string; unreachable?: boolean }

export type AppVersionStatus = { forceUpdate: boolean; recommendUpdate: boolean }

export type UtilityState = {
  /** True from the first state on, so that the splash stays until the checks have ended. */
  initLoading: boolean
  /** Empty until the backend has answered. */
  healthCheck: Partial<HealthCheck> & HealthCheckFailure
  healthCheckLoading: boolean
  configuration: ServerConfiguration
  configurationLoading: boolean
  surveyEvents?: SurveyEventsConfiguration
  surveyEventsLoading: boolean
  surveyEventsError?: string | null
  appVersionStatus: AppVersionStatus
  appVersionStatusLoading: boolean
}
