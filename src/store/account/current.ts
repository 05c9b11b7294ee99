/** The list of the customer's accounts, and the one on which everything else works. */
import { UtilityConfiguration } from '@app/config'
import { ACCOUNT_BALANCE_CONSULTATION } from '@app/config/constants'
import { getMockedData, SmartCustomer } from '@app/demo'
import { ACCOUNTS_LIST_TIMEOUT, AccountsService, retrieveCurrentAccount } from '@app/services/accountService'
import { setPremiumUser, setUserRelationships } from '@app/services/analytics'
import { Polling, type PollingResult } from '@app/services/polling'

import { sessionNeighbours } from '../auth/neighbours'
import { getErrorMessage, isUnconfirmed } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators as surveyActions } from '../survey/actions'
import type { AppThunk } from '../types'
import { withWrittenPlace } from './accounts'
import { dataActions } from './data'
import { plainActions } from './plain'
import { type Account, actions } from './types'

/** The customer has seen the balance by then. */
const SURVEY_DELAY_DASHBOARD = 5000

async function requestAccount(accountId: number): Promise<PollingResult<Account>> {
  const answer =
    getMockedData(accountId, true, SmartCustomer.SMART_ACCOUNT) ??
    (await Polling.handle<Account>(AccountsService.getAccount(accountId)))
  return answer.error ? answer : { data: withWrittenPlace(answer.data) }
}

/** Between the attempts to read what a payment left owing; then the customer may try again. */
const DELAYS_AFTER_PAYMENT = [2000, 4000, 8000]

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

/** One failure says little on a bad connection, and the balance of before the payment is a wrong one. */
async function requestAccountAfterPayment(accountId: number): ReturnType<typeof requestAccount> {
  for (const delay of DELAYS_AFTER_PAYMENT) {
    const answer = await requestAccount(accountId)
    if (!answer.error || !isUnconfirmed(answer.error)) return answer
    await wait(delay)
  }
  return requestAccount(accountId)
}

const trackPremium =
  (account: Account): AppThunk =>
  (_dispatch, getState) => {
    const isPremium = account.premium && getState().auth.currentUser?.premium
    if (isPremium && UtilityConfiguration.base.parameters.premium.enabled) setPremiumUser()
  }

const offerSurvey =
  (accountId: number): AppThunk =>
  (dispatch, getState) => {
    const userId = getState().auth.currentUser?.id
    if (userId === undefined) return
    setTimeout(() => {
      // Whoever has signed out meanwhile is asked nothing.
      if (getState().auth.currentUser?.id !== userId) return
      const surveyData = { name: ACCOUNT_BALANCE_CONSULTATION }
      void dispatch(surveyActions.showSurvey({ accountId, surveyData }))
    }, SURVEY_DELAY_DASHBOARD)
  }

/** Loads the list, and first the complete record of the account that is to be current. */
const getAccounts =
  (fresh = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'accounts'
    const isNewest = beginRequest('account/accounts')
    dispatch({ type: actions.GET_ACCOUNTS, target })
    const answer = await Polling.handle<Account[]>(AccountsService.getAccounts(fresh), ACCOUNTS_LIST_TIMEOUT)
    if (!isNewest()) return

    if (answer.error) {
      dispatch({ type: actions.GET_ACCOUNTS_FAILURE, target, payload: getErrorMessage(answer.error) })
      return
    }

    const demoAccount = getMockedData(SmartCustomer.SMART_ACCOUNT_ID, false, SmartCustomer.SMART_ACCOUNT)
    const accounts = [
      ...(demoAccount ? [demoAccount] : []),
      ...(Array.isArray(answer.data) ? answer.data : []),
    ].map(withWrittenPlace)
    const current = (await retrieveCurrentAccount(accounts)) ?? accounts[0]
    if (current) {
      await dispatch(getCurrentAccount(current.id))
      // Better its brief record than a home screen with nothing to work on.
      const { currentAccount, getAccountError: error } = getState().account
      if (!currentAccount) {
        dispatch(plainActions.getCurrentAccountSuccess(current))
        // It doesn't say what is owed, which must not read as if nothing were.
        dispatch({ type: actions.GET_BALANCE_FAILURE, payload: { error } })
      }
      dispatch(offerSurvey(current.id))
    }
    setUserRelationships(accounts)
    if (isNewest()) dispatch({ type: actions.GET_ACCOUNTS_SUCCESS, target, payload: accounts })
  }

