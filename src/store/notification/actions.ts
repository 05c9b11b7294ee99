/*
 * Loads and marks notifications, shows their text, and edits the preferences of the customer and
 * of single accounts. Preferences exist twice in the state: the edited copy and the old one, as
 * last loaded. A change touches only the edited copy, a save sends it only if the two differ, and
 * the reload after a save brings both in line with the backend. Background loads are quiet, while
 * saves report their outcome.
 */
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { ROUTES } from '@app/navigation/routes'
import {
  type NotificationPreferences,
  notificationService,
  type PreferenceSet,
  type UserNotification,
} from '@app/services/notificationService'
import { setBadgeNumber } from '@platform/push'

import { actionCreators as accountActions } from '../account/actions'
import { actionCreators as alertModal } from '../alertModal/actions'
import { plainActions as authActions } from '../auth/plain'
import { getErrorMessage } from '../messages'
import { asList, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import {
  areSamePreferences,
  getEmailPushPreferences,
  hasPreferences,
  turnsOff,
  toSentPreferences,
  withEmailPushPreferences,
} from './preferences'
import { actions, type NotificationId } from './types'

export { actions } from './types'

type WriteAnswer = { message?: string } | null

const getCurrentNotifications = () =>
  load<UserNotification[] | null>({
    type: actions.GET_NOTIFICATIONS,
    target: 'notifications',
    ask: ({ account }) => notificationService.getAccountNotifications(account.currentAccount?.id),
    toPayload: asList,
    isQuiet: true,
  })

/**
 * The promise is that of the load that follows, so whoever awaits this waits for the backend's
 * list.
 */
const deleteCurrentNotifications = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch({ type: actions.DELETE_CURRENT_NOTIFICATIONS })
  return dispatch(getCurrentNotifications())
}

const markSeenNotifications = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  // Taken before the request, because the customer may change accounts while it runs.
  const accountId = getState().account.currentAccount?.id
  return dispatch(
    submit({
      type: actions.MARK_SEEN_NOTIFICATIONS,
      part: accountId,
      send: () => notificationService.markSeenNotifications(accountId),
      findDone: 'repeatable',
      // After a failure the count stays, and the next visit marks them again.
      isQuiet: true,
      // The badge and the session's mark don't depend on the account shown, but the account's own
      // mark does. If account 4 was asked for and 9 is current when the answer comes, 9 must keep
      // its unseen count.
      onAnswer: ({ error }) => {
        if (error) return
        setBadgeNumber(0)
        dispatch(authActions.markSeenNotifications())
        if (getState().account.currentAccount?.id === accountId)
          dispatch(accountActions.markSeenNotifications())
      },
    }),
  )
}

const markReadNotification = (id: NotificationId) =>
  submit({
    type: actions.MARK_READ_NOTIFICATION,
    part: id,
    send: () => notificationService.markReadNotification(id),
    findDone: 'repeatable',
  })

const closeNotificationModal =
  (id: NotificationId): AppThunk =>
  (dispatch) => {
    // Not awaited: the modal closes at once, whatever becomes of the request.
    void dispatch(markReadNotification(id))
    dispatch({ type: actions.CLOSE_NOTIFICATION_MODAL })
  }

/**
 * What the modal needs of a notification. All of it may be absent; without an id the text is still
 * shown, but accepting it marks nothing.
 */
type Shown = { id?: NotificationId; title?: string; image_url?: string }

/** The whole text. Accepting it tells the backend that it was read. */
const openNotificationModal =
  ({ id, image_url, title }: Shown, message = ''): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.OPEN_NOTIFICATION_MODAL, payload: { notificationId: id, message } })
    const accept = () => {
      // Compared with undefined and not tested for truth, so that an id of 0 would count as well.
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
    // A notification without parameters still opens the form, with an undefined code.
    const formCode = notification_params?.form_code
    dispatch({ type: actions.GO_TO_PROCEDURES, payload: { formType, formCode, accountId } })
    navigation.navigate(ROUTES.UserForm, { formCode, formType })
  }

