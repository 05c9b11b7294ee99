/*
 * Sends notifications through a real store and checks the lists and the dialog that result: one is
 * held back while the session loads, another arrives unopened and is opened later.
 */
import type { PushNotification } from '@platform/push'

import { createAppStore } from '..'
import { actionCreators } from './actions'

/**
 * The id is the same for each call, so an arrival and its later opening are one notification.
 * Without an `account_id` no account is changed.
 */
const arrive = (userInteraction: boolean): PushNotification => ({
  id: 'a',
  userInteraction,
  data: { message: 'Ya podés ver tu factura' },
})

it('keeps what arrives while the session loads, and opens it afterwards', async () => {
  const store = createAppStore()
  await store.dispatch(actionCreators.handleNotification(arrive(true)))
  expect(store.getState().pushNotifications.pendingNotifications).toHaveLength(1)
  expect(store.getState().alertModal.visible).toBe(false)

  // Takes over the first store's state, queue included, with the session loaded.
  const loaded = createAppStore({
    ...store.getState(),
    auth: { ...store.getState().auth, sessionLoading: false },
  })
  await loaded.dispatch(actionCreators.processPendingNotifications())
  // No title was sent; this one is filled in.
  expect(loaded.getState().alertModal).toMatchObject({
    visible: true,
    title: 'Notificación',
    message: 'Ya podés ver tu factura',
  })
  expect(loaded.getState().pushNotifications).toMatchObject({
    pendingNotifications: [],
    readNotifications: [{ id: 'a' }],
  })
})

it('counts a notification as read once the customer opens it', async () => {
  const { auth } = createAppStore().getState()
  const store = createAppStore({ auth: { ...auth, sessionLoading: false } })
  await store.dispatch(actionCreators.handleNotification(arrive(false)))
  expect(store.getState().pushNotifications.unreadNotifications).toHaveLength(1)
  await store.dispatch(actionCreators.handleNotification(arrive(true)))
  expect(store.getState().pushNotifications).toMatchObject({
    unreadNotifications: [],
    readNotifications: [{ id: 'a' }],
  })
})
