/** How much can be paid at once. */
import { formatMoneyNoZeros } from '@app/components/formatting'
import { t } from '@app/i18n'

export type MethodSettings = {
  enabled?: boolean
  channelId?: string | null
  name?: string
  maxLimitAmount?: { enabled?: boolean; maxLimit?: number | null }
}

type Limits = {
  max_payment_amount?: number | null
  max_credit_payment_amount?: number | null
  max_debit_payment_amount?: number | null
}

/**
 * A maximum that is missing or 0 means no limit, and an amount equal to the maximum is still
 * allowed.
 */
const exceeds = (amount: number, maximum: number | null | undefined) =>
  Boolean(maximum) && amount > Number(maximum)

/** The first method whose limit the amount reaches. */
export const getMaxPaymentAmount = (amount: number, methods: readonly MethodSettings[]) =>
  methods.find(({ maxLimitAmount }) => {
    // Unlike exceeds, this already matches at equality, and it doesn't look at the enabled flag.
    const limit = maxLimitAmount?.maxLimit
    return typeof limit === 'number' && limit <= amount
  })

/**
 * One method without an enabled, exceeded cap is enough to keep the amount payable.
 */
const isLimitExceeded = (amount: number, methods: readonly MethodSettings[]) =>
  methods.every(
    ({ maxLimitAmount }) => maxLimitAmount?.enabled === true && exceeds(amount, maxLimitAmount.maxLimit),
  )

const money = (amount: number | null | undefined) => String(formatMoneyNoZeros(amount ?? 0))

/** Why an amount can't be paid at once; nothing when it can. The limit named is the one that was passed. */
export function getAmountRestriction(
  amount: number,
  limits: Limits,
  methods: readonly MethodSettings[],
  withMaxAmountPayment: boolean,
): string | undefined {
  const isOverGeneral = exceeds(amount, limits.max_payment_amount)
  // The flag governs the general limit and the methods' caps; the card limits further down apply
  // either way.
  if (withMaxAmountPayment && (isOverGeneral || isLimitExceeded(amount, methods))) {
    // The general limit takes precedence. For 900 with a general limit of 2000 and a single cap of
    // 800, the message names 800.
    const maximum = isOverGeneral
      ? limits.max_payment_amount
      : getMaxPaymentAmount(amount, methods)?.maxLimitAmount?.maxLimit
    return t('PaymentWorkflow:amountRestrictionDescription', { maxPaymentAmount: money(maximum) })
  }
  // Both card limits must be exceeded, so a missing one means no restriction here.
  const isOverCards =
    exceeds(amount, limits.max_credit_payment_amount) && exceeds(amount, limits.max_debit_payment_amount)
  if (!isOverCards) return undefined
  return t('PaymentWorkflow:amountRestrictionDebitAndCreditDescription', {
    maxDebitPaymentAmount: money(limits.max_debit_payment_amount),
    maxCreditPaymentAmount: money(limits.max_credit_payment_amount),
  })
}
