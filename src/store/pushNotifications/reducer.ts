import { sliceReducer } from '../slices'

export type PushNotificationsState = {
  token?: string
  unreadNotifications: object[]
  readNotifications: object[]
  pendingNotifications: object[]
}

export const initialState: PushNotificationsState = {
  token: undefined,
  unreadNotifications: [],
  readNotifications: [],
  pendingNotifications: [],
}

export const reducer = sliceReducer(initialState, {})
