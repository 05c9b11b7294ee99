/** The balances of an account, for tenants whose customers pay them by concept. */
import { createSelector } from 'reselect'

import { t, type TextKey } from '@app/i18n'
import type { BalanceEntry } from '@app/services/accountTypes'
import { PAYMENT_CONCEPTS } from '@app/services/payments/constants'
import type { RootState } from '@app/store/types'

/** The choice, as the form holds it. */
export type BalanceToPay = {
  concept: string
  amount: number
  isPayable: boolean
  payableByInterbanking: boolean
  signature?: string
  timestamp?: string
}

const CONCEPTS: Readonly<Record<string, { title: TextKey; help: TextKey } | undefined>> = {
  [PAYMENT_CONCEPTS.TOTAL_BALANCE]: {
    title: 'BalanceDetail:totalBalance',
    help: 'BalanceDetail:total_balance_tooltip',
  },
  [PAYMENT_CONCEPTS.LAST_BILL]: {
    title: 'BalanceDetail:currentFee',
    help: 'BalanceDetail:last_bill_tooltip',
  },
  [PAYMENT_CONCEPTS.OVERDUE_BALANCE]: {
    title: 'BalanceDetail:pastDueBalance',
    help: 'BalanceDetail:overdue_balance_tooltip',
  },
  [PAYMENT_CONCEPTS.PAYMENT_PLAN]: {
    title: 'BalanceDetail:paymentFee',
    help: 'BalanceDetail:payment_plan_tooltip',
  },
  [PAYMENT_CONCEPTS.PARTIAL_BALANCE]: {
    title: 'BalanceDetail:partialBalance',
    help: 'BalanceDetail:partial_balance_tooltip',
  },
}

/** What a balance is called, and what it stands for. */
export const describeBalance = ({ concept }: Pick<BalanceEntry, 'concept'>) => {
  const texts = CONCEPTS[concept]
  return { title: texts ? t(texts.title) : '', help: texts && t(texts.help) }
}

/** The balances of the current account that customers may see. */
export const balancesSelector = createSelector(
  [({ account }: RootState) => account.balance, ({ account }: RootState) => account.currentAccount?.id],
  (balance, accountId) =>
    accountId === undefined ? undefined : balance[accountId]?.filter(({ is_visible }) => is_visible),
)

export const toBalanceToPay = (entry: BalanceEntry): BalanceToPay => ({
  concept: entry.concept,
  amount: entry.amount,
  isPayable: entry.is_payable,
  payableByInterbanking: entry.payable_by_interbanking === true,
  ...(entry.signature && { signature: entry.signature }),
  ...(entry.timestamp && { timestamp: entry.timestamp }),
})

/**
 * Where a choice starts: the concept that was chosen before, as it is owed now, else the only one there is to pay.
 */
export function getInitialBalance(
  balances: readonly BalanceEntry[],
  heldConcept: string | undefined,
): BalanceToPay | undefined {
  const payable = balances.filter(({ is_payable }) => is_payable)
  const held = payable.find(({ concept }) => concept === heldConcept)
  const entry = held ?? (payable.length === 1 ? payable[0] : undefined)
  return entry && toBalanceToPay(entry)
}
