/*
 * Lists a user's notifications, marks them, and reads or sends notification preferences for the
 * user or for one account. The four preference calls are typed to answer with a job's ticket, so
 * the settings aren't in their direct answer; the list of notifications is.
 */
import { api } from './api'
import type { AsyncJobTicket } from './polling'

export const NOT_SEEN = 'not_seen'
export const SEEN = 'seen'
export const READ = 'read'

export type UserNotification = {
  id: number
  account_id: number
  title?: string
  /** May contain Markdown. */
  body: string
  created_at: string
  status: typeof NOT_SEEN | typeof SEEN | typeof READ
  /** "procedures" leads on to a form. */
  form_type?: string
  notification_type?: string
  entity_id?: number
  notification_params?: { form_code?: string }
  image_url?: string
}

/** On or off, by category. */
export type PreferenceSet = Record<string, boolean>

/**
 * Keys besides `channels` are admitted as unknown, so their values need a check before use.
 */
export type NotificationPreferences = {
  channels?: { channel: string; preferences: PreferenceSet }[]
  [other: string]: unknown
}

const USER_SETTINGS = '/api/v1/users/notifications/settings'
const accountSettings = (accountId: number) => `/api/v1/accounts/${accountId}/notifications/settings`
/**
 * Only undefined leaves the key out, and the request then names no account; an id of 0 still gives
 * { account_id: 0 }.
 */
const ofAccount = (accountId?: number) => (accountId === undefined ? {} : { account_id: accountId })

export const notificationService = {
  getNotificationsPreferences: () => api.get<AsyncJobTicket>(USER_SETTINGS, {}, { keepsNulls: true }),
  changeUserPushStatus: (settings: NotificationPreferences) =>
    api.put<AsyncJobTicket>(USER_SETTINGS, settings),
  getAccountNotificationsPreferences: (accountId: number) =>
    api.get<AsyncJobTicket>(accountSettings(accountId), {}, { keepsNulls: true }),
  changeAccountPushStatus: (accountId: number, settings: NotificationPreferences) =>
    api.put<AsyncJobTicket>(accountSettings(accountId), settings),

  getAccountNotifications: (accountId?: number) =>
    api.get<UserNotification[]>('/api/v1/users/notifications', ofAccount(accountId)),
  markSeenNotifications: (accountId?: number) =>
    api.put('/api/v1/users/seen_notifications', ofAccount(accountId)),
  // The id is one segment of the path, hence the escaping: "a/b" goes out as "a%2Fb".
  markReadNotification: (id: number | string) =>
    api.put(`/api/v1/users/notifications/${encodeURIComponent(id)}`),
}