/** Who opens them and has none can do nothing, and is led away; what is read back after a save moves nobody. */
const getNotificationsPreferences =
  ({ isOpening = false } = {}): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      load<NotificationPreferences | null>({
        type: actions.GET_NOTIFICATION_PREFERENCES,
        target: 'notificationsPreferences',
        job: notificationService.getNotificationsPreferences,
        // No settings become an empty object, here and in the old copy below, so that the two
        // compare as equal until something is edited.
        toPayload: (settings) => settings ?? {},
        isQuiet: true,
        // After a failure the old copy stays as it was, and a later save still compares with what
        // was last loaded.
        onAnswer: ({ data, error }) => {
          if (!error) dispatch({ type: actions.STORE_OLD_NOTIFICATION_PREFERENCES, payload: data ?? {} })
        },
        onDone: (settings, { navigation }) => {
          if (!isOpening || hasPreferences(settings)) return
          dispatch(snackbar.displayError(t('ManageNotifications:emptyUserPreferences')))
          goToDashboardWithCleanStack(navigation)
        },
      }),
    )

/**
 * Changes the state only; nothing is sent until `saveUserPushStatusPreferences` runs. The edit is
 * stored through the success action of a load, which replaces the edited copy and leaves the old
 * one for comparison.
 */
const changeUserPushStatus =
  (preferences: PreferenceSet): AppThunk =>
  (dispatch, getState) => {
    const settings = getState().notification.notificationsPreferences
    dispatch({ type: actions.CHANGE_USER_PUSH_STATUS })
    // Needs the settings from before the edit, so it is worked out before they are replaced below.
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
  // Turning a category off and on again leaves both copies equal, and no request is made.
  if (areSamePreferences(settings, oldNotificationPreferences)) return
  await dispatch(
    submit<WriteAnswer>({
      type: actions.UPDATE_NOTIFICATION_PREFERENCES,
      target: 'saveUserPreferences',
      job: () => notificationService.changeUserPushStatus(toSentPreferences(settings)),
      findDone: 'repeatable',
      // The backend answers with a message at most, so the settings that were sent serve as the
      // payload.
      toPayload: () => settings,
      done: 'FallbackCommonSuccess:default',
      reload: getNotificationsPreferences,
    }),
  )
}

/**
 * The counterpart for one account. Each outcome carries the account's id, because these
 * preferences are kept by account and several may be loaded side by side.
 */
const getAccountNotificationsPreferences =
  (accountId: number): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      load<NotificationPreferences | null>({
        type: actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES,
        payload: { accountId },
        job: () => notificationService.getAccountNotificationsPreferences(accountId),
        toPayload: (data) => ({ data: data ?? {}, accountId }),
        // A plain error wouldn't say which account it belongs to.
        toFailure: (error) => ({ accountId, message: getErrorMessage(error) }),
        isQuiet: true,
        onAnswer: ({ data, error }) => {
          if (error) return
          const payload = { data: data ?? {}, accountId }
          dispatch({ type: actions.STORE_OLD_ACCOUNT_NOTIFICATION_PREFERENCES, payload })
        },
      }),
    )

/**
 * Like `changeUserPushStatus`, an edit of the state alone, but it doesn't report whether something
 * was turned off.
 */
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
    // An account whose preferences were never loaded has nothing to send.
    if (!settings || areSamePreferences(settings, oldAccountPreferences[accountId])) return
    await dispatch(
      submit<WriteAnswer>({
        type: actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES,
        part: accountId,
        payload: { accountId },
        job: () => notificationService.changeAccountPushStatus(accountId, toSentPreferences(settings)),
        findDone: 'repeatable',
        toPayload: () => ({ data: settings, accountId }),
        toFailure: () => ({ accountId }),
        done: 'FallbackCommonSuccess:default',
        // Wrapped so that the reload asks for the same account, and renews its old copy.
        reload: () => getAccountNotificationsPreferences(accountId),
      }),
    )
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
