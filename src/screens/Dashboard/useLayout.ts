import { useConditions } from '@app/components/hooks/useConditions'
import { UtilityConfiguration } from '@app/config'
import type { LayoutEntry } from '@app/config/types'
import type { RootState } from '@app/store/types'
import { useAppSelector } from '@app/store/hooks'

import { getAccountLayouts, getNoAccountsLayout } from './layouts'

const { layouts } = UtilityConfiguration.dashboard.parameters
const accountLayouts = getAccountLayouts(layouts)

/** What the dashboard is about: an account, a user who has none, or accounts that couldn't be loaded. */
type Subject = 'account' | 'noAccounts' | 'failure'

function getSubject({ account }: RootState): Subject {
  const { accounts, currentAccount, getAccountsError, loadingGetAccounts } = account
  if (getAccountsError && !currentAccount) return 'failure'
  // While the list loads it is empty, and after a failure it says nothing about the user.
  return accounts.length > 0 || loadingGetAccounts || getAccountsError ? 'account' : 'noAccounts'
}

/** The cards that the tenant shows, in their order. */
export function useLayout(): { subject: Subject; cards: LayoutEntry[] } {
  const subject = useAppSelector(getSubject)
  const account = useAppSelector((state) => state.account.currentAccount)
  const [layout] = useConditions(accountLayouts)
  const rows = subject === 'noAccounts' ? getNoAccountsLayout(layouts) : (layout?.components ?? [])
  const cards = rows
    .flat()
    .filter(({ active, shouldShow }) => active && shouldShow?.(account ?? {}) !== false)
  return { subject, cards }
}
