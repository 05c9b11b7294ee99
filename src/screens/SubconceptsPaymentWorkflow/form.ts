/** The form that the steps share: whether all of a debt is paid, and else which parts of it. */
import { formValueSelector } from 'redux-form'

import type { Debt, DebtSubconcept } from '@app/services/accountTypes'

export const DEBT_SUBCONCEPTS_PAYMENT_FORM = 'debtSubconceptPayment'
export const DEBT_PAYMENT_OPTION_FIELD = 'debtPaymentOption'
export const TOTAL_DEBT = 'totalDebtOption'
/** The choice of paying parts, and the field that holds them. */
export const SUBCONCEPTS = 'subconceptsOption'

export type SubconceptsValues = {
  debtPaymentOption?: typeof TOTAL_DEBT | typeof SUBCONCEPTS
  subconceptsOption?: Subconcept[]
}

export const selectValue = formValueSelector(DEBT_SUBCONCEPTS_PAYMENT_FORM)

/** A part of a debt, which is chosen and paid as debts are. */
export type Subconcept = Debt & { name: string }

/** What isn't said to be payable can't be chosen; a part without an account belongs to its debt's. */
export const toDebts = (subconcepts: readonly DebtSubconcept[], clientNumber: string): Subconcept[] =>
  subconcepts.map((subconcept) => ({
    ...subconcept,
    client_number: subconcept.client_number ?? clientNumber,
    payable: subconcept.payable === true,
  }))

/** Where the choice starts: with what must be paid, or with the only part there is. */
export const getInitialDebts = (subconcepts: readonly Subconcept[]): Subconcept[] =>
  subconcepts.filter(({ payable, required }) => required || (subconcepts.length === 1 && payable))
