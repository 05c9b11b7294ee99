/*
 * Runs the link handler against a real store: links queued before the session has loaded stay
 * silent, then are handled in order.
 */
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '@app/store'
import { actionCreators as links } from '@app/store/links/actions'

import { Linker } from '.'

it('shows each payment once, oldest first, when the session has loaded', () => {
  const store = createAppStore()
  const messages: (string | undefined)[] = []
  // Other changes to the store call this too, so only a message that differs from the last is
  // kept.
  store.subscribe(() => {
    const { message } = store.getState().snackbar
    if (message !== messages.at(-1)) messages.push(message)
  })
  render(
    <Provider store={store}>
      <Linker />
    </Provider>,
  )
  // The middle address is no payment result: it must leave the queue without a message.
  const addresses = ['payment_result/pending', 'otra/cosa', 'payment_result/success?origin=macro']
  act(() => addresses.forEach((path) => store.dispatch(links.push({ url: `kalvexdigital://app/${path}` }))))
  expect(messages).toEqual([])

  act(() => void store.dispatch(links.setSessionLoaded()))
  expect(messages).toEqual(['El pago se encuentra pendiente', 'El pago fue realizado en forma exitosa'])
  expect(store.getState().links.links).toEqual([])
})
