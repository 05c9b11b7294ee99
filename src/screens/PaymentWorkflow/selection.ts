/*
 * Reads the configured balance strategy and turns the flow's data into the record that the
 * trackers receive; a missing or empty list of debts still counts as a quantity of 1.
 */
import { UtilityConfiguration } from '@app/config'
import { MULTIPLE, UNIQUE } from '@app/services/analytics'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import type { PaymentFlowData } from '@app/store/payment/types'

export const isOpenItem = () =>
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.OPEN_ITEM

/** What the flow pays, as the analytics services hear of it. */
export const describeSelection = ({ amount, debts }: PaymentFlowData) => ({
  amount: Number(amount ?? 0),
  currency: UtilityConfiguration.currency.parameters.prefix,
  quantity: debts?.length || 1,
  type: isOpenItem() ? MULTIPLE : UNIQUE,
})
