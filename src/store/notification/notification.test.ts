/*
 * Drives the notification actions through a real store and a simulated network, and judges them by
 * the requests sent and the state left behind. Each test starts with a backend that has both
 * categories turned on and accepts a save.
 */
import type { NotificationPreferences, UserNotification } from '@app/services/notificationService'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'
import { initialState } from './reducer'
import type { NotificationState } from './types'

// The web module stands in for push, so the tests need no device.
jest.mock('@platform/push', () => require('@platform/push/index.web'))

const SETTINGS = '/api/v1/users/notifications/settings'
const preferences = { account: true, outage: true }
/**
 * Changes are laid over the defaults: `{ outage: false }` gives `account: true, outage: false`,
 * and no argument gives what the backend answers.
 */
const settings = (changes = {}): NotificationPreferences => ({
  language: 'es',
  channels: [{ channel: 'email_push', preferences: { ...preferences, ...changes } }],
})

const storeWith = (state: Partial<NotificationState>) =>
  createAppStore({ notification: { ...initialState, ...state } })
const sent = (method: string) => network.sent.filter((request) => request.method === method)

beforeEach(() => {
  network.reset()
  network.answerJob('GET', SETTINGS, { body: settings() })
  network.answerJob('PUT', SETTINGS, { body: { message: 'Listo' } })
})

describe('the customer’s preferences', () => {
  // Each change starts from the defaults again, so the empty one in the second row turns `outage`
  // back on and makes the edited copy equal to the loaded one.
  it.each([
    { changes: [{ outage: false }], saves: 1, because: 'a category was turned off' },
    { changes: [{ outage: false }, {}], saves: 0, because: 'it was turned on again' },
    { changes: [], saves: 0, because: 'nothing was touched' },
  ])('are saved $saves times when $because', async ({ changes, saves }) => {
    const store = createAppStore()
    // Fills both copies; without the old one there would be nothing to compare the edits with.
    await store.dispatch(actionCreators.getNotificationsPreferences())
    for (const change of changes)
      store.dispatch(actionCreators.changeUserPushStatus({ ...preferences, ...change }))
    await store.dispatch(actionCreators.saveUserPushStatusPreferences())
    expect(sent('PUT')).toHaveLength(saves)
    // The whole settings are sent, not just the category that changed.
    if (saves > 0) expect(sent('PUT')[0].body).toEqual(settings({ outage: false }))
  })

  it('stay as edited when they could not be saved', async () => {
    network.answerJob('PUT', SETTINGS, { status: 500, body: { errors: [{ code: 'x', message: 'No' }] } })
    const store = storeWith({
      notificationsPreferences: settings({ outage: false }),
      oldNotificationPreferences: settings(),
    })
    await store.dispatch(actionCreators.saveUserPushStatusPreferences())
    // The copies still differ, so the customer's edit isn't lost and saving again would send it.
    expect(store.getState().notification).toMatchObject({
      notificationsPreferences: settings({ outage: false }),
      oldNotificationPreferences: settings(),
      saveUserPreferencesLoading: false,
    })
    expect(store.getState().snackbar).toMatchObject({ message: 'No', visible: true })
  })
})

it('counts a notification as read when its text is accepted, however its id is written', () => {
  const notification = (id: number): UserNotification => ({
    id,
    account_id: 1,
    body: 'Hola',
    created_at: '2026-01-01',
    status: 'seen',
  })
  network.answer('PUT', '/api/v1/users/notifications/7', { body: {} })
  const store = storeWith({ notifications: [notification(7), notification(8)] })
  // The id is the text '7' while the list holds the number 7; the two must still match.
  store.dispatch(actionCreators.openNotificationModal({ id: '7' }, 'Hola'))
  expect(store.getState().alertModal).toMatchObject({ title: 'Notificación', message: 'Hola', visible: true })
  store.getState().alertModal.acceptButton?.onPress?.()
  // Checked without waiting for the answer, so the status has to change as soon as the request
  // begins. Notification 8 shows that the others are left alone.
  expect(store.getState().notification.notifications.map(({ status }) => status)).toEqual(['read', 'seen'])
})
