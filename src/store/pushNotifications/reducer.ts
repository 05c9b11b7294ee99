/*
 * Keeps the device token and sorts notifications into waiting, unread and read. A queued one
 * leaves the waiting list when processing starts, and enters unread or read once
 * `NOTIFICATION_RECEIVED` reports it.
 */
import type { PushNotification } from '@platform/push'
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type PushNotificationsState } from './types'

export const initialState: PushNotificationsState = {
  token: undefined,
  unreadNotifications: [],
  readNotifications: [],
  pendingNotifications: [],
}

type Arrival = SliceAction<{ notification: PushNotification }>

export const reducer = sliceReducer(initialState, {
  [actions.REGISTER]: (state, { payload }: SliceAction<{ token: string }>) =>
    merge(state, { token: payload?.token }),
  [actions.QUEUE_NOTIFICATION]: (state, { payload }: Arrival) =>
    payload
      ? merge(state, { pendingNotifications: [...state.pendingNotifications, payload.notification] })
      : state,
  // Drops the whole list, so whoever dispatches this must have taken hold of it before.
  [actions.PROCESS_PENDING_NOTIFICATIONS]: (state) => merge(state, { pendingNotifications: [] }),
  [actions.NOTIFICATION_RECEIVED]: (state, { payload }: Arrival) => {
    if (!payload) return state
    const { notification } = payload
    if (!notification.userInteraction) {
      return merge(state, { unreadNotifications: [...state.unreadNotifications, notification] })
    }
    // One that was opened straight away was never unread; the filter then removes nothing, and it
    // just joins the read ones.
    return merge(state, {
      unreadNotifications: state.unreadNotifications.filter(({ id }) => id !== notification.id),
      readNotifications: [...state.readNotifications, notification],
    })
  },
})
