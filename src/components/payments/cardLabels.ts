/** How the app names cards. */
import {
  AMEX_CREDITO,
  MASTER_CREDITO,
  MASTER_DEBITO,
  VISA_CREDITO,
  VISA_DEBITO,
} from '@app/services/payments/constants'

const storedCardLabels: Record<string, string> = {
  [VISA_DEBITO]: 'Visa Débito',
  [MASTER_DEBITO]: 'Mastercard Débito',
  [VISA_CREDITO]: 'Visa Crédito',
  [MASTER_CREDITO]: 'Mastercard Crédito',
  [AMEX_CREDITO]: 'AMEX Crédito',
}

const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1)

/** A method without a name of its own is told by its words: "cabal_credito" is "Cabal Credito". */
export const labelCardMapper = (method = ''): string =>
  Object.hasOwn(storedCardLabels, method)
    ? storedCardLabels[method]
    : method.split('_').map(capitalize).join(' ')

const icons: Record<string, string> = {
  visa: 'BrandIconVisa',
  master: 'BrandIconMasterCard',
  amex: 'BrandIconAmex',
}

/** The name of the brand's drawing; other brands have none. */
export const iconCardMapper = (method = ''): string | undefined => {
  const [brand] = method.split('_')
  return Object.hasOwn(icons, brand) ? icons[brand] : undefined
}

/** American Express prints four digits. */
export const getSecurityCodeLength = (method = ''): number => (method === AMEX_CREDITO ? 4 : 3)
