/** The cards that customers can pay with, as the card forms offer them. */
import { t } from '@app/i18n'
import {
  AMEX_CREDITO,
  CABAL_CREDITO,
  DINERS_CREDITO,
  MAESTRO_DEBITO,
  MASTER_CREDITO,
  MASTER_DEBITO,
  NARANJA_CREDITO,
  NATIVA_CREDITO,
  VISA_CREDITO,
  VISA_DEBITO,
} from '@app/services/payments/constants'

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
