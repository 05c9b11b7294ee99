/** The session's record in the store: its action types and its state. */
import type {
  IdentificationFlags,
  IdentityQuestions,
  MessageAnswer,
  RecoveredUser,
  RememberedUser,
  SignInAnswer,
  SignUpInformation,
  User,
} from '@app/services/authTypes'
import type { ErrorValue } from '@common/errors'

import { createActions } from '../slices'

/** Requests whose three keys are written by the generated handlers, under the action's target. */
const TARGETED_REQUESTS = [
  'CHANGE_PASSWORD',
  'CREATE_USER',
  'DELETE_USER',
  'EDIT_ADDITIONAL_INFORMATION',
  'GET_SESSION',
  'GET_USER_IDENTIFICATION',
  'GET_USER',
  'RECOVERY_PASSWORD',
  'RESEND_VERIFICATION_CODE',
  'SEND_PHONE_VERIFICATION_CODE',
  'SET_SHORTCUT_PREFERENCES',
  'SIGN_IN',
  'SIGN_OUT',
  'UPDATE_LINKED_PLATFORMS',
  'UPDATE_PHONE',
  'USER_RECOVERY_DOCUMENT_VALIDATION',
  'USER_RECOVERY_EMAIL_VALIDATION',
  'VALIDATE_AND_UPDATE_PHONE',
  'VALIDATE_EMAIL',
  'VERIFY_PHONE_UPDATE',
  'VERIFY_PHONE',
] as const

/**
 * Kept out of primaryActions, so the generated handlers don't touch them. The sign-up actions for
 * the identity questions and their answers, for instance, name no target.
 */
const OTHER_REQUESTS = [
  'GET_IDENTITY_QUESTIONS',
  'GET_NEW_PASSWORD',
  'SEND_IDENTITY_RESPONSE',
  'VALIDATE_PASSWORD_RECOVERY_TOKEN',
] as const

/**
 * The second argument takes the names that run as requests, the third those dispatched as single
 * plain actions, such as CANCEL_REGISTRATION. A targeted request must be in its own list above to
 * reach both this call and primaryActions.
 */
export const actions = createActions(
  '@@AUTH',
  [...TARGETED_REQUESTS, ...OTHER_REQUESTS],
  [
    'CANCEL_REGISTRATION',
    'DECREASE_RESEND_CODE_TIMER',
    'GET_STORED_USER',
    'MARK_USER_SEEN_NOTIFICATIONS',
    'RESET_VALIDATION_QUESTIONS',
    'SAVE_ACCESS_TOKEN',
    'SET_BIOMETRIC_AUTH_LOADING',
    'SET_NEXT_REGISTRATION_STEP',
    'SET_FLOW_ID',
    'SET_RESEND_CODE_TIMER',
    'SET_STORED_FLOW_USER_ID',
    'SET_STORED_USER',
    'SET_USER_STORED_DATA',
    'SET_WALKTHROUGH_VISIBILITY',
    'SIGN_UP_RESET_INFO',
    'SIGN_UP_SET_EMAIL_VALIDATION_REQUIRED',
    'SIGN_UP_SET_PHONE_VALIDATION_REQUIRED',
    'SIGN_UP_UPDATE_USER_INFORMATION',
    'USER_NOTIFICATION_RECEIVE',
    'USER_RECOVERY_REVEAL_EMAIL',
  ],
)

/**
 * Derived from the list, so a request added there gets its action included here without another
 * edit.
 */
export const primaryActions = TARGETED_REQUESTS.map((name) => actions[name])

/** Where a sign-out came from: a route's name, or the end of the session at the backend. */
export type SignOutOrigin = string | { expired: true }

/**
 * Builds the three optional keys of a request. Request<'createUser', SignInAnswer, string> gives
 * createUser, createUserLoading and createUserError, where the error is a string or null. Without
 * a Value the first key can hold nothing but null or undefined.
 */
type Request<Key extends string, Value = undefined, Failure = unknown> = { [K in Key]?: Value | null } & {
  [K in `${Key}Loading`]?: boolean
} & { [K in `${Key}Error`]?: Failure | null }

/** An empty list of questions stands for a questionnaire that could not be had. */
export type HeldIdentityQuestions = IdentityQuestions | []

/**
 * The keys written out here are joined with those that Request builds below. The key given to
 * Request has to match the target that the action names, as with 'resendCode' or
 * 'additionalInformation'.
 */
export type AuthState = {
  accessToken: string | null
  authLoadingMessage: string
  biometricAuthLoading: boolean
  /**
   * Typed as a plain string, so the compiler doesn't catch a step name that doesn't exist.
   */
  currentRegistrationStep: string
  flowId: string
  flowUserId: string | null
  hadStoredData: boolean
  /**
   * Check for a list before reading a person or questions from it, as answersRecord does.
   */
  identityQuestions: HeldIdentityQuestions
  identityQuestionsLoading: boolean
  /**
   * Tells whether the request failed, not why.
   */
  identityQuestionsError: boolean | null
  identityValidationSuccess: boolean
  loading: boolean
  requireEmailValidation: boolean
  requirePhoneValidation: boolean
  resendCodeTimer: number
  sendingQuestionsResponse: boolean
  /**
   * Comes from the failure of getIdentityQuestions, when the backend wants a tax id.
   */
  shouldRequestCUIL: boolean
  /**
   * Carried from step to step: the identity answers and the e-mail validation read their user data
   * from here.
   */
  signUpUserInformation: SignUpInformation
  storedUser: RememberedUser | null
  tokenValidationLoading: boolean
  updateUserPreferencesLoading: boolean
  updateUserPreferencesError: unknown
  /**
   * Required here, so Omit takes the optional key of the same name out of Request below. Joined as
   * they are, the two types would leave no possible value for this key.
   */
  userRecoveryDocumentValidation: RecoveredUser
  userRecoveryEmailValidation: RecoveredUser
  walkthrough: boolean
} & Request<'additionalInformation', MessageAnswer> &
  Request<'changePassword'> &
  Request<'createUser', SignInAnswer, string> &
  Request<'currentUser', User, ErrorValue> &
  Request<'deleteUser', MessageAnswer, string> &
  Request<'recoveryPassword'> &
  Request<'resendCode'> &
  Request<'sendPhoneVerificationCode'> &
  Request<'session'> &
  Request<'signIn', SignInAnswer, string> &
  Request<'signOut', SignOutOrigin> &
  Request<'updateLinkedPlatforms', undefined, string> &
  Request<'updatePhone'> &
  Request<'userIdentification', IdentificationFlags> &
  Omit<Request<'userRecoveryDocumentValidation'>, 'userRecoveryDocumentValidation'> &
  Omit<Request<'userRecoveryEmailValidation'>, 'userRecoveryEmailValidation'> &
  Request<'validateAndUpdatePhone', undefined, string> &
  Request<'validateEmail'> &
  Request<'verifyPhone'> &
  Request<'verifyPhoneUpdate'>
