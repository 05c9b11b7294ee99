/*
 * Builds the validators of the card field: that it is filled in, that the card is acceptable, and
 * that its security code is whole.
 */
import { t } from '@app/i18n'
import type { CardData } from '@app/services/payments/types'
import { hasWholeCode } from '@common/cards'
import { required, type Validator, validateAnimatedCreditCard } from '@common/validators'
import { CARD_KEYS } from '@forms/values'

/** The bank would refuse it, after the customer has confirmed the payment. */
const checkCode: Validator = (value) => {
  const { cvc, number } = value as CardData
  // The whole card is one field, so the message is written as JSON under securityCode to say which
  // input it belongs to.
  return hasWholeCode(number, cvc) ? undefined : JSON.stringify({ securityCode: t('Forms:wrongField') })
}

export const getCardChecks = (invalidBins: readonly string[] = []): Validator[] => [
  required(t('Forms:mandatory')),
  validateAnimatedCreditCard(
    { disabledCardNumber: t('Payment:notAllowedBinsError') },
    CARD_KEYS,
    invalidBins,
  ),
  checkCode,
]
