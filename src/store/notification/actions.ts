import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  type NotificationPreferences,
  notificationService,
  type PreferenceSet,
  type UserNotification,
} from '@app/services/notificationService'
import { Polling } from '@app/services/polling'
import { setBadgeNumber } from '@platform/push'

import { actionCreators as accountActions } from '../account/actions'
import { actionCreators as alertModal } from '../alertModal/actions'
import { plainActions as authActions } from '../auth/plain'
import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch, AppThunk } from '../types'
import {
  areSamePreferences,
  getEmailPushPreferences,
  turnsOff,
  toSentPreferences,
  withEmailPushPreferences,
} from './preferences'
import { actions, type NotificationId } from './types'

export { actions } from './types'

function reportFailure(dispatch: AppDispatch, error: unknown): string {
  const message = getErrorMessage(error)
  dispatch(snackbar.displayError(message))
  return message
}

const getCurrentNotifications = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const target = 'notifications'
  const isNewest = beginRequest('notification/notifications')
  dispatch({ type: actions.GET_NOTIFICATIONS, target })
  const answer = await notificationService.getAccountNotifications(getState().account.currentAccount?.id)
  if (!isNewest()) return

  if (answer.ok) {
    dispatch({ type: actions.GET_NOTIFICATIONS_SUCCESS, target, payload: answer.data ?? [] })
    return
  }
  const payload = reportFailure(dispatch, answer.error)
  dispatch({ type: actions.GET_NOTIFICATIONS_FAILURE, target, payload })
}

const deleteCurrentNotifications = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch({ type: actions.DELETE_CURRENT_NOTIFICATIONS })
  return dispatch(getCurrentNotifications())
}

const markSeenNotifications = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const accountId = getState().account.currentAccount?.id
  const answer = await notificationService.markSeenNotifications(accountId)
  if (!answer.ok) {
    // The count stays, and the next visit marks them again: nothing that the customer should be told.
    const payload = getErrorMessage(answer.error)
    dispatch({ type: actions.MARK_SEEN_NOTIFICATIONS_FAILURE, payload })
    return
  }
  setBadgeNumber(0)
  dispatch(authActions.markSeenNotifications())
  if (getState().account.currentAccount?.id === accountId) dispatch(accountActions.markSeenNotifications())
}

const markReadNotification =
  (id: NotificationId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.MARK_READ_NOTIFICATION })
    const answer = await notificationService.markReadNotification(id)
    if (answer.ok) dispatch({ type: actions.MARK_READ_NOTIFICATION_SUCCESS })
    else {
      const payload = reportFailure(dispatch, answer.error)
      dispatch({ type: actions.MARK_READ_NOTIFICATION_FAILURE, payload })
    }
  }

const closeNotificationModal =
  (id: NotificationId): AppThunk =>
  (dispatch) => {
    void dispatch(markReadNotification(id))
    dispatch({ type: actions.CLOSE_NOTIFICATION_MODAL })
  }

type Shown = { id?: NotificationId; title?: string; image_url?: string }

/** The whole text. Accepting it tells the backend that it was read. */
const openNotificationModal =
  ({ id, image_url, title }: Shown, message = ''): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.OPEN_NOTIFICATION_MODAL, payload: { notificationId: id, message } })
    const accept = () => {
      if (id !== undefined) dispatch(closeNotificationModal(id))
    }
    dispatch(
      alertModal.show({
        title: title || t('Notifications:notification'),
        message,
        imageUrl: image_url,
        acceptButton: { text: t('App:accept'), onPress: accept },
      }),
    )
  }

const goToProcedures =
  ({ account_id: accountId, form_type: formType, notification_params }: UserNotification): AppThunk =>
  (dispatch, _getState, navigation) => {
    const formCode = notification_params?.form_code
    dispatch({ type: actions.GO_TO_PROCEDURES, payload: { formType, formCode, accountId } })
    navigation.navigate(ROUTES.UserForm, { formCode, formType })
  }

const getNotificationsPreferences =
  (): AppThunk<Promise<void>> => async (dispatch, _getState, navigation) => {
    const target = 'notificationsPreferences'
    const isNewest = beginRequest('notification/notificationsPreferences')
    dispatch({ type: actions.GET_NOTIFICATION_PREFERENCES, target })
    const answer = await Polling.handle<NotificationPreferences>(
      notificationService.getNotificationsPreferences(),
    )
    if (!isNewest()) return

    if (answer.error) {
      const payload = reportFailure(dispatch, answer.error)
      dispatch({ type: actions.GET_NOTIFICATION_PREFERENCES_FAILURE, target, payload })
      // After a save, or a long wait, the customer may be somewhere else, and must not be taken from there.
      if (navigation.getCurrentRoute()?.name === ROUTES.ManageNotifications) navigation.goBack()
      return
    }
    const payload = answer.data ?? {}
    dispatch({ type: actions.GET_NOTIFICATION_PREFERENCES_SUCCESS, target, payload })
    dispatch({ type: actions.STORE_OLD_NOTIFICATION_PREFERENCES, payload })
  }

