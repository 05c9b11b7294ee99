/** Which brand a card number belongs to, and whether it can be a number of that brand. */
import {
  cabalRegex,
  creditCardsDefaultFormat,
  hipercardPatternsRegex,
  maestroPatternsRegex,
  naranjaRegex,
  visaElectronRegex,
} from './patterns'

export const cards = {
  VISA: 'visa',
  VISA_ELECTRON: 'visaelectron',
  HIPERCARD: 'hipercard',
  MAESTRO: 'maestro',
  CABAL: 'cabal',
  NARANJA: 'naranja',
} as const

export type CardRule = {
  type: string
  /** Matches the leading digits. */
  pattern: RegExp
  /** Groups the digits for display. */
  format: RegExp
  length: number[]
  cvcLength: number[]
  /** Whether the last digit is a check digit over the others. */
  luhn: boolean
}

const rule = (type: string, pattern: RegExp, more: Partial<CardRule> = {}): CardRule => ({
  type,
  pattern,
  format: creditCardsDefaultFormat,
  length: [16],
  cvcLength: [3],
  luhn: true,
  ...more,
})

export const cabalRulesDefinition = rule(cards.CABAL, cabalRegex)
export const naranjaRulesDefinition = rule(cards.NARANJA, naranjaRegex)

/** The first rule whose pattern matches names the brand, so narrow patterns stand before wide ones. */
export const cardTable: CardRule[] = [
  rule('amex', /^3[47]/, { format: /(\d{1,4})(\d{1,6})?(\d{1,5})?/, length: [15], cvcLength: [3, 4] }),
  rule('dinersclub', /^(?:36|38|30[0-5])/, { format: /(\d{1,4})(\d{1,6})?(\d{1,4})?/, length: [14, 16] }),
  rule('discover', /^(?:6011|65(?!0272)|64[4-9])/),
  rule('jcb', /^35/),
  rule('mastercard', /^(?:5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/),
  rule(cards.VISA, /^4/, { length: [13, 16, 19] }),
  rule(cards.VISA_ELECTRON, visaElectronRegex),
  rule(cards.MAESTRO, maestroPatternsRegex, { length: [12, 13, 14, 15, 16, 17, 18, 19] }),
  rule(cards.HIPERCARD, hipercardPatternsRegex, { length: [14, 15, 16, 17, 18, 19] }),
]

/**
 * Puts the region's cards in their place at the end of a table: the two local brands first, since their
 * numbers also match wider patterns, and Visa last, behind Visa Electron.
 */
export function fixCreditCardsPatterns(table: CardRule[]): void {
  const take = (type: string): CardRule[] => {
    const index = table.findIndex((entry) => entry.type === type)
    return index < 0 ? [] : table.splice(index, 1)
  }
  const withPattern = (type: string, pattern: RegExp) => take(type).map((entry) => ({ ...entry, pattern }))
  const orElse = (held: CardRule[], missing: CardRule) => (held.length > 0 ? held : [missing])

  table.push(
    ...orElse(take(cards.CABAL), cabalRulesDefinition),
    ...orElse(take(cards.NARANJA), naranjaRulesDefinition),
    ...withPattern(cards.MAESTRO, maestroPatternsRegex),
    ...withPattern(cards.VISA_ELECTRON, visaElectronRegex),
    ...withPattern(cards.HIPERCARD, hipercardPatternsRegex),
    ...take(cards.VISA),
  )
}

const digitsOf = (number: unknown) => String(number ?? '').replace(/[\s-]/g, '')

function ruleOf(digits: string): CardRule | undefined {
  fixCreditCardsPatterns(cardTable)
  return cardTable.find((entry) => entry.pattern.test(digits))
}

/** The brand of a card number, as soon as its first digits tell. */
export const getIssuer = (number: unknown): string | undefined =>
  ruleOf(digitsOf(number).replace(/\D/g, ''))?.type

function meetsLuhn(digits: string): boolean {
  const sum = Array.from(digits)
    .reverse()
    .map((digit, index) => Number(digit) * (index % 2 === 0 ? 1 : 2))
    .reduce((total, value) => total + (value > 9 ? value - 9 : value), 0)
  return sum % 10 === 0
}

/** Whether the number has the length and the check digit of its brand. */
export function isValidCardNumber(number: unknown): boolean {
  const digits = digitsOf(number)
  const found = /^\d+$/.test(digits) ? ruleOf(digits) : undefined
  return !!found && found.length.includes(digits.length) && (!found.luhn || meetsLuhn(digits))
}

/** Whether a security code has as many digits as the card's brand prints. */
export function hasWholeCode(number: unknown, code: unknown): boolean {
  const found = ruleOf(digitsOf(number))
  return !found || found.cvcLength.includes(String(code ?? '').length)
}
