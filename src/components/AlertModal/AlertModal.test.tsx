/*
 * Renders the dialog on a real store and checks which callbacks a press runs, whether the dialog
 * stays visible, and how it looks while loading.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '@app/store'
import { actionCreators } from '@app/store/alertModal/actions'

import { AlertModal } from '.'

/**
 * Shows the content before rendering, so the first render already has the open dialog; the store
 * is returned for reading its state after a press.
 */
const open = (content: Parameters<typeof actionCreators.show>[0]) => {
  const store = createAppStore()
  store.dispatch(actionCreators.show(content))
  render(
    <Provider store={store}>
      <AlertModal />
    </Provider>,
  )
  return store
}

// The last row pins that cancelling closes the dialog even when accepting would not.
it.each([
  { press: 'Sí', accepted: 1, cancelled: 0, stays: false },
  { press: 'Sí', hideOnAccept: false, accepted: 1, cancelled: 0, stays: true },
  { press: 'No', hideOnAccept: false, accepted: 0, cancelled: 1, stays: false },
])(
  '$press (closing on accept: $hideOnAccept)',
  ({ press, hideOnAccept = true, accepted, cancelled, stays }) => {
    const accept = jest.fn()
    const cancel = jest.fn()
    const store = open({
      message: '¿Reiterar?',
      acceptButton: { text: 'Sí', onPress: accept },
      cancelButton: { text: 'No', onPress: cancel },
      hideOnAccept,
    })
    fireEvent.press(screen.getByText(press))
    expect([accept.mock.calls.length, cancel.mock.calls.length]).toEqual([accepted, cancelled])
    expect(store.getState().alertModal.visible).toBe(stays)
  },
)

it('turns into a waiting dialog without buttons', () => {
  const store = open({ message: '¿Reiterar?' })
  // act flushes the re-render that this dispatch causes, and void keeps the action object from
  // being returned to it.
  act(() => void store.dispatch(actionCreators.loading('Enviando')))
  expect(screen.getByText('Enviando')).toBeTruthy()
  expect(screen.queryByText('Aceptar')).toBeNull()
})
