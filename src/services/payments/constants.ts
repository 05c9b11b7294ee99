/** The words that payment features, the tenant's configuration and the backend share. */
import { t } from '@app/i18n'

export const PAYMENT_DECIDIR = 'decidir'
export const PAYMENT_FIRSTDATA = 'firstdata'
export const PAYMENT_MACRO = 'bco_macro'
export const PAYMENT_MERCADO_PAGO = 'mercadopago'
export const PAYMENT_PLUSPAGOS = 'pluspagos'
export const PAYMENT_PAGADITO = 'pagadito'
export const PAYMENT_PAYWAY = 'payway'
export const PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT = 'ripsa_boton_simple_debito'
export const PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT = 'ripsa_boton_simple_credito'
export const PAYMENT_RIPSA_QR = 'ripsa_transferencia'
export const PAYMENT_SERVIPAG = 'servipag'
export const PAYMENT_WEBPAY = 'webpay_plus'
export const PAYMENT_SENCILLITO = 'sencillito'
export const PAYMENT_FINTOC = 'fintoc'

/** The order-id request names First Data otherwise than the configuration does. */
export const FIRST_DATA_KEY = 'first_data'

/** The flows that take payments; the configuration names a gateway for each. */
export const PAYMENT_ORIGIN_PAYMENT_WORKFLOW = 'bills'
export const PAYMENT_ORIGIN_RECHARGE_WORKFLOW = 'recharge'
export const PAYMENT_ORIGIN_PAYMENT_PLAN_WORKFLOW = 'paymentPlan'
export const PAYMENT_ORIGIN_PROCEDURES = 'procedures'
export const PAYMENT_ORIGIN_ADVANCE_DEPOSIT = 'advanceDeposit'

/** Whether an account owes amounts by concept, or single debts. */
export const PAYMENT_STRATEGIES = { BALANCE_FORWARD: 'balanceForward', OPEN_ITEM: 'openItem' } as const

export const PAYMENT_CONCEPTS = {
  TOTAL_BALANCE: 'total_balance',
  LAST_BILL: 'last_bill',
  OVERDUE_BALANCE: 'overdue_balance',
  PARTIAL_BALANCE: 'partial_balance',
  PAYMENT_PLAN: 'payment_plan',
} as const

export const CREDIT = 'credit'
export const DEBIT = 'debit'

export const VISA_DEBITO = 'visa_debito'
export const MASTER_DEBITO = 'master_debito'
export const MAESTRO_DEBITO = 'maestro_debito'
export const VISA_CREDITO = 'visa_credito'
export const MASTER_CREDITO = 'master_credito'
export const AMEX_CREDITO = 'amex_credito'
export const NARANJA_CREDITO = 'naranja_credito'
export const CABAL_CREDITO = 'cabal_credito'
export const DINERS_CREDITO = 'diners_credito'
export const NATIVA_CREDITO = 'nativa_credito'

/** The stored cards that an amount above the limit of their kind removes. */
export const CREDIT_CARD_TYPES: readonly string[] = [
  AMEX_CREDITO,
  CABAL_CREDITO,
  DINERS_CREDITO,
  MASTER_CREDITO,
  NARANJA_CREDITO,
  VISA_CREDITO,
]
export const DEBIT_CARD_TYPES: readonly string[] = [MAESTRO_DEBITO, MASTER_DEBITO, VISA_DEBITO]

/** First Data's cards, named as the customer reads them. */
export const FIRST_DATA_PAYMENT_METHODS = {
  firstDataCabalCredit: { name: t('firstDataPayments:firstDataCabalCredit') },
  firstDataCabalDebit: { name: t('firstDataPayments:firstDataCabalDebit') },
  firstDataMaestroDebit: { name: t('firstDataPayments:firstDataMaestroDebit') },
  firstDataMasterCardCredit: { name: t('firstDataPayments:firstDataMasterCardCredit') },
  firstDataVisaCredit: { name: t('firstDataPayments:firstDataVisaCredit') },
  firstDataVisaDebit: { name: t('firstDataPayments:firstDataVisaDebit') },
  firstDataAmericanExpressCredit: { name: t('firstDataPayments:firstDataAmericanExpressCredit') },
}
export const CREDIT_CARD_FIRST_DATA = { name: t('firstDataPayments:creditCard') }
export const DEBIT_CARD_FIRST_DATA = { name: t('firstDataPayments:debitCard') }

/** The kind of a First Data card, by the name that the customer chose. */
export const FIRST_DATA_PAYMENT_MAPPER: Readonly<Record<string, typeof CREDIT | typeof DEBIT>> = {
  [CREDIT_CARD_FIRST_DATA.name]: CREDIT,
  [DEBIT_CARD_FIRST_DATA.name]: DEBIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataCabalCredit.name]: CREDIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataCabalDebit.name]: DEBIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataMaestroDebit.name]: DEBIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataMasterCardCredit.name]: CREDIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataVisaCredit.name]: CREDIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataVisaDebit.name]: DEBIT,
  [FIRST_DATA_PAYMENT_METHODS.firstDataAmericanExpressCredit.name]: CREDIT,
}
export const FIRSTDATA_PAYMENT_CHANNEL = 300

export const APROBADO = 'APROBADO'
export const APPROVED = 'APPROVED'
export const CAPTURED = 'CAPTURED'
export const APPROVED_CAPTURED = 'APPROVED/CAPTURED'
export const APPROVED_PAYMENT_STATUS: readonly string[] = [APROBADO, APPROVED, CAPTURED, APPROVED_CAPTURED]

export const PAYMENT_METHOD = 'payment_method'
export const CREDIT_CARD = 'credit_card'
export const STORE_CARD = 'store_card'
/** The query key of the flow in a payment-result address. */
export const ORIGIN = 'origin'
export const DIGITAL_VOUCHER_CODE = 'digital_voucher'
export const CURRENCY = 'ARS'
export const PAYMENT = 'pago'

/** Where gateways send the customer back to. */
export const PAYMENT_RESULT = 'payment_result/'
export const PAYMENT_SUCCESS = `${PAYMENT_RESULT}success`
export const PAYMENT_FAILURE = `${PAYMENT_RESULT}failure`
export const PAYMENT_PENDING = `${PAYMENT_RESULT}pending`

/** Compared exactly: other writings are other states. */
export const IN_PROGRESS = 'En proceso'
export const PAYMENT_APPROVED_STATUS: readonly string[] = ['aprobado', 'approved']
