/**
 * Users and sessions: one function per endpoint, and the access token as the device keeps it. The token is cut
 * into pieces because the secure store takes only short texts.
 */
import { UtilityConfiguration } from '@app/config'
import { secureStorage } from '@platform/secureStorage'
import { clearTraces } from '@platform/traces'

import { AccountsService } from './accountService'
import { api, type RequestOptions } from './api'
import type {
  IdentityAnswer,
  MessageAnswer,
  SignInAnswer,
  SignInProvider,
  SignUpInformation,
  User,
} from './authTypes'
import { getChunksBySize, logException } from './logger'
import type { AsyncJobTicket } from './polling'
import { userConfigStorage } from './storage'
import { getAdditonalInformation } from './utilityService'

const SIGN_IN_TIMEOUT = 60000

/**
 * Sessions already on a device are found by these exact texts, so a changed spelling would leave
 * them unread. The test repeats them.
 */
const CHUNK_COUNT_KEY = '@Auth:accesTokenNumberOfChunks'
const CHUNK_KEY = '@Auth:accessTokenPartition'
const WALKTHROUGH_KEY = '@walkthrough:visited'

/** The analytics ids that go out beside the token. */
export type FlowIds = { flowId: string; flowUserId: string | null }

type DeviceFields = { device_type: string; device_token?: string }

type IdentityResponse = {
  provider?: string
  questions_id?: string
  transaction_id?: string
  answers: IdentityAnswer[]
  user: SignUpInformation & DeviceFields
}

/**
 * The caller's options and headers are kept, but Cache-Control is spread last and wins. { timeout:
 * 60000 } becomes the same timeout plus headers with only 'no-store'.
 */
export const addNoStoreHeader = (options: RequestOptions = {}): RequestOptions => ({
  ...options,
  headers: { ...options.headers, 'Cache-Control': 'no-store' },
})

/**
 * If gathering the extra information fails, an empty object takes its place, so the original error
 * is still logged.
 */
async function logErrorWithAdditionalInfo(error: unknown) {
  const information = await getAdditonalInformation().catch(() => ({}))
  logException(error, information)
}

/**
 * Storing and restoring both come through here, so a restored session sends the same three headers
 * as a fresh one. A null flowUserId goes out as an empty text.
 */
function setSessionHeaders(token: string, { flowId, flowUserId }: FlowIds) {
  api.setHeader('Authorization', token)
  api.setHeader('flow-id', flowId)
  api.setHeader('flow-user-id', flowUserId ?? '')
}

/**
 * Numbering starts at 1: a count of 3 gives the keys ending in 1, 2 and 3, and 0 gives an empty
 * list. Writing, reading and removing must share this order.
 */
const chunkKeys = (count: number) => Array.from({ length: count }, (_, index) => `${CHUNK_KEY}${index + 1}`)

/**
 * A missing, non-numeric, fractional or negative count reads as 0, which means no token. A failure
 * of the store itself is passed on, and both callers catch it.
 */
async function readChunkCount() {
  const count = Number(await secureStorage.getItem(CHUNK_COUNT_KEY))
  return Number.isInteger(count) && count > 0 ? count : 0
}

const sessions = {
  // Nothing is stored here: the caller hands the access_token of the answer, if there is one, to
  // setAccessToken.
  signIn: (values: { email: string; password: string } & DeviceFields) =>
    api.post<SignInAnswer>('/api/v1/users/sessions', values, { timeout: SIGN_IN_TIMEOUT }),

  // The provider becomes part of the path, so it is split from the values that are sent. It takes
  // the sign-in names, such as 'google', not the record's 'google_oauth2'.
  federatedLogin: ({
    provider,
    ...rest
  }: { provider: SignInProvider; access_token: string; email?: string } & DeviceFields) =>
    api.get<SignInAnswer>(
      `/api/v1/users/client_auth/${provider}`,
      rest,
      addNoStoreHeader({ timeout: SIGN_IN_TIMEOUT }),
    ),

  // signOut doesn't make this request and empties the Authorization header, so a caller who wants
  // it sent under the session must make it first.
  deleteDeviceToken: (device_token: string) =>
    api.delete('/api/v1/users/sessions/device_token', {}, { data: { device_token } }),
}

