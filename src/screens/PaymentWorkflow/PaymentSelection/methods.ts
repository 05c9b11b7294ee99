/** The ways to pay that this account and this amount allow. */
import type { MethodOption } from '@app/components/accounts/MethodSelectionCards'
import { takesCards, takesCardsOnPage } from '@app/components/payments/cardMethods'
import { isReachable } from '@app/components/payments/gateway/addresses'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { AccountPaymentMethod } from '@app/services/accountTypes'
import {
  PAYMENT_FINTOC,
  PAYMENT_MERCADO_PAGO,
  PAYMENT_ORIGIN_PAYMENT_WORKFLOW,
  PAYMENT_PAGADITO,
  PAYMENT_PAYWAY,
  PAYMENT_PLUSPAGOS,
  PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT,
  PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT,
  PAYMENT_RIPSA_QR,
  PAYMENT_SENCILLITO,
  PAYMENT_SERVIPAG,
} from '@app/services/payments/constants'
import { owedTotal } from '@app/services/payments/payload'
import type { PaymentFlowData } from '@app/store/payment/types'

import type { MethodSettings } from '../limits'

/**
 * The names by which the configuration lists the methods and the form holds the choice. CARD is a
 * translated text, resolved when the module loads, so compare with METHODS.CARD and never with a
 * literal.
 */
export const METHODS = {
  CARD: t('PaymentWorkflow:card'),
  COUPON: 'paymentCoupon',
  FINTOC: PAYMENT_FINTOC,
  GALICIA: 'galicia',
  INTERBANKING: 'interbanking',
  MACRO: 'macro',
  MERCADOPAGO: PAYMENT_MERCADO_PAGO,
  PAGADITO: PAYMENT_PAGADITO,
  PAYWAY: PAYMENT_PAYWAY,
  PLUSPAGOS: PAYMENT_PLUSPAGOS,
  RIPSA_CREDIT: PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT,
  RIPSA_DEBIT: PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT,
  RIPSA_QR: PAYMENT_RIPSA_QR,
  SENCILLITO: PAYMENT_SENCILLITO,
  SERVIPAG: PAYMENT_SERVIPAG,
  WEBPAY: 'webpay',
} as const

/**
 * What a selection card needs, together with the settings of the method, such as its limit.
 */
export type PaymentMethodOption = MethodOption & MethodSettings

/** The methods whose step the app has, with the text key and the icon of their card. */
const catalogue: Record<string, { section: string; label: TextKey; Icon: string }> = {
  [METHODS.INTERBANKING]: {
    section: 'interbanking',
    label: 'PaymentWorkflow:interbanking',
    Icon: 'IconBuildingBank',
  },
  [METHODS.CARD]: { section: 'cardPayment', label: 'PaymentWorkflow:card', Icon: 'IconCreditCard' },
  [METHODS.COUPON]: { section: 'coupon', label: 'AdvanceDeposit:coupon', Icon: 'IconBarcode' },
  [METHODS.PLUSPAGOS]: {
    section: 'plusPagos',
    label: 'PaymentWorkflow:plusPagos',
    Icon: 'asset-PaymentWorkflow-PlusPagosIcon',
  },
  [METHODS.WEBPAY]: {
    section: 'webpay',
    label: 'PaymentWorkflow:webpay',
    Icon: 'asset-PaymentWorkflow-webpay',
  },
  [METHODS.FINTOC]: {
    section: 'fintoc',
    label: 'PaymentPlan:fintocPaymentMethod',
    Icon: 'asset-PaymentWorkflow-FintocLogo',
  },
  [METHODS.SERVIPAG]: {
    section: 'servipag',
    label: 'PaymentWorkflow:servipag',
    Icon: 'asset-PaymentWorkflow-ServipagLogo',
  },
  [METHODS.SENCILLITO]: {
    section: 'sencillito',
    label: 'PaymentWorkflow:sencillito',
    Icon: 'asset-PaymentWorkflow-SencillitoLogo',
  },
  [METHODS.MERCADOPAGO]: {
    section: 'mercadoPago',
    label: 'PaymentWorkflow:mercadoPago',
    Icon: 'asset-PaymentWorkflow-MercadoPagoLogo',
  },
  [METHODS.PAGADITO]: {
    section: 'pagadito',
    label: 'PaymentWorkflow:pagadito',
    Icon: 'asset-PaymentWorkflow-pagadito',
  },
  [METHODS.PAYWAY]: {
    section: 'payway',
    label: 'PaymentWorkflow:payway',
    Icon: 'asset-PaymentWorkflow-payway',
  },
  [METHODS.RIPSA_DEBIT]: {
    section: 'ripsaButtonSimpleDebit',
    label: 'PaymentWorkflow:ripsaButtonSimpleDebit',
    Icon: 'IconCreditCard',
  },
  [METHODS.RIPSA_CREDIT]: {
    section: 'ripsaButtonSimpleCredit',
    label: 'PaymentWorkflow:ripsaButtonSimpleCredit',
    Icon: 'IconCreditCard',
  },
  [METHODS.RIPSA_QR]: {
    section: 'ripsaQrTransfer',
    label: 'PaymentWorkflow:ripsaQrTransfer',
    Icon: 'IconQrcode',
  },
  [METHODS.GALICIA]: {
    section: 'galicia',
    label: 'PaymentWorkflow:galicia',
    Icon: 'asset-PaymentWorkflow-galicia',
  },
  [METHODS.MACRO]: {
    section: 'macro',
    label: UtilityConfiguration.payment.parameters.showMethodAsGeneric
      ? 'AdvanceDeposit:pay'
      : 'AdvanceDeposit:macro',
    Icon: 'IconCreditCardPay',
  },
}

