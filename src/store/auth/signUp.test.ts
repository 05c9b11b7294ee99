/*
 * Drives the sign-up actions through a store from createAppStore, with the network stubbed, and
 * checks what is sent and where the registration ends up. A test registers its answers, dispatches
 * on a store of its own, then reads network.sent and the auth state. The network object is shared
 * by the tests, so it is emptied before each of them.
 */
import { navigationRef } from '@app/navigation/navigationRef'
import { api } from '@app/services/api'
import { responseErrorTransform } from '@common/errors'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'

const QUESTIONS = '/api/v1/users/validation_questions'
const ANSWERS = '/api/v1/users/validated'
/**
 * The questions are listed against their order values (2 before 1), so the answers below come out
 * right only if they are sorted. The radio question maps keys to texts, while the date has no
 * options.
 */
const questionnaire = {
  person: { first_name: 'Ana', last_name: 'Paz' },
  validation_questions: {
    id: 'q',
    provider: 'p',
    transaction_id: 't',
    questions: [
      { id: 5, order: 2, question: '¿Nacimiento?', field_type: 'date' },
      { id: 4, order: 1, question: '¿Calle?', field_type: 'radio', answers: { a: 'Mitre', b: 'Rivadavia' } },
    ],
  },
}
const failure = (code: string, meta = {}): Answer => ({
  status: 422,
  body: { errors: [{ code, message: 'No', meta }] },
})

// No navigator is mounted here, so navigating does nothing and waiting for the root ends at once.
jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {})
jest.spyOn(navigationRef, 'waitForNavigationRoot').mockResolvedValue()
beforeAll(() => api.addResponseTransform(responseErrorTransform))
// Requests are read by position, as in sent[0], so one left from an earlier test would shift them.
beforeEach(() => network.reset())

describe('the identity questions', () => {
  it('are asked for with the digits of a tax id in place of the document', async () => {
    network.answerJob('POST', QUESTIONS, { body: questionnaire })
    const store = createAppStore()
    await store.dispatch(
      actionCreators.getIdentityQuestions({ email: 'a@b.com', cuil_number: '27-30111222-4' }),
    )
    // The tax id loses its hyphens, 27-30111222-4 becoming 27301112224, and cuil_number itself
    // must be gone, since toEqual refuses an extra key that has a value.
    expect(network.sent[0]?.body).toEqual({
      email: 'a@b.com',
      document_type: 'cuit',
      document_number: '27301112224',
    })
    expect(store.getState().auth).toMatchObject({
      currentRegistrationStep: 'IdentityValidation',
      identityQuestions: questionnaire,
    })
  })

  it('lead back to the personal data, which then ask for the tax id that the backend wants', async () => {
    // The flag travels in the meta of the error; getIdentityQuestions turns it into
    // shouldRequestCUIL.
    network.answerJob('POST', QUESTIONS, failure('require_cuit', { require_cuit: true }))
    const store = createAppStore()
    await store.dispatch(actionCreators.getIdentityQuestions({ document_number: '99999999' }))
    expect(store.getState().auth).toMatchObject({
      currentRegistrationStep: 'UserData',
      shouldRequestCUIL: true,
      signUpUserInformation: { document_number: '99999999' },
    })
  })

  // Runs both requests in their order: the answers can't be sent before the questionnaire is in
  // the store, because its ids and options are read from there.
  const answering = async (answer: Answer) => {
    // The questions are a job and the answers a plain send in the actions, so the two need
    // different kinds of stub.
    network.answerJob('POST', QUESTIONS, { body: questionnaire })
    network.answer('POST', ANSWERS, answer)
    const store = createAppStore()
    const known = { email: 'a@b.com', password: 'Clave1', document_type: 'dni', document_number: '30111222' }
    await store.dispatch(actionCreators.getIdentityQuestions(known))
    // Keys are "id" plus the question's id; "other" belongs to no question and must not reach the
    // backend.
    const values = { id4: 'Rivadavia', id5: '01/01/1990', other: 'x' }
    await store.dispatch(actionCreators.sendIdentityResponse(values, 'EmailValidation'))
    return store
  }

  it('create the user once they are answered', async () => {
    const store = await answering({ body: {} })
    expect(network.sent.at(-1)?.body).toMatchObject({
      provider: 'p',
      questions_id: 'q',
      transaction_id: 't',
      answers: [
        { question_id: 4, response_key: 'b', response_value: 'Rivadavia' },
        { question_id: 5, response_key: null, response_value: '01/01/1990' },
      ],
      user: { email: 'a@b.com', password: 'Clave1', first_name: 'Ana', document_number: '30111222' },
    })
    expect(store.getState().auth.currentRegistrationStep).toBe('EmailValidation')
  })

  it.each([
    { code: 'failed_validation', step: 'UserData' },
    { code: 'auth_token_expired', step: 'IdentityValidation' },
  ])('end at $step when the backend says $code', async ({ code, step }) => {
    // An expired token leaves the step where getIdentityQuestions had put it; a failed validation
    // goes back to the personal data.
    const { auth } = (await answering(failure(code))).getState()
    expect(auth).toMatchObject({ currentRegistrationStep: step, identityQuestions: {} })
  })
})

it.each([
  { phone: { number: '11-45678901' }, sent: { number: '11-45678901', prefix: null } },
  { phone: '-', sent: { number: null, prefix: null } },
  { phone: undefined, sent: null },
])('creates a user whose telephone $phone goes out as $sent', async ({ phone, sent }) => {
  // A user that isn't confirmed gets no session and goes on to the e-mail code.
  network.answer('POST', '/api/v1/users', { body: { confirmed: false } })
  const store = createAppStore()
  await store.dispatch(actionCreators.createUser({ email: 'a@b.com', phone }))
  expect(network.sent[0]?.body).toEqual({
    user: { email: 'a@b.com', enable_notifications: false, phone: sent },
  })
  expect(store.getState().auth.currentRegistrationStep).toBe('EmailValidation')
})

// The provider is given without a uid here, so it has to be left out of the body.
it('sends a code again in lower case, and names the provider only with its id', async () => {
  network.answer('POST', '/api/v1/users/confirmation', { body: {} })
  const store = createAppStore()
  await store.dispatch(actionCreators.resendVerificationCode({ email: 'Ana@B.com', provider: 'google' }))
  expect(network.sent[0]?.body).toEqual({ email: 'ana@b.com' })
})
