import { navigationRef } from '@app/navigation/navigationRef'
import { api } from '@app/services/api'
import { authService } from '@app/services/authService'
import type { User } from '@app/services/authTypes'
import { userConfigStorage } from '@app/services/storage'
import { google } from '@platform/signIn/google'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'

const USER = '/api/v1/users/async'
const SESSIONS = '/api/v1/users/sessions'
const user: User = {
  id: 7,
  email: 'ana@example.com',
  first_name: 'Ana',
  confirmed: true,
  phone_verified: true,
  updated_profile: { status: true },
  phones: [{ id: 1, number: '1144445555' }],
}
const refused = (code: string, more: object = {}): Answer => ({
  status: 401,
  body: { errors: [{ code, message: `No: ${code}` }], ...more },
})

const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {})
jest.spyOn(navigationRef, 'waitForNavigationRoot').mockResolvedValue()
const turn = () => new Promise((resolve) => setTimeout(resolve, 30))

/** A store whose start-up checks found the backend well. */
function healthyStore() {
  const store = createAppStore()
  store.dispatch({
    type: '@@UTILITY:GET_HEALTH_CHECK_SUCCESS',
    target: 'healthCheck',
    payload: { healthy: true },
  })
  return store
}

beforeEach(async () => {
  network.reset()
  navigate.mockClear()
  await authService.signOut()
  await userConfigStorage.setRememberedUser({})
  network.answerJob('GET', USER, { body: user })
  network.answerJob('GET', '/api/v1/accounts/async', { body: [] })
  network.answer('GET', '/api/v1/news', { body: [] })
})

describe('signing in', () => {
  it('keeps the token, loads the customer and lands on the dashboard', async () => {
    network.answer('POST', SESSIONS, { body: { access_token: 'token' } })
    const store = healthyStore()
    await store.dispatch(actionCreators.signIn({ email: 'Ana@example.com', password: 'Clave1' }))
    await turn()
    expect(network.sent[0]).toMatchObject({
      body: { email: 'Ana@example.com', password: 'Clave1', device_type: 'android' },
    })
    expect(store.getState().auth).toMatchObject({
      accessToken: 'token',
      currentUser: user,
      signInLoading: false,
      sessionLoading: false,
    })
    expect(navigate).toHaveBeenLastCalledWith('Dashboard')
  })

  it('says what was wrong and stays', async () => {
    network.answer('POST', SESSIONS, refused('invalid_credentials'))
    const store = healthyStore()
    await store.dispatch(actionCreators.signIn({ email: 'a@b.com', password: 'x' }))
    expect(store.getState().auth).toMatchObject({
      signInLoading: false,
      signInError: 'Credenciales inválidas',
    })
    expect(store.getState().snackbar).toMatchObject({ alert: 'error', message: 'No: invalid_credentials' })
    expect(navigate).not.toHaveBeenCalled()
  })

  it('asks for the code of an e-mail that was never confirmed, without a message', async () => {
    const identity = { email: 'a@b.com', provider: null, uid: null }
    network.answer('POST', SESSIONS, refused('not_confirmed', identity))
    const store = healthyStore()
    await store.dispatch(actionCreators.signIn({ email: 'a@b.com', password: 'Clave1' }))
    await turn()
    expect(store.getState().auth).toMatchObject({
      currentRegistrationStep: 'EmailValidation',
      requireEmailValidation: true,
      signUpUserInformation: { email: 'a@b.com', password: 'Clave1' },
      signInLoading: false,
    })
    expect(store.getState().snackbar.visible).toBeFalsy()
    expect(navigate).toHaveBeenLastCalledWith('RegistrationSteps')
  })

  it('forgets the code step of an earlier attempt', async () => {
    network.answer('POST', SESSIONS, refused('invalid_credentials'))
    const store = healthyStore()
    store.dispatch(actionCreators.setEmailValidationRequired())
    await store.dispatch(actionCreators.signIn({ email: 'a@b.com', password: 'x' }))
    expect(store.getState().auth.requireEmailValidation).toBe(false)
  })

  it('leads a known identity without a session into the sign-up, with the names of its provider', async () => {
    const identification = { request_document: true }
    network.answer('GET', '/api/v1/users/client_auth/apple', {
      body: { user: { email: 'a@b.com', uid: 'u1' }, identification },
    })
    const store = healthyStore()
    const names = { name: { firstName: 'Ana', lastName: 'Paz' } }
    await store.dispatch(actionCreators.federatedSignIn({ provider: 'apple', access_token: 'secret' }, names))
    expect(network.sent[0]).toMatchObject({ query: { access_token: 'secret', device_type: 'android' } })
    expect(store.getState().auth).toMatchObject({
      currentRegistrationStep: 'UserData',
      userIdentification: identification,
      signUpUserInformation: { email: 'a@b.com', uid: 'u1', first_name: 'Ana', last_name: 'Paz' },
      signInLoading: false,
    })
  })

  it('ends the attempt when the provider’s client fails while it signs out', async () => {
    network.answer('GET', '/api/v1/users/client_auth/google', refused('user_error'))
    jest.spyOn(google, 'signOut').mockRejectedValueOnce(new Error('no Play services'))
    const store = healthyStore()
    await store.dispatch(actionCreators.federatedSignIn({ provider: 'google', access_token: 'x' }))
    expect(store.getState().auth.signInLoading).toBe(false)
    expect(store.getState().snackbar.message).toBe('No: user_error')
  })
})

