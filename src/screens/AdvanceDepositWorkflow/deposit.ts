/** What a deposit is: the item that a gateway takes, and the ways to pay it. */
import type { MethodOption } from '@app/components/accounts/MethodSelectionCards'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { BalanceEntry } from '@app/services/accountTypes'
import type { PaymentItem } from '@app/services/payments/types'

export const ADVANCE_DEPOSIT = 'deposito_anticipado'

export const MACRO = 'macro'
export const COUPON = 'paymentCoupon'

type Row = { name: string; section: 'macro' | 'coupon'; label: TextKey; Icon: string }

/** Only the ways that the app has a step for. */
const catalogue: readonly Row[] = [
  { name: MACRO, section: 'macro', label: 'AdvanceDeposit:macro', Icon: 'IconCreditCardPay' },
  { name: COUPON, section: 'coupon', label: 'AdvanceDeposit:coupon', Icon: 'IconBarcode' },
]

export const advanceDepositOptions: readonly MethodOption[] = catalogue.flatMap(
  ({ Icon, label, name, section }) =>
    UtilityConfiguration.paymentPlan.paymentMethods[section].enabled
      ? [{ id: name, name, label: t(label), Icon }]
      : [],
)

/** An amount that the account also owes goes out with the backend's signature of it. */
export function getDepositItem(
  clientNumber: string,
  amount: number,
  balances: readonly BalanceEntry[] = [],
): PaymentItem {
  const { signature, timestamp } = balances.find((entry) => Number(entry.amount) === amount) ?? {}
  return {
    client_number: clientNumber,
    amount,
    concept: ADVANCE_DEPOSIT,
    ...(timestamp && { timestamp }),
    ...(signature && { signature }),
  }
}
