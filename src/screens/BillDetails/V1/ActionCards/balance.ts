/** What the current account owes, and whether it can be paid: tenants keep balances in one of two ways. */
import { UtilityConfiguration } from '@app/config'
import type { RootState } from '@app/store/types'

const entriesOf = ({ account }: Pick<RootState, 'account'>) =>
  (account.currentAccount && account.balance[account.currentAccount.id]) || []

const isOpenItem = () => UtilityConfiguration.payment.parameters.balances.strategy === 'openItem'

export const balanceSelector = (state: Pick<RootState, 'account'>): number | undefined =>
  isOpenItem() ? state.account.currentAccount?.balance : entriesOf(state)[0]?.amount

export function canPaySelector(state: Pick<RootState, 'account'>): boolean {
  if (!UtilityConfiguration.paymentWorkflow.parameters.validateAmount.enabled) return true
  return isOpenItem()
    ? (state.account.currentAccount?.balance ?? 0) > 0
    : entriesOf(state).some(({ is_payable, is_visible }) => is_payable && is_visible)
}
