/** The demo account, its last bill and its alerts. Nothing is forbidden to it. */
import type { Account, AccountAlert } from '@app/services/accountTypes'
import type { Bill } from '@app/services/billTypes'

import { SmartCustomer } from './keys'

/** The backend sends the fields that it knows nothing of as well. */
const unknownFields: object = Object.fromEntries(
  [
    'client_type',
    'client_document_type',
    'client_document_number',
    'is_social_rate',
    'meter_type',
    'meter_number',
    'meter_prepaid_number',
    'meter_numerators_quantity',
    'real_time_consumption_status',
    'real_time_consumption_url',
    'ov_read_only',
    'user_adherence_to_digital_bill',
    'group_name',
    'related_accounts',
    'benefit_percentage_cap',
    'benefit_value_cap',
    'can_request_social_rate_status',
    'can_manage_payment_plan',
    'can_view_payment_plan',
    'can_manage_account_association',
    'can_cancel_claims_user',
    'can_reiterate_claims_user',
    'can_finalize_inquiries',
    'can_create_inquiries',
    'can_create_complaints',
    'can_finalize_complaints',
    'can_view_procedures',
    'can_view_claims',
    'can_create_procedures',
    'can_create_claims',
    'can_request_social_rate',
  ].map((field) => [field, null]),
)

/** Fields that the app doesn't read. */
const otherFields = {
  external_status: 'Servicio Activo',
  voltage_level: 'medium',
  new_service_enabled: false,
  cancel_service_enabled: true,
  smart_bill_enabled: false,
  push_notifications_enabled: true,
}

/**
 * Later entries win over earlier ones, so a value written below the two spreads takes effect even
 * if the lists above still name its field. `unknownFields` is typed as a bare `object`, so its
 * nulls add nothing to what the compiler checks against `Account`. The id is the number that
 * `needsMockedData` compares with, and `client_number` holds the same digits padded to ten, 29593
 * and '0000029593'. The test asks for the last bill by the client number, so change the two
 * together.
 */
export const smartAccount: Account = {
  ...unknownFields,
  ...otherFields,
  id: SmartCustomer.SMART_ACCOUNT_ID,
  client_number: '0000029593',
  alias: 'Smart Customer Mock',
  holder_name: 'BANCO DE LA RIBERA SA',
  relationship: 'Inquilino',
  profile: '3',
  address: 'AV DEL PUERTO 1250 PISO 4',
  city: 'Retiro',
  district: 'Ciudad Autonoma de Bs As',
  latitude: 0,
  longitude: 0,
  status: 'active',
  status_label: 'Servicio Activo',
  rate: 'T3',
  normalized_rate: 'T3',
  chart_type: 'T1',
  subsidy_level: '',
  balance: 20_418.35,
  smart_meter: true,
  is_prepaid: false,
  depends_on_electricity: false,
  premium: false,
  payment_blocked: false,
  adherence_to_automatic_debit: 'subscribed_from_utility',
  adherence_to_digital_bill: 'unsubscribed',
  suggest_digital_bill_adherence: true,
  contact_emails: [],
  new_notifications: 0,
  groups_names: [],
  can_view_bill_history: true,
  can_view_consumptions: true,
  can_delegate: true,
  can_manage_payments: true,
  can_view_payment_history: true,
  can_manage_digital_bill: true,
  can_download_bill: true,
  can_view_smart_bill: true,
  can_manage_notifications: true,
  can_manage_group_accounts: true,
  can_view_projections: true,
  can_view_simulator: true,
  can_finalize_claims: true,
  can_finalize_procedures: true,
  can_finalize_payment: true,
}

/**
 * Gives a string, not a `Date`, with the offset written out, so that the day doesn't depend on the
 * time zone of the device that builds it: '2023-06-26' becomes '2023-06-26T00:00:00.000-03:00',
 * which is 03:00 UTC of the same day. The day must come as "YYYY-MM-DD", since nothing checks it
 * here.
 */
const midnight = (day: string) => `${day}T00:00:00.000-03:00`

/** No bands and no power: this bill counts energy alone. */
const PLAIN_CONSUMPTION = {
  billed_power: 0,
  power_billed_on_peak: 0,
  power_billed_off_peak: 0,
  consumption_on_peak: 0,
  consumption_off_peak: null,
  consumption_valley: 0,
  consumption_remainder: 0,
}

/**
 * The unit belongs to the bill itself; the two periods that it is compared with spread
 * `PLAIN_CONSUMPTION` directly and so carry no `power_unit`.
 */
const billedPower = { ...PLAIN_CONSUMPTION, power_unit: 'KW' }

/**
 * The bill's own `period` is a string, '202306', while the periods compared with it are numbers,
 * 202206 and 202207. The amounts are written by hand and not worked out from the consumption, so a
 * change to one leaves the others as they are. The store ends up holding this very object, which
 * the test checks by identity.
 */
export const lastBill: Bill = {
  ...billedPower,
  status: 'IMPAGA',
  period: '202306',
  amount: 124_806_317.42,
  surcharge_amount: 2811.46,
  balance: 2790.18,
  consumption: 162,
  consumption_unit: 'kWh',
  consumptions_before: { ...PLAIN_CONSUMPTION, period: 202206, consumption: 351 },
  consumptions_after: { ...PLAIN_CONSUMPTION, period: 202207, consumption: 392 },
  period_started_on: midnight('2023-04-10'),
  period_ended_on: midnight('2023-05-11'),
  issued_on: midnight('2023-05-11'),
  first_expiration_on: midnight('2023-06-26'),
  second_expiration_on: midnight('2023-06-29'),
  document_number: 'B-0102-48213377',
  external_id: '0102-48213377',
  document_type: 'FACTURA DE ENERGIA ',
  payable: true,
  drawable: true,
  downloadable: true,
}

/**
 * `getMockedData` hands out this array itself and not a copy, so a caller that changed it would
 * change it for later callers as well.
 */
export const accountAlerts: AccountAlert[] = [
  {
    id: 'demo-smart-meter',
    alert_type: 'smart_meter',
    title: 'Cuenta de demostración',
    message: 'Los datos de esta cuenta son de ejemplo.',
    category: 'success',
    action_type: 'navigation',
    meta: { destination: 'ConsumptionHistory', button_text: 'Ver consumos' },
  },
]
