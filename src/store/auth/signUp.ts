/** Creating a user: who they are, the questions that prove it, and the code sent to their e-mail. */
import { Platform } from 'react-native'
import { destroy, getFormValues, reset } from 'redux-form'

import { UtilityConfiguration } from '@app/config'
import { LOGIN_FORM, SIGN_IN_FORM, SIGN_UP_FORM, SIGNUP_USER_REGISTER } from '@app/config/constants'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { authService } from '@app/services/authService'
import type {
  IdentificationFlags,
  IdentityQuestions,
  MessageAnswer,
  SignUpInformation,
  User,
} from '@app/services/authTypes'
import { ERROR_CODES, existsErrorCodes, retrieveSuccessMessage } from '@common/errors'
import { onlyNumbers } from '@common/normalizers'

import { getMetaForUtilityError, isUnconfirmed } from '../messages'
import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { plainActions } from './plain'
import { identityAnswers, questionsOf } from './questions'
import { type CreatedUser, findUser, type RequestOptions, trackWith } from './request'
import { isClassicVersion } from './restart'
import { sessionActions } from './session'
import { EMAIL_VALIDATION, IDENTITY_VALIDATION, signUpSteps, USER_DATA_FORM } from './steps'
import { actions } from './types'

/** Asks what the backend wants to know of a new customer. The sign-up begins with this account and nothing else. */
const getUserIdentification = (
  account: SignUpInformation,
  { successCallback, trackCallback }: RequestOptions<SignUpInformation> = {},
) =>
  load<IdentificationFlags>({
    type: actions.GET_USER_IDENTIFICATION,
    target: 'userIdentification',
    job: () => authService.getUserIdentification(account),
    onAnswer: trackWith(trackCallback),
    // The account is stored before the ways part, so it is in the state whether the caller's
    // callback or the default navigation takes over.
    onDone: (_, { dispatch, navigation }) => {
      dispatch(plainActions.updateSignUpUserInformation(account))
      dispatch(plainActions.setEmailValidationRequired())
      if (successCallback) {
        // The callback replaces the default step and navigation; it doesn't run in addition to
        // them.
        successCallback(account)
        return
      }
      // The step is set before the screen is asked for, so the screen finds it in the state.
      dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData))
      navigation.navigate(ROUTES.RegistrationSteps)
    },
  })

/** A tax id is asked for in place of the document, and counts without its hyphens. */
function withTaxId({ cuil_number, ...personalData }: SignUpInformation): SignUpInformation {
  // cuil_number is taken out of the record in both cases. With 27-30111222-4 the document becomes
  // type "cuit" and number 27301112224, replacing any document given; without a tax id the
  // document stays as it is.
  if (!cuil_number) return personalData
  return { ...personalData, document_type: 'cuit', document_number: onlyNumbers(cuil_number) }
}

/**
 * Fetches the questionnaire and moves to the identity step, or back to the personal data on
 * failure. The request carries the tax id as the document, but the state keeps the data as it was
 * given, which answersRecord reads later.
 */
const getIdentityQuestions =
  (
    personalData: SignUpInformation,
    { failureCallback }: { failureCallback?: (personalData: SignUpInformation) => void } = {},
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // getFormValues gives undefined for a form without values, hence the empty record. The terms
    // come first in the spread, so terms in personalData win over those of the form.
    const { terms } = (getFormValues(USER_DATA_FORM)(getState()) ?? {}) as SignUpInformation
    const known = { terms, ...personalData }
    return dispatch(
      load<IdentityQuestions>({
        type: actions.GET_IDENTITY_QUESTIONS,
        job: () => authService.getIdentityQuestions(withTaxId(personalData)),
        // An answer without content becomes an empty record, so the payload doesn't carry null or
        // undefined as questions.
        toPayload: (questions) => ({ questions: questions ?? {} }),
        // Worked out anew on each failure: an error without require_cuit in its meta gives false,
        // and the personal data step then has no reason to ask for the tax id.
        toFailure: (error) => ({
          shouldRequestCUIL: Boolean(getMetaForUtilityError(error, 'require_cuit')),
        }),
        onDone: () => dispatch(plainActions.setNextRegistrationStep(IDENTITY_VALIDATION, known)),
        // A failureCallback takes the place of the step back, and gets the data without the terms
        // added above. Otherwise the step keeps what is known, so nothing has to be typed again.
        onFailure: () => {
          if (failureCallback) failureCallback(personalData)
          else dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData, known))
        },
      }),
    )
  }

/**
 * Joins the answers with what earlier steps left in the state: the ids and the person from the
 * questionnaire, the rest from the sign-up data. getIdentityQuestions must have succeeded before,
 * or the ids go out undefined.
 */
