/*
 * Checks on a numeric V1 field that the button changes the masking alone: keyboard and
 * capitalisation have to be the same before, while and after the password is shown.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { QVPasswordField } from './index'

it('shows the password on request and never changes its first letter', () => {
  render(<QVPasswordField dataTestId="password" type="numeric" value="1234" version="V1" />)
  // Looks the field up again at each call, so it sees the props after the latest press.
  const look = () => {
    const { autoCapitalize, keyboardType, secureTextEntry } = screen.getByTestId('password').props
    return { autoCapitalize, keyboardType, secureTextEntry }
  }
  const common = { autoCapitalize: 'none', keyboardType: 'numeric' }
  expect(look()).toEqual({ ...common, secureTextEntry: true })
  fireEvent.press(screen.getByLabelText('Mostrar contraseña'))
  expect(look()).toEqual({ ...common, secureTextEntry: false })
  fireEvent.press(screen.getByLabelText('Ocultar contraseña'))
  expect(look()).toEqual({ ...common, secureTextEntry: true })
})
