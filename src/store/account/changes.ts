/** What the customer changes: an account's alias, the accounts that they see, and their groups. */
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { AccountsService } from '@app/services/accountService'

import { actionCreators as authActions } from '../auth/actions'
import { getAlert, getSuccessMessage } from '../messages'
import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { currentActions } from './current'
import { findGroups, findMissingAccount } from './lookups'
import { plainActions } from './plain'
import { type AccountGroup, type AccountGroupsSummary, actions } from './types'

/**
 * Sending the same alias twice leaves the same result, hence 'repeatable' instead of a look at the
 * list.
 */
const updateAccountAlias = (accountId: number, newAlias: string) =>
  submit({
    type: actions.UPDATE_ALIAS,
    job: () => AccountsService.updateAlias(accountId, newAlias),
    findDone: 'repeatable',
    // The id travels with the alias, so the right account is renamed even if another one is
    // current by then.
    toPayload: () => ({ newAlias, accountId }),
    // The dialog tells a failure, which nobody would see behind it.
    isQuiet: true,
    onDone: (answer, { dispatch }) => {
      dispatch(plainActions.toggleUpdateAliasModal(false))
      const message = getSuccessMessage(answer, t('FallbackAccount:aliasUpdated'))
      dispatch(snackbar.display(message, getAlert(answer)))
    },
  })

/** The next account's record in the list is a brief one, and the device still remembers the deleted account. */
const goOnWithNextAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Read once the deletion is done. It is null when no account is left, and then only the user is
  // refreshed. Otherwise the change fetches the complete record and stores the new id on the
  // device.
  const next = getState().account.currentAccount
  if (next) await dispatch(currentActions.changeCurrentAccount(next.id))
  await dispatch(authActions.refreshUser())
}

/** Ends the association of an account. */
const deleteAccount = (accountId: number) =>
  submit({
    type: actions.DELETE_ACCOUNT,
    job: () => AccountsService.deleteAccount(accountId),
    // When the answer is lost, the account's absence from the list shows that the deletion went
    // through.
    findDone: () => findMissingAccount(accountId),
    toPayload: () => ({ accountId }),
    done: 'FallbackCommonSuccess:default',
    reload: goOnWithNextAccount,
    onDone: (_, { navigation }) => goToDashboardWithCleanStack(navigation),
  })

/** Their screen tells a failure itself. */
const getAccountsGroups = () =>
  load<AccountGroupsSummary>({
    type: actions.GET_ACCOUNTS_GROUPS,
    job: () => AccountsService.getAccountsGroups(),
    isQuiet: true,
  })

const createNewGroup =
  (
    groupName: string,
    clientNumbers: readonly string[],
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Taken before the request is sent, because afterwards the new group could be among the known
    // ones and would never be recognised. The state may hold a bare array here, which counts as no
    // groups.
    const { groups: held } = getState().account
    const known = new Set(Array.isArray(held) ? [] : held.groups.map(({ group_id: id }) => id))
    // Recognises the new group after a lost answer. With group 1 known, a group 3 named 'Casas'
    // with 10-1 and 10-2 matches a request for 10-2 and 10-1, as order doesn't matter. An older
    // group with the same name and numbers is ruled out by its id. Comparing lengths this way
    // presumes that clientNumbers has no duplicates.
    const isIt = ({ client_numbers: numbers, group_id: id, group_name: name }: AccountGroup) =>
      !known.has(id) &&
      name === groupName &&
      numbers.length === clientNumbers.length &&
      clientNumbers.every((number) => numbers.includes(number))
    return dispatch(
      submit({
        type: actions.CREATE_NEW_GROUP,
        target: 'createNewGroup',
        job: () => AccountsService.createNewGroup(groupName, clientNumbers),
        findDone: () => findGroups((groups) => groups.some(isIt)),
        reload: getAccountsGroups,
        onDone: successCallback,
      }),
    )
  }

const createOrModifyGroup = (
  previousName: string,
  groupName: string,
  clientNumbers: readonly string[],
  successCallback: (() => void) | undefined,
  groupId: number,
) =>
  submit({
    type: actions.CREATE_OR_MODIFY_GROUP,
    job: () => AccountsService.createOrModifyGroup(previousName, groupName, clientNumbers, groupId),
    findDone: 'repeatable',
    reload: getAccountsGroups,
    onDone: successCallback,
  })

const deleteUserGroup = (groupId: number, successCallback?: () => void) =>
  submit({
    type: actions.DELETE_ACCOUNT_GROUP,
    job: () => AccountsService.deleteGroup(groupId),
    // This also holds for an empty list, so deleting the last group counts as done.
    findDone: () => findGroups((groups) => groups.every(({ group_id: id }) => id !== groupId)),
    done: 'FallbackCommonSuccess:default',
    // The accounts name their groups.
    reload: reloadGroups,
    onDone: successCallback,
  })

/**
 * Used above its definition, which works because deleteUserGroup reads it only when called, after
 * the module has loaded.
 */
const reloadGroups = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(getAccountsGroups()), dispatch(currentActions.getAccounts())])
}

export const changeActions = {
  updateAccountAlias,
  deleteAccount,
  getAccountsGroups,
  createNewGroup,
  createOrModifyGroup,
  deleteUserGroup,
}
