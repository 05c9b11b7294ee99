/*
 * Turns a stored payment method into the icon, masked number and type text of its card, reading
 * the attributes through textOf because their values may be of different kinds.
 */
import { t } from '@app/i18n'
import type { StoredPaymentMethod } from '@app/services/orderService'

const CARD = 'tarjeta'
const ACCOUNT = 'cuenta'

/**
 * The keys must equal card_type exactly, case included; another value leaves the card without an
 * icon.
 */
const CARD_ICON_MAPPER: Partial<Record<string, string>> = {
  Mastercard: 'BrandIconMasterCard',
  Visa: 'BrandIconVisa',
  AmericanExpress: 'BrandIconAmex',
  Diners: 'BrandIconDiners',
  Magna: 'BrandIconMagna',
  Redcompra: 'BrandIconRedcompra',
  BancoEstado: 'BrandIconBancoEstado',
}

/**
 * Anything but a string or a number, such as undefined, becomes an empty string, so the slice
 * calls can't throw.
 */
const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

/** A stored card or account, by no more than the end of its number. */
export function getData({ attributes = {}, type }: StoredPaymentMethod): {
  icon?: string
  number?: string
  type?: string
} {
  if (type === CARD) {
    const cardType = textOf(attributes.card_type)
    // Keeps four characters at most: 12345678 gives 5678, and 123 stays 123.
    const n = textOf(attributes.card_number).slice(-4)
    return {
      icon: CARD_ICON_MAPPER[cardType],
      number: t('Orders:gatewayCardNumberMask', { n }),
      type: cardType,
    }
  }
  if (type === ACCOUNT) {
    const n = textOf(attributes.account_number).slice(-4)
    return {
      icon: 'BrandIconBancoEstado',
      number: t('Orders:gatewayAccountNumberMask', { n }),
      type: textOf(attributes.account_type),
    }
  }
  return {}
}
