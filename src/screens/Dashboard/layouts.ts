/** Which cards the dashboard shows: the tenant's layouts choose them by name for kinds of accounts and users. */
import type { ConditionList, DashboardLayout } from '@app/config/types'

/** Marks the layout of users who have no account yet. */
export const NO_ACCOUNTS = 'noAccounts'

type AccountLayout = DashboardLayout & { accountConditions: ConditionList }

export const getNoAccountsLayout = (layouts: readonly DashboardLayout[]): DashboardLayout['components'] =>
  layouts.find(({ accountConditions }) => accountConditions.includes(NO_ACCOUNTS))?.components ?? []

/** The layouts that are chosen by the current account. */
export const getAccountLayouts = (layouts: readonly DashboardLayout[]): AccountLayout[] =>
  layouts.filter((layout): layout is AccountLayout => !layout.accountConditions.includes(NO_ACCOUNTS))
