/** Accounts: one function per endpoint, and what the device remembers of them. */
import { UtilityConfiguration } from '@app/config'
import { addNoCacheHeader } from '@common/monitors'
import { reloadHomeWidget } from '@platform/homeWidget'
import { secureStorage } from '@platform/secureStorage'

import type { Account, AccountLookupRecord } from './accountTypes'
import { api } from './api'
import { writeToConsole } from './console'
import type { AsyncJobTicket } from './polling'

/** Associating many accounts takes the backend minutes. */
export const ACCOUNT_ASSOCIATION_TIMEOUT = 130000
export const ACCOUNTS_LIST_TIMEOUT = 250000
const ASSOCIATIONS_REQUEST_TIMEOUT = 250000

const CURRENT_ACCOUNT = '@Account:currentAccountId'
const ELECTRO_DEPENDANT = '@Account::electrodependant'

const ASSOCIATIONS = '/api/v1/accounts/associations'
const GROUPS = 'api/v2/accounts/groups'

/** By one of: the client number, the meter, the holder's document, a key of the tenant's own. */
export type LookupCriteria = Record<string, string>

export type PeriodsVersion = 'v1' | 'v2'

const endpoints = {
  addAccount: (accounts: readonly AccountLookupRecord[], async = false) =>
    api.post<AsyncJobTicket>(ASSOCIATIONS, { accounts, async }, { timeout: ASSOCIATIONS_REQUEST_TIMEOUT }),
  getAccountDetails: (criteria: LookupCriteria) =>
    api.get<AsyncJobTicket>(ASSOCIATIONS, criteria, { timeout: ASSOCIATIONS_REQUEST_TIMEOUT }),
  updateAlias: (accountId: number, alias: string) =>
    api.put<AsyncJobTicket>(ASSOCIATIONS, { account_id: accountId, alias }),
  deleteAccount: (accountId: number) => api.delete<AsyncJobTicket>(ASSOCIATIONS, { account_id: accountId }),

  getAccounts: (fresh = false) =>
    api.get<AsyncJobTicket>(
      '/api/v1/accounts/async',
      { brief_data: true },
      fresh ? addNoCacheHeader({}) : {},
    ),
  getAccount: (accountId: number) => api.get<AsyncJobTicket>(`/api/v1/accounts/${accountId}/async`),
  getAccountAlert: (accountId: number) => api.get<AsyncJobTicket>(`/api/v1/accounts/${accountId}/alerts`),
  getBalance: (accountId: number) =>
    api.get<AsyncJobTicket>('/api/v1/accounts/balance', { account_id: accountId }),
  getPeriods: (
    accountId: number,
    periods = 13,
    version: PeriodsVersion = 'v1',
    servicePoint: string | null = null,
  ) =>
    api.get<AsyncJobTicket>(`/api/${version}/accounts/${accountId}/consumptions`, {
      periods,
      service_point_external_id: servicePoint,
    }),
  getAccountDebts: (accountId: number) =>
    api.get<AsyncJobTicket>(`/api/v1/accounts/${accountId}/complete_debts`, {
      gateway: UtilityConfiguration.payment.parameters.paymentGateways.bills,
    }),
  getDebtSubconcepts: (accountId: number, debtExternalId: string) =>
    api.get<AsyncJobTicket>(
      `/api/v1/accounts/${accountId}/complete_debts/subconcepts?external_id=${encodeURIComponent(debtExternalId)}`,
    ),
  getAccountExecutive: (accountId: number) =>
    api.get<AsyncJobTicket>(`/api/v1/accounts/${accountId}/account_executive`),
  getTechnicalStatusInformation: (accountId: number) =>
    api.get<AsyncJobTicket>(`/api/v1/accounts/${accountId}/technical_status`),

  getAccountsGroups: () => api.get<AsyncJobTicket>(GROUPS),
  createNewGroup: (groupName: string, clientNumbers: readonly string[]) =>
    api.post<AsyncJobTicket>(GROUPS, { group_name: groupName, client_numbers: clientNumbers }),
  /** The previous name stays here: the backend knows the group by its id. */
  createOrModifyGroup: (
    _previousName: string,
    groupName: string,
    clientNumbers: readonly string[],
    groupId: number,
  ) =>
    api.put<AsyncJobTicket>(GROUPS, {
      group_id: groupId,
      group_name: groupName,
      client_numbers: clientNumbers,
    }),
  deleteGroup: (groupId: number) => api.delete<AsyncJobTicket>(GROUPS, { group_id: groupId }),
}

/** The account that was current when the app was last used. Never fails. */
export async function getRememberedAccountId(): Promise<number | undefined> {
  try {
    return Number.parseInt((await secureStorage.getItem(CURRENT_ACCOUNT)) ?? '', 10) || undefined
  } catch {
    return undefined
  }
}

/** The account that the device remembers, else the first one. */
async function getCurrentAccount<Item extends { id: number }>(
  accounts: readonly Item[],
): Promise<Item | undefined> {
  const id = await getRememberedAccountId()
  const current = accounts.find((account) => account.id === id) ?? accounts[0]
  // The next start asks for it before it has the list.
  if (current && current.id !== id) await setCurrentAccount(current).catch(() => undefined)
  return current
}

async function setCurrentAccount({ id }: Pick<Account, 'id'>): Promise<void> {
  try {
    await secureStorage.setItem(CURRENT_ACCOUNT, String(id))
  } catch (error) {
    writeToConsole('Error setting current account:', error)
    throw error
  }
}

const reasonOf = (error: unknown) => (error instanceof Error && error.message ? error.message : error)

/** Signing out goes on whatever happens here; an empty text counts as no account. */
async function deleteCurrentAccount(): Promise<void> {
  try {
    if (await secureStorage.getItem(CURRENT_ACCOUNT)) await secureStorage.removeItem(CURRENT_ACCOUNT)
  } catch (error) {
    writeToConsole('Warning deleting current account (continuing anyway):', reasonOf(error))
    try {
      await secureStorage.setItem(CURRENT_ACCOUNT, '')
    } catch (failure) {
      writeToConsole('Fallback clear also failed:', reasonOf(failure))
    }
  }
}

const reloadWidget = (): void => reloadHomeWidget()

/** The home screen's widget reads the supplies on which somebody's health depends from here. */
async function setElectroDependant(accounts: readonly Account[]): Promise<void> {
  const dependent = accounts
    .filter((account) => account.depends_on_electricity === true)
    .map(({ id, client_number, address }) => ({ id, client_number, address }))
  await secureStorage.setItem(ELECTRO_DEPENDANT, JSON.stringify(dependent))
  reloadWidget()
}

async function deleteElectroDependant(): Promise<void> {
  await secureStorage.removeItem(ELECTRO_DEPENDANT)
  reloadWidget()
}

export const AccountsService = {
  ...endpoints,
  getCurrentAccount,
  setCurrentAccount,
  deleteCurrentAccount,
  setElectroDependant,
  deleteElectroDependant,
  reloadWidget,
}

/** The account that should be current among these. A single one needs no look at what the device remembers. */
export const retrieveCurrentAccount = async <Item extends { id: number }>(
  accounts: readonly Item[],
): Promise<Item | undefined> =>
  accounts.length === 1 ? accounts[0] : AccountsService.getCurrentAccount(accounts)
