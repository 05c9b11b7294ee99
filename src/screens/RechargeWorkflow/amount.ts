/** The amount of a recharge, as it is typed and as it is sent. */
import { getFormValues } from 'redux-form'

import type { CardFormValues } from '@app/components/payments/steps/form'
import { t } from '@app/i18n'
import type { RootState } from '@app/store/types'
import { validateBetweenValues } from '@common/formFormatters'
import { normalizeAll, normalizeNumberWithDecimalsInput, numberMaxLength } from '@common/normalizers'
import { required } from '@common/validators'

/**
 * The name under which redux-form keeps the values in the store, so whoever reads or submits them
 * must use the same one.
 */
export const RECHARGE_FORM = 'rechargeForm'
export const RECHARGE_AMOUNT_FIELD = 'amount'

type RechargeValues = CardFormValues & { [RECHARGE_AMOUNT_FIELD]?: string }

/**
 * One shared object, so the selector returns the same reference while the form does not exist and
 * its subscribers do not render again for nothing.
 */
const NO_VALUES: RechargeValues = {}
const selectValues = getFormValues(RECHARGE_FORM)
export const selectRechargeForm = (state: RootState) =>
  (selectValues(state) as RechargeValues | undefined) ?? NO_VALUES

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

/**
 * The defaults replace only an undefined limit. Call it with stable limits and keep the result,
 * since each call builds new validators.
 */
export function getAmountRules(minimum = DEFAULT_MINIMUM, maximum = DEFAULT_MAXIMUM) {
  const limits = { minAmount: minimum, maxAmount: maximum }
  // Length of the whole part of the maximum: 5000 gives 4, and 1234.5 also gives 4 because the
  // decimals are cut first.
  const digits = String(Math.trunc(maximum)).length
  return {
    validate: [
      required(t('Forms:requiredField')),
      validateBetweenValues(minimum, maximum, t('PrepaidPayment:amountRange', limits)),
    ],
    normalize: normalizeAll([pointToComma, normalizeNumberWithDecimalsInput(), numberMaxLength(digits)]),
  }
}
