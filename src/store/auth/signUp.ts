/** Creating a user: who they are, the questions that prove it, and the code sent to their e-mail. */
import { Platform } from 'react-native'
import { getFormValues, reset } from 'redux-form'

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
import { Polling } from '@app/services/polling'
import { ERROR_CODES, existsErrorCodes, retrieveSuccessMessage } from '@common/errors'
import { onlyNumbers } from '@common/normalizers'

import { getAlert, getMetaForUtilityError, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { plainActions } from './plain'
import { identityAnswers, questionsOf } from './questions'
import { type RequestOptions, settle, showFailure } from './request'
import { isClassicVersion } from './restart'
import { sessionActions } from './session'
import { EMAIL_VALIDATION, IDENTITY_VALIDATION, signUpSteps, USER_DATA_FORM } from './steps'
import { actions } from './types'

const flowIdsOf = ({ auth }: RootState) => ({ flowId: auth.flowId, flowUserId: auth.flowUserId })

const getUserIdentification =
  (
    account: SignUpInformation,
    { successCallback, trackCallback }: RequestOptions<SignUpInformation> = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const target = 'userIdentification'
    dispatch({ type: actions.GET_USER_IDENTIFICATION, target })
    const outcome = await settle(
      Polling.handle<IdentificationFlags>(authService.getUserIdentification(account)),
      trackCallback,
    )
    if (!outcome.ok) {
      showFailure(dispatch, outcome.error)
      dispatch({ type: actions.GET_USER_IDENTIFICATION_FAILURE, target, payload: outcome.error })
      return
    }
    if (successCallback) {
      successCallback(account)
    } else {
      dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData, account))
      navigation.navigate(ROUTES.RegistrationSteps)
    }
    dispatch(plainActions.updateSignUpUserInformation(account))
    dispatch({ type: actions.GET_USER_IDENTIFICATION_SUCCESS, target, payload: outcome.data })
  }

/** A tax id is asked for in place of the document, and counts without its hyphens. */
function withTaxId({ cuil_number, ...personalData }: SignUpInformation): SignUpInformation {
  if (!cuil_number) return personalData
  return { ...personalData, document_type: 'cuit', document_number: onlyNumbers(cuil_number) }
}

const getIdentityQuestions =
  (
    personalData: SignUpInformation,
    { failureCallback }: { failureCallback?: (personalData: SignUpInformation) => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.GET_IDENTITY_QUESTIONS })
    const { terms } = (getFormValues(USER_DATA_FORM)(getState()) ?? {}) as SignUpInformation
    const outcome = await settle(
      Polling.handle<IdentityQuestions>(authService.getIdentityQuestions(withTaxId(personalData))),
    )
    if (!outcome.ok) {
      showFailure(dispatch, outcome.error)
      if (failureCallback) failureCallback(personalData)
      else dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData, { ...personalData, terms }))
      const asksTaxId = Boolean(getMetaForUtilityError(outcome.error, 'require_cuit'))
      dispatch(plainActions.getIdentityQuestionsFailure(asksTaxId))
      return
    }
    dispatch(plainActions.getIdentityQuestionsSuccess(outcome.data ?? {}))
    dispatch(plainActions.setNextRegistrationStep(IDENTITY_VALIDATION, personalData))
  }

const sendIdentityResponse =
  (
    answers: Readonly<Record<string, unknown>>,
    nextStep?: string,
    { successCallback, failureCallback }: { successCallback?: () => void; failureCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.SEND_IDENTITY_RESPONSE })
    const { auth, pushNotifications } = getState()
    const { identityQuestions, signUpUserInformation: known } = auth
    const { person, validation_questions: questionnaire } = Array.isArray(identityQuestions)
      ? {}
      : identityQuestions

    const body = {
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
    const send = auth.currentUser
      ? authService.validateAnswersAndUpdateUser
      : authService.validateAnswersAndCreateUser
    const outcome = await settle(send(body))

    if (outcome.ok) {
      dispatch(plainActions.sendIdentityResponseSuccess())
      successCallback?.()
      if (nextStep) {
        dispatch(plainActions.setNextRegistrationStep(nextStep))
        return
      }
      const token = outcome.data?.access_token
      if (token) await authService.setAccessToken(token, flowIdsOf(getState()))
      await dispatch(sessionActions.getSession())
      return
    }

    showFailure(dispatch, outcome.error)
    dispatch(plainActions.sendIdentityResponseFailure())
    dispatch(plainActions.resetValidationQuestions())
    // A session that ended is dealt with by whoever watches all answers.
    if (existsErrorCodes([ERROR_CODES.NOT_AUTHORIZED, ERROR_CODES.AUTH_TOKEN_EXPIRED], outcome.error)) return
    if (failureCallback) failureCallback()
    else dispatch(plainActions.setNextRegistrationStep(signUpSteps.UserData))
  }

/** The backend takes the phone as a record; a dash stands for none. */
function phoneRecord(phone: SignUpInformation['phone']) {
  if (!phone) return null
  const number = typeof phone === 'string' ? phone : phone.number
  return {
    number: number === '-' ? null : number,
    prefix: isClassicVersion() ? null : UtilityConfiguration.auth.phonePrefix,
  }
}

