import { sliceReducer } from '../slices'
import type { AccountState } from './types'

export const initialState: AccountState = {
  accounts: [],
  currentAccount: null,
  updatedAccounts: [],
  loadingGetAccounts: false,
  getAccountsError: null,
  loadingGetAccount: false,
  getAccountError: null,
  changeAccountAndViewLoading: false,
  isListView: false,
  inAccountSelector: false,
  associationPending: false,
  currentStep: 'AccountInput',
  tempAccount: null,
  tempAccountDetails: null,
  tempAccountList: [],
  loadingAccountDetails: false,
  loadingAddAccount: false,
  balance: {},
  balanceLoading: false,
  balanceError: false,
  alerts: {},
  alertsLoading: false,
}

export const reducer = sliceReducer(initialState, {})
