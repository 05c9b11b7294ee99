/*
 * Turns an amount and two optional card limits into one translated sentence. The credit limit is
 * tested first, so its message wins when both are exceeded.
 */
import { formatMoneyNoZeros } from '@app/components/formatting'
import { t } from '@app/i18n'

type Payment = { amount: number; maxCreditPaymentAmount?: number; maxDebitPaymentAmount?: number }

/** Why a kind of card isn't offered for an amount. */
export function getAmountRestrictionMessage({
  amount,
  maxCreditPaymentAmount,
  maxDebitPaymentAmount,
}: Payment): string | undefined {
  // Equality passes: 500 against a limit of 500 gives no message. A limit of 0 counts as absent.
  if (maxCreditPaymentAmount && amount > maxCreditPaymentAmount) {
    return t('PaymentWorkflow:amountCreditRestrictionDescription', {
      maxCreditPaymentAmount: String(formatMoneyNoZeros(maxCreditPaymentAmount)),
    })
  }
  if (maxDebitPaymentAmount && amount > maxDebitPaymentAmount) {
    return t('PaymentWorkflow:amountDebitRestrictionDescription', {
      maxDebitPaymentAmount: String(formatMoneyNoZeros(maxDebitPaymentAmount)),
    })
  }
  return undefined
}
