/** Where the flow starts, and which down payments it allows. */
import type { Feasibility, PaymentPlan } from '@app/services/paymentPlansService'

import { PAYMENT_PLAN_WORKFLOW_STEPS, type StepId } from './types'

export type DownPaymentRange = { min: number; max: number }

/** Nothing where the account pays nothing up front. */
export function getDownPaymentRange({
  initial_payment_options: options = [],
  max_initial_payment_percentage: max,
  min_initial_payment_percentage: min,
}: Feasibility): DownPaymentRange | undefined {
  if (min && max) return { min, max }
  if (options.length === 0) return undefined
  const percentages = options.map(({ initial_payment_percentage: percentage }) => percentage)
  return { min: Math.min(...percentages), max: Math.max(...percentages) }
}

type Start = { isSingleDebt: boolean; canSkipDebtSelection: boolean; hasDownPayment: boolean }

/** A plan that exists goes on where it was left. */
export function decideInitialStep(
  plan: Partial<PaymentPlan>,
  { canSkipDebtSelection, hasDownPayment, isSingleDebt }: Start,
): StepId {
  const steps = PAYMENT_PLAN_WORKFLOW_STEPS
  if (plan.payment_plan_id === undefined) {
    if (!isSingleDebt || !canSkipDebtSelection) return steps.conceptDebt
    return hasDownPayment ? steps.downPayment : steps.installment
  }
  if (!plan.confirmed) return steps.paymentPlanDetail
  return plan.requires_initial_payment && plan.payment_enabled
    ? steps.payment_method
    : steps.paymentPlanFinalDetail
}
