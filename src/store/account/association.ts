/** Linking supplies to the customer: looking them up, and associating the chosen ones. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import {
  ACCOUNT_ASSOCIATION_TIMEOUT,
  AccountsService,
  type LookupCriteria,
  retrieveCurrentAccount,
} from '@app/services/accountService'
import { Polling, type PollingResult } from '@app/services/polling'
import { ERROR_CODES, existsErrorCode } from '@common/errors'

import { actionCreators as authActions } from '../auth/actions'
import { sessionNeighbours } from '../auth/neighbours'
import { getAlert, getErrorMessage, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch, AppThunk } from '../types'
import { currentActions } from './current'
import { plainActions } from './plain'
import { type Account, type AccountLookupRecord, actions } from './types'

/** What the backend says of an association; it may ask for a message of a certain kind. */
type AssociationAnswer = { message?: string; alert?: string }

/** Looks supplies up. The workflow says what to do once some are found; the dialog moves to its next step. */
const getAccountDetails =
  (criteria: LookupCriteria, onFound?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The backend may know accounts that this session hasn't loaded, and associating them again would fail.
    if (getState().account.accounts.length === 0) {
      await dispatch(currentActions.getAccounts())
      if (getState().account.accounts.length > 0) {
        dispatch(plainActions.closeAccountAssociationDialog())
        dispatch(snackbar.displayInfo(t('AccountAssociation:userAccountsRetrieved')))
        return
      }
    }

    dispatch({ type: actions.GET_ACCOUNT_DETAILS })
    const answer = await Polling.handle<AccountLookupRecord[]>(AccountsService.getAccountDetails(criteria))
    if (answer.error) {
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch(plainActions.getAccountDetailsFailure())
      if (!onFound) dispatch(plainActions.closeAccountAssociationDialog())
      return
    }
    dispatch(plainActions.getAccountDetailsSuccess(Array.isArray(answer.data) ? answer.data : []))
    if (onFound) onFound()
    else dispatch(plainActions.setNextStep('AccountSelection'))
  }

/** After a gateway time-out the backend goes on with the association, so that isn't told as a failure. */
function setRequestTimeoutInfoMessage(error: unknown, dispatch: AppDispatch): void {
  dispatch(
    existsErrorCode(ERROR_CODES.GATEWAY_TIMEOUT, error)
      ? snackbar.displayInfo(t('AccountAssociation:addAccountsAsyncAlert'))
      : snackbar.displayError(getErrorMessage(error)),
  )
}

type Sent = { answer: PollingResult<AssociationAnswer>; inBackground: boolean }

/** Many accounts at once are associated in the background; a notification tells when it's done. */
const sendAssociation =
  (clients: readonly AccountLookupRecord[]): AppThunk<Promise<Sent>> =>
  async (dispatch, getState) => {
    const { maximum_accounts_association: maximum } = {
      ...UtilityConfiguration.base.parameters.general,
      ...getState().utility.configuration,
    }
    const inBackground = clients.length > maximum
    dispatch({ type: actions.ADD_ACCOUNT, payload: { clients } })
    const answer = await Polling.handle<AssociationAnswer>(
      AccountsService.addAccount(clients, inBackground),
      ACCOUNT_ASSOCIATION_TIMEOUT,
    )
    return { answer, inBackground }
  }

/** Loads the list again and tells which account of it the customer wants to see now. */
const findAssociated =
  ([first]: readonly AccountLookupRecord[]): AppThunk<Promise<Account | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(currentActions.getAccounts(true))
    const { accounts } = getState().account
    return (
      accounts.find((account) => String(account.client_number) === String(first?.client_number)) ??
      (await retrieveCurrentAccount(accounts)) ??
      accounts[0]
    )
  }

const refreshUser = (): AppThunk => (dispatch) => {
  const successCallback = () => void dispatch(authActions.initSession())
  void dispatch(authActions.getUser({ successCallback }))
}

/** The dialog's request. */
const addAccount =
  (clients: readonly AccountLookupRecord[]): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const { answer, inBackground } = await dispatch(sendAssociation(clients))
    if (answer.error) {
      setRequestTimeoutInfoMessage(answer.error, dispatch)
      dispatch(plainActions.addAccountFailure())
      dispatch(plainActions.closeAccountAssociationDialog())
      return
    }

    dispatch(refreshUser())
    dispatch(plainActions.closeAccountAssociationDialog())
    const message = getSuccessMessage(answer.data, t('FallbackAccount:accountAdded'))
    dispatch(snackbar.display(message, getAlert(answer.data)))
    if (!inBackground) {
      const account = await dispatch(findAssociated(clients))
      if (account) {
        await dispatch(currentActions.getCurrentAccount(account.id))
        await dispatch(currentActions.changeAccountAndView(account.id, true))
      }
    }
    goToDashboardWithCleanStack(navigation)
    dispatch(plainActions.addAccountSuccess([]))
    void dispatch(sessionNeighbours.navigateToEbillScreen())
  }

/** The workflow's request; its last step tells the outcome. */
const addAccountWorkflow =
  (clients: readonly AccountLookupRecord[], onDone?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { answer, inBackground } = await dispatch(sendAssociation(clients))
    if (answer.error) {
      setRequestTimeoutInfoMessage(answer.error, dispatch)
      dispatch(plainActions.addAccountFailure())
      return
    }

    if (!inBackground) {
      const account = await dispatch(findAssociated(clients))
      if (account) await dispatch(currentActions.changeCurrentAccount(account.id))
    }
    dispatch(refreshUser())
    dispatch(plainActions.addAccountSuccess([]))
    onDone?.()
  }

export const associationActions = {
  getAccountDetails,
  addAccount,
  addAccountWorkflow,
  setRequestTimeoutInfoMessage,
}
