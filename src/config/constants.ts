/** Names and limits that several features share. */

export * from '@common/documents'
import { DocumentType } from '@common/documents'

export const {
  DNI,
  CUIT,
  CUIL,
  PASSPORT,
  RUT,
  RUC,
  CI,
  ID_CARD,
  ID_CARD_EXTENDED,
  ENLISTMENT_BOOK,
  CIVIC_NOTEBOOK,
  CERTIFICATE,
  OTHER,
} = DocumentType

/** Names under which the store keeps forms; screens that use the same name share one form. */
export const CHANGE_PASSWORD_FORM = 'CHANGE_PASSWORD_FORM'
export const CUSTOM_WORKFLOW_FORM = 'custom_workflow_form'
export const DAMAGED_APPLIANCES_FORM = 'DAMAGED_APPLIANCES_FORM'
export const DAMAGE_APPLIANCES_SELECTIONS_FORM = 'DAMAGE_APPLIANCES_SELECTIONS_FORM'
export const DAMAGE_APPOINTMENT_FORM = 'DAMAGE_APPOINTMENT_FORM'
export const DAMAGE_EVENT_DATE_FORM = 'DAMAGE_EVENT_DATE_FORM'
export const EMAIL_VALIDATION_FORM = 'EMAIL_VALIDATION_FORM'
export const LOGIN_FORM = 'LOGIN_FORM'
export const PASSWORD_RECOVERY_FORM = 'PASSWORD_RECOVERY_FORM'
export const PAYMENT_SURVEY = 'payment_survey_form'
export const PHONE_VALIDATION_FORM = 'PHONE_VALIDATION_FORM'
export const POP_UP_SURVEY_FORM = 'pop_up_survey_form'
export const PROCEDURE_SURVEY = 'procedure_survey_form'
export const QV_FORM = 'QVForm'
export const RESULT_FORM = 'RESULT_FORM'
export const SELECT_REASON_CLAIM = 'SELECT_REASON_CLAIM'
export const SIGNUP_EMAIL_VALIDATION = 'SIGNUP_EMAIL_VALIDATION'
export const SIGNUP_IDENTITY_VALIDATION = 'SIGNUP_IDENTITY_VALIDATION'
export const SIGNUP_MODIFY_PHONE = 'SIGNUP_MODIFY_PHONE'
export const SIGNUP_PERSONAL_INFO = 'SIGNUP_PERSONAL_INFO'
export const SIGNUP_USER_REGISTER = 'SIGNUP_USER_REGISTER'
export const SIGN_IN_FORM = 'SIGN_IN_FORM'
export const SIGN_UP_FORM = 'SIGN_UP_FORM'
export const TENSION_LEVEL_CLAIM = 'TENSION_LEVEL_CLAIM'
export const USER_DATA_VALIDATE_PHONE = 'USER_DATA_VALIDATE_PHONE'
export const WORKFLOW_FORM = 'workflow_form'
export const USER_RECOVERY_FORM = 'USER_RECOVERY_FORM'

/** Events after which a survey may be offered. */
export const ACCOUNT_BALANCE_CONSULTATION = 'account_balance_consultation'
export const CONSUMPTION_SIMULATOR_ABANDONED_FLOW = 'consumption_simulator_abandoned_flow'
export const CONSUMPTION_SIMULATOR_FINISHED_FLOW = 'consumption_simulator_finished_flow'
export const DIGITAL_BILL_ADHERENCE_FAILURE = 'failed_adhesion_to_digital_bill'
export const DIGITAL_BILL_ADHERENCE_SUCCESS = 'successful_adhesion_to_digital_bill'
export const FAILED_DOWNLOAD_BILL = 'failed_bill_download'
export const FAILED_FORM_RESPONSE_SURVEY = 'failed_form_response'
export const FAILED_PAYMENT_SURVEY = 'failed_payment'
export const INACTIVITY = 'inactivity'
export const ORDER_FAILURE = 'failed_order'
export const ORDER_SUCCESS = 'successful_order'
export const PAYMENT_PLAN_ABANDONED_FLOW = 'payment_plan_abandoned_flow'
export const PAYMENT_PLAN_FINISHED_FLOW = 'payment_plan_finished_flow'
export const PROJECTED_CONSUMPTION_ABANDONED_FLOW = 'projected_consumption_abandoned_flow'
export const PROJECTED_CONSUMPTION_FINISHED_FLOW = 'projected_consumption_finished_flow'
export const SMART_BILL_ABANDONED_FLOW = 'smart_bill_abandoned_flow'
export const SMART_BILL_FINISHED_FLOW = 'smart_bill_finished_flow'
export const SUCCESSFULL_DOWNLOAD_BILL = 'successful_bill_download'
export const SUCCESSFULL_PAYMENT_SURVEY = 'successful_payment'
export const SUCCESSFUL_FORM_RESPONSE_SURVEY = 'successful_form_response'