const answersRecord = (
  answers: Readonly<Record<string, unknown>>,
  { auth, pushNotifications }: RootState,
) => {
  // The held questions can be an empty list, which has neither a person nor a questionnaire, so it
  // is read as an empty record.
  const { identityQuestions, signUpUserInformation: known } = auth
  const { person, validation_questions: questionnaire } = Array.isArray(identityQuestions)
    ? {}
    : identityQuestions
  // The document number falls through empty values as well as missing ones: document_number, then
  // documentNumber, then the tax id without hyphens. An empty push token becomes undefined, and
  // phone is left out altogether when there is none.
  return {
    provider: questionnaire?.provider,
    questions_id: questionnaire?.id,
    transaction_id: questionnaire?.transaction_id,
    answers: identityAnswers(answers, questionsOf(identityQuestions)),
    user: {
      email: known.email,
      password: known.password,
      document_type: known.document_type,
      document_number:
        known.document_number || known.documentNumber || known.cuil_number?.replaceAll('-', ''),
      first_name: person?.first_name,
      last_name: person?.last_name,
      gender: known.gender,
      phones: known.phones,
      provider: known.provider,
      confirm_user_token: known.confirm_user_token,
      uid: known.uid,
      device_type: Platform.OS,
      device_token: pushNotifications.token || undefined,
      ...(known.phone ? { phone: known.phone } : {}),
    },
  }
}

/** The answers prove who the customer is. Whoever is signed in completes their user; for others it is created. */
const sendIdentityResponse = (
  answers: Readonly<Record<string, unknown>>,
  nextStep?: string,
  { successCallback, failureCallback }: { successCallback?: () => void; failureCallback?: () => void } = {},
) =>
  submit<CreatedUser>({
    type: actions.SEND_IDENTITY_RESPONSE,
    // The current user decides the endpoint here, and findDone below looks at the same field; the
    // two must agree on who counts as signed in.
    send: (state) => {
      const body = answersRecord(answers, state)
      return state.auth.currentUser
        ? authService.validateAnswersAndUpdateUser(body)
        : authService.validateAnswersAndCreateUser(body)
    },
    // For a signed-in customer no new user has to be found, so the result is empty; otherwise the
    // user is looked up by the sign-up data.
    findDone: async ({ auth }) => (auth.currentUser ? {} : findUser(auth.signUpUserInformation)),
    // The callback runs before the step changes or the session starts. Without a nextStep this is
    // the end of the sign-up and the session begins with the token of the answer; nobody waits for
    // it here.
    onDone: (user, { dispatch }) => {
      successCallback?.()
      if (nextStep) dispatch(plainActions.setNextRegistrationStep(nextStep))
      else void dispatch(sessionActions.startSession(user?.access_token))
    },
    // The order of the checks matters: an unconfirmed result must leave before the questionnaire
    // is cleared, because sending again needs its ids.
    onFailure: ({ dispatch, error }) => {
      // The same answers can be sent again.
      if (isUnconfirmed(error)) return
      // Any other failure uses up the questionnaire, an ended session included, so new questions
      // have to be fetched before another try.
      dispatch(plainActions.resetValidationQuestions())
      // A session that ended is dealt with by whoever watches all answers.
      if (existsErrorCodes([ERROR_CODES.NOT_AUTHORIZED, ERROR_CODES.AUTH_TOKEN_EXPIRED], error)) return
      // For example, failed_validation without a callback ends at UserData, while
      // auth_token_expired has already left above with the step unchanged.
      if (failureCallback) failureCallback()
      else dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData))
    },
  })

/** The backend takes the phone as a record; a dash stands for none. */
function phoneRecord(phone: SignUpInformation['phone']) {
  // A missing phone gives null for the whole record, whereas "-" gives a record whose number is
  // null. A number such as 11-45678901 keeps its hyphen.
  if (!phone) return null
  const number = typeof phone === 'string' ? phone : phone.number
  return {
    number: number === '-' ? null : number,
    prefix: isClassicVersion() ? null : UtilityConfiguration.auth.phonePrefix,
  }
}

/**
 * Sends the user with the phone as a record and the notifications as a plain boolean, so a missing
 * choice goes out as false.
 */
