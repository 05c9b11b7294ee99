/*
 * Holds everything the app knows about signing in, signing up and recovering an account, from the
 * first step to the messages of failed requests. primaryActionHandlers receives the primary
 * actions together with a table of overrides, which spells out the actions that set particular
 * fields. Overrides with fixed values are made by become; those that need the payload or the
 * earlier state are written out, some with the help of changeUser, addSignUpInformation or
 * holdUser. None of them writes into the state it is given.
 */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { generateFlowId } from '@app/services/analytics/flowId'
import type {
  IdentityQuestions,
  RememberedUser,
  SignUpInformation,
  UserPreferences,
} from '@app/services/authTypes'
import { isEmpty } from '@common/collections'
import { merge, mergeDeep } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { DEFAULT_VERSION, signUpSteps } from './steps'
import { actions, type AuthState, primaryActions } from './types'

/**
 * The default version starts at the user data step. Any other version starts at the summary if the
 * configuration has one, else at the sign-up screen.
 */
function firstRegistrationStep(): string {
  if (UtilityConfiguration.auth.version === DEFAULT_VERSION) return signUpSteps.UserData
  return UtilityConfiguration.auth.signUp.withSummary ? ROUTES.SignUpSummary : ROUTES.Signup
}

/**
 * Built once, as the module loads, so the flow id, the translated loading text and the first step
 * are fixed until an action changes them. sessionLoading is the only loading flag that starts as
 * true: the session counts as pending before any action has arrived.
 */
export const initialState: AuthState = {
  accessToken: null,
  additionalInformation: null,
  additionalInformationLoading: false,
  additionalInformationError: null,
  authLoadingMessage: t('App:initializing'),
  biometricAuthLoading: false,
  changePasswordLoading: false,
  createUserLoading: false,
  createUserError: '',
  currentRegistrationStep: firstRegistrationStep(),
  currentUser: null,
  currentUserLoading: false,
  deleteUserLoading: false,
  deleteUserError: '',
  flowId: generateFlowId(),
  flowUserId: null,
  hadStoredData: false,
  identityQuestions: {},
  identityQuestionsLoading: false,
  identityQuestionsError: null,
  identityValidationSuccess: false,
  loading: false,
  requireEmailValidation: false,
  requirePhoneValidation: false,
  resendCodeLoading: false,
  resendCodeTimer: 0,
  sendingQuestionsResponse: false,
  sendPhoneVerificationCode: null,
  sendPhoneVerificationCodeLoading: false,
  sendPhoneVerificationCodeError: null,
  sessionLoading: true,
  shouldRequestCUIL: false,
  signInLoading: false,
  signOutLoading: false,
  signUpUserInformation: {},
  storedUser: null,
  tokenValidationLoading: false,
  updateLinkedPlatforms: null,
  updateLinkedPlatformsLoading: false,
  updateLinkedPlatformsError: null,
  updatePhone: null,
  updatePhoneLoading: false,
  updatePhoneError: null,
  updateUserPreferencesLoading: false,
  updateUserPreferencesError: null,
  userIdentification: null,
  userIdentificationLoading: false,
  userIdentificationError: null,
  userRecoveryDocumentValidation: {},
  userRecoveryDocumentValidationLoading: false,
  userRecoveryDocumentValidationError: '',
  userRecoveryEmailValidation: {},
  userRecoveryEmailValidationLoading: false,
  userRecoveryEmailValidationError: '',
  verifyPhone: null,
  verifyPhoneLoading: false,
  verifyPhoneError: null,
  verifyPhoneUpdate: null,
  verifyPhoneUpdateLoading: false,
  walkthrough: false,
}

/**
 * Makes the payload required, so the handlers below read it without a check. An action dispatched
 * without one would throw where a handler reads a field of it.
 */
type Action<Payload> = Omit<SliceAction, 'payload'> & { payload: Payload }

/** An attempt begins with nothing of an earlier one, which may have been somebody else's. */
const nothingKnown: Partial<AuthState> = {
  signUpUserInformation: {},
  userIdentification: null,
  userIdentificationError: null,
  userIdentificationLoading: false,
  identityQuestions: {},
  identityQuestionsError: null,
  shouldRequestCUIL: false,
  requireEmailValidation: false,
  requirePhoneValidation: false,
}

/** Sets fixed values, whatever the action carries. */
const become = (changes: Partial<AuthState>) => (state: AuthState) => merge(state, changes)