/** Form types of customer support, also the names of its configuration sections. */
export const PROCEDURE = 'procedure'
export const CLAIM = 'claim'
export const COMPLAINT = 'complaint'
export const INQUIRY = 'inquiry'
export const OUTAGE = 'outage'

/** What became of a submitted form; "all" selects every one in a filter. */
export const formResponseStatus = {
  ALL: 'all',
  CANCELLED: 'cancelled',
  COMPLETED: 'completed',
  FINISHED: 'finished',
  IN_PROGRESS: 'in_progress',
  OBSERVED: 'observed',
  ON_HOLD: 'on_hold',
  ONGOING_CANCELLATION: 'ongoing_cancellation',
  PENDING: 'pending',
  REJECTED: 'rejected',
} as const

/** Marks a form definition as a survey. */
export const SURVEY = 'Forms::Survey'

export const FILE_TYPES = { DOCX: 'docx', PDF: 'pdf' } as const

export const WORKFLOW_PAYMENT_FORM = 'payment_workflow'

/** Steps of server-driven workflows with a screen of their own; a step's form code contains one of these. */
export const WORKFLOW_FORM_CODES = {
  ADD_BRANCH: 'agregar_sucursal',
  ADD_INVESTOR: 'agregar_accionista',
  BILLS_TO_PAY: 'facturas_a_pagar',
  DAMAGE_APPLIANCES: 'datos_artefactos',
  KUSHKI_PSE: 'kushki_pse',
  MERCADOPAGO_PAYMENT: 'redirect_mercadopago',
  PLUSPAGOS: 'redirect_pluspagos',
  OPEN_PAY: 'openpay_pse',
  PARTIAL_PAYMENT: 'pago_parcial',
  PAYMENT_COUPON: 'cupon_pago_impreso',
  PAYMENT_ERROR: 'error_saldo',
  PAYMENT_RESULT: 'resultado_pago',
  PAYMENT_TYPE: 'tipo_pago',
  POLITICAL_EXPOSED_PERSON_STATEMENT: 'declaracion_persona_expuesta_politicamente',
  SERVICES_TO_PAY: 'servicios_a_pagar',
  SUSPENSION_FORM: 'suspVoluntaria',
  TOTAL_PAYMENT: 'liquidar_deuda_diferida',
  WORKFLOW_PAYMENT_FORM: WORKFLOW_PAYMENT_FORM,
} as const

/** Rows in which an account's data is shown. */
export const ACCOUNT_KEYS = {
  ACCOUNT_PROFILE: 'accountProfile',
  ADDRESS: 'address',
  ALIAS: 'alias',
  CITY: 'city',
  CLIENT_NUMBER: 'clientNumber',
  DISTRICT: 'district',
  HOLDER_NAME: 'holderName',
  METER_PREPAID_NUMBER: 'meterPrepaidNumber',
  RATE: 'rate',
  RATES_INFO: 'rates_info',
  RELATIONSHIP: 'relationship',
  SOCIAL_RATE: 'socialRate',
  SUBSIDY_LEVEL: 'subsidyLevel',
  STATUS: 'status',
  AUTOMATIC_DEBIT: 'automaticDebit',
  DIGITAL_BILL: 'digitalBill',
  MANAGE_DELEGATION: 'manageDelegation',
  ELECTRICITY_DEPENDANCE: 'electricityDependance',
} as const
export type AccountKey = (typeof ACCOUNT_KEYS)[keyof typeof ACCOUNT_KEYS]

export const POST_ACCOUNT_PROFILES = {
  POSTES_0: '0_POSTES',
  POSTES_1: '1_POSTES',
  POSTES_2: '2_POSTES',
  POSTES_3: '3_POSTES',
  M_POSTES: 'M_POSTES',
} as const

export const DISTRICTS = { CABA: 'Ciudad Autonoma de Bs As' } as const

/** The concept of a prepaid meter's recharge. */
export const PREPAID_RECHARGE = 'recarga_prepaga'
