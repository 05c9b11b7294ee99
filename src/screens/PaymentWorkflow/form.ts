/** The form that all steps of a payment share. */
import { formValueSelector } from 'redux-form'

import type { BalanceToPay } from '@app/components/payments/balances/options'
import type { CardFormValues } from '@app/components/payments/steps/form'
import type { Debt } from '@app/services/accountTypes'

export const PAYMENT_FLOW_FORM = 'PAYMENT_WORKFLOW'
/**
 * DEBTS, BALANCE_TO_PAY and PAYMENT_SELECTION_FIELD must spell keys of PaymentFormValues:
 * redux-form finds a field by its string, so a misspelt name reads undefined without a type error.
 */
export const DEBTS = 'debts'
export const BALANCE_TO_PAY = 'balanceToPay'
export const PAYMENT_SELECTION_FIELD = 'paymentSelection'

export type PaymentFormValues = CardFormValues & {
  balanceToPay?: BalanceToPay
  debts?: Debt[]
  payerCuit?: string
  paymentSelection?: string
}

export const selectFormValue = formValueSelector(PAYMENT_FLOW_FORM)