/**
 * Without a signed-in user the same state object comes back, so nothing is counted or stored for
 * nobody and no partial user comes into being.
 */
const changeUser = (state: AuthState, changes: Partial<NonNullable<AuthState['currentUser']>>) =>
  state.currentUser ? merge(state, { currentUser: merge(state.currentUser, changes) }) : state

/**
 * Adds to what earlier steps collected: an e-mail typed first stays when a later step brings only
 * a name. Called without information, it has nothing to add.
 */
const addSignUpInformation = (state: AuthState, information: SignUpInformation | undefined) =>
  merge(state, { signUpUserInformation: merge(state.signUpUserInformation, information) })

/**
 * One filled field is enough to keep the payload as it is. A record with only empty fields becomes
 * {}, and so does {} itself, because every() is true for an empty list. A null payload stays null.
 */
const holdUser = (state: AuthState, { payload }: Action<RememberedUser | null>) =>
  merge(state, {
    // Forgetting the customer leaves a record of absent fields, which is no customer to greet.
    storedUser: payload && Object.values(payload).every(isEmpty) ? {} : payload,
  })

export const reducer = sliceReducer<AuthState>(
  initialState,
  primaryActionHandlers<AuthState>({
    primaryActions,
    override: {
      [actions.SIGN_IN]: become({ ...nothingKnown, signInLoading: true }),
      [actions.GET_USER_IDENTIFICATION]: become({ ...nothingKnown, userIdentificationLoading: true }),
      // The new step and its data arrive in one action, so no screen sees the step without the
      // information that belongs to it. This also ends the general loading state.
      [actions.SET_NEXT_REGISTRATION_STEP]: (
        state,
        { payload }: Action<{ step: string; userData?: SignUpInformation }>,
      ) =>
        merge(addSignUpInformation(state, payload.userData), {
          currentRegistrationStep: payload.step,
          loading: false,
        }),
      [actions.SET_FLOW_ID]: (state, { payload }: Action<string>) => merge(state, { flowId: payload }),
      [actions.SET_STORED_FLOW_USER_ID]: (state, { payload }: Action<string>) =>
        merge(state, { flowUserId: payload }),
      // A null payload takes the token away again.
      [actions.SAVE_ACCESS_TOKEN]: (state, { payload }: Action<string | null>) =>
        merge(state, { accessToken: payload }),
      [actions.GET_IDENTITY_QUESTIONS]: become({
        identityQuestionsLoading: true,
        identityQuestionsError: false,
      }),
      // Having questions means that no CUIL has to be asked for, so a request for it left by an
      // earlier failure is withdrawn.
      [actions.GET_IDENTITY_QUESTIONS_SUCCESS]: (
        state,
        { payload }: Action<{ questions: IdentityQuestions }>,
      ) =>
        merge(state, {
          identityQuestions: payload.questions,
          identityQuestionsLoading: false,
          identityQuestionsError: false,
          shouldRequestCUIL: false,
        }),
      // The empty array marks a questionnaire that could not be had, while {} means that none is
      // held. questionsOf tells the two apart with Array.isArray and returns no questions for the
      // array. The payload says whether the customer should be asked for a CUIL.
      [actions.GET_IDENTITY_QUESTIONS_FAILURE]: (
        state,
        { payload }: Action<{ shouldRequestCUIL: boolean }>,
      ) =>
        merge(state, {
          identityQuestions: [],
          identityQuestionsLoading: false,
          identityQuestionsError: true,
          shouldRequestCUIL: payload.shouldRequestCUIL,
        }),
      [actions.SEND_IDENTITY_RESPONSE]: become({ sendingQuestionsResponse: true }),
      [actions.SEND_IDENTITY_RESPONSE_SUCCESS]: become({
        sendingQuestionsResponse: false,
        identityValidationSuccess: true,
        loading: false,
      }),
      [actions.SEND_IDENTITY_RESPONSE_FAILURE]: become({
        sendingQuestionsResponse: false,
        identityValidationSuccess: false,
        loading: false,
      }),
      [actions.GET_NEW_PASSWORD]: become({ loading: true }),
      [actions.GET_NEW_PASSWORD_SUCCESS]: become({ loading: false }),
      [actions.GET_NEW_PASSWORD_FAILURE]: become({ loading: false }),
      [actions.CANCEL_REGISTRATION]: become(nothingKnown),
      [actions.SET_WALKTHROUGH_VISIBILITY]: (state, { payload }: Action<{ visible: boolean }>) =>
        merge(state, { walkthrough: payload.visible }),
      [actions.SET_USER_STORED_DATA]: become({ hadStoredData: true }),
      [actions.MARK_USER_SEEN_NOTIFICATIONS]: (state) => changeUser(state, { new_notifications: 0 }),
      // Keeps the count of new notifications without asking the backend, both when one arrives and
      // when the customer acts on one.
      [actions.USER_NOTIFICATION_RECEIVE]: (
        state,
        { payload }: Action<{ notification?: { userInteraction?: boolean } }>,
      ) => {
        // Only an explicit true counts down; a missing notification or flag counts as an arrival
        // and adds one.
        const step = payload.notification?.userInteraction === true ? -1 : 1
        // A count of 2 becomes 1 after an interaction and 3 after an arrival. A missing count is
        // taken as 0, and the lower bound keeps an interaction at 0 from giving -1.
        return changeUser(state, {
          new_notifications: Math.max(0, (state.currentUser?.new_notifications ?? 0) + step),
        })
      },
      // Merges deeply so that only the e-mail inside the result changes. A plain merge would put {
      // email } in place of the whole result and lose its external_id, which the e-mail step
      // takes.
      [actions.USER_RECOVERY_REVEAL_EMAIL]: (state, { payload }: Action<{ email: string }>) =>
        mergeDeep(state, { userRecoveryDocumentValidation: { email: payload.email } }),
      // Works like SET_NEXT_REGISTRATION_STEP but leaves the step and the loading flag alone.
      [actions.SIGN_UP_UPDATE_USER_INFORMATION]: (state, { payload }: Action<SignUpInformation>) =>
        addSignUpInformation(state, payload),
      [actions.VALIDATE_PASSWORD_RECOVERY_TOKEN]: become({ tokenValidationLoading: true }),
      [actions.VALIDATE_PASSWORD_RECOVERY_TOKEN_SUCCESS]: become({ tokenValidationLoading: false }),
      [actions.VALIDATE_PASSWORD_RECOVERY_TOKEN_FAILURE]: become({ tokenValidationLoading: false }),
      [actions.SIGN_UP_SET_EMAIL_VALIDATION_REQUIRED]: become({ requireEmailValidation: true }),
      [actions.SIGN_UP_SET_PHONE_VALIDATION_REQUIRED]: become({ requirePhoneValidation: true }),
      [actions.GET_STORED_USER]: holdUser,
      [actions.SET_STORED_USER]: holdUser,
      // The typed e-mail and password go too, so the next sign-up has to begin where they are asked.
      [actions.SIGN_UP_RESET_INFO]: become({
        signUpUserInformation: {},
        identityQuestions: {},
        identityQuestionsError: null,
        currentRegistrationStep: initialState.currentRegistrationStep,
      }),
      [actions.RESET_VALIDATION_QUESTIONS]: become({ identityQuestions: {}, identityQuestionsError: null }),
      [actions.SET_SHORTCUT_PREFERENCES]: become({ updateUserPreferencesLoading: true }),
      // The outer merge ends the loading state even when there is no user to hold the preferences.
      // With a user, only the preferences are replaced.
      [actions.SET_SHORTCUT_PREFERENCES_SUCCESS]: (
        state,
        { payload }: Action<{ preferences: UserPreferences }>,
      ) =>
        merge(changeUser(state, { preferences: payload.preferences }), {
          updateUserPreferencesLoading: false,
        }),
      // The payload is stored whole as the error, and the user's earlier preferences stay in
      // place.
      [actions.SET_SHORTCUT_PREFERENCES_FAILURE]: (state, { payload }) =>
        merge(state, { updateUserPreferencesLoading: false, updateUserPreferencesError: payload }),
      [actions.SET_BIOMETRIC_AUTH_LOADING]: (state, { payload }: Action<boolean>) =>
        merge(state, { biometricAuthLoading: payload }),
      [actions.SET_RESEND_CODE_TIMER]: (state, { payload }: Action<number>) =>
        merge(state, { resendCodeTimer: payload }),
      // Stops at zero: from 1 the timer goes to 0, and a further tick leaves it there.
      [actions.DECREASE_RESEND_CODE_TIMER]: (state) =>
        merge(state, { resendCodeTimer: Math.max(0, state.resendCodeTimer - 1) }),
    },
  }),
)
