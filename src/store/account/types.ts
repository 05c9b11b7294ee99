/** The state of the accounts' slice, and the names of its actions. */
import type {
  Account,
  AccountAlert,
  AccountExecutive,
  AccountGroupsSummary,
  AccountLookupRecord,
  AccountPaymentMethod,
  BalanceEntry,
  BilledPeriod,
  Debt,
  DebtWithSubconcepts,
  TechnicalStatus,
} from '@app/services/accountTypes'

import { createActions } from '../slices'

export type * from '@app/services/accountTypes'

export const actions = createActions(
  '@@ACCOUNT',
  [
    'GET_ACCOUNTS',
    'GET_BALANCE',
    'ADD_ACCOUNT',
    'CHANGE_ACCOUNT_AND_VIEW',
    'CHANGE_CURRENT_ACCOUNT',
    'CREATE_OR_MODIFY_GROUP',
    'DELETE_ACCOUNT_GROUP',
    'DELETE_ACCOUNT',
    'GET_ACCOUNT_ALERT',
    'GET_ACCOUNT_CONFIGURATION',
    'GET_ACCOUNT_DEBTS',
    'GET_ACCOUNT_DETAILS',
    'GET_ACCOUNT_EXECUTIVE',
    'GET_ACCOUNTS_GROUPS',
    'GET_CURRENT_ACCOUNT',
    'GET_DEBT_SUBCONCEPTS',
    'GET_PERIODS',
    'GET_TECHNICAL_STATUS',
    'UPDATE_ALIAS',
    'CREATE_NEW_GROUP',
  ],
  [
    'ACCOUNT_NOTIFICATION_RECEIVE',
    'ACCOUNTS_TO_BE_ADDED',
    'CHANGE_ACCOUNTS_VIEW',
    'CLEAN_ACCOUNT_ERROR',
    'CLEAN_ACCOUNT_FILTERS',
    'CLEAN_GRAPHIC_INDEXES',
    'CLEAN_PROCEDURE_FILTERS',
    'CLOSE_ACCOUNT_ASSOCIATION_DIALOG',
    'CLOSE_UPDATE_ALIAS_MODAL',
    'DELETE_QUICK_FILTER',
    'ENTER_ACCOUNT_SELECTOR',
    'EXIT_ACCOUNT_SELECTOR',
    'MARK_ACCOUNT_SEEN_NOTIFICATIONS',
    'OPEN_ACCOUNT_ASSOCIATION_DIALOG',
    'OPEN_UPDATE_ALIAS_MODAL',
    'SAVE_ACCOUNT_FILTERS',
    'SAVE_PROCEDURE_FILTERS',
    'SET_CURRENT_ACCOUNT_ID',
    'SET_INDEXES',
    'SET_NEXT_STEP',
    'SET_QUICK_FILTER',
    'SET_TEMP_ACCOUNT',
  ],
)

/** The association dialog's steps. */
export type AssociationStep = 'AccountInput' | 'AccountSelection' | 'AccountAlias'

/** What every list of accounts is narrowed by: an account's field, and the value or one of the values that it must hold. */
export type AccountFilters = Record<string, string | string[]>

export type AccountState = {
  accounts: Account[]
  /** What the list held before it was emptied for a reload; a reload that fails puts it back. */
  accountsBeforeReload: Account[]
  currentAccount: Account | null
  /** The id that the last account change asked for: a fetched record becomes current only when it equals this. */
  currentAccountId?: number
  /** Accounts whose complete record is in the list, so that changing to them needs no request. */
  updatedAccounts: number[]
  loadingGetAccounts: boolean
  getAccountsError: string | null
  loadingGetAccount: boolean
  getAccountError: string | null
  changeAccountAndViewLoading: boolean
  isListView: boolean
  inAccountSelector: boolean
  associationPending: boolean
  currentStep: AssociationStep
  tempAccount: AccountLookupRecord | null
  /** What the last lookup found, with what the user has completed since. */
  tempAccountDetails: AccountLookupRecord[] | null
  tempAccountList: AccountLookupRecord[]
  loadingAccountDetails: boolean
  loadingAddAccount: boolean
  /** By account id. */
  balance: Record<number, BalanceEntry[]>
  balanceLoading: boolean
  balanceError: string | false | null
  /** By account id. */
  alerts: Record<number, AccountAlert[]>
  alertsLoading: boolean
  alertsError?: string | null
  periods: BilledPeriod[]
  /** Whose periods they are. */
  periodsAccountId?: number
  periodsLoading: boolean
  periodsError: string | null
  /** The part of `periods` that a chart shows. */
  minIndex: number
  maxIndex: number
  deletingAccount: boolean
  updateAliasModalVisible: boolean
  updateAliasLoading: boolean
  updateAliasError?: string
  /** An empty list until the first load. */
  groups: AccountGroupsSummary | []
  groupsLoading: boolean
  groupsError: string | null
  createNewGroupLoading: boolean
  createNewGroupError: string | null
  createOrModifyGroupLoading: boolean
  createOrModifyGroupError: string | null
  accountFilters: AccountFilters
  procedureFilters: Record<string, unknown>
  accountDebts: Debt[]
  accountPaymentMethods: AccountPaymentMethod[]
  accountDebtsMessage: string | null
  loadingAccountDebts: boolean
  errorAccountDebts: { error: string } | null
  /** Empty until its sub-concepts have been asked for. */
  currentDebt: Partial<DebtWithSubconcepts>
  loadingGetDebtSubconcepts: boolean
  errorDebtSubconcepts: string | null
  accountExecutive: AccountExecutive
  accountExecutiveLoading?: boolean
  accountExecutiveError?: string
  technicalStatus: TechnicalStatus
  technicalStatusLoading: boolean
  technicalStatusError: string | null
}
