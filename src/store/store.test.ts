/*
 * Checks the slice builders on a small bill slice, then the assembled store with its middleware,
 * and last the counter that tells the newest request of a target. The store tests cover what
 * survives a sign-out, how thunks run across one, requests named by an action and the analytics
 * events. Backend answers come from the fake `network`, which also records what was sent.
 */
import { api } from '@app/services/api'
import { network } from '@platform/testing/network'

import { createAppStore } from '.'
import { actions as authActions } from './auth/types'
import { inHouseEventsMapper } from './middleware/analytics'
import { beginRequest } from './newest'
import { createActions, primaryActionHandlers, requestState, sliceReducer } from './slices'
import { actionCreators as snackbar } from './snackbar/actions'
import type { AppThunk } from './types'

const signOut = { type: authActions.SIGN_OUT_SUCCESS, target: 'signOut' }

describe('slices', () => {
  const actions = createActions('@@BILL', ['GET_LAST_BILL'], ['CLEAR'])
  const initialState = requestState<{ lastBill: string | null }>({ lastBill: null })
  const reducer = sliceReducer(
    initialState,
    primaryActionHandlers({
      primaryActions: [actions.GET_LAST_BILL],
      override: { [actions.CLEAR]: () => initialState },
    }),
  )
  // The handlers find their keys through this name: `lastBill`, `lastBillLoading` and
  // `lastBillError`.
  const target = 'lastBill'

  it('keeps value, loading flag and error of each request under its target', () => {
    expect(actions.GET_LAST_BILL_FAILURE).toBe('@@BILL:GET_LAST_BILL_FAILURE')
    const loading = reducer(undefined, { type: actions.GET_LAST_BILL, target })
    expect(loading).toEqual({ lastBill: null, lastBillLoading: true, lastBillError: null })
    const loaded = reducer(loading, { type: actions.GET_LAST_BILL_SUCCESS, target, payload: 'A' })
    expect(loaded).toEqual({ lastBill: 'A', lastBillLoading: false, lastBillError: null })
    // A failure leaves the value of before in place: 'A' is still there beside the error text.
    const failed = reducer(loaded, { type: actions.GET_LAST_BILL_FAILURE, target, payload: 'No hay' })
    expect(failed).toEqual({ lastBill: 'A', lastBillLoading: false, lastBillError: 'No hay' })
    expect(reducer(failed, { type: actions.CLEAR })).toBe(initialState)
  })

  it('changes nothing without a target or for an action of somebody else', () => {
    expect(reducer(initialState, { type: actions.GET_LAST_BILL })).toBe(initialState)
    // Handlers are looked up in a Map, so a name that plain objects inherit, such as
    // `constructor`, finds none.
    expect(reducer(initialState, { type: 'constructor' })).toBe(initialState)
  })
})

