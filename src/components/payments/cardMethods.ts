/** The cards that customers can pay with, as the card forms offer them. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import {
  AMEX_CREDITO,
  CABAL_CREDITO,
  DINERS_CREDITO,
  FIRST_DATA_PAYMENT_METHODS,
  MAESTRO_DEBITO,
  MASTER_CREDITO,
  MASTER_DEBITO,
  NARANJA_CREDITO,
  NATIVA_CREDITO,
  PAYMENT_DECIDIR,
  PAYMENT_FIRSTDATA,
  PAYMENT_MERCADO_PAGO,
  PAYMENT_ORIGIN_PAYMENT_WORKFLOW,
  PAYMENT_ORIGIN_RECHARGE_WORKFLOW,
  VISA_CREDITO,
  VISA_DEBITO,
} from '@app/services/payments/constants'

import { labelCardMapper } from './cardLabels'

export type CardPaymentMethod = {
  id: number
  label?: string
  name: string
  value: string
  /** The name of the brand's drawing. */
  icon?: string
}

export type OrderedCardPaymentMethod = Partial<CardPaymentMethod> & { order: number }

const VISA = 'BrandIconVisa'
const MASTERCARD = 'BrandIconMasterCard'
const AMEX = 'BrandIconAmex'

type Row = { value: string; text: string; icon?: string; hasPromo?: boolean }

const rows: readonly Row[] = [
  { value: VISA_DEBITO, text: 'Tarjeta de débito VISA', icon: VISA, hasPromo: true },
  { value: MASTER_DEBITO, text: 'Tarjeta de débito Mastercard', icon: MASTERCARD, hasPromo: true },
  { value: VISA_CREDITO, text: 'Tarjeta de crédito VISA', icon: VISA },
  { value: MASTER_CREDITO, text: 'Tarjeta de crédito Mastercard', icon: MASTERCARD },
  { value: MAESTRO_DEBITO, text: 'Tarjeta de débito Maestro' },
  { value: AMEX_CREDITO, text: 'Tarjeta de crédito AMEX', icon: AMEX },
  { value: NARANJA_CREDITO, text: 'Tarjeta de crédito Naranja' },
  { value: CABAL_CREDITO, text: 'Tarjeta de crédito Cabal' },
  { value: DINERS_CREDITO, text: 'Tarjeta de crédito Diners' },
]

export const ALL_CARD_PAYMENT_METHODS = (promo: boolean): CardPaymentMethod[] => [
  ...rows.map(({ hasPromo, icon, text, value }, index) => {
    const label = promo && hasPromo ? `${text}\n${t('Payment:paymentPromo')}` : text
    return { id: index + 1, label, name: label, value, icon }
  }),
  { id: 10, name: 'Nativa', value: NATIVA_CREDITO },
]

/** The methods that the tenant takes, in its order. */
export const CARD_PAYMENT_METHODS = (
  promo: boolean,
  values: readonly string[],
): OrderedCardPaymentMethod[] => {
  const methods = ALL_CARD_PAYMENT_METHODS(promo)
  return values.map((value, order) => ({ ...methods.find((method) => method.value === value), order }))
}

const {
  firstDataAmericanExpressCredit,
  firstDataCabalCredit,
  firstDataCabalDebit,
  firstDataMaestroDebit,
  firstDataMasterCardCredit,
  firstDataVisaCredit,
  firstDataVisaDebit,
} = FIRST_DATA_PAYMENT_METHODS

const firstDataRows: readonly Row[] = [
  { value: VISA_DEBITO, text: firstDataVisaDebit.name, icon: VISA, hasPromo: true },
  { value: MASTER_DEBITO, text: firstDataMaestroDebit.name, icon: MASTERCARD, hasPromo: true },
  { value: VISA_CREDITO, text: firstDataVisaCredit.name, icon: VISA },
  { value: MASTER_CREDITO, text: firstDataMasterCardCredit.name, icon: MASTERCARD },
  { value: AMEX_CREDITO, text: firstDataAmericanExpressCredit.name, icon: AMEX },
  { value: 'cabal_debito', text: firstDataCabalDebit.name, hasPromo: true },
  { value: CABAL_CREDITO, text: firstDataCabalCredit.name },
]

/** The cards that each gateway takes; other gateways ask for cards on pages of their own. */
export const paymentMethods = (
  promo: boolean,
): Partial<Record<string, readonly OrderedCardPaymentMethod[]>> => ({
  [PAYMENT_DECIDIR]: CARD_PAYMENT_METHODS(promo, UtilityConfiguration.payment.parameters.cardPaymentMethods),
  [PAYMENT_FIRSTDATA]: firstDataRows.map(({ hasPromo, icon, text, value }, index) => ({
    id: index + 1,
    label: text,
    name: promo && hasPromo ? text + t('Payment:paymentPromo') : text,
    value,
    icon,
    order: index + 1,
  })),
})

/** The flows that ask for a card by themselves, as the tenant's configuration names them. */
export type CardOrigin = keyof typeof UtilityConfiguration.payment.parameters.paymentGateways

const gatewayOf = (originFlow: CardOrigin) =>
  UtilityConfiguration.payment.parameters.paymentGateways[originFlow] ?? ''

/** Whether the app itself asks for the card in a flow; other gateways do it on pages of their own. */
export const takesCards = (originFlow: CardOrigin) =>
  paymentMethods(false)[gatewayOf(originFlow)] !== undefined

/** Whether the gateway of a flow asks for the card on its own page. */
export const takesCardsOnPage = (originFlow: CardOrigin) => gatewayOf(originFlow) === PAYMENT_MERCADO_PAGO

/** Cards are remembered by the gateway that charges them, and one alone does. */
export const keepsCards = (originFlow: CardOrigin) => gatewayOf(originFlow) === PAYMENT_DECIDIR

/** Prepaid meters are charged by a card that the app has stored, or asks for. */
export const canPayRecharges = () =>
  UtilityConfiguration.payment.parameters.canRememberCards.enabled ||
  keepsCards(PAYMENT_ORIGIN_RECHARGE_WORKFLOW)

/** The name under which a card was offered, else the one that stored cards have. */
export const nameCardMethod = (method: string): string =>
  paymentMethods(false)[gatewayOf(PAYMENT_ORIGIN_PAYMENT_WORKFLOW)]?.find(({ value }) => value === method)
    ?.name ?? labelCardMapper(method)

type Caps = { maxCreditPaymentAmount?: number; maxDebitPaymentAmount?: number }

/** As soon as one kind of card has a limit, the other one is taken only within a limit of its own. */
const mayPay = (value: string, amount: number, { maxCreditPaymentAmount, maxDebitPaymentAmount }: Caps) => {
  if (!maxCreditPaymentAmount && !maxDebitPaymentAmount) return true
  const cap = value.includes('credito') ? maxCreditPaymentAmount : maxDebitPaymentAmount
  return Boolean(cap) && Number(cap) >= amount
}

type Payment = Caps & { amount: number; originFlow: CardOrigin; paymentPromo?: boolean }

/** The cards that may pay an amount in a flow. */
export function getValidCardTypes({ amount, originFlow, paymentPromo = false, ...caps }: Payment) {
  return (paymentMethods(paymentPromo)[gatewayOf(originFlow)] ?? []).flatMap(
    ({ icon, id, name = '', value }) =>
      value && mayPay(value, amount, caps) ? [{ id, icon, name, value }] : [],
  )
}
