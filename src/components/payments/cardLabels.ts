/** How the app names cards. */
import { t } from '@app/i18n'
import {
  AMEX_CREDITO,
  MASTER_CREDITO,
  MASTER_DEBITO,
  VISA_CREDITO,
  VISA_DEBITO,
} from '@app/services/payments/constants'
import type { StoredCard } from '@app/services/payments/types'
import { withCapital } from '@common/text'

const storedCardLabels: Record<string, string> = {
  [VISA_DEBITO]: 'Visa Débito',
  [MASTER_DEBITO]: 'Mastercard Débito',
  [VISA_CREDITO]: 'Visa Crédito',
  [MASTER_CREDITO]: 'Mastercard Crédito',
  [AMEX_CREDITO]: 'AMEX Crédito',
}

const kinds: Record<string, string> = { credito: 'Crédito', debito: 'Débito' }
const nameWord = (word: string) => kinds[word] ?? withCapital(word)

/** A method without a name of its own is told by its words: "cabal_credito" is "Cabal Crédito". */
export const labelCardMapper = (method = ''): string =>
  Object.hasOwn(storedCardLabels, method)
    ? storedCardLabels[method]
    : method.split('_').map(nameWord).join(' ')

/** The text stands behind a name in some places and begins with a blank. */
export const describeLastDigits = ({ last_four_digits: lastFourDigits }: StoredCard): string | undefined =>
  lastFourDigits ? t('PaymentWorkflow:lastFourDigits', { lastFourDigits }).trim() : undefined

const icons: Record<string, string> = {
  visa: 'BrandIconVisa',
  visaelectron: 'BrandIconVisa',
  master: 'BrandIconMasterCard',
  mastercard: 'BrandIconMasterCard',
  amex: 'BrandIconAmex',
}

/** The name of the brand's drawing, by a card method or the brand of a number; other brands have none. */
export const iconCardMapper = (method = ''): string | undefined => {
  const [brand] = method.split('_')
  return Object.hasOwn(icons, brand) ? icons[brand] : undefined
}

/** American Express prints four digits. */
export const getSecurityCodeLength = (method = ''): number => (method === AMEX_CREDITO ? 4 : 3)
