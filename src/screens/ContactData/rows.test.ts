/*
 * Checks the row list and the place of the biometry row together, comparing the testIdModifier
 * values in order for a customer with a password and for one with a provider.
 */
import { getBiometricOption, infoToShow, insertBiometricOption } from './rows'
import type { ContactDataUser } from './user'

const user: ContactDataUser = {
  id: 1,
  email: 'ana@example.com',
  document_number: '28456123',
  phone: '1145678901',
  username: '',
}
const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn() }
const biometry = getBiometricOption({ value: false, onChange: jest.fn(), disabled: false, loading: false })

it.each([
  {
    provider: null,
    names: ['email', 'dni', 'phone', 'password', 'biometricAuth', 'deleteUser'],
    because: 'signs in with a password',
  },
  {
    provider: 'google_oauth2',
    names: ['email', 'dni', 'phone', 'biometricAuth', 'deleteUser'],
    because: 'signs in through a provider',
  },
])('lists $names for a customer who $because', ({ provider, names }) => {
  // With a provider, email, dni, phone and deleteUser remain. There is no password row to follow,
  // so biometry goes in at index 3, before deleteUser.
  const rows = infoToShow({ ...user, provider }, navigation, jest.fn())
  expect(insertBiometricOption(rows, biometry).map(({ testIdModifier }) => testIdModifier)).toEqual(names)
})
