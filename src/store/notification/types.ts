import type { NotificationPreferences, UserNotification } from '@app/services/notificationService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@NOTIFICATION',
  [
    'GET_NOTIFICATIONS',
    'MARK_SEEN_NOTIFICATIONS',
    'MARK_READ_NOTIFICATION',
    'GET_NOTIFICATION_PREFERENCES',
    'GET_ACCOUNT_NOTIFICATION_PREFERENCES',
    'CHANGE_ACCOUNT_PUSH_STATUS',
    'CHANGE_USER_PUSH_STATUS',
    'UPDATE_NOTIFICATION_PREFERENCES',
    'UPDATE_ACCOUNT_NOTIFICATION_PREFERENCES',
  ],
  [
    'DELETE_CURRENT_NOTIFICATIONS',
    'OPEN_NOTIFICATION_MODAL',
    'CLOSE_NOTIFICATION_MODAL',
    'STORE_OLD_NOTIFICATION_PREFERENCES',
    'STORE_OLD_ACCOUNT_NOTIFICATION_PREFERENCES',
    'GO_TO_PROCEDURES',
  ],
)

export type NotificationId = number | string

type ByAccount = Record<number, NotificationPreferences | undefined>

/** Preferences are edited here only; screens save them when they close, if they differ from what was read. */
export type NotificationState = RequestState<{
  /** Of the current account. */
  notifications: UserNotification[]
  /** The customer's own, for all accounts. */
  notificationsPreferences: NotificationPreferences
  saveUserPreferences: NotificationPreferences | undefined
}> & {
  /** What the message dialog shows. */
  actualNotificationId: NotificationId | null
  actualNotificationMessage: string
  oldNotificationPreferences: NotificationPreferences
  accountPreferences: ByAccount
  accountPreferencesLoading: boolean
  /** Why those that were asked for last could not be read. */
  accountPreferencesError: string | null
  oldAccountPreferences: ByAccount
  saveAccountPreferences?: ByAccount
  saveAccountPreferencesLoading: boolean
  /** The customer's own preferences were changed at least once. */
  shouldUpdatePreferences: boolean
  /** The form that a notification led to last. */
  formType?: string
  formCode?: string
  accountId?: number
}
