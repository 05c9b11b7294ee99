/** What the detail of a plan tells, and which actions it allows now. */
import { writeDate } from '@app/components/calendarDates'
import type { CollapsibleRow } from '@app/components/CollapsibleBand'
import { formatMoney } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { INSTALLMENT_STATUS, PAYMENT_PLAN_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { Installment, PaymentPlan } from '@app/services/paymentPlansService'

export function paymentPlanRemainingInstallments({ details, installments = 0 }: PaymentPlan): number {
  const list = details?.installments_details ?? []
  if (list.length === 0) return installments
  return list.filter(({ status }) => status === INSTALLMENT_STATUS.PENDING).length
}

export const getCreationDate = (plan: PaymentPlan) => writeDate(plan.created_at) ?? '-'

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

export type InstallmentInfo = { title: string; value: string; hasBreakdown?: boolean }

/** Rows without a value are left out. */
export function getInstallmentInfo(installment: Installment): InstallmentInfo[] {
  const { amountTooltip, expirationOn, issuedOn } =
    UtilityConfiguration.paymentPlan.paymentPlanDetail.installment
  const rows = [
    { title: t('PaymentPlan:installmentNumber'), value: String(installment.installment_number) },
    {
      title: t('PaymentPlan:issueDateTitle'),
      value: issuedOn.enabled && writeDate(installment.issued_on),
    },
    {
      title: t('PaymentPlan:dueDate'),
      value: expirationOn.enabled && writeDate(installment.expiration_on),
    },
    {
      title: t('PaymentPlan:amount'),
      value: formatMoney(installment.total_amount),
      hasBreakdown: amountTooltip.enabled,
    },
  ]
  return rows.flatMap(({ value, ...row }) => (value ? [{ ...row, value }] : []))
}

export type PlanActionId = 'cancel' | 'confirm' | 'coupon' | 'pay' | 'download'

/** In the order in which they are offered. */
export function getPlanActions(plan: PaymentPlan): PlanActionId[] {
  const { actions, paymentMethods, paymentPlanDetail } = UtilityConfiguration.paymentPlan
  if (!actions.enabled) return []
  const isOver = plan.status === PAYMENT_PLAN_STATUS.CANCELLED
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
