/** What the customer changes: an account's alias, the accounts that they see, and their groups. */
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { AccountsService } from '@app/services/accountService'
import { Polling } from '@app/services/polling'

import { actionCreators as authActions } from '../auth/actions'
import { getAlert, getErrorMessage, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { currentActions } from './current'
import { type AccountGroupsSummary, actions } from './types'

type WriteAnswer = { message?: string; alert?: string } | null

const updateAccountAlias =
  (accountId: number, newAlias: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.UPDATE_ALIAS })
    const answer = await Polling.handle<WriteAnswer>(AccountsService.updateAlias(accountId, newAlias))
    if (answer.error) {
      dispatch({ type: actions.UPDATE_ALIAS_FAILURE })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      return
    }
    dispatch({ type: actions.UPDATE_ALIAS_SUCCESS, payload: { newAlias, accountId } })
    const message = getSuccessMessage(answer.data, t('FallbackAccount:aliasUpdated'))
    dispatch(snackbar.display(message, getAlert(answer.data)))
  }

const deleteAccountSuccess = (accountId: number) => ({
  type: actions.DELETE_ACCOUNT_SUCCESS,
  payload: { accountId },
})

const deleteAccountFailure = () => ({ type: actions.DELETE_ACCOUNT_FAILURE })

/** Ends the association of an account. */
const deleteAccount =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    dispatch({ type: actions.DELETE_ACCOUNT })
    const answer = await Polling.handle<WriteAnswer>(AccountsService.deleteAccount(accountId))
    if (answer.error) {
      dispatch(deleteAccountFailure())
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      return
    }
    dispatch(deleteAccountSuccess(accountId))
    // The next account's record in the list is a brief one, and the device still remembers the deleted account.
    const next = getState().account.currentAccount
    if (next) void dispatch(currentActions.changeCurrentAccount(next.id))

    if (answer.data?.message) {
      const successCallback = () => void dispatch(authActions.initSession())
      void dispatch(authActions.getUser({ successCallback }))
      dispatch(snackbar.display(answer.data.message, getAlert(answer.data)))
    }
    goToDashboardWithCleanStack(navigation)
  }

const getAccountsGroups = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: actions.GET_ACCOUNTS_GROUPS })
  const answer = await Polling.handle<AccountGroupsSummary>(AccountsService.getAccountsGroups())
  if (answer.error) {
    const message = getErrorMessage(answer.error)
    dispatch(snackbar.displayError(message))
    dispatch({ type: actions.GET_ACCOUNTS_GROUPS_FAILURE, payload: message })
    return
  }
  dispatch({ type: actions.GET_ACCOUNTS_GROUPS_SUCCESS, payload: answer.data })
}

const createNewGroup =
  (
    groupName: string,
    clientNumbers: readonly string[],
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'createNewGroup'
    dispatch({ type: actions.CREATE_NEW_GROUP, target })
    const answer = await Polling.handle<WriteAnswer>(AccountsService.createNewGroup(groupName, clientNumbers))
    if (answer.error) {
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch({ type: actions.CREATE_NEW_GROUP_FAILURE, target })
      return
    }
    dispatch({ type: actions.CREATE_NEW_GROUP_SUCCESS, target })
    await dispatch(getAccountsGroups())
    successCallback?.()
  }

const createOrModifyGroup =
  (
    previousName: string,
    groupName: string,
    clientNumbers: readonly string[],
    successCallback: (() => void) | undefined,
    groupId: number,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.CREATE_OR_MODIFY_GROUP })
    const answer = await Polling.handle<WriteAnswer>(
      AccountsService.createOrModifyGroup(previousName, groupName, clientNumbers, groupId),
    )
    if (answer.error) {
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch({ type: actions.CREATE_OR_MODIFY_GROUP_FAILURE })
      return
    }
    dispatch({ type: actions.CREATE_OR_MODIFY_GROUP_SUCCESS })
    await dispatch(getAccountsGroups())
    successCallback?.()
  }

const deleteUserGroup =
  (groupId: number, successCallback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.DELETE_ACCOUNT_GROUP })
    const answer = await Polling.handle<WriteAnswer>(AccountsService.deleteGroup(groupId))
    if (answer.error) {
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch({ type: actions.DELETE_ACCOUNT_GROUP_FAILURE })
      return
    }
    dispatch({ type: actions.DELETE_ACCOUNT_GROUP_SUCCESS })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
    successCallback?.()
  }

export const changeActions = {
  updateAccountAlias,
  deleteAccount,
  deleteAccountSuccess,
  deleteAccountFailure,
  getAccountsGroups,
  createNewGroup,
  createOrModifyGroup,
  deleteUserGroup,
}
