/** The form that all steps of a deposit share: how much, and how it is paid. */
import { getFormValues } from 'redux-form'

import { getAmountRules, readAmount, writeLimits } from '@app/components/payments/typedAmount'
import { t } from '@app/i18n'
import type { RootState } from '@app/store/types'
import { required } from '@common/validators'

export const ADVANCE_DEPOSIT_FORM = 'advanceDeposit'
export const ACCOUNT_DEPOSIT_FIELD = 'depositAmount'
export const ADVANCE_DEPOSIT_METHOD_FIELD = 'advanceDepositMethod'

export type DepositValues = { depositAmount?: string; advanceDepositMethod?: string }

const NO_VALUES: DepositValues = {}
const selectValues = getFormValues(ADVANCE_DEPOSIT_FORM)
export const selectDeposit = (state: RootState) =>
  (selectValues(state) as DepositValues | undefined) ?? NO_VALUES

export type Limits = { minimum_value?: number; maximum_value?: number }

/** Without limits of the backend any amount will do that there is. */
const NO_LIMITS = { minimum_value: 1, maximum_value: 99_999_999 }

export function getDepositRules(limits: Limits = {}) {
  const { maximum_value: maximum, minimum_value: minimum } = { ...NO_LIMITS, ...limits }
  const range = t('AdvanceDeposit:amountRange', writeLimits(minimum, maximum))
  const isInRange = (typed: unknown) => {
    const amount = readAmount(typed)
    return amount >= minimum && amount <= maximum ? undefined : range
  }
  return {
    normalize: getAmountRules(minimum, maximum).normalize,
    validate: [required(t('Forms:requiredField')), isInRange],
  }
}
