/** What the steps of a payment plan share with the screen that walks them. */
import type { ComponentType, ReactElement } from 'react'

import type { CardFormValues } from '@app/components/payments/steps/form'
import type { AppNavigation } from '@app/navigation/params'
import type { InitialPaymentOption } from '@app/services/paymentPlansService'
import type { PaymentItem } from '@app/services/payments/types'
import type { NewPaymentPlanData } from '@app/store/paymentPlan/types'
import type { AppThunk } from '@app/store/types'

/** The form of every step but the payment's own. */
export const NEW_PAYMENT_PLAN = 'NEW_PAYMENT_PLAN'

export const PAYMENT_PLAN_WORKFLOW_STEPS = {
  conceptDebt: 1,
  downPayment: 2,
  installment: 3,
  paymentPlanDetail: 4,
  payment_method: 5,
  payment: 6,
  outsidePayment: 7,
  paymentPlanFinalDetail: 8,
} as const

export type StepId = (typeof PAYMENT_PLAN_WORKFLOW_STEPS)[keyof typeof PAYMENT_PLAN_WORKFLOW_STEPS]

export type PlanFormValues = Pick<
  NewPaymentPlanData,
  'conceptDebtSelection' | 'customInstallment' | 'installmentsSelection' | 'termsAndConditions'
> &
  CardFormValues & { downPayment?: number | '' }

/** To the named step, else to the one after the current one. */
export type GoToStep = (id?: StepId) => void

export type PlanStepProps = {
  accountId?: number
  /** The down payment. */
  amount: number
  clientNumber: string
  /** The down payment as the gateway's one item. */
  debts?: readonly PaymentItem[]
  goToNextStep: GoToStep
  goToPrevStep: () => void
  initialPaymentOptions: readonly InitialPaymentOption[]
  loading: boolean
  maxDownPayment?: number | null
  minDownPayment?: number | null
  navigateBack: () => void
  onSubmit: (values?: object) => void
}

export type SubmitContext = {
  accountId?: number
  clientNumber: string
  goToNextStep: GoToStep
  /** The customer is still on the plan's screen. */
  isOpen: () => boolean
  navigation: AppNavigation
}

export type PlanSubmit = (values: PlanFormValues, context: SubmitContext) => AppThunk<void | Promise<void>>

export type PlanStep = {
  id: StepId
  Component: ComponentType<PlanStepProps>
  enabled?: boolean
  title?: string | ReactElement
  subtitle?: string
  onSubmit?: PlanSubmit
  nextLabel?: string
  confirmationStep?: boolean
  /** It ends the flow by itself: it has no buttons. */
  finalStep?: boolean
  /** Pays, in the form that payments share; whatever follows is paid. */
  paymentStep?: boolean
  /** A gateway's own page, as high as the screen. */
  isPage?: boolean
  hidePreviousButton?: boolean
  hideHeader?: boolean
  showTitleAlways?: boolean
  /** What the way back from the step forgets. */
  cleanValue?: NewPaymentPlanData
}