describe('the store', () => {
  // The recorded requests are shared by the tests; without the reset, the list compared in the
  // analytics test could hold those of earlier ones.
  beforeEach(() => network.reset())

  it('gives each of the 38 slices its first state, and keeps it on an action that nobody knows', () => {
    const store = createAppStore()
    const before = store.getState()
    // A slice added to or removed from the root reducer changes this number.
    expect(Object.keys(before)).toHaveLength(38)
    expect(before.utility.initLoading).toBe(true)
    store.dispatch({ type: '@@NOBODY:KNOWS' })
    expect(store.getState()).toBe(before)
  })

  it('starts anew at a sign-out, except for what outlives a session', () => {
    const store = createAppStore()
    // The first store only supplies complete slices to spread from, so that the second can start
    // with a few fields changed.
    const { auth, utility, pushNotifications, links } = store.getState()
    const full = createAppStore({
      auth: { ...auth, flowUserId: 'u-1', currentUser: undefined, sessionLoading: true },
      utility: { ...utility, configuration: { failed: false } },
      pushNotifications: { ...pushNotifications, token: 'push' },
      links: { ...links, sessionLoaded: true, links: [{ url: 'a' }] },
    })
    full.dispatch(snackbar.display('Hola'))
    // A failed sign-out must not clear anything, so the message is still visible after it.
    full.dispatch({ type: authActions.SIGN_OUT_FAILURE, target: 'signOut' })
    expect(full.getState().snackbar.visible).toBe(true)

    full.dispatch(signOut)
    const state = full.getState()
    expect(state.auth).toMatchObject({ flowUserId: 'u-1', sessionLoading: false })
    expect(state.utility.configuration).toEqual({ failed: false })
    expect(state.pushNotifications.token).toBe('push')
    // Both the queued address and `sessionLoaded` belong to the session and go back to their first
    // values.
    expect(state.links).toEqual({ links: [], sessionLoaded: false })
    expect(state.snackbar.visible).toBe(false)
  })

  it('gives an asynchronous action its dispatch, the state and the navigation, and hands back its result', async () => {
    const store = createAppStore()
    const show: AppThunk<Promise<string | undefined>> = async (dispatch, getState, navigation) => {
      // No navigator is mounted here, so the navigation object must also answer without one.
      expect(navigation.canGoBack()).toBe(false)
      await Promise.resolve()
      dispatch(snackbar.display('Hola'))
      return getState().snackbar.message
    }
    await expect(store.dispatch(show)).resolves.toBe('Hola')
  })

  it('keeps the answers of one session out of the next', async () => {
    const store = createAppStore()
    let answer = () => {}
    // The promise's executor runs at once, so `answer` already resolves it by the time it is
    // called below.
    const answered = new Promise<void>((resolve) => (answer = resolve))
    // Starts before the sign-out and goes on after it. Its message is then dropped, also when it
    // comes from a thunk dispatched inside, while the flow id still gets through.
    const late: AppThunk<Promise<void>> = async (dispatch) => {
      await answered
      dispatch(snackbar.display('Tu factura'))
      dispatch((inner) => inner(snackbar.display('Otra vez')))
      dispatch({ type: authActions.SET_FLOW_ID, payload: 'flow' })
    }
    const running = store.dispatch(late)
    // The order is the point of the test: the thunk must be waiting when the session ends, and be
    // answered only afterwards.
    store.dispatch(signOut)
    answer()
    await running
    expect(store.getState().snackbar.message).toBeUndefined()
    expect(store.getState().auth.flowId).toBe('flow')
  })

  it('lets the action that signs out, and whoever waits for it, go on', async () => {
    const store = createAppStore()
    // This thunk causes the sign-out itself, so neither it nor the outer one that awaits it counts
    // as left over from the old session, and the closing message appears.
    const end: AppThunk<Promise<void>> = async (dispatch) => {
      await Promise.resolve()
      dispatch(signOut)
    }
    await store.dispatch(async (dispatch) => {
      await dispatch(end)
      dispatch(snackbar.display('Tu sesión terminó'))
    })
    expect(store.getState().snackbar.message).toBe('Tu sesión terminó')
  })

  it('makes the request of an action that names one', async () => {
    const store = createAppStore()
    network.answer('GET', '/api/v1/news', { body: [{ id: 1 }] })
    const service = () => api.get('/api/v1/news')
    // A plain action with a `service` is enough: the request is made and its body lands under
    // `newsToShow`, with the loading flag back at false.
    await store.dispatch({ type: '@@NEWS:GET_NEWS', target: 'newsToShow', service })
    expect(store.getState().news).toMatchObject({ newsToShow: [{ id: 1 }], newsToShowLoading: false })
  })

  it('reports the steps of the bill explainer and nothing else', () => {
    network.answer('POST', '/api/v1/analytics/event', {})
    const store = createAppStore()
    store.dispatch({ type: '@@BILL:SMART_BILL_NEXT_STEP', id: 4 })
    store.dispatch({ type: '@@BILL:SMART_BILL_PREV_STEP', id: 3 })
    expect(inHouseEventsMapper({ type: '@@BILL:GET_LAST_BILL_SUCCESS' })).toBe(false)
    // Waits for one microtask before reading what was sent. Two step actions went in, but a single
    // event is expected, so not every step is reported.
    return Promise.resolve().then(() =>
      expect(network.sent.map(({ body }) => body)).toEqual([
        {
          metric_name: 'factura_inteligente',
          value: 1,
          dimensions: { event_category: 'Facturacion', event_label: 'Comparación de tu consumo' },
        },
      ]),
    )
  })
})

it('counts only the newest request of a target', () => {
  const first = beginRequest('bill')
  const other = beginRequest('balance')
  const second = beginRequest('bill')
  // The second 'bill' request outdates the first, which gives false; 'balance' is counted apart
  // and remains the newest of its own target.
  expect([first(), second(), other()]).toEqual([false, true, true])
})
