/** What the customer reads of a plan before it is confirmed. */
import { writeDate } from '@app/components/calendarDates'
import { formatMoney } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import type { Installment, InstallmentBreakdown, PaymentPlan } from '@app/services/paymentPlansService'

import type { DetailTableRow } from './DetailTable'

/**
 * A falsy result of formatMoney becomes an empty string, which DetailTable draws as a row without
 * a value.
 */
export const money = (amount: number | undefined) => formatMoney(amount, true) || ''

/**
 * The rate comes in percent, and the % pattern multiplies by 100, so 45 is first divided to 0.45.
 * Only null and undefined give an empty text; a rate of 0 is still written out.
 */
export const formatRate = (rate: number | null | undefined) =>
  rate === null || rate === undefined ? '' : numberFormatter(rate / 100).format('0.00%')

/**
 * Turns a plan into table rows, whose visibility the tenant's settings decide. The plan may be
 * incomplete: a missing count of installments is written as 0.
 */
export function formatData(plan: Partial<PaymentPlan>): DetailTableRow[] {
  const { detailStepTable: shown } = UtilityConfiguration.paymentPlan
  const { details, initial_amount: financed, installments = 0, total_amount: total } = plan
  const rate = details?.annual_nominal_rate
  // The order counts, as the first visible row becomes the table's head. Interest is the total
  // less the financed amount, never below zero: 1200 and 1000 give 200, while 1000 and 1200 give
  // 0. The rate's row needs an actual rate besides its setting.
  return [
    { label: t('PaymentPlan:totalAmount'), value: money(total), show: shown.totalAmount.enabled },
    { label: t('PaymentPlan:debtToFinance'), value: money(financed), show: shown.debtToFinance.enabled },
    {
      label: t('PaymentPlan:interest'),
      value: money(Math.max(0, (total ?? 0) - (financed ?? 0)) || 0),
      show: shown.showInterest.enabled,
    },
    {
      label: t('PaymentPlan:firstPayment'),
      value: money(plan.initial_payment_amount),
      show: shown.initialPayment.enabled,
    },
    {
      label: t('PaymentPlan:installmentsAmount'),
      value: String(installments),
      show: shown.installmentAmount.enabled,
    },
    {
      label: t('PaymentPlan:remainingPaymentAmount'),
      value: money(plan.remaining_amount),
      show: shown.remainingPaymentAmount.enabled,
    },
    {
      label: t('PaymentPlan:installmentsPlural'),
      value: `${installments}x ${money(plan.installment_amount)}`,
      show: shown.installmentCount.enabled,
    },
    {
      label: t('PaymentPlan:TNA'),
      value: formatRate(rate),
      show: shown.tna.enabled && rate !== null && rate !== undefined,
    },
  ]
}

export type CompositionEntry = { label: string; value: string }

/** What an installment is made of. Tenants leave out parts that their customers never pay. */
export function getComposition(
  {
    interest_amount,
    late_charge_amount,
    principal_amount,
    stamps_amount,
    tax_amount,
  }: InstallmentBreakdown = {},
  withTax = UtilityConfiguration.paymentPlan.paymentPlanDetail.showTaxAmount,
): CompositionEntry[] {
  const { showLateChargeAmount, showStampsAmount } = UtilityConfiguration.paymentPlan.paymentPlanDetail
  const entries = [
    { label: t('PaymentPlan:principalAmount'), amount: principal_amount, show: true },
    { label: t('PaymentPlan:interestAmount'), amount: interest_amount, show: true },
    { label: t('PaymentPlan:taxAmount'), amount: tax_amount, show: withTax },
    { label: t('PaymentPlan:lateChargeAmount'), amount: late_charge_amount, show: showLateChargeAmount },
    { label: t('PaymentPlan:stampsAmount'), amount: stamps_amount, show: showStampsAmount },
  ]
  // Filters and formats in one pass, keeping the order above. A hidden part gives false and an
  // amount may format to nothing; both yield an empty array, which flatMap drops.
  return entries.flatMap(({ amount, label, show }) => {
    const value = show && formatMoney(amount)
    return value ? [{ label, value }] : []
  })
}

export type InstallmentScheduleRow = {
  /**
   * Also the React key of the line in the drawer, so it must not repeat within a plan.
   */
  number: number
  /** Number, due date and amount, as the columns show them. */
  installment: [string, string, string]
  tooltipInfo: CompositionEntry[]
}

/**
 * An undefined schedule gives no rows. A due date that writeDate cannot turn into text shows as a
 * dash, and an installment without details takes the empty default of getComposition.
 */
export const formatRows = (installments: readonly Installment[] = []): InstallmentScheduleRow[] =>
  installments.map(
    ({ details, expiration_on: expires, installment_number: number, total_amount: total }) => ({
      number,
      installment: [String(number), writeDate(expires) ?? '-', money(total)],
      tooltipInfo: getComposition(details),
    }),
  )
