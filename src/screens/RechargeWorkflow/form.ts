/** The form of a recharge. */
import { getFormValues } from 'redux-form'

import type { CardFormValues } from '@app/components/payments/steps/form'
import type { RootState } from '@app/store/types'

export const RECHARGE_FORM = 'rechargeForm'
export const RECHARGE_AMOUNT_FIELD = 'amount'

type RechargeValues = CardFormValues & { [RECHARGE_AMOUNT_FIELD]?: string }

/**
 * Must be a constant: a new object per call would look like a change to each subscriber.
 */
const NO_VALUES: RechargeValues = {}
/**
 * The selector is built once. It yields undefined before the form is initialized and after it is
 * destroyed.
 */
const selectValues = getFormValues(RECHARGE_FORM)
export const selectRechargeForm = (state: RootState) =>
  (selectValues(state) as RechargeValues | undefined) ?? NO_VALUES
