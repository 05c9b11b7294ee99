/*
 * Checks when `QVTabs` reports a selection and that it can draw an empty bar or a single tab.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVTabs } from './index'

jest.useFakeTimers()

const TABS = [{ label: 'Consumo' }, { label: 'Importe' }, { label: 'Historial' }]

it('reports the selected tab once at first and once for each change', () => {
  const onChange = jest.fn()
  const draw = (selectedIndex: number) => (
    <QVTabs onChange={(tab) => onChange(tab.label)} selectedIndex={selectedIndex} tabs={TABS} />
  )
  const { rerender } = render(draw(1))
  // This tab is already selected and was reported on mounting, so the press adds no call.
  fireEvent.press(screen.getByText('Importe'))
  fireEvent.press(screen.getByText('Historial'))
  rerender(draw(0))
  // Drawing the same index again must not report it twice.
  rerender(draw(0))
  expect(onChange.mock.calls.flat()).toEqual(['Importe', 'Historial', 'Consumo'])
})

it.each([0, 1])('draws a bar of %s tabs', (count) => {
  render(<QVTabs tabs={TABS.slice(0, count)} />)
  expect(screen.queryAllByRole('tab')).toHaveLength(count)
})