const createUser = (userData: SignUpInformation, { successCallback, trackCallback }: RequestOptions = {}) => {
  const body = {
    ...userData,
    enable_notifications: Boolean(userData.enable_notifications),
    phone: phoneRecord(userData.phone),
  }
  return submit<CreatedUser>({
    type: actions.CREATE_USER,
    target: 'createUser',
    send: () => authService.createUser(body),
    findDone: () => findUser(userData),
    onAnswer: trackWith(trackCallback),
    onDone: (user, { dispatch }) => {
      // Signing in takes both a confirmed user and a token; a confirmed user without a token still
      // goes to the e-mail step. That step is given the body, which leaves the e-mail and password
      // in the state for validateEmail.
      if (user?.confirmed && user.access_token) void dispatch(sessionActions.signInSuccess(user))
      else dispatch(plainActions.setNextRegistrationStep(EMAIL_VALIDATION, body))
      // Called on both paths, without waiting for the sign-in to finish.
      successCallback?.()
    },
  })
}

const validateEmail = (code: string, { successCallback, trackCallback }: RequestOptions = {}) =>
  submit<CreatedUser>({
    type: actions.VALIDATE_EMAIL,
    target: 'validateEmail',
    // The e-mail and password come from the state, so the step that stored them must come before
    // this one.
    job: ({ auth: { signUpUserInformation: known } }) =>
      authService.verifyEmail(code, known.email, known.password),
    // A code counts once.
    findDone: async ({ auth }) => {
      const found = await findUser(auth.signUpUserInformation)
      // A user found with confirmed false shows that the code wasn't taken, so the result is made
      // empty. A failed lookup is passed on with its error, as it proves neither case.
      return found.error || found.data?.confirmed ? found : {}
    },
    onAnswer: trackWith(trackCallback),
    // Here the callback comes first and the session starts after it, the other way round from
    // createUser.
    onDone: (user, { dispatch }) => {
      successCallback?.()
      void dispatch(sessionActions.startSession(user?.access_token))
    },
  })

const resendVerificationCode = (
  { email = '', provider, uid }: Pick<SignUpInformation, 'email' | 'provider' | 'uid'>,
  { trackCallback }: RequestOptions = {},
) =>
  submit({
    type: actions.RESEND_VERIFICATION_CODE,
    target: 'resendCode',
    send: () =>
      authService.resendVerificationCode({
        email: email.toLowerCase(),
        ...(provider && uid ? { provider, uid } : {}),
      }),
    findDone: 'repeatable',
    done: 'FallbackAuth:resendCode',
    onAnswer: trackWith(trackCallback),
  })

/** Leaves nothing of this sign-up to whoever begins the next one. */
const cancelRegistration = (): AppThunk => (dispatch, _getState, navigation) => {
  navigation.navigate(ROUTES.Auth)
  // Destroyed rather than reset because this form outlives its step: its whole state is removed,
  // while the forms below go back to their initial values.
  dispatch(destroy(USER_DATA_FORM))
  for (const form of [SIGN_UP_FORM, LOGIN_FORM, SIGN_IN_FORM, SIGNUP_USER_REGISTER]) dispatch(reset(form))
  dispatch({ type: actions.CANCEL_REGISTRATION })
}

/**
 * Sends just the changes it is given, and names refreshUser as the reload, which brings the stored
 * user up to date.
 */
const editAdditionalInformation = (changes: Partial<User>, { successCallback }: RequestOptions = {}) =>
  submit<MessageAnswer>({
    type: actions.EDIT_ADDITIONAL_INFORMATION,
    target: 'additionalInformation',
    job: () => authService.updateUser(changes),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
    reload: sessionActions.refreshUser,
    onDone: () => successCallback?.(),
  })

const deleteUser = (): AppThunk<Promise<void>> => (dispatch) => {
  // The remembered user is emptied before the sign-out, and the message comes last, so that it is
  // shown once the sign-out has ended.
  const leave = async (answer: unknown) => {
    await dispatch(sessionActions.setStoredUser({}))
    await dispatch(sessionActions.signOut())
    dispatch(snackbar.display(retrieveSuccessMessage(answer, t('Profile:deleteUserSuccess'))))
  }
  return dispatch(
    submit<MessageAnswer>({
      type: actions.DELETE_USER,
      target: 'deleteUser',
      job: () => authService.deleteUser(),
      findDone: 'repeatable',
      fallback: 'Profile:deleteUserError',
      // Runs for failures too, so both outcomes are tracked, but only a deletion without an error
      // signs out. The sign-out isn't awaited: deleteUser can resolve while it is still going on.
      onAnswer: ({ data, error }) => {
        eventMultitracking(analyticsEvents.BAJA_DE_USUARIO, { mixpanel: { Success: !error } })
        if (!error) void leave(data)
      },
    }),
  )
}

export const signUpActions = {
  getUserIdentification,
  getIdentityQuestions,
  sendIdentityResponse,
  createUser,
  validateEmail,
  resendVerificationCode,
  cancelRegistration,
  editAdditionalInformation,
  deleteUser,
}
