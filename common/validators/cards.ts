import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

import { cards, getIssuer, isValidCardNumber } from '../cards'
import { DefaultMessages } from '../errors'
import { onlyNumbers } from '../normalizers'
import { check, composite, isUnset, partsOf, strictCheck, type Validator } from './types'

dayjs.extend(customParseFormat)

/** Naranja issues numbers of its own kind, so they pass whatever their length and check digit. */
export const validateCreditCard = (errorMessage: string): Validator =>
  strictCheck((value) => getIssuer(value) === cards.NARANJA || isValidCardNumber(value), errorMessage)

/** By its first six digits, however the number is spaced. */
const isBlocked = (number: unknown, invalidBins: readonly string[]) =>
  invalidBins.includes(onlyNumbers(String(number ?? '')).slice(0, 6))

export const validateInvalidBins = (invalidBins: readonly string[], errorMessage: string): Validator =>
  check((value) => !isBlocked(value, invalidBins), errorMessage)

/** A card is good to the end of its expiry month. */
function isExpiryAhead(year: unknown, month: unknown): boolean {
  const written = `${year}${month}`
  const date = dayjs(written, 'YYYYMM', true)
  return written.length === 6 && date.isValid() && dayjs().isBefore(date.add(1, 'month'))
}

export type CardMessages = Partial<Record<keyof typeof DefaultMessages | 'disabledCardNumber', string>>

/** Checks a whole card form. `childKeys` names its number, holder, security code, month and year, in this order. */
export const validateAnimatedCreditCard =
  (
    errorMessages: CardMessages = {},
    childKeys: readonly string[] = [],
    invalidBins?: readonly string[],
  ): Validator =>
  (value) => {
    const parts = partsOf(value)
    const [number, holder, securityCode, month, year] = childKeys.map((key) => parts[key])
    const say = (key: keyof typeof DefaultMessages) => errorMessages[key] ?? DefaultMessages[key]
    const messages: Record<string, string> = {}

    if (isUnset(number)) messages.cardNumber = say('cardNumberRequired')
    else if (getIssuer(number) !== cards.MAESTRO && !isValidCardNumber(number))
      messages.cardNumber = say('invalidCardNumber')
    if (invalidBins && isBlocked(number, invalidBins))
      messages.cardNumber = errorMessages.disabledCardNumber ?? DefaultMessages.invalidCardNumber

    if (isUnset(holder)) messages.holderName = say('holderNameRequired')

    if (isUnset(month) || isUnset(year)) messages.expires = say('expiresRequired')
    else if (!isExpiryAhead(year, month)) messages.expires = say('invalidExpires')

    if (isUnset(securityCode)) messages.securityCode = say('securityCodeRequired')
    return composite(messages)
  }
