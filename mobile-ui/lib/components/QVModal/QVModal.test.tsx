/*
 * Exercises the dialog from the outside: which ways of closing reach `onRequestClose`, and what
 * can be seen while it loads and after. A table drives the closing cases; the other test renders
 * the same dialog twice, first loading and then not.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVModal, type QVModalProps } from '.'

const draw = (properties: Partial<QVModalProps>) => {
  const onRequestClose = jest.fn()
  render(<QVModal visible onRequestClose={onRequestClose} {...properties} />)
  return onRequestClose
}

describe('dialog', () => {
  // Loading blocks both ways, while `disableTouchable` leaves the back button working. It also
  // removes the backdrop, so `getByTestId` would throw for a touch outside.
  it.each([
    { by: 'the back button', loading: false, disableTouchable: false, closes: true },
    { by: 'the back button', loading: true, disableTouchable: false, closes: false },
    { by: 'the back button', loading: false, disableTouchable: true, closes: true },
    { by: 'a touch outside', loading: false, disableTouchable: false, closes: true },
    { by: 'a touch outside', loading: true, disableTouchable: false, closes: false },
  ])('closes: $closes by $by (loading: $loading, not touchable: $disableTouchable)', (entry) => {
    const { by, closes, ...properties } = entry
    const onRequestClose = draw(properties)
    if (by === 'the back button') fireEvent(screen.getByTestId('modal'), 'requestClose')
    else fireEvent.press(screen.getByTestId('modal.backdrop', { includeHiddenElements: true }))
    // An exact count, so a request sent twice fails too.
    expect(onRequestClose).toHaveBeenCalledTimes(closes ? 1 : 0)
  })

  it('shows only the wait while it loads, and its buttons afterwards', () => {
    const accept = jest.fn()
    const dialog = { visible: true, title: 'Pago', loadingText: 'Un momento', cancelButton: {} }
    const { rerender } = render(<QVModal {...dialog} loading acceptButton={{ onPress: accept }} />)
    // `expect.anything()` matches whatever isn't null or undefined, so the message must be there
    // and the title gone.
    expect([screen.queryByText('Un momento'), screen.queryByText('Pago')]).toEqual([expect.anything(), null])

    rerender(<QVModal {...dialog} acceptButton={{ onPress: accept }} />)
    fireEvent.press(screen.getByText('Aceptar'))
    expect(accept).toHaveBeenCalled()
    expect(screen.getByTestId('modal.cancelButton')).toHaveTextContent('Cancelar')
  })
})
