/*
 * Checks that a press reaches `onPress` only while the button is neither disabled nor loading, and
 * that an icon without a label still gets a spoken name.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVButton } from './index'

it.each([
  { state: {}, presses: 1 },
  { state: { disabled: true }, presses: 0 },
  { state: { loading: true }, presses: 0 },
])('reports $presses press when $state', ({ state, presses }) => {
  const onPress = jest.fn()
  render(
    <QVButton {...state} onPress={onPress}>
      Pagar
    </QVButton>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Pagar' }))
  expect(onPress).toHaveBeenCalledTimes(presses)
})

// The name comes from the icon, as there are no children and no `accessibilityLabel`.
it('names a button that shows only an icon', () => {
  render(<QVButton Icon="IconX" dataTestId="close" />)
  expect(screen.getByRole('button', { name: 'Cerrar' })).toBe(screen.getByTestId('close'))
  expect(screen.getByTestId('close.icon')).toBeOnTheScreen()
})
