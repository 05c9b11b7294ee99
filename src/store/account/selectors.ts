import type { RootState } from '../types'

/** A list that is being loaded again, or that could not be loaded, says nothing about the customer. */
export const hasNoAccounts = ({ account }: Pick<RootState, 'account'>): boolean =>
  !account.loadingGetAccounts && !account.getAccountsError && account.accounts.length === 0
