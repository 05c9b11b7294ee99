/*
 * Checks which 401 answers end the session, with the real monitors on the shared client and only
 * `signOut` and the network replaced.
 */
import { api } from '@app/services/api'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { network } from '@platform/testing/network'

import { apiSetup } from './api'

const expired = { status: 401, body: { errors: [{ code: 'auth_token_expired', message: '' }] } }

// Once for the file: each further call would add the monitors to the same client again.
beforeAll(apiSetup)
beforeEach(() => {
  network.reset()
  api.setHeader('Authorization', 'Bearer now')
})

const signOut = jest.spyOn(authActions, 'signOut')
const idle = () => async () => undefined

it('signs out once for all answers of an expired session', async () => {
  // Sign-out stays pending until `finish` runs, so the second answer arrives while `isSigningOut`
  // is still true.
  let finish = () => {}
  signOut.mockClear().mockReturnValue(() => new Promise<void>((resolve) => (finish = resolve)))
  network.answer('GET', '/api/v1/news', expired)
  await Promise.all([api.get('/api/v1/news'), api.get('/api/v1/news')])
  expect(signOut.mock.calls).toEqual([[{ expired: true }, undefined, expect.anything()]])
  // Lets the handler clear `isSigningOut`; otherwise the cases below would pass whatever the token
  // or code.
  finish()
})

it.each([
  ['an answer to an earlier session', 'Bearer before', expired],
  [
    'a sign-in on another device',
    'Bearer now',
    { status: 401, body: { errors: [{ code: 'outdated_token' }] } },
  ],
])('leaves the session alone after %s', async (_, token, answer) => {
  signOut.mockClear().mockReturnValue(idle())
  network.answer('GET', '/api/v1/news', answer)
  await api.get('/api/v1/news', {}, { headers: { Authorization: token } })
  expect(signOut).not.toHaveBeenCalled()
})
