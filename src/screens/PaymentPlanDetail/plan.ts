/** What the detail of a plan tells, and which actions it allows now. */
import { writeDate } from '@app/components/calendarDates'
import type { CollapsibleRow } from '@app/components/CollapsibleBand'
import { UtilityConfiguration } from '@app/config'
import { INSTALLMENT_STATUS, PAYMENT_PLAN_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { Installment, PaymentPlan } from '@app/services/paymentPlansService'

/**
 * Counts the installments whose status is pending when the plan comes with its list. A missing or
 * empty list falls back to the plan's own number, and that to 0 when undefined. Six listed with
 * two pending give 2, while no list and installments of 6 give 6.
 */
export function paymentPlanRemainingInstallments({ details, installments = 0 }: PaymentPlan): number {
  const list = details?.installments_details ?? []
  if (list.length === 0) return installments
  return list.filter(({ status }) => status === INSTALLMENT_STATUS.PENDING).length
}

export const getCreationDate = (plan: PaymentPlan) => writeDate(plan.created_at) ?? '-'

/**
 * The remaining count is worked out first because its row is left out at 0. The other two rows are
 * there for every plan, with 0 for values that are missing.
 */
export function getTotals(plan: PaymentPlan): CollapsibleRow[] {
  const remaining = paymentPlanRemainingInstallments(plan)
  return [
    { title: t('PaymentPlan:totalInstallments'), subtitle: String(plan.installments ?? 0) },
    {
      title: t('PaymentPlan:remainingAmount'),
      subtitle: numberFormatter(plan.remaining_amount ?? 0).format('$ 0,0.00'),
    },
    ...(remaining > 0
      ? [{ title: t('PaymentPlan:remainingInstallments'), subtitle: String(remaining) }]
      : []),
  ]
}

/** When an installment was billed and is due, as far as the tenant shows it and the backend tells. */
export function getInstallmentDates(installment: Installment): string[] {
  // A date switched off by the configuration becomes false here and one that can't be written is
  // falsy too, so the last step drops both in the same way.
  const { expirationOn, issuedOn } = UtilityConfiguration.paymentPlan.paymentPlanDetail.installment
  const dates = [
    { title: t('PaymentPlan:issueDateTitle'), date: issuedOn.enabled && writeDate(installment.issued_on) },
    { title: t('PaymentPlan:dueDate'), date: expirationOn.enabled && writeDate(installment.expiration_on) },
  ]
  return dates.flatMap(({ date, title }) => (date ? [`${title}: ${date}`] : []))
}

export type PlanActionId = 'cancel' | 'confirm' | 'coupon' | 'pay' | 'download'

/** In the order in which they are offered. */
export function getPlanActions(plan: PaymentPlan): PlanActionId[] {
  const { actions, paymentMethods, paymentPlanDetail } = UtilityConfiguration.paymentPlan
  // With actions switched off nothing is offered, not even the download, which has a setting of
  // its own.
  if (!actions.enabled) return []
  const isOver = plan.status === PAYMENT_PLAN_STATUS.CANCELLED
  // The order of these keys is the order of the result, since Object.keys keeps it for such names.
  // The values are unknown because only their truthiness counts.
  const offered: Record<PlanActionId, unknown> = {
    cancel: plan.cancellable,
    // A cancelled plan isn't confirmed either, and never will be.
    confirm: !plan.confirmed && !isOver,
    coupon: plan.payment_enabled && paymentMethods.coupon.enabled,
    pay: plan.payment_enabled && plan.status !== PAYMENT_PLAN_STATUS.PENDING_OFFLINE_PAYMENT,
    download: paymentPlanDetail.download.enabled,
  }
  return (Object.keys(offered) as PlanActionId[]).filter((id) => offered[id])
}