const changeUserPushStatus =
  (preferences: PreferenceSet): AppThunk =>
  (dispatch, getState) => {
    const settings = getState().notification.notificationsPreferences
    dispatch({ type: actions.CHANGE_USER_PUSH_STATUS })
    const disabled = turnsOff(getEmailPushPreferences(settings), preferences)
    dispatch({ type: actions.CHANGE_USER_PUSH_STATUS_SUCCESS, payload: { disabled } })
    dispatch({
      type: actions.GET_NOTIFICATION_PREFERENCES_SUCCESS,
      target: 'notificationsPreferences',
      payload: withEmailPushPreferences(settings, preferences),
    })
  }

const saveUserPushStatusPreferences = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { notificationsPreferences: settings, oldNotificationPreferences } = getState().notification
  if (areSamePreferences(settings, oldNotificationPreferences)) return

  const target = 'saveUserPreferences'
  dispatch({ type: actions.UPDATE_NOTIFICATION_PREFERENCES, target })
  const answer = await Polling.handle<{ message?: string }>(
    notificationService.changeUserPushStatus(toSentPreferences(settings)),
  )
  if (answer.error) {
    const payload = reportFailure(dispatch, answer.error)
    dispatch({ type: actions.UPDATE_NOTIFICATION_PREFERENCES_FAILURE, target, payload })
    return
  }
  void dispatch(getNotificationsPreferences())
  dispatch({ type: actions.UPDATE_NOTIFICATION_PREFERENCES_SUCCESS, target, payload: settings })
  dispatch(snackbar.display(getSuccessMessage(answer.data)))
}

const getAccountNotificationsPreferences =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES, payload: { accountId } })
    const answer = await Polling.handle<NotificationPreferences>(
      notificationService.getAccountNotificationsPreferences(accountId),
    )
    if (answer.error) {
      reportFailure(dispatch, answer.error)
      dispatch({ type: actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES_FAILURE, payload: { accountId } })
      return
    }
    const payload = { data: answer.data ?? {}, accountId }
    dispatch({ type: actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES_SUCCESS, payload })
    dispatch({ type: actions.STORE_OLD_ACCOUNT_NOTIFICATION_PREFERENCES, payload })
  }

const changeAccountPushStatus =
  (accountId: number, preferences: PreferenceSet): AppThunk =>
  (dispatch, getState) => {
    const settings = getState().notification.accountPreferences[accountId]
    dispatch({ type: actions.CHANGE_ACCOUNT_PUSH_STATUS })
    dispatch({ type: actions.CHANGE_ACCOUNT_PUSH_STATUS_SUCCESS })
    dispatch({
      type: actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES_SUCCESS,
      payload: { data: withEmailPushPreferences(settings, preferences), accountId },
    })
  }

const saveAccountPushStatusPreferences =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { accountPreferences, oldAccountPreferences } = getState().notification
    const settings = accountPreferences[accountId]
    if (!settings || areSamePreferences(settings, oldAccountPreferences[accountId])) return

    dispatch({ type: actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES, payload: { accountId } })
    const answer = await Polling.handle<{ message?: string }>(
      notificationService.changeAccountPushStatus(accountId, toSentPreferences(settings)),
    )
    if (answer.error) {
      reportFailure(dispatch, answer.error)
      dispatch({ type: actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES_FAILURE, payload: { accountId } })
      return
    }
    void dispatch(getAccountNotificationsPreferences(accountId))
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
    const payload = { data: settings, accountId }
    dispatch({ type: actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES_SUCCESS, payload })
  }

export const actionCreators = {
  getCurrentNotifications,
  deleteCurrentNotifications,
  markSeenNotifications,
  markReadNotification,
  openNotificationModal,
  closeNotificationModal,
  goToProcedures,
  getNotificationsPreferences,
  changeUserPushStatus,
  saveUserPushStatusPreferences,
  getAccountNotificationsPreferences,
  changeAccountPushStatus,
  saveAccountPushStatusPreferences,
}