const createUser =
  (
    userData: SignUpInformation,
    { successCallback, trackCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'createUser'
    dispatch({ type: actions.CREATE_USER, target })
    const body = {
      ...userData,
      enable_notifications: Boolean(userData.enable_notifications),
      phone: phoneRecord(userData.phone),
    }
    const outcome = await settle(authService.createUser(body), trackCallback)
    if (!outcome.ok) {
      const payload = showFailure(dispatch, outcome.error)
      dispatch({ type: actions.CREATE_USER_FAILURE, target, payload })
      return
    }
    const { data } = outcome
    dispatch({ type: actions.CREATE_USER_SUCCESS, target, payload: data })
    if (data?.confirmed && data.access_token) await dispatch(sessionActions.signInSuccess(data))
    else dispatch(plainActions.setNextRegistrationStep(EMAIL_VALIDATION, body))
    successCallback?.()
  }

const validateEmail =
  (code: string, { successCallback, trackCallback }: RequestOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'validateEmail'
    dispatch({ type: actions.VALIDATE_EMAIL, target })
    const { email, password } = getState().auth.signUpUserInformation
    const outcome = await settle(
      Polling.handle<{ access_token: string }>(authService.verifyEmail(code, email, password)),
      trackCallback,
    )
    if (!outcome.ok) {
      dispatch({ type: actions.VALIDATE_EMAIL_FAILURE, target })
      showFailure(dispatch, outcome.error)
      return
    }
    const token = outcome.data?.access_token
    if (token) {
      await authService.setAccessToken(token, flowIdsOf(getState()))
      dispatch(plainActions.saveAccessToken(token))
    }
    successCallback?.()
    dispatch({ type: actions.VALIDATE_EMAIL_SUCCESS, target })
    await dispatch(sessionActions.getSession())
  }

const resendVerificationCode =
  (
    { email = '', provider, uid }: Pick<SignUpInformation, 'email' | 'provider' | 'uid'>,
    { trackCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'resendCode'
    dispatch({ type: actions.RESEND_VERIFICATION_CODE, target })
    const identity = provider && uid ? { provider, uid } : {}
    const outcome = await settle(
      authService.resendVerificationCode({ email: email.toLowerCase(), ...identity }),
      trackCallback,
    )
    if (outcome.ok) {
      const message = getSuccessMessage(outcome.data, t('FallbackAuth:resendCode'))
      dispatch(snackbar.display(message, getAlert(outcome.data)))
      dispatch({ type: actions.RESEND_VERIFICATION_CODE_SUCCESS, target })
    } else {
      showFailure(dispatch, outcome.error)
      dispatch({ type: actions.RESEND_VERIFICATION_CODE_FAILURE, target })
    }
  }

const cancelRegistration = (): AppThunk => (dispatch, _getState, navigation) => {
  navigation.navigate(ROUTES.Auth)
  dispatch(reset(SIGN_UP_FORM))
  dispatch(reset(LOGIN_FORM))
  dispatch(reset(SIGN_IN_FORM))
  dispatch(reset(SIGNUP_USER_REGISTER))
  dispatch({ type: actions.CANCEL_REGISTRATION })
}

const editAdditionalInformation =
  (changes: Partial<User>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'additionalInformation'
    dispatch({ type: actions.EDIT_ADDITIONAL_INFORMATION, target })
    const outcome = await settle(Polling.handle<MessageAnswer>(authService.updateUser(changes)))
    if (!outcome.ok) {
      showFailure(dispatch, outcome.error)
      dispatch({ type: actions.EDIT_ADDITIONAL_INFORMATION_FAILURE, target, payload: outcome.error })
      return
    }
    const initSession = () => void dispatch(sessionActions.initSession())
    void dispatch(sessionActions.getUser({ successCallback: initSession }))
    dispatch(snackbar.display(getSuccessMessage(outcome.data), getAlert(outcome.data)))
    dispatch({ type: actions.EDIT_ADDITIONAL_INFORMATION_SUCCESS, target, payload: outcome.data })
  }

const deleteUser = (): AppThunk<Promise<void>> => async (dispatch) => {
  const target = 'deleteUser'
  dispatch({ type: actions.DELETE_USER, target })
  const outcome = await settle(Polling.handle<MessageAnswer>(authService.deleteUser()))
  eventMultitracking(analyticsEvents.BAJA_DE_USUARIO, { mixpanel: { Success: outcome.ok } })
  if (!outcome.ok) {
    const payload = showFailure(dispatch, outcome.error, t('Profile:deleteUserError'))
    dispatch({ type: actions.DELETE_USER_FAILURE, target, payload })
    return
  }
  await dispatch(sessionActions.setStoredUser({}))
  await dispatch(sessionActions.signOut())
  dispatch(snackbar.display(retrieveSuccessMessage(outcome.data, t('Profile:deleteUserSuccess'))))
  dispatch({ type: actions.DELETE_USER_SUCCESS, target, payload: outcome.data })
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
