/** The actions that only say what happened. */
import type { Account, AccountFilters, AccountLookupRecord, AssociationStep } from './types'
import { actions } from './types'

export const plainActions = {
  // Makes the account current without a condition. Use changeCurrentAccountSuccess where the
  // customer may have chosen another one meanwhile.
  getCurrentAccountSuccess: (account: Account) => ({
    type: actions.GET_CURRENT_ACCOUNT_SUCCESS,
    payload: { account },
  }),
  // `afterPayment` decides where the error goes: to the balance if true, otherwise to the account.
  getCurrentAccountFailure: (error: string, afterPayment = false) => ({
    type: actions.GET_CURRENT_ACCOUNT_FAILURE,
    payload: { error, afterPayment },
  }),
  // Takes effect as the current account only if its id is still the one last asked for; otherwise
  // just its entry in the list is renewed.
  changeCurrentAccountSuccess: (account: Account) => ({
    type: actions.CHANGE_CURRENT_ACCOUNT_SUCCESS,
    payload: { account },
  }),
  changeCurrentAccountFailure: (error: string) => ({
    type: actions.CHANGE_CURRENT_ACCOUNT_FAILURE,
    payload: { error },
  }),
  // True always ends in the carousel; without it the view switches to the other one.
  changeAccountsView: (forceCarousel?: boolean) => ({
    type: actions.CHANGE_ACCOUNTS_VIEW,
    payload: { forceCarousel },
  }),
  enterAccountSelector: () => ({ type: actions.ENTER_ACCOUNT_SELECTOR }),
  exitAccountSelector: () => ({ type: actions.EXIT_ACCOUNT_SELECTOR }),
  /** A push notification came for an account, or the user opened one. */
  notificationReceive: (payload: { notification?: { userInteraction?: boolean } }) => ({
    type: actions.ACCOUNT_NOTIFICATION_RECEIVE,
    payload,
  }),

  openAccountAssociationDialog: () => ({ type: actions.OPEN_ACCOUNT_ASSOCIATION_DIALOG }),
  closeAccountAssociationDialog: () => ({ type: actions.CLOSE_ACCOUNT_ASSOCIATION_DIALOG }),
  setNextStep: (step: AssociationStep) => ({ type: actions.SET_NEXT_STEP, payload: { step } }),
  // Null takes the chosen record away again.
  setTempAccount: (account: AccountLookupRecord | null) => ({
    type: actions.SET_TEMP_ACCOUNT,
    payload: { account },
  }),
  /** Every account that the lookup found, with the relationship and alias given so far. */
  accountsToBeAdded: (accounts: readonly AccountLookupRecord[]) => ({
    type: actions.ACCOUNTS_TO_BE_ADDED,
    payload: accounts,
  }),

  // `maxIndex` is one past the last period shown: of 10 periods, 4 and 10 show the last six.
  setIndexes: (minIndex: number, maxIndex: number) => ({
    type: actions.SET_INDEXES,
    payload: { minIndex, maxIndex },
  }),
  // Opening also clears the error of an earlier attempt; closing leaves it.
  toggleUpdateAliasModal: (open: boolean) => ({
    type: open ? actions.OPEN_UPDATE_ALIAS_MODAL : actions.CLOSE_UPDATE_ALIAS_MODAL,
  }),
  // Replaces all the filters, while setQuickFilter adds to those already set and deleteQuickFilter
  // takes one away.
  saveAccountFilters: (filters: AccountFilters) => ({ type: actions.SAVE_ACCOUNT_FILTERS, payload: filters }),
  cleanAccountFilters: () => ({ type: actions.CLEAN_ACCOUNT_FILTERS }),
  setQuickFilter: (filter: AccountFilters) => ({ type: actions.SET_QUICK_FILTER, payload: filter }),
  deleteQuickFilter: (field: string) => ({ type: actions.DELETE_QUICK_FILTER, payload: field }),
  saveProcedureFilters: (filters: Record<string, unknown>) => ({
    type: actions.SAVE_PROCEDURE_FILTERS,
    payload: filters,
  }),
  cleanProcedureFilters: () => ({ type: actions.CLEAN_PROCEDURE_FILTERS }),
}
