/** What a deposit is: the item that a gateway takes, and the ways to pay it. */
import type { MethodOption } from '@app/components/accounts/MethodSelectionCards'
import { isReachable } from '@app/components/payments/gateway/addresses'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { BalanceEntry } from '@app/services/accountTypes'
import type { PaymentItem } from '@app/services/payments/types'

export const ADVANCE_DEPOSIT = 'deposito_anticipado'

export const MACRO = 'macro'
export const SERVIPAG = 'servipag'
export const WEBPAY = 'webpay'
export const COUPON = 'paymentCoupon'
export const SENCILLITO = 'sencillito'

type Row = {
  name: string
  section: 'coupon' | 'macro' | 'sencillito' | 'servipag' | 'webpay'
  label: TextKey
  Icon: string
}

/**
 * Rows stand in the order in which the cards appear. `name` is what the form stores and what later
 * picks the steps, while `section` is the key of the configuration; they differ for the coupon, so
 * don't swap them.
 */
const catalogue: readonly Row[] = [
  { name: MACRO, section: 'macro', label: 'AdvanceDeposit:macro', Icon: 'IconCreditCardPay' },
  { name: COUPON, section: 'coupon', label: 'AdvanceDeposit:coupon', Icon: 'IconBarcode' },
  {
    name: SERVIPAG,
    section: 'servipag',
    label: 'AdvanceDeposit:servipag',
    Icon: 'asset-PaymentWorkflow-ServipagLogo',
  },
  {
    name: WEBPAY,
    section: 'webpay',
    label: 'AdvanceDeposit:webpay',
    Icon: 'asset-PaymentWorkflow-webpay',
  },
  {
    name: SENCILLITO,
    section: 'sencillito',
    label: 'PaymentWorkflow:sencillito',
    Icon: 'asset-PaymentWorkflow-SencillitoLogo',
  },
]

/**
 * Worked out once, when the module loads: a later change of configuration or language doesn't
 * reach these options. A method that is disabled or not reachable adds an empty list and so
 * vanishes.
 */
export const advanceDepositOptions: readonly MethodOption[] = catalogue.flatMap(
  ({ Icon, label, name, section }) =>
    UtilityConfiguration.paymentPlan.paymentMethods[section].enabled && isReachable(section)
      ? [{ id: name, name, label: t(label), Icon }]
      : [],
)

/** An amount that the account also owes goes out with the backend's signature of it. */
export function getDepositItem(
  clientNumber: string,
  amount: number,
  balances: readonly BalanceEntry[] = [],
): PaymentItem {
  // The first entry of equal amount wins. With no match both values are undefined, and the spreads
  // below then leave the keys out altogether instead of sending them empty.
  const { signature, timestamp } = balances.find((entry) => Number(entry.amount) === amount) ?? {}
  return {
    client_number: clientNumber,
    amount,
    concept: ADVANCE_DEPOSIT,
    ...(timestamp && { timestamp }),
    ...(signature && { signature }),
  }
}
