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

/** The power of ten of the leading digit. Read off the exponent: a quotient of logarithms gives 2 for 1000. */
export const digitCount = (value: number): number => Number(Math.abs(value).toExponential().split('e')[1])

export const decimalDigitCount = (value: number): number => String(value).split('.')[1]?.length ?? 0

const MAGNITUDES = ['', 'm', 'M', 'MM']

const roundHalfAwayFromZero = (value: number, decimals: number) =>
  Math.sign(value) * Number(`${Math.round(Number(`${Math.abs(value)}e${decimals}`))}e-${decimals}`)

/**
 * A number short enough for the label of a chart: 1500 reads 2m, or 1,5m with three characters.
 * `maxChars` shortens the decimals only; the whole part always stays complete.
 */
export function compressNumber(value: number, maxChars = 0, wholeOnly = false): string | number {
  if (value === 0) return '0'
  if (!Number.isFinite(value)) return ''
  if (Math.abs(value) < 1) return value

  const group = Math.min(Math.floor(digitCount(value) / 3), MAGNITUDES.length - 1)
  const scaled = value / 1000 ** group
  const suffix = MAGNITUDES[group]
  if (wholeOnly) return `${Math.floor(scaled)}${suffix}`

  const rounded = roundHalfAwayFromZero(scaled, Math.min(maxChars, decimalDigitCount(scaled)))
  const [whole, decimals = ''] = String(rounded).split('.')
  const kept = decimals.slice(0, Math.max(maxChars - whole.length, 0))
  return `${whole}${kept && `,${kept}`}${suffix}`
}
