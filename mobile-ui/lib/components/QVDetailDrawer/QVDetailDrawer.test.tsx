/*
 * Covers how the drawer's width is worked out and how a custom header and the ways of closing
 * behave.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVLabel } from '../QVLabel'
import { getWidth, QVDetailDrawer } from '.'

describe('detail drawer', () => {
  // Percentages are taken from the 400 points: 80% gives 320. A missing, zero or empty width falls
  // back to 280.
  it.each([
    ['100%', 400],
    ['80%', 320],
    [250, 250],
    ['250', 250],
    [undefined, 280],
    [0, 280],
    ['', 280],
  ])('is %s wide as %d of 400 points', (width, points) => expect(getWidth(width, 400)).toBe(points))

  it('draws a header of its own in place of title and button, and closes from outside', () => {
    const onClose = jest.fn()
    // `iconButton` is needed for the first press, which looks for the close button.
    const drawer = { visible: true, onClose, title: 'Detalle', iconButton: true, dataTestId: 'detail' }
    const { rerender } = render(<QVDetailDrawer {...drawer} />)
    fireEvent.press(screen.getByTestId('detail.close'))

    rerender(<QVDetailDrawer {...drawer} header={<QVLabel>Propio</QVLabel>} />)
    expect([screen.queryByText('Propio'), screen.queryByText('Detalle')]).toEqual([expect.anything(), null])
    fireEvent.press(screen.getByLabelText('Cerrar'))
    // One call comes from the close button, the other from the backdrop.
    expect(onClose).toHaveBeenCalledTimes(2)
  })
})
