import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { NavigationReference } from '@app/navigation/navigationRef'
import {
  type AccountDelegation,
  type DelegationChange,
  type DelegationRemoval,
  type DelegationRequest,
  delegationService,
} from '@app/services/delegationService'
import { Polling } from '@app/services/polling'

import { getAlert, getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch, AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

type WriteAnswer = { message?: string; alert?: string } | null

const target = 'delegate'

/** The way back from the screen that asks now; whoever has left it by then stays where they are. */
const leaveFrom = (navigation: NavigationReference) => {
  const asking = navigation.getCurrentRoute()?.key
  return () => {
    if (navigation.getCurrentRoute()?.key === asking) navigation.goBack()
  }
}

const fail = (dispatch: AppDispatch, type: string, error: unknown) => {
  dispatch(snackbar.displayError(getErrorMessage(error)))
  dispatch({ type, target })
}

/** Who else can act on an account. */
const getDelegations =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const list = 'delegations'
    const isNewest = beginRequest('delegation/delegations')
    dispatch({ type: actions.GET_DELEGATIONS, target: list, payload: accountId })
    const answer = await Polling.handle<AccountDelegation[]>(delegationService.getDelegations(accountId))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_DELEGATIONS_FAILURE, target: list, payload: message })
      return
    }
    dispatch({ type: actions.GET_DELEGATIONS_SUCCESS, target: list, payload: answer.data })
  }

/** Delegates accounts to a person. A workflow tells the outcome itself; else this does, and goes back. */
const createDelegation =
  (
    delegation: DelegationRequest,
    accountIdToRefresh?: number,
    onDone?: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const leave = leaveFrom(navigation)
    const { maximum_accounts_association: maximum } = {
      ...UtilityConfiguration.base.parameters.general,
      ...getState().utility.configuration,
    }
    dispatch({ type: actions.DELEGATE_ACCOUNTS, target })
    const answer = await Polling.handle<WriteAnswer>(
      delegationService.createDelegation(delegation, delegation.accounts.length > maximum),
    )
    if (answer.error) {
      if (onDone) leave()
      fail(dispatch, actions.DELEGATE_ACCOUNTS_FAILURE, answer.error)
      return
    }
    dispatch({ type: actions.DELEGATE_ACCOUNTS_SUCCESS, target })
    if (onDone) {
      onDone()
      return
    }
    const message = getSuccessMessage(answer.data, t('FallbackDelegation:delegation'))
    dispatch(snackbar.display(message, getAlert(answer.data)))
    leave()
    if (accountIdToRefresh !== undefined) void dispatch(getDelegations(accountIdToRefresh))
  }

const updateDelegation =
  (change: DelegationChange): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const leave = leaveFrom(navigation)
    dispatch({ type: actions.UPDATE_DELEGATION, target })
    const answer = await Polling.handle<WriteAnswer>(delegationService.updateDelegation(change))
    if (answer.error) {
      fail(dispatch, actions.UPDATE_DELEGATION_FAILURE, answer.error)
      return
    }
    dispatch({ type: actions.UPDATE_DELEGATION_SUCCESS, target })
    dispatch(snackbar.display(getSuccessMessage(answer.data), getAlert(answer.data)))
    leave()
    void dispatch(getDelegations(change.account_id))
  }

const deleteDelegation =
  (removal: DelegationRemoval): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.DELETE_DELEGATION, target })
    const answer = await Polling.handle<WriteAnswer>(delegationService.deleteDelegation(removal))
    if (answer.error) {
      fail(dispatch, actions.DELETE_DELEGATION_FAILURE, answer.error)
      return
    }
    dispatch({ type: actions.DELETE_DELEGATION_SUCCESS, target })
    dispatch(snackbar.display(getSuccessMessage(answer.data), getAlert(answer.data)))
    void dispatch(getDelegations(removal.account_id))
  }

export const actionCreators = { createDelegation, getDelegations, updateDelegation, deleteDelegation }
