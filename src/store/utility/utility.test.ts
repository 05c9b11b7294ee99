/*
 * Runs the utility thunks in a store against a faked network, then compares the state they leave
 * and the requests they made. Before each test the fake is emptied and given a good answer for
 * each of the four questions; a test that needs a failure replaces one answer or empties the fake
 * again. Most tests build a store of their own, so nothing loaded in one shows up in another.
 * Error reports take no store as an argument, so their test works with the shared `store`.
 */
import { sendErrorReport, utilityService } from '@app/services/utilityService'
import { secureStorage } from '@platform/secureStorage'
import { network } from '@platform/testing/network'

import { createAppStore, store } from '..'
import { actionCreators } from './actions'
import { selectIsUnreachable } from './selectors'

const CONFIGURATION = '/api/v1/utilities/configuration'

beforeEach(() => {
  network.reset()
  network.answer('GET', '/health_check/all', { body: { healthy: true } })
  network.answer('GET', '/api/version', { body: { app_status: 'updated' } })
  network.answer('GET', '/api/v1/utilities/survey_events_configuration', { body: { events: [] } })
  // The configuration is answered as a job, the other three questions directly. Tests that want it
  // to fail use a plain answer instead, so the request itself fails.
  network.answerJob('GET', CONFIGURATION, {
    body: { error_reporting_enabled: true, store_links: { android: 'a' } },
  })
})

it('asks the backend its four questions and lays its configuration over the built-in one', async () => {
  const store = createAppStore()
  await store.dispatch(actionCreators.init())
  // The answer above has no `maximum_accounts_association`, so the 25 can only come from the
  // built-in configuration. The status `updated` leaves both update flags false.
  expect(store.getState().utility).toMatchObject({
    initLoading: false,
    healthCheck: { healthy: true },
    configuration: {
      failed: false,
      error_reporting_enabled: true,
      store_links: { android: 'a' },
      maximum_accounts_association: 25,
    },
    appVersionStatus: { forceUpdate: false, recommendUpdate: false },
  })
  expect(network.sent.find(({ path }) => path === '/api/version')?.query).toMatchObject({
    device_type: 'android',
  })
})

it('ends its start also when every question fails', async () => {
  // This also drops the answers set up before each test, so none of the four questions has one.
  network.reset()
  const store = createAppStore()
  await store.dispatch(actionCreators.init())
  expect(store.getState().utility).toMatchObject({
    initLoading: false,
    healthCheck: { healthy: false, message: 'CLIENT_ERROR' },
    configuration: { failed: true },
    appVersionStatus: { forceUpdate: false, recommendUpdate: false },
    appVersionStatusLoading: false,
  })
})

it.each([
  {
    answer: { body: { healthy: false, display_message: 'Volvemos a las 8' } },
    shown: 'Volvemos a las 8',
    unreachable: false,
  },
  {
    answer: { status: 503, body: { display_message: 'Volvemos a las 9' } },
    shown: 'Volvemos a las 9',
    unreachable: false,
  },
  { answer: 'offline' as const, shown: undefined, unreachable: true },
])('is not healthy after $answer', async ({ answer, shown, unreachable }) => {
  // Replaces the healthy answer. A refusal with status 503 still brings the backend's own message
  // and counts as reached; only `offline` makes the selector true.
  network.answer('GET', '/health_check/all', answer)
  const store = createAppStore()
  await store.dispatch(actionCreators.getHealthCheck())
  expect(store.getState().utility.healthCheck).toMatchObject({ healthy: false, display_message: shown })
  expect(selectIsUnreachable(store.getState())).toBe(unreachable)
})

it('tells a configuration that got lost on its way from one that the backend refused', async () => {
  const store = createAppStore()
  network.answer('GET', CONFIGURATION, { status: 500, body: {} })
  await store.dispatch(actionCreators.getConfiguration())
  expect(selectIsUnreachable(store.getState())).toBe(false)
  // The same store asks again, so the lost answer has to replace what the refusal left behind.
  network.answer('GET', CONFIGURATION, 'offline')
  await store.dispatch(actionCreators.getConfiguration())
  expect(selectIsUnreachable(store.getState())).toBe(true)
})

it('recommends an update until it is dismissed, and always insists on a forced one', async () => {
  const store = createAppStore()
  // Sets the next answer, asks for it and returns the resulting flags, so each call below is one
  // full check against the same store.
  const status = async (appStatus: string) => {
    network.answer('GET', '/api/version', { body: { app_status: appStatus } })
    await store.dispatch(actionCreators.getAppVersionStatus())
    return store.getState().utility.appVersionStatus
  }
  expect(await status('recommend_update')).toEqual({ forceUpdate: false, recommendUpdate: true })
  await store.dispatch(actionCreators.dismissAppUpdate())
  expect(store.getState().utility.appVersionStatus.recommendUpdate).toBe(false)
  // The backend still recommends the update, but the dismissal outlasts a new check. The next line
  // shows that it doesn't hold back a forced one.
  expect(await status('recommend_update')).toEqual({ forceUpdate: false, recommendUpdate: false })
  expect(await status('force_update')).toEqual({ forceUpdate: true, recommendUpdate: false })
  // The dismissal lies in storage, outside the store, so a new store in a later test would still
  // find it.
  await secureStorage.removeItem('dismissRecommendedUpdates')
})

it('marks an error event with a number of at most 31 bits', async () => {
  await utilityService.notifyEvent('AuthActions:googleError')
  const token = expect.any(Number)
  expect(network.sent.map(({ body }) => body)).toEqual([
    { level: 'error', message: 'AuthActions:googleError', token },
  ])
  // The largest number of 31 bits, 2147483647, has ten digits. A negative number or one of eleven
  // digits doesn't match.
  expect(JSON.stringify(network.sent[0]?.body)).toMatch(/"token":\d{1,10}\b/)
})

it('tells the backend of failures only when it asked for it', async () => {
  await sendErrorReport('App:paymentTokenError')
  // The shared store must not have loaded a configuration before this point; with reporting
  // enabled, the first report would already be sent.
  expect(network.requests).toEqual([])
  await store.dispatch(actionCreators.getConfiguration())
  await sendErrorReport('App:paymentTokenError')
  expect(network.requests.at(-1)).toBe('POST /api/v1/utilities/events')
})
