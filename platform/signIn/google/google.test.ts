/*
 * Checks that signing out configures Google's library first, with the real client running on a
 * mocked library.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin'

import type * as Client from '.'

// Other tests have a stand-in in its place.
const { google } = jest.requireActual<typeof Client>('.')

// The empty object counts as a signed-in user, so signOut gets past its early return.
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), getCurrentUser: () => ({}), signOut: jest.fn() },
}))

it('signs out also in an app that was started anew since the sign-in', async () => {
  // The library refuses whoever hasn't configured it.
  jest.mocked(GoogleSignin.signOut).mockImplementation(async () => {
    // Fails unless configure was called before.
    if (jest.mocked(GoogleSignin.configure).mock.calls.length === 0) throw new Error('not configured')
    return null
  })
  await expect(google.signOut({ clientId: 'key' })).resolves.toBeUndefined()
  expect(GoogleSignin.signOut).toHaveBeenCalledTimes(1)
})
