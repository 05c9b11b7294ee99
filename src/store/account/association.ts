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
import { ERROR_CODES, type ErrorValue, existsErrorCode } from '@common/errors'

import { actionCreators as authActions } from '../auth/actions'
import { getAlert, getErrorMessage, getSuccessMessage } from '../messages'
import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { currentActions } from './current'
import { findInAccounts } from './lookups'
import { plainActions } from './plain'
import { type AccountLookupRecord, actions } from './types'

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
    await dispatch(
      load<AccountLookupRecord[]>({
        type: actions.GET_ACCOUNT_DETAILS,
        job: () => AccountsService.getAccountDetails(criteria),
        toPayload: (found) => ({ accountDetails: Array.isArray(found) ? found : [] }),
        onDone: () => {
          if (onFound) onFound()
          else dispatch(plainActions.setNextStep('AccountSelection'))
        },
        onFailure: () => {
          // The message would stand behind the dialog.
          if (!onFound) dispatch(plainActions.closeAccountAssociationDialog())
        },
      }),
    )
  }

/** After a gateway time-out the backend goes on with the association, so that isn't told as a failure. */
const setRequestTimeoutInfoMessage = (error: ErrorValue) =>
  existsErrorCode(ERROR_CODES.GATEWAY_TIMEOUT, error)
    ? snackbar.displayInfo(t('AccountAssociation:addAccountsAsyncAlert'))
    : snackbar.displayError(getErrorMessage(error))

/** Loads the list anew, and shows the first of these accounts as a change of account does. */
const showAssociated =
  ([first]: readonly AccountLookupRecord[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Until then the home screen has nothing to tell, which must not read as if there were nothing.
    dispatch({ type: actions.CHANGE_ACCOUNT_AND_VIEW })
    await dispatch(currentActions.getAccounts(true))
    const { accounts } = getState().account
    const account =
      accounts.find(({ client_number: number }) => String(number) === String(first?.client_number)) ??
      (await retrieveCurrentAccount(accounts)) ??
      accounts[0]
    if (account) await dispatch(currentActions.changeAccountAndView(account.id, true))
    else dispatch({ type: actions.CHANGE_ACCOUNT_AND_VIEW_SUCCESS })
  }

type Outcome = { message?: string; alert?: string }

/** Many accounts at once are associated in the background; a notification tells when it's done. */
const associate =
  (
    clients: readonly AccountLookupRecord[],
    { onAssociated, onFailure }: { onAssociated: (outcome?: Outcome) => void; onFailure?: () => void },
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { maximum_accounts_association: maximum } = {
      ...UtilityConfiguration.base.parameters.general,
      ...getState().utility.configuration,
    }
    const inBackground = clients.length > maximum
    const show = async () => {
      if (!inBackground) await dispatch(showAssociated(clients))
      void dispatch(authActions.refreshUser())
    }
    return dispatch(
      submit<Outcome>({
        type: actions.ADD_ACCOUNT,
        payload: { clients },
        toPayload: () => ({ accounts: [] }),
        job: () => AccountsService.addAccount(clients, inBackground),
        timeout: ACCOUNT_ASSOCIATION_TIMEOUT,
        findDone: () =>
          findInAccounts(({ client_number: number }) => String(number) === String(clients[0]?.client_number)),
        isQuiet: true,
        onAnswer: ({ data, error }) => {
          if (error) {
            dispatch(setRequestTimeoutInfoMessage(error))
            onFailure?.()
            return
          }
          onAssociated(data)
          void show()
        },
      }),
    )
  }

/** The dialog's request. */
const addAccount =
  (clients: readonly AccountLookupRecord[]): AppThunk<Promise<void>> =>
  (dispatch, _getState, navigation) => {
    const close = () => dispatch(plainActions.closeAccountAssociationDialog())
    const onAssociated = (outcome?: Outcome) => {
      close()
      const message = getSuccessMessage(outcome, t('FallbackAccount:accountAdded'))
      dispatch(snackbar.display(message, getAlert(outcome)))
      goToDashboardWithCleanStack(navigation)
    }
    return dispatch(associate(clients, { onAssociated, onFailure: close }))
  }

/** The workflow's request; its last step tells the outcome. */
const addAccountWorkflow =
  (clients: readonly AccountLookupRecord[], onDone?: () => void): AppThunk<Promise<void>> =>
  (dispatch, _getState, navigation) =>
    dispatch(associate(clients, { onAssociated: () => navigation.isHere() && onDone?.() }))

export const associationActions = {
  getAccountDetails,
  addAccount,
  addAccountWorkflow,
  setRequestTimeoutInfoMessage,
}
