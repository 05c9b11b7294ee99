/**
 * What the current account owes, whether it can be paid, and what the backend says about it. Tenants keep
 * balances in one of two ways: in the account's own record, or as entries that are asked for separately.
 */
import { createSelector } from 'reselect'

import { UtilityConfiguration } from '@app/config'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'

import type { RootState } from '../types'
import type { Account, BalanceEntry } from './types'

type State = Pick<RootState, 'account'>

const { validateAmount } = UtilityConfiguration.paymentWorkflow.parameters
const strategy = (): string => UtilityConfiguration.payment.parameters.balances.strategy

const currentAccount = ({ account }: State) => account.currentAccount
const balances = ({ account }: State) => account.balance
const balanceError = ({ account }: State) => account.balanceError

/** Chooses by the tenant's way of keeping balances; an unknown way knows nothing, and neither does a failed load. */
const byStrategy = <Value>(
  openItem: (account: Account | null) => Value,
  balanceForward: (entries: readonly BalanceEntry[]) => Value,
) =>
  createSelector([balances, currentAccount, balanceError], (held, account, error): Value | undefined => {
    if (error) return undefined
    if (strategy() === PAYMENT_STRATEGIES.OPEN_ITEM) return openItem(account)
    if (strategy() !== PAYMENT_STRATEGIES.BALANCE_FORWARD) return undefined
    return balanceForward((account && held?.[account.id]) || [])
  })

export const balanceSelector = byStrategy<number | null | undefined>(
  (account) => account?.balance,
  ([first]) => first?.amount,
)

const isPayable = byStrategy<boolean>(
  (account) => (account?.balance ?? 0) > 0,
  (entries) => entries.some(({ is_payable, is_visible }) => is_payable && is_visible),
)

/** Whether the current account may start a payment. */
export const canPaySelector = (state: State): boolean => !validateAmount.enabled || isPayable(state) === true

export const messageSelector = byStrategy<string | undefined>(
  (account) => account?.balance_message,
  ([first]) => first?.message ?? '',
)
