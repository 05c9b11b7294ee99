import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '@app/store'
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

it('gives each new message its ten seconds, and the same message none', () => {
  const store = createAppStore()
  show(store)
  act(() => void store.dispatch(actionCreators.display('Listo')))
  pass(6)
  act(() => void store.dispatch(actionCreators.displayInfo('Hay novedades')))
  pass(6)
  expect(store.getState().snackbar.visible).toBe(true)
  act(() => void store.dispatch(actionCreators.displayInfo('Hay novedades')))
  pass(4.1)
  expect(store.getState().snackbar.visible).toBe(false)
})
