/*
 * Renders the whole tracker and checks that its steps get joined by lines and which press unfolds
 * the sub-steps in each mode.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { QVTracker } from '.'

const steps = ['Recibido', 'En camino', 'Resuelto'].map((title, id) => ({ id, title }))

/**
 * A layout event in which only `y` matters, since tests get no real layout.
 */
const place = (y: number) => ({ nativeEvent: { layout: { x: 0, y, width: 0, height: 0 } } })

describe('tracker', () => {
  // All events fire inside one `act`, so the updates are batched and an update that overwrote its
  // neighbours' positions would lose a line. Three steps need two lines.
  it('joins all steps when they are measured in one go', () => {
    render(<QVTracker steps={steps} />)
    const rows = steps.map(({ title }) => screen.getByText(title))
    act(() => rows.forEach((row, index) => fireEvent(row, 'layout', place(index * 60))))
    expect(screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSVGLine')).toHaveLength(2)
  })

  it.each([
    { mode: 'card', press: 'Ver detalle', unfolds: true },
    { mode: 'card', press: 'Pedido', unfolds: false },
    { mode: 'flat', press: 'Pedido', unfolds: true },
  ])('unfolds: $unfolds by a press on $press as $mode', ({ mode, press, unfolds }) => {
    // The sub-step must not be found before the press, which proves that the press itself reveals
    // it.
    const detailed = [{ ...steps[0], subSteps: [{ id: 1, title: 'Asignado' }] }]
    render(
      <QVTracker
        detailsTab={{ enabled: true, title: 'Ver detalle' }}
        mode={mode}
        steps={detailed}
        title="Pedido"
      />,
    )
    expect(screen.queryByText('Asignado')).toBeNull()
    fireEvent.press(screen.getByText(press))
    expect(screen.queryByText('Asignado') !== null).toBe(unfolds)
  })
})