const users = {
  // Resolves to the ticket of a job, not to the user; the same holds for the other methods typed
  // with AsyncJobTicket.
  getUser: () => api.get<AsyncJobTicket>('/api/v1/users/async', {}, addNoStoreHeader()),

  updateUser: (values: Partial<User>) =>
    api.put<AsyncJobTicket>('/api/v1/users/profile', values, addNoStoreHeader()),

  deleteUser: () => api.delete<AsyncJobTicket>('/api/v1/users'),

  updateLinkedPlatforms: (linked_platforms: unknown[]) =>
    api.put<MessageAnswer>('/api/v1/users/linked_platforms', { linked_platforms }),
}

const signUp = {
  getUserIdentification: (values: SignUpInformation) =>
    api.post<AsyncJobTicket>('/api/v1/users/identification', values, addNoStoreHeader()),

  getIdentityQuestions: (values: SignUpInformation) =>
    api.post<AsyncJobTicket>('/api/v1/users/validation_questions', values, addNoStoreHeader()),

  // Takes the same body as the update below; the verb tells the two apart. The token is optional
  // in both answers, so callers must allow for its absence.
  validateAnswersAndCreateUser: (body: IdentityResponse) =>
    api.post<{ access_token?: string }>('/api/v1/users/validated', body),

  validateAnswersAndUpdateUser: (body: IdentityResponse) =>
    api.put<{ access_token?: string }>('/api/v1/users/validated', body),

  createUser: (user: SignUpInformation) =>
    api.post<SignInAnswer & { confirmed?: boolean }>('/api/v1/users/', { user }),

  verifyEmail: (confirmation_token: string, email?: string, password?: string) =>
    api.put<AsyncJobTicket>('/api/v1/users/confirmation/async', {
      confirmation_token,
      email,
      password,
    }),

  resendVerificationCode: (body: { email: string; provider?: string; uid?: string }) =>
    api.post<MessageAnswer>('/api/v1/users/confirmation', body),
}

const passwords = {
  getNewPassword: (email: string) => api.post<MessageAnswer>('/api/v1/users/new_password_request', { email }),

  validatePasswordRecoveryToken: (reset_password_token: string) =>
    api.post('/api/v1/users/password/token_validation', { reset_password_token }),

  // Shares its address with changePassword: POST proves the right to change with the reset token,
  // PUT with the current password.
  changeForgottenPassword: (password: string, password_confirmation: string, reset_password_token: string) =>
    api.post<MessageAnswer>('/api/v1/users/password', {
      user: { password, password_confirmation, reset_password_token },
    }),

  changePassword: (current_password: string, password: string, password_confirmation: string) =>
    api.put<MessageAnswer>('/api/v1/users/password', {
      user: { current_password, password, password_confirmation },
    }),

  userRecoveryDocumentValidation: (values: { documentType: string; documentNumber: string }) =>
    api.post<AsyncJobTicket>('api/v1/users/identification/recovery', {
      document_type: values.documentType,
      document_number: values.documentNumber,
    }),

  userRecoveryEmailValidation: (email: string, external_id?: string | number) =>
    api.put<AsyncJobTicket>('api/v1/users/identification/recovery', { email, external_id }),
}

const phones = {
  sendPhoneVerificationCode: (phoneId: number) =>
    api.post<MessageAnswer>(`api/v1/user_phones/${phoneId}/code_request`),

  // Sends main: true with each call, so it doesn't suit a change to a secondary number.
  updatePhone: (phoneId: number, number: string, prefix: string) =>
    api.put<MessageAnswer>(`api/v1/user_phones/${phoneId}`, { number, prefix, main: true }),

  validateAndUpdatePhone: (phoneId: number, values: { number: string; prefix: string }) =>
    api.put<MessageAnswer>(`/api/v1/user_phones/${phoneId}/new_phone`, { ...values }),

  verifyPhone: (verification_code: string, number: string, prefix: string) =>
    api.post('api/v1/user_phones/verification', { verification_code, number, prefix }),

  verifyPhoneUpdate: (verification_code: string, phoneId: number) =>
    api.post(`api/v1/user_phones/${phoneId}/verification`, { verification_code }),
}

