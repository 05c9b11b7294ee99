import type { RootState } from '../types'
import type { Account } from './types'

/** A list that is being loaded again, or that could not be loaded, says nothing about the customer. */
export const hasNoAccounts = ({ account }: Pick<RootState, 'account'>): boolean =>
  !account.loadingGetAccounts && !account.getAccountsError && account.accounts.length === 0

/**
 * What the dashboard is about. While the customer changes to another account it is already that one: the list knows its
 * numbers, so that nothing else has to wait for its complete record.
 */
export const selectShownAccount = ({ account }: Pick<RootState, 'account'>): Account | null => {
  const { accounts, changeAccountAndViewLoading, currentAccount, currentAccountId } = account
  const chosen = changeAccountAndViewLoading && accounts.find(({ id }) => id === currentAccountId)
  return chosen || currentAccount
}
