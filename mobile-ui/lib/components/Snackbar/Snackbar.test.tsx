/*
 * Runs the message strip on fake timers to check when it asks its owner to dismiss it.
 */
import { act, render, screen } from '@testing-library/react-native'

import { Snackbar } from './index'

jest.useFakeTimers()
const wait = (time: number) => act(() => jest.advanceTimersByTime(time))

it('asks to be dismissed once each message has had its time', () => {
  const onDismiss = jest.fn()
  const draw = (message: string) => (
    <Snackbar duration={3000} message={message} visible onDismiss={onDismiss} />
  )
  render(draw('Uno'))
  wait(2500)
  screen.rerender(draw('Dos'))
  wait(2500)
  expect(onDismiss).not.toHaveBeenCalled()
  // The second message has now had 3500 ms, past the 200 for appearing and the 3000 of its
  // duration; the first one's timer never fired.
  wait(1000)
  expect(onDismiss).toHaveBeenCalledTimes(1)
})

it('asks nothing after it is gone', () => {
  const onDismiss = jest.fn()
  const { unmount } = render(<Snackbar duration={1000} message="Uno" visible onDismiss={onDismiss} />)
  wait(500)
  unmount()
  wait(5000)
  expect(onDismiss).not.toHaveBeenCalled()
})
