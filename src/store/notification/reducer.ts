/*
 * Keeps the notifications, the message that is open and the preferences, both the customer's own
 * and those by account. The three requests in primaryActions are left to the shared handlers;
 * override adds the message dialog and the requests for one account, whose loading flags and error
 * are set by hand. What belongs to an account lies in a map by accountId, where an answer replaces
 * one entry in a copy of the map. Earlier preferences are stored beside the current ones, so that
 * the two can be compared.
 */
import { merge } from '@common/immutable'
import { type NotificationPreferences, READ } from '@app/services/notificationService'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type NotificationId, type NotificationState } from './types'

export const initialState: NotificationState = {
  ...requestState({ notifications: [], notificationsPreferences: {}, saveUserPreferences: undefined }),
  actualNotificationId: null,
  actualNotificationMessage: '',
  oldNotificationPreferences: {},
  accountPreferences: {},
  accountPreferencesLoading: false,
  accountPreferencesError: null,
  oldAccountPreferences: {},
  saveAccountPreferencesLoading: false,
  shouldUpdatePreferences: false,
}

type OfAccount = SliceAction<{ accountId: number; data: NotificationPreferences }>
type Opened = SliceAction<{ notificationId: NotificationId; message: string }>
type Form = SliceAction<Pick<NotificationState, 'accountId' | 'formCode' | 'formType'>>

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<NotificationState>({
    primaryActions: [
      actions.GET_NOTIFICATIONS,
      actions.GET_NOTIFICATION_PREFERENCES,
      actions.UPDATE_NOTIFICATION_PREFERENCES,
    ],
    override: {
      [actions.DELETE_CURRENT_NOTIFICATIONS]: (state) => merge(state, { notifications: [] }),
      // An action without a payload leaves the dialog with no id and no text, the same values that
      // closing gives it.
      [actions.OPEN_NOTIFICATION_MODAL]: (state, { payload }: Opened) =>
        merge(state, {
          actualNotificationId: payload?.notificationId ?? null,
          actualNotificationMessage: payload?.message ?? '',
        }),
      // The message that was shown becomes read in the list at once, with no request made here.
      // Both ids go through String because an id may be a number or a string: 7 and '7' are the
      // same message. The id is taken from the state before the merge, so clearing it in the same
      // step does no harm.
      [actions.CLOSE_NOTIFICATION_MODAL]: (state) =>
        merge(state, {
          notifications: state.notifications.map((notification) =>
            String(notification.id) === String(state.actualNotificationId) && notification.status !== READ
              ? { ...notification, status: READ }
              : notification,
          ),
          actualNotificationId: null,
          actualNotificationMessage: '',
        }),

      // An error from an earlier attempt stays until a success clears it or the next failure
      // replaces it.
      [actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES]: (state) =>
        merge(state, { accountPreferencesLoading: true }),
      // Without a payload the map stays as it was, but the loading still ends.
      [actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES_SUCCESS]: (state, { payload }: OfAccount) =>
        merge(state, {
          accountPreferences: payload
            ? { ...state.accountPreferences, [payload.accountId]: payload.data }
            : state.accountPreferences,
          accountPreferencesLoading: false,
          accountPreferencesError: null,
        }),
      [actions.GET_ACCOUNT_NOTIFICATION_PREFERENCES_FAILURE]: (
        state,
        { payload }: SliceAction<{ message: string }>,
      ) =>
        merge(state, { accountPreferencesLoading: false, accountPreferencesError: payload?.message ?? null }),
      [actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES]: (state) =>
        merge(state, { saveAccountPreferencesLoading: true }),
      [actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES_SUCCESS]: (state, { payload }: OfAccount) =>
        merge(state, {
          saveAccountPreferences: payload
            ? { ...state.accountPreferences, [payload.accountId]: payload.data }
            : state.accountPreferences,
          saveAccountPreferencesLoading: false,
        }),
      [actions.UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES_FAILURE]: (state) =>
        merge(state, { saveAccountPreferencesLoading: false }),

      [actions.CHANGE_USER_PUSH_STATUS_SUCCESS]: (state) => merge(state, { shouldUpdatePreferences: true }),
      [actions.STORE_OLD_NOTIFICATION_PREFERENCES]: (
        state,
        { payload }: SliceAction<NotificationPreferences>,
      ) => merge(state, { oldNotificationPreferences: payload ?? {} }),
      // Without a payload there is no account to store under, so the same state object is
      // returned.
      [actions.STORE_OLD_ACCOUNT_NOTIFICATION_PREFERENCES]: (state, { payload }: OfAccount) =>
        payload
          ? merge(state, {
              oldAccountPreferences: { ...state.oldAccountPreferences, [payload.accountId]: payload.data },
            })
          : state,
      [actions.GO_TO_PROCEDURES]: (state, { payload }: Form) => merge(state, payload ?? {}),
    },
  }),
)
