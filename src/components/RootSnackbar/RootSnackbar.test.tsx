/*
 * Runs the bar against a real store with fake timers and reads `snackbar.visible` to see when a
 * message goes. The cases cover when the ten seconds begin, what holds them back and what starts
 * them again.
 */
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '@app/store'
import { actionCreators as newsActions } from '@app/store/news/actions'
import { actionCreators } from '@app/store/snackbar/actions'

import { Snackbar } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const show = (store: ReturnType<typeof createAppStore>) =>
  render(
    <Provider store={store}>
      <Snackbar />
    </Provider>,
  )
/**
 * Wrapped in act so that updates caused by a timer are rendered before the next expectation.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000))

it('hides a message that was there before the bar was', () => {
  const store = createAppStore()
  store.dispatch(actionCreators.displayError('Sin conexión'))
  show(store)
  pass(9.9)
  expect(store.getState().snackbar.visible).toBe(true)
  pass(0.2)
  expect(store.getState().snackbar.visible).toBe(false)
})

it('keeps a message until it could be read', () => {
  const store = createAppStore()
  show(store)
  // The news covers the message before any time passes, so the 30 seconds don't count. The timer
  // starts at closeNews: 9 s is too early, 9 + 2 = 11 s is past the ten.
  act(() => {
    store.dispatch(actionCreators.display('El pago fue realizado'))
    store.dispatch(newsActions.showNews())
  })
  pass(30)
  act(() => void store.dispatch(newsActions.closeNews()))
  pass(9)
  expect(store.getState().snackbar.visible).toBe(true)
  pass(2)
  expect(store.getState().snackbar.visible).toBe(false)
})

it('gives each new message its ten seconds, and the same message none', () => {
  const store = createAppStore()
  show(store)
  act(() => void store.dispatch(actionCreators.display('Listo')))
  pass(6)
  act(() => void store.dispatch(actionCreators.displayInfo('Hay novedades')))
  pass(6)
  // The second message came at 6 s and moved the end to 16 s, so it still shows at 12 s. Repeating
  // it changes nothing the timer depends on, so it is gone at 12 + 4.1 = 16.1 s.
  expect(store.getState().snackbar.visible).toBe(true)
  act(() => void store.dispatch(actionCreators.displayInfo('Hay novedades')))
  pass(4.1)
  expect(store.getState().snackbar.visible).toBe(false)
})
