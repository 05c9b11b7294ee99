/** What the steps of a payment share with the screen that walks them. */
import type { ComponentType, ReactElement } from 'react'

import type { CardToPay } from '@app/components/payments/steps/form'
import type { FlowIds } from '@app/components/payments/trackers'
import type { AppNavigation } from '@app/navigation/params'
import type { PaymentFlowData } from '@app/store/payment/types'
import type { AppThunk } from '@app/store/types'

import type { PaymentFormValues } from './form'

export type StepMove = {
  /** Off for steps that pass themselves by: they don't count and the way back leaves them out. */
  updateTitleStepNumber?: boolean
  saveStepInHistory?: boolean
}

export type StepProps = {
  onSubmit: (values: PaymentFormValues) => void
  currentStep: number
  goToNextStep: (move?: StepMove) => void
  goToPrevStep: () => void
  /** Leaves the payment. */
  navigateBack: () => void
  navigation: AppNavigation
  paymentFlowData: PaymentFlowData
  /** The card that is chosen now. */
  card?: CardToPay
}

export type SubmitContext = {
  ids: FlowIds
  /** The customer is still on the payment's screen. */
  isOpen: () => boolean
  goToNextStep: (move?: StepMove) => void
  goToPrevStep: () => void
  navigation: AppNavigation
  paymentFlowData: PaymentFlowData
  steps: readonly PaymentStep[]
}

/** What the step's values do, and when the flow moves on. */
export type StepSubmit = (values: PaymentFormValues, context: SubmitContext) => AppThunk<void | Promise<void>>

export type PaymentStep = {
  id: string
  Component: ComponentType<StepProps>
  title?: string | ReactElement
  subtitle?: string
  onSubmit?: StepSubmit
  /** The step hands the payment over, on a page of its own: it has no buttons. */
  finalStep?: boolean
  /** Going on from here pays. */
  confirmPaymentStep?: boolean
  /** Shows what waits to be paid elsewhere; going on from here leaves. */
  voucherDetailStep?: boolean
  /** What the button does, where it does more than lead on. */
  nextLabel?: string
  /** The payment is made; the step is its receipt. */
  successfulPaymentStep?: boolean
}
