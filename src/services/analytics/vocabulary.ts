/** Categories, property keys and fixed values: the words that every analytics call of the app shares. */
import { ROUTES } from '@app/navigation/routes'

import { analyticsEvents, type AnalyticsEventName } from './events'

export const ATAJOS = 'Atajos'
export const CROSS = 'Cross'
export const COBRANZAS = 'Cobranzas'
export const FACTURA_INTELIGENTE = 'Factura Inteligente'
export const FACTURA_DIGITAL = 'Factura Digital'
export const TRAMITES = 'tramites'
export const VALE_DIGITAL = 'Vale Digital'
export const NPS = 'NPS'
export const FACTURACION = 'Facturacion'
export const USER = 'user'
export const SIGNUP = 'signup'
export const AUTH = 'auth'
export const ORDER = 'order'
export const PREMISE = 'premise'
export const PAYMENT = 'payment'
export const ONBOARDING = 'Onboarding'

/** The codes that stand for categories in events; the other categories are sent as they are. */
export const eventCategoryMapper: Readonly<Record<string, string>> = {
  [ATAJOS]: 'shortcuts',
  [CROSS]: 'cross',
  [COBRANZAS]: 'payment',
  [FACTURA_INTELIGENTE]: 'smartbill',
  [FACTURA_DIGITAL]: 'digitalbill',
  [TRAMITES]: 'procedures',
  [VALE_DIGITAL]: 'voucher',
  [NPS]: 'nps',
  [FACTURACION]: 'billing',
  [USER]: 'user',
  [SIGNUP]: 'signup',
  [AUTH]: 'auth',
}

/** Keys of `analyticsEvents` without their form type, which follows in capitals. */
export const INTENTION_OF_GENERATE_NEW = 'INTENCION_GENERAR_NUEVO_'
export const CONFIRM_NEW = 'CONFIRMAR_NUEVO_'
export const REITERATE = 'REITERAR_'

/** The event of a procedure, a claim…; not every type of form has one for everything that is done with it. */
export function getFormEvent(prefix: string, formType: string): AnalyticsEventName | undefined {
  const key = `${prefix}${formType.toUpperCase()}`
  const events: Readonly<Record<string, AnalyticsEventName>> = analyticsEvents
  return Object.hasOwn(events, key) ? events[key] : undefined
}

// Property keys.
export const NAME = 'name'
export const FORM_TYPE = 'form type'
export const FORM_CATEGORY = 'form category'
export const FORM_NAME = 'form name'
export const PROVIDER = 'Provider'
export const URL = 'URL'
export const INSTALLEMENTS = 'Q cuotas'
export const PAYMENT_METHOD = 'Payment Method'
export const PAYMENT_METHOD_KEY = 'payment_method'
export const SELECT_QUANTITY = 'selection_quantity'
export const ACCOUNT_ID = 'Account ID'
export const BALANCE = 'Saldo'
export const ADDRESS = 'Direccion'
export const ADMINISTRATIVE_AREA_LEVEL_1 = 'Area administrativa 1'
export const ADMINISTRATIVE_AREA_LEVEL_2 = 'Area administrativa 2'
export const ADMINISTRATIVE_AREA_LEVEL_3 = 'Area administrativa 3'
export const BENEFITS = 'Pedido con cupón'
export const BENEFITS_CODES = 'Cupon'
export const CANCEL_REASON = 'Motivo de cancelación'
export const FAILURE_REASON = 'failure_reason'
export const GATEWAY = 'Gateway'
export const MESSAGE = 'message'
export const META = 'meta'
export const PAYMENT_AMOUNT = 'Monto'
export const PRODUCTS = 'Productos'
export const PRODUCTS_QUANTITY = 'Cantidad de productos'
export const SELECTED_PRODUCTS = 'Productos seleccionados'
export const SUBPRODUCTS_QUANTITY = 'Cantidad de subproductos'
export const QUICK_ORDER = 'Pedido rápido'
export const SUCCESS = 'Success'
export const NEW_CARD = 'Nueva tarjeta'
export const STORED_CARD = 'Recordar tarjeta'
export const TYPE_CARD = 'Tipo de tarjeta'
export const USER_RELATIONSHIPS = 'User Relationships'

// Fixed values and parts of names.
export const EMAIL = 'email'
export const LOGIN = 'Login'
export const PREFERENCIA_DE = 'Preferencia de'
export const SUCCESS_DE = 'Success de'
/** How a payment was put together: the balance as one amount, or chosen bills. */
export const UNIQUE = 'Selección única'
export const MULTIPLE = 'Múltiples facturas'
/** Why the maintenance screen is shown. */
export const HEALTH_CHECK = 'health check'
export const CONFIGURATION = 'configuration'

/** Personal data, which the product-analytics profile gets none of but the e-mail address. */
export const nonTrackableUserAttributes = [
  'document_number',
  'document_type',
  'email',
  'emails',
  'first_name',
  'last_name',
  'mobiles',
  'phones',
  'username',
] as const

/** What it means when the user acts on an authentication screen. */
export const ACTION_MAPPER: Readonly<Record<string, AnalyticsEventName | undefined>> = {
  [ROUTES.AuthSignIn]: analyticsEvents.LOGIN,
  [ROUTES.AuthSignUp]: analyticsEvents.REGISTRACION,
  [ROUTES.AuthWelcome]: analyticsEvents.LOGIN,
}
