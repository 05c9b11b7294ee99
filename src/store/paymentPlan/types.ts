import type {
  Feasibility,
  InstallmentOffer,
  InstallmentOptions,
  PaymentPlan,
  PlanConfirmation,
} from '@app/services/paymentPlansService'
import type { SelectedDebt } from '@app/services/payments/types'
import type { ErrorValue } from '@common/errors'

import { createActions } from '../slices'

export const primaryNames = [
  'GET_PAYMENT_PLANS',
  'GET_PAYMENT_PLAN',
  'CREATE_PAYMENT_PLAN',
  'UPDATE_PAYMENT_PLAN',
  'GET_CLIENT_DEBT_INFO',
  'GET_INSTALLMENTS_BY_DEBTS',
  'CONFIRM_PAYMENT_PLAN',
  'CANCEL_PAYMENT_PLAN',
  'GET_PAYMENT_PLAN_COUPON',
] as const

export const actions = createActions('@@PAYMENTPLANS', primaryNames, [
  'CLEAN_CURRENT_PAYMENT_PLAN_CONTEXT',
  'SET_NEW_PAYMENT_PLAN_DATA',
  'CLEAN_NEW_PAYMENT_PLAN_DATA',
  'SET_PAYMENT_PLAN_CURRENT_STEP',
  'CLEAN_PAYMENTS_PLAN',
  'SET_DOWN_PAYMENT_PERCENTAGE',
  'SET_CURRENT_PAYMENT_PLAN',
  'CLEAN_CLIENT_DEBT_INFO',
])

/** An offer as the customer picked it. */
export type ChosenInstallments = InstallmentOffer & {
  initialAmount?: number
  interest?: boolean
  label?: string
}

/** A number of installments that isn't among the offers on display. */
export type CustomInstallment = { installments: number; total_amount?: number; interest?: boolean }

/** What the customer has chosen on the way to a plan. */
export type NewPaymentPlanData = {
  client_number?: string
  document_number?: string
  document_type?: string
  gender?: string
  conceptDebtSelection?: SelectedDebt[] | null
  downPaymentSelection?: null
  installmentsSelection?: ChosenInstallments | { custom: true } | null
  customInstallment?: CustomInstallment | null
  termsAndConditions?: boolean | null
  payment_method?: string | null
}

type PlanError = (ErrorValue & { clientNumber?: string }) | null

export type PaymentPlanState = {
  paymentPlans: PaymentPlan[]
  paymentPlansLoading: boolean
  paymentPlansError: PlanError
  /** Looked at or being made; without a `payment_plan_id` there is none. */
  currentPaymentPlan: Partial<PaymentPlan>
  currentPaymentPlanLoading: boolean
  currentPaymentPlanError: PlanError
  clientDebtInfo: Feasibility
  clientDebtInfoLoading: boolean
  /** Why the account may not open a plan. */
  clientDebtInfoError: string | null
  installmentOptions: InstallmentOptions
  installmentOptionsLoading: boolean
  installmentOptionsError: PlanError
  confirmPaymentPlan: PlanConfirmation & { clientNumber?: string }
  confirmPaymentPlanLoading: boolean
  confirmPaymentPlanError: PlanError
  cancelPaymentPlan: object
  cancelPaymentPlanLoading: boolean
  cancelPaymentPlanError: PlanError
  /** The client number of the last download. */
  paymentPlanCoupon?: string
  paymentPlanCouponLoading?: boolean
  paymentPlanCouponError?: { error: string; clientNumber: string } | null
  /** Position in the workflow, counted from 1. */
  currentStep: number
  newPaymentPlanData: NewPaymentPlanData | null
  downPaymentPercentage: number | null
}