/** How a method is set up; most have nothing to set. */
export const methodSettings = (): Partial<Record<string, MethodSettings>> => ({
  ...UtilityConfiguration.paymentWorkflow.parameters.paymentMethods,
})

/**
 * Only the part of the flow data that decides on the methods, so a caller needs no complete flow.
 */
type Flow = Pick<PaymentFlowData, 'amount' | 'debts' | 'payableByInterbanking'>

/** A voucher pays all that is chosen, or nothing of it. */
const isPayableByInterbanking = ({ debts, payableByInterbanking }: Flow) =>
  debts
    ? debts.every(({ payable_by_interbanking }) => payable_by_interbanking)
    : payableByInterbanking === true

/**
 * Starts from the configured keys and narrows them twice: isOffered looks at the key, the account
 * and the flow, then isWithinLimit looks at the settings merged into the option. The result keeps
 * the configured order and may be empty, which the caller has to handle.
 */
export function getPaymentMethods(
  accountMethods: readonly AccountPaymentMethod[],
  flow: Flow,
): PaymentMethodOption[] {
  const { externalPaymentMethods, paymentMethods } = UtilityConfiguration.payment.parameters
  // A flow without an amount counts as 0, which any cap of zero or more lets through.
  const { amount = 0, debts } = flow
  const settings = methodSettings()
  // Stays undefined when the flow has no debts, which isWithinLimit tells apart from a total of 0.
  const total = debts && owedTotal(debts)

  // Reads catalogue[key] without a check, so it may be called only for keys that the catalogue
  // has; the filter below sees to that.
  const isOffered = (key: string) => {
    const origin = PAYMENT_ORIGIN_PAYMENT_WORKFLOW
    // Cards are offered if either way of taking them is there for this flow, in the app or on a
    // page.
    if (key === METHODS.CARD && !takesCards(origin) && !takesCardsOnPage(origin)) return false
    if (!isReachable(catalogue[key].section)) return false
    // With a list of debts each one must be payable by voucher: two that are and one that isn't
    // rule the method out. The flag of the flow itself counts only when there is no list.
    if (key === METHODS.INTERBANKING && !isPayableByInterbanking(flow)) return false
    // Without external methods the configuration alone decides, and what the account brings is not
    // looked at.
    if (!externalPaymentMethods.enabled) return true
    // From here on the account must name the method too; one that it doesn't list is not offered.
    const method = accountMethods.find(({ payment_method }) => payment_method === key)
    if (!method) return false
    const cap = method.payment_amount_cap
    // No cap means no limit, and the cap itself may still be paid: with a cap of 500 an amount of
    // 500 passes and 500.01 doesn't.
    return cap === null || cap === undefined || cap >= amount
  }
  // Stricter than the cap above: the total must stay below the limit. With a limit of 1000, a
  // total of 999.99 passes and 1000 doesn't. Without debts there is no total to compare, so a
  // method with an enabled limit drops out. Number also takes a limit that is set as text.
  const isWithinLimit = ({ maxLimitAmount }: MethodSettings) =>
    !maxLimitAmount?.enabled || (total !== undefined && total < Number(maxLimitAmount.maxLimit))

  // The hasOwn check comes first, so a configured key that the catalogue lacks is skipped instead
  // of failing in isOffered; it also keeps out names that objects inherit, such as toString. The
  // settings are spread before the other fields, so they can't replace id, name, label or Icon.
  // They are found by section and not by key.
  return paymentMethods
    .filter((key) => Object.hasOwn(catalogue, key) && isOffered(key))
    .map((key) => ({
      ...settings[catalogue[key].section],
      id: key,
      name: key,
      label: t(catalogue[key].label),
      Icon: catalogue[key].Icon,
    }))
    .filter(isWithinLimit)
}
