/*
 * Drives the consumption slice through a whole store over a faked network, so that thunks, request
 * handling and reducer are checked together. Each test starts from a store whose current account
 * is set, prepares answers for the paths it expects, dispatches thunks and reads the state that
 * results. The cases cover how histories are merged, which figures must not outlive a change of
 * account, and which failures reach the snackbar.
 */
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators as accountActions } from '../account/actions'
import { initialState as accountState } from '../account/reducer'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators } from './actions'

const account = (id: number) => ({ id, client_number: `10-${id}`, holder_name: 'Lucía', rate: 'T1' })
/**
 * Just the current account is filled in on top of the account slice's initial state; `as never`
 * gets this shortened state past the type check.
 */
const storeOf = (id: number) =>
  createAppStore({ account: { ...accountState, currentAccount: account(id) } as never })
const lastPeriods = (id: number) => `/api/v1/accounts/${id}/smart_meters/last_periods`

beforeEach(() => network.reset())

it('keeps each year of the history, and the newest record of each period', async () => {
  const store = storeOf(1)
  network.answerJob('GET', '/api/v1/accounts/1/smart_meters/history', { body: { periods: [] } })
  // Both years get the same body, so the year alone tells the entries apart. If the second load
  // replaced the map, only '2026' would be left.
  await store.dispatch(actionCreators.getAccountYearlyConsumptionHistory(1, 'day', 2025))
  await store.dispatch(actionCreators.getAccountYearlyConsumptionHistory(1, 'day', 2026))
  expect(Object.keys(store.getState().consumption.accountHistory)).toEqual(['2025', '2026'])

  // The same period comes twice, first with `smart: false` and then with `true`; one record may
  // remain, the later one.
  for (const smart of [false, true]) {
    network.answerJob('GET', '/api/v2/accounts/1/smart_meters/history', {
      body: [{ period: '202601', smart }],
    })
    await store.dispatch(actionCreators.getSmartConsumptionHistory('day', 1))
  }
  expect(store.getState().consumption.smartConsumptionHistory).toEqual([{ period: '202601', smart: true }])
})

it('drops the figures of an account that the customer has left', async () => {
  const store = storeOf(1)
  let give: (answer: Answer) => void = () => {}
  network.answerJob('GET', lastPeriods(1), () => new Promise<Answer>((resolve) => (give = resolve)))
  const loading = store.dispatch(actionCreators.getLastPeriods(1))
  // Leaves the thunk 20 ms to reach the network. Before that `give` is still the empty function,
  // and calling it would leave the request without its answer.
  await new Promise((resolve) => setTimeout(resolve, 20))
  store.dispatch(accountActions.getCurrentAccountSuccess(account(2)))
  give({ body: { periods: [{ period: 1 }] } })
  await loading
  expect(store.getState().consumption).toMatchObject({ lastPeriods: null, lastPeriodsLoading: false })
})

it("drops an account's figures when those of another are asked for", async () => {
  const store = storeOf(1)
  network.answerJob('GET', lastPeriods(1), { body: { periods: [{ period: 1 }] } })
  await store.dispatch(actionCreators.getLastPeriods(1))
  store.dispatch(accountActions.getCurrentAccountSuccess(account(2)))
  // This request fails, so the `null` below can't come from a good answer: asking for account 2
  // has to be enough to drop the periods of account 1.
  network.answer('GET', '/api/v1/accounts/2/smart_meters/statistics', { status: 500, body: {} })
  await store.dispatch(actionCreators.getStatistics(2))
  expect(store.getState().consumption.lastPeriods).toBeNull()
})

it('reports a failure, except to the screen that sets the target', async () => {
  const store = storeOf(1)
  network.answer('GET', lastPeriods(1), { status: 500, body: {} })
  await store.dispatch(actionCreators.getLastPeriods(1))
  expect(store.getState().consumption.lastPeriodsError).toBe('Hubo un error al recuperar tus consumos')
  expect(store.getState().snackbar.message).toBe('Hubo un error al recuperar tus consumos')

  // Puts a known text in place of the earlier error; if it is still there at the end, the failed
  // update has shown no message.
  store.dispatch(snackbar.display('Listo'))
  network.answer('PUT', '/api/v1/accounts/1/smart_meters/target_consumption', { status: 500, body: {} })
  await store.dispatch(actionCreators.updateConsumptionTarget(1, 200))
  expect(store.getState().consumption.consumptionTargetError).toBe(true)
  expect(store.getState().snackbar.message).toBe('Listo')
})