/** Loads an account's complete record and makes it current; without an id it loads the current one again. */
const getCurrentAccount =
  (accountId?: number, { afterPayment = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { currentAccount, currentAccountId } = getState().account
    const id = accountId ?? currentAccount?.id
    if (id === undefined) return
    // The customer may change to another account while this one loads; that choice stays.
    const hasChanged = () => getState().account.currentAccountId !== currentAccountId

    dispatch({ type: actions.GET_CURRENT_ACCOUNT, payload: { afterPayment } })
    const { data: account, error } = await (afterPayment
      ? requestAccountAfterPayment(id)
      : requestAccount(id))
    if (error) {
      if (hasChanged() && getState().account.currentAccount?.id !== id) return
      const message = getErrorMessage(error)
      dispatch(plainActions.getCurrentAccountFailure(message, afterPayment))
      // How the payment ended must stay readable; its balance has a place for this, as has the one of a first account.
      if (!afterPayment && currentAccount) dispatch(snackbar.displayError(message))
      return
    }
    dispatch(trackPremium(account))
    dispatch(
      hasChanged()
        ? plainActions.changeCurrentAccountSuccess(account)
        : plainActions.getCurrentAccountSuccess(account),
    )
  }

/** Makes another account current, here and on the device. Of two quick changes the later one wins. */
const changeCurrentAccount =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = () => getState().account.currentAccountId === accountId
    const fail = (error: unknown) => {
      if (!isWanted()) return
      const message = getErrorMessage(error)
      dispatch(snackbar.displayError(message))
      dispatch(plainActions.changeCurrentAccountFailure(message))
    }

    dispatch({ type: actions.SET_CURRENT_ACCOUNT_ID, payload: { accountId } })
    const { accounts, updatedAccounts } = getState().account
    const isComplete =
      UtilityConfiguration.updatedAccountsCache.enabled && updatedAccounts.includes(accountId)
    let account = isComplete ? accounts.find(({ id }) => id === accountId) : undefined

    if (!account) {
      dispatch({ type: actions.CHANGE_CURRENT_ACCOUNT })
      const answer = await requestAccount(accountId)
      if (answer.error) {
        fail(answer.error)
        return
      }
      account = answer.data
      dispatch(trackPremium(account))
    }

    try {
      if (isWanted()) await AccountsService.setCurrentAccount(account)
    } catch (error) {
      fail(error)
      return
    }
    dispatch(plainActions.changeCurrentAccountSuccess(account))
  }

const changeAccountAndView =
  (accountId: number, forceCarousel?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.CHANGE_ACCOUNT_AND_VIEW })
    dispatch(plainActions.changeAccountsView(forceCarousel))
    await dispatch(changeCurrentAccount(accountId))
    // Of two quick changes the later one still runs.
    if (getState().account.currentAccountId === accountId)
      dispatch({ type: actions.CHANGE_ACCOUNT_AND_VIEW_SUCCESS })
  }

const onRefresh = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(getAccounts())
  const account = getState().account.currentAccount
  if (!account?.id) return
  void dispatch(dataActions.getAccountAlerts(account.id))
  void dispatch(sessionNeighbours.getLastBill(account.client_number))
  void dispatch(dataActions.getBalance())
}

const markSeenNotifications = (): AppThunk => (dispatch, getState) => {
  if (getState().account.currentAccount) dispatch({ type: actions.MARK_ACCOUNT_SEEN_NOTIFICATIONS })
}

export const currentActions = {
  getAccounts,
  getCurrentAccount,
  changeCurrentAccount,
  changeAccountAndView,
  onRefresh,
  markSeenNotifications,
}