/** Puts the token into the headers of every later request, and onto the device for the next start. */
async function setAccessToken(token: string, flowIds: FlowIds): Promise<void> {
  // Headers come first, so the running app has its session even if the store then refuses the
  // token.
  setSessionHeaders(token, flowIds)
  try {
    // Pieces come out nearly equal rather than full with a short rest: the test expects 500
    // characters as 167, 167 and 166.
    const chunks = getChunksBySize(token, UtilityConfiguration.encryptConfig.size)
    const keys = chunkKeys(chunks.length)
    await Promise.all(chunks.map((chunk, index) => secureStorage.setItem(keys[index], chunk)))
    // Written only after all pieces are in. The count also bounds later reads: when one piece
    // replaces three, a count of 1 keeps the old second and third out.
    await secureStorage.setItem(CHUNK_COUNT_KEY, JSON.stringify(chunks.length))
  } catch (error) {
    // The old count over new pieces would read as a garbled token at the next start; no count reads as none.
    await secureStorage.removeItem(CHUNK_COUNT_KEY).catch(() => undefined)
    // The failure ends here and the promise still resolves, so the caller isn't told that the
    // token won't outlast this run.
    await logErrorWithAdditionalInfo(error)
  }
}

/** Restores the stored token into the headers; false when there is none, or the device won't give it. */
async function getAccessToken(flowIds: FlowIds): Promise<boolean> {
  try {
    const keys = chunkKeys(await readChunkCount())
    const chunks = await Promise.all(keys.map((key) => secureStorage.getItem(key)))
    // One missing piece voids the whole token, because join turns null into an empty text and
    // would yield a shortened one. A count of 0 also ends as an empty text.
    const token = chunks.every((chunk) => typeof chunk === 'string') ? chunks.join('') : ''
    if (!token) return false
    // Reached only with a complete token; on every false result the headers stay as they were.
    setSessionHeaders(token, flowIds)
    return true
  } catch (error) {
    await logErrorWithAdditionalInfo(error)
    return false
  }
}

async function removeAccessToken(): Promise<void> {
  try {
    // The count must be read before it is deleted below, as it alone tells which pieces exist.
    const keys = chunkKeys(await readChunkCount())
    await Promise.all(keys.map((key) => secureStorage.removeItem(key)))
  } catch (error) {
    await logErrorWithAdditionalInfo(error)
  }
  // Stands outside the try so that the count goes even when a piece couldn't be removed; without
  // it, getAccessToken finds no token.
  await secureStorage.removeItem(CHUNK_COUNT_KEY).catch(logErrorWithAdditionalInfo)
}

/**
 * Looks at the running session, not the store: before a token is set or restored, and after
 * signOut, it gives null.
 */
const getAccessTokenFromHeader = (): string | null => {
  const { Authorization } = api.headers
  return typeof Authorization === 'string' && Authorization !== '' ? Authorization : null
}

/** The device's half of signing out. The flow user id stays: it names the installation, not the customer. */
async function signOut(): Promise<void> {
  // Emptied before the first await, so requests started during the clean-up no longer carry the
  // token.
  api.setHeader('Authorization', '')
  api.setHeader('flow-id', '')
  await AccountsService.deleteCurrentAccount()
  await removeAccessToken()
  for (const remove of [
    userConfigStorage.removeViewedNews,
    userConfigStorage.removeUserType,
    userConfigStorage.removeThemeLoaded,
  ]) {
    // Not awaited: signOut may finish before these do, and one failure doesn't stop the others.
    // They are called without their object, so they can't rely on `this`.
    remove().catch(logErrorWithAdditionalInfo)
  }
  await clearTraces().catch(logErrorWithAdditionalInfo)
}

const setWalkthroughVisited = () => secureStorage.setItem(WALKTHROUGH_KEY, 'true')

/**
 * A failed read counts as not visited and isn't logged.
 */
async function getWalkthroughVisited(): Promise<boolean> {
  try {
    return (await secureStorage.getItem(WALKTHROUGH_KEY)) === 'true'
  } catch {
    return false
  }
}

/**
 * The groups are spread into one flat object, so method names must be unique across them: a later
 * one would silently replace an earlier one.
 */
export const authService = {
  ...sessions,
  ...users,
  ...signUp,
  ...passwords,
  ...phones,
  setAccessToken,
  getAccessToken,
  removeAccessToken,
  getAccessTokenFromHeader,
  signOut,
  setWalkthroughVisited,
  getWalkthroughVisited,
}
