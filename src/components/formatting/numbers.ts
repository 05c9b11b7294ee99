/** How amounts and quantities become text: the pattern, and the rules for zero, negative and missing values. */
import { UtilityConfiguration } from '@app/config'
import { numberFormatter } from '@app/i18n/numbers'

/** What counts as "no value" here. The functions hand it back as it came, so that callers can tell it apart. */
type Empty = 0 | '' | false | null | undefined
export type NumberInput = number | string | Empty

const AMOUNT_PATTERN = UtilityConfiguration.base.parameters.formatter.amount

/** From here on the formatter sees an exponent instead of digits and writes no number. */
const LARGEST_WRITTEN = 1e21

const isEmpty = (value: NumberInput): value is Empty => !value

const toNumber = (value: unknown) => (typeof value === 'number' ? value : parseFloat(String(value)))

/** False for what is no number, too. */
export const isWritable = (value: number) => Math.abs(value) < LARGEST_WRITTEN

const write = (value: number, pattern: string): string => numberFormatter(value).format(pattern)

export function shouldFormatMoney(value: NumberInput, showZero = false, showNegative = false): boolean {
  const amount = toNumber(value)
  if (!isWritable(amount)) return false
  if (amount === 0) return showZero
  return amount > 0 || showNegative
}

/** An amount of money, or false where the screen should show none. */
export const formatMoney = (value: NumberInput, showZero = false, showNegative = false): string | false =>
  shouldFormatMoney(value, showZero, showNegative) && write(toNumber(value), AMOUNT_PATTERN)

/** Text that is no number stands for itself; a number that can't be written stands for nothing. */
const writeOr = (value: Exclude<NumberInput, Empty>, toText: (number: number) => string): string => {
  const number = toNumber(value)
  if (isWritable(number)) return toText(number)
  return typeof value === 'number' ? '' : value
}

export const formatAmount = (pattern: string, value: NumberInput): string | Empty =>
  isEmpty(value) ? value : writeOr(value, (number) => write(number, pattern))

export const formatMoneyNoZeros = (value: NumberInput) => formatAmount('$0,0', value)
export const formatNumber = (value: NumberInput) => formatAmount('0,0.[00]', value)
export const formatNumberNoDecimals = (value: NumberInput) => formatAmount('0,0', value)
export const formatFloat = (value: NumberInput) => formatAmount('0,0.00', value)
export const formatPercentage = (value: NumberInput): string | Empty =>
  isEmpty(value) ? value : writeOr(value, () => `${value}%`)

/** A label draws nothing for the number 0; where a zero is to be read, it has to be text. */
export const asLabel = (formatted: string | Empty): string => (formatted === 0 ? '0' : formatted || '')
