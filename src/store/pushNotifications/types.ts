import type { PushNotification } from '@platform/push'

import { createActions } from '../slices'

export const actions = createActions(
  '@@PUSH_NOTIFICATIONS',
  [],
  ['REGISTER', 'QUEUE_NOTIFICATION', 'PROCESS_PENDING_NOTIFICATIONS', 'NOTIFICATION_RECEIVED'],
)

export type PushNotificationsState = {
  /** The device's own, by which the backend reaches it. */
  token?: string
  unreadNotifications: PushNotification[]
  readNotifications: PushNotification[]
  /** Arrived while the session was loading. */
  pendingNotifications: PushNotification[]
}
