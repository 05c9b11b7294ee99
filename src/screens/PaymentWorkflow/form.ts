/** The form that all steps of a payment share. */
import type { ReactNode } from 'react'
import { formValueSelector, reduxForm } from 'redux-form'

import type { Debt } from '@app/services/accountTypes'
import type { StoredCard } from '@app/services/payments/types'

export const PAYMENT_FLOW_FORM = 'PAYMENT_WORKFLOW'
export const DEBTS = 'debts'
export const PAYMENT_SELECTION_FIELD = 'paymentSelection'
export const REMEMBERED_CARD = 'rememberedCard'
/** Chosen in the place of a stored card. */
export const NEW_CARD = 'new_credit_card'

export type PaymentFormValues = {
  debts?: Debt[]
  paymentSelection?: string
  rememberedCard?: StoredCard | typeof NEW_CARD
  securityCode?: string
}

export const selectFormValue = formValueSelector(PAYMENT_FLOW_FORM)

export const isStoredCard = (card: unknown): card is StoredCard => typeof card === 'object' && card !== null

/** Holds a step's fields; the workflow's own button submits it. */
export const StepForm = reduxForm<PaymentFormValues, { children: ReactNode }>({
  form: PAYMENT_FLOW_FORM,
  destroyOnUnmount: false,
})(({ children }) => children)