describe('restoring the session', () => {
  const restore = async (store = healthyStore()) => {
    await store.dispatch(actionCreators.getSession())
    await turn()
    return store
  }
  const withToken = () => authService.setAccessToken('token', { flowId: 'f', flowUserId: null })

  it('opens the sign-in without a stored token, and asks for no user', async () => {
    const { auth } = (await restore()).getState()
    expect(auth.sessionLoading).toBe(false)
    expect(network.requests).toEqual([])
    expect(navigate).toHaveBeenLastCalledWith('Auth')
  })

  it('signs out when the backend refuses the token, and says why', async () => {
    await withToken()
    network.answerJob('GET', USER, refused('expired'))
    const store = await restore()
    expect(store.getState().auth).toMatchObject({ currentUser: null, sessionLoading: false })
    expect(store.getState().snackbar.message).toBe('No: expired')
    expect(api.headers.Authorization).toBe('')
  })

  it.each([
    { because: 'the profile is incomplete', change: { updated_profile: undefined }, step: 'UserData' },
    { because: 'the e-mail is not confirmed', change: { confirmed: false }, step: 'EmailValidation' },
    { because: 'the telephone is not verified', change: { phone_verified: false }, step: 'PhoneValidation' },
  ])('goes on with $step when $because', async ({ change, step }) => {
    await withToken()
    network.answerJob('GET', USER, { body: { ...user, ...change } })
    const store = await restore()
    expect(store.getState().auth.currentRegistrationStep).toBe(step)
    expect(navigate).toHaveBeenLastCalledWith('RegistrationSteps')
  })

  it('invites to associate an account only a customer who has none', async () => {
    await withToken()
    await authService.setWalkthroughVisited()
    network.answerJob('GET', '/api/v1/accounts/async', {
      body: [{ id: 1, client_number: '10-1', holder_name: 'Ana', rate: 'T1' }],
    })
    network.answerJob('GET', '/api/v1/accounts/1/async', { body: { id: 1, client_number: '10-1' } })
    const { account } = (await restore()).getState()
    expect(account.associationPending).toBe(false)
  })
})

describe('signing out', () => {
  it('leaves nothing of the customer, even when a provider’s client fails', async () => {
    network.answer('POST', SESSIONS, { body: { access_token: 'token' } })
    network.answerJob('GET', USER, { body: { ...user, provider: 'google_oauth2' } })
    jest.spyOn(google, 'signOut').mockRejectedValueOnce(new Error('offline'))
    const store = healthyStore()
    await store.dispatch(actionCreators.signIn({ email: user.email, password: 'Clave1' }))
    await turn()

    const successCallback = jest.fn()
    await store.dispatch(actionCreators.signOut(undefined, true, { successCallback }))
    await turn()
    expect(successCallback).toHaveBeenCalled()
    expect(navigate).toHaveBeenLastCalledWith('Auth', { previousEmail: true })
    const { form: _, auth, ...others } = store.getState()
    expect(auth).toMatchObject({ currentUser: null, accessToken: null, storedUser: { email: user.email } })
    expect(JSON.stringify(others)).not.toContain('ana@')
    expect(await authService.getAccessToken({ flowId: '', flowUserId: null })).toBe(false)
  })

  it('drops the user who arrives afterwards', async () => {
    await authService.setAccessToken('token', { flowId: 'f', flowUserId: null })
    let give: (answer: Answer) => void = () => {}
    const late = new Promise<Answer>((resolve) => (give = resolve))
    network.answerJob('GET', USER, () => late)
    const store = healthyStore()
    const asked = store.dispatch(actionCreators.getUser())
    await store.dispatch(actionCreators.signOut())
    give({ body: user })
    await asked
    expect(store.getState().auth.currentUser).toBeNull()
    expect(await userConfigStorage.getRememberedUser()).toEqual({})
  })
})
