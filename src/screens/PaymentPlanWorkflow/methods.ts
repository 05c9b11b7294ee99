/** The ways to pay a plan's down payment, and what each is handed. */
import type { MethodOption } from '@app/components/accounts/MethodSelectionCards'
import { takesCards } from '@app/components/payments/cardMethods'
import { isReachable } from '@app/components/payments/gateway/addresses'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import {
  PAYMENT_CONCEPTS,
  PAYMENT_FINTOC,
  PAYMENT_MACRO,
  PAYMENT_MERCADO_PAGO,
  PAYMENT_ORIGIN_PAYMENT_PLAN_WORKFLOW,
  PAYMENT_PLUSPAGOS,
  PAYMENT_SENCILLITO,
  PAYMENT_SERVIPAG,
  PAYMENT_STRATEGIES,
  PAYMENT_WEBPAY,
} from '@app/services/payments/constants'
import type { PaymentItem } from '@app/services/payments/types'

/**
 * The first three values belong to this flow; the rest reuse the payment constants, so one value
 * can be compared here and passed on as the gateway's name. `as const` keeps each value a literal
 * type.
 */
export const PAYMENT_METHODS = {
  CARD: 'card',
  COUPON: 'coupon',
  OUTSIDE: 'outside',
  MACRO: PAYMENT_MACRO,
  MERCADO_PAGO: PAYMENT_MERCADO_PAGO,
  FINTOC: PAYMENT_FINTOC,
  PLUSPAGOS: PAYMENT_PLUSPAGOS,
  SENCILLITO: PAYMENT_SENCILLITO,
  SERVIPAG: PAYMENT_SERVIPAG,
  WEBPAY: PAYMENT_WEBPAY,
} as const

/**
 * Taken from the configuration's own keys, so a catalogue row that names a section the
 * configuration lacks fails to compile.
 */
type Section = keyof typeof UtilityConfiguration.paymentPlan.paymentMethods
/**
 * `value` is what the form stores, while `section` is the configuration key. The two may differ,
 * as with 'card' and 'creditCard', so neither can stand in for the other.
 */
type Row = { value: string; section: Section; label: TextKey; Icon: string }

/** The order is fixed. */
const catalogue: readonly Row[] = [
  {
    value: PAYMENT_METHODS.MERCADO_PAGO,
    section: 'mercadoPago',
    label: 'PaymentPlan:mercadoPagoPaymentMethod',
    Icon: 'IconWallet',
  },
  {
    value: PAYMENT_METHODS.CARD,
    section: 'creditCard',
    label: 'PaymentPlan:cardPaymentMethod',
    Icon: 'IconCreditCard',
  },
  {
    value: PAYMENT_METHODS.COUPON,
    section: 'coupon',
    label: 'PaymentPlan:couponPaymentMethodFirstLine',
    Icon: 'IconBarcode',
  },
  {
    value: PAYMENT_METHODS.OUTSIDE,
    section: 'externalPayment',
    label: 'PaymentPlan:externalPaymentMethod',
    Icon: 'IconBuildingStore',
  },
  {
    value: PAYMENT_METHODS.FINTOC,
    section: 'fintoc',
    label: 'PaymentPlan:fintocPaymentMethod',
    Icon: 'asset-PaymentWorkflow-FintocLogo',
  },
  {
    value: PAYMENT_METHODS.MACRO,
    section: 'macro',
    label: 'PaymentPlan:macro',
    Icon: 'IconCreditCardPay',
  },
  {
    value: PAYMENT_METHODS.SERVIPAG,
    section: 'servipag',
    label: 'PaymentPlan:servipag',
    Icon: 'asset-PaymentWorkflow-ServipagLogo',
  },
  {
    value: PAYMENT_METHODS.PLUSPAGOS,
    section: 'plusPagos',
    label: 'PaymentPlan:plusPagos',
    Icon: 'asset-PaymentWorkflow-PlusPagosIcon',
  },
  {
    value: PAYMENT_METHODS.WEBPAY,
    section: 'webpay',
    label: 'PaymentPlan:webpay',
    Icon: 'asset-PaymentWorkflow-webpay',
  },
  {
    value: PAYMENT_METHODS.SENCILLITO,
    section: 'sencillito',
    label: 'PaymentWorkflow:sencillito',
    Icon: 'asset-PaymentWorkflow-SencillitoLogo',
  },
]

/**
 * Built anew at each call, so the configuration and the translations are read when the options are
 * asked for and not when the module loads. flatMap drops a row by returning an empty list and
 * keeps the order of the rest.
 */
export const paymentMethodOptions = (): MethodOption[] =>
  catalogue.flatMap(({ Icon, label, section, value }) => {
    // Both the switch and the reachability check go by the section; the card check goes by the
    // value.
    const { enabled } = UtilityConfiguration.paymentPlan.paymentMethods[section]
    // A card that no gateway charges would only look paid.
    const isUsable = value !== PAYMENT_METHODS.CARD || takesCards(PAYMENT_ORIGIN_PAYMENT_PLAN_WORKFLOW)
    return enabled && isUsable && isReachable(section)
      ? [{ id: value, name: value, label: t(label), Icon }]
      : []
  })

/** The down payment as the one item of a payment. */
export function getBill(
  method: string | undefined,
  plan: Partial<PaymentPlan>,
  clientNumber: string,
): PaymentItem {
  // The amount falls back to 0 only when the field is undefined; a null would pass through.
  const { initial_payment_amount: amount = 0, payment_reference: id, signature, timestamp } = plan
  // Signature and timestamp are spread in only when they hold something, so the item has no such
  // key otherwise.
  const bill = {
    client_number: clientNumber,
    amount,
    ...(signature && { signature }),
    ...(timestamp && { timestamp }),
  }
  // The plan's reference goes out twice here, as the item's id and as its document number, next to
  // a document type from the configuration.
  if (method === PAYMENT_METHODS.PLUSPAGOS) {
    const { paymentPlanDocType } = UtilityConfiguration.paymentPlan.paymentMethods.plusPagos
    const { PAYMENT_PLAN: concept } = PAYMENT_CONCEPTS
    return { id, ...bill, concept, document_number: id, document_type: paymentPlanDocType }
  }
  // Any other method, and no method at all, gets the plain item without a concept.
  if (method !== PAYMENT_METHODS.MERCADO_PAGO) return { id, ...bill }
  // Under the balance-forward strategy the reference travels as the concept and the item has no
  // id. With reference 'R' that gives concept 'R'; under any other strategy it gives id 'R' and
  // the fixed payment-plan concept.
  return UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD
    ? { ...bill, concept: id }
    : { ...bill, id, concept: PAYMENT_CONCEPTS.PAYMENT_PLAN }
}
