/** An amount that the customer types, between the limits of the tenant. */
import { asLabel, formatNumber } from '@app/components/formatting'
import { t } from '@app/i18n'
import { normalizeAll, normalizeNumberWithDecimalsInput } from '@common/normalizers'
import { required } from '@common/validators'

const DEFAULT_MINIMUM = 50
const DEFAULT_MAXIMUM = 5000

/** "120,50" is 120.5: the keyboard writes a comma, requests carry a number. */
export const readAmount = (typed: unknown): number =>
  Number.parseFloat(
    String(typed ?? '')
      .replaceAll('.', '')
      .replace(',', '.'),
  ) || 0

/** Some keyboards have only the point. */
const pointToComma = (value: string) => value.replace('.', ',')

/** At most so many digits before the comma; cents have their own limit. */
const maxWholeDigits = (length: number) => (value: string) => {
  const [whole, ...cents] = value.split(',')
  return [whole.slice(0, length), ...cents].join(',')
}

/** The limits of an amount, as texts name them. */
export const writeLimits = (minimum?: number, maximum?: number) => ({
  minAmount: asLabel(formatNumber(minimum)),
  maxAmount: asLabel(formatNumber(maximum)),
})

export function getAmountRules(minimum = DEFAULT_MINIMUM, maximum = DEFAULT_MAXIMUM) {
  const digits = String(Math.trunc(maximum)).length
  return {
    validate: [
      required(t('Forms:requiredField')),
      (typed: unknown) => {
        const amount = readAmount(typed)
        return amount >= minimum && amount <= maximum
          ? undefined
          : t('PrepaidPayment:amountRange', writeLimits(minimum, maximum))
      },
    ],
    normalize: normalizeAll([pointToComma, normalizeNumberWithDecimalsInput(), maxWholeDigits(digits)]),
  }
}
