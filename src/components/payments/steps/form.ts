/** The form of a flow that pays: its name comes from the flow, its values outlive the steps. */
import type { CardData, PaymentData, StoredCard } from '@app/services/payments/types'

export const REMEMBERED_CARD = 'rememberedCard'
/** Chosen in the place of a stored card. */
export const NEW_CARD = 'new_credit_card'
export const SECURITY_CODE_FIELD = 'securityCode'

export type ChosenCard = StoredCard | typeof NEW_CARD

export const isStoredCard = (card: unknown): card is StoredCard =>
  typeof card === 'object' && card !== null && 'token' in card

/** The fields of all steps that ask for a card. Only the form holds them, and only while the flow is open. */
export type CardFormValues = {
  rememberedCard?: ChosenCard | ''
  securityCode?: string
  credit_card?: CardData
  payment_method?: string
  store_card?: boolean
}

/**
 * The card that is chosen now. A card typed before a stored one was chosen must not be charged, nor the other way
 * round.
 */
export function getCardToPay({
  credit_card,
  payment_method,
  rememberedCard,
  securityCode,
  store_card,
}: CardFormValues): CardToPay | undefined {
  if (isStoredCard(rememberedCard)) {
    return { payment_method: rememberedCard.payment_method, rememberedCard, securityCode }
  }
  return credit_card?.number && payment_method ? { credit_card, payment_method, store_card } : undefined
}

export type CardToPay = Pick<
  PaymentData,
  'credit_card' | 'payment_method' | 'rememberedCard' | 'securityCode' | 'store_card'
>
