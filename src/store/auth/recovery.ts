/** Forgotten and changed passwords, forgotten users, and phones confirmed by a code. */
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { authService } from '@app/services/authService'
import type { RecoveredUser } from '@app/services/authTypes'
import { Polling } from '@app/services/polling'

import { getAlert, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch, AppThunk } from '../types'
import { plainActions } from './plain'
import { type RequestOptions, settle, showFailure } from './request'
import { sessionActions } from './session'
import { actions } from './types'

const showSuccess = (dispatch: AppDispatch, answer: unknown, fallback: TextKey) =>
  dispatch(snackbar.display(getSuccessMessage(answer, t(fallback)), getAlert(answer)))

const getNewPassword =
  (email: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    dispatch({ type: actions.GET_NEW_PASSWORD })
    const outcome = await settle(authService.getNewPassword(email))
    if (outcome.ok) {
      dispatch(plainActions.getNewPasswordSuccess())
      showSuccess(dispatch, outcome.data, 'FallbackAuth:forgotPassword')
      navigation.goBack()
    } else {
      dispatch(plainActions.getNewPasswordFailure())
      showFailure(dispatch, outcome.error)
    }
  }

const validatePasswordRecoveryToken =
  (resetPasswordToken: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    dispatch({ type: actions.VALIDATE_PASSWORD_RECOVERY_TOKEN })
    const outcome = await settle(authService.validatePasswordRecoveryToken(resetPasswordToken))
    if (!outcome.ok) {
      dispatch({ type: actions.VALIDATE_PASSWORD_RECOVERY_TOKEN_FAILURE })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.VALIDATE_PASSWORD_RECOVERY_TOKEN_SUCCESS })
    await navigation.waitForNavigationRoot()
    navigation.navigate(ROUTES.ChangeForgottenPassword, { resetPasswordToken })
  }

const recoveryPassword =
  (password: string, confirmation: string, resetToken: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    if (password !== confirmation) {
      dispatch(snackbar.displayError(t('ChangePassword:passwordError')))
      return
    }
    const target = 'recoveryPassword'
    dispatch({ type: actions.RECOVERY_PASSWORD, target })
    const outcome = await settle(authService.changeForgottenPassword(password, confirmation, resetToken))
    if (outcome.ok) {
      showSuccess(dispatch, outcome.data, 'FallbackAuth:passwordUpdated')
      dispatch({ type: actions.RECOVERY_PASSWORD_SUCCESS, target })
      navigation.goBack()
    } else {
      showFailure(dispatch, outcome.error)
      dispatch({ type: actions.RECOVERY_PASSWORD_FAILURE, target })
    }
  }

const changePassword =
  (current: string, password: string, confirmation: string, stays = false): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const target = 'changePassword'
    dispatch({ type: actions.CHANGE_PASSWORD, target })
    const outcome = await settle(authService.changePassword(current, password, confirmation))
    if (outcome.ok) {
      showSuccess(dispatch, outcome.data, 'FallbackAuth:passwordUpdated')
      dispatch({ type: actions.CHANGE_PASSWORD_SUCCESS, target })
      if (!stays) navigation.goBack()
    } else {
      showFailure(dispatch, outcome.error)
      dispatch({ type: actions.CHANGE_PASSWORD_FAILURE, target })
    }
  }

const userRecoveryDocumentValidation =
  (
    document: { documentType: string; documentNumber: string },
    { successCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'userRecoveryDocumentValidation'
    dispatch({ type: actions.USER_RECOVERY_DOCUMENT_VALIDATION, target })
    const outcome = await settle(
      Polling.handle<RecoveredUser>(authService.userRecoveryDocumentValidation(document)),
    )
    if (!outcome.ok) {
      dispatch({ type: actions.USER_RECOVERY_DOCUMENT_VALIDATION_FAILURE, target, payload: outcome.error })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.USER_RECOVERY_DOCUMENT_VALIDATION_SUCCESS, target, payload: outcome.data })
    successCallback?.()
  }

const userRecoveryEmailValidation =
  (
    email: string,
    externalId: RecoveredUser['external_id'],
    { successCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'userRecoveryEmailValidation'
    dispatch({ type: actions.USER_RECOVERY_EMAIL_VALIDATION, target })
    const outcome = await settle(
      Polling.handle<RecoveredUser>(authService.userRecoveryEmailValidation(email, externalId)),
    )
    if (!outcome.ok) {
      dispatch({ type: actions.USER_RECOVERY_EMAIL_VALIDATION_FAILURE, target, payload: outcome.error })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch(plainActions.userRecoveryRevealEmail(email))
    successCallback?.()
    dispatch({ type: actions.USER_RECOVERY_EMAIL_VALIDATION_SUCCESS, target, payload: outcome.data })
  }

const sendPhoneVerificationCode =
  (phoneId: number, { successCallback, trackCallback }: RequestOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'sendPhoneVerificationCode'
    dispatch({ type: actions.SEND_PHONE_VERIFICATION_CODE, target })
    const outcome = await settle(authService.sendPhoneVerificationCode(phoneId), trackCallback)
    if (!outcome.ok) {
      dispatch({ type: actions.SEND_PHONE_VERIFICATION_CODE_FAILURE, target })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.SEND_PHONE_VERIFICATION_CODE_SUCCESS, target })
    showSuccess(dispatch, outcome.data, 'Auth:sendPhoneVerificationCodeSuccess')
    successCallback?.()
  }

const verifyPhone =
  (
    code: string,
    number: string,
    { successCallback, trackCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'verifyPhone'
    dispatch({ type: actions.VERIFY_PHONE, target })
    const { phonePrefix } = UtilityConfiguration.auth
    const outcome = await settle(authService.verifyPhone(code, number, phonePrefix), trackCallback)
    if (!outcome.ok) {
      dispatch({ type: actions.VERIFY_PHONE_FAILURE, target })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.VERIFY_PHONE_SUCCESS, target })
    successCallback?.()
  }

const updatePhone =
  (phoneId: number, number: string, { successCallback }: RequestOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'updatePhone'
    dispatch({ type: actions.UPDATE_PHONE, target })
    const outcome = await settle(
      authService.updatePhone(phoneId, number, UtilityConfiguration.auth.phonePrefix),
    )
    if (!outcome.ok) {
      dispatch({ type: actions.UPDATE_PHONE_FAILURE, target })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.UPDATE_PHONE_SUCCESS, target })
    void dispatch(sessionActions.getUser())
    successCallback?.()
    showSuccess(dispatch, outcome.data, 'Auth:updatePhoneSuccess')
  }

const validateAndUpdatePhone =
  (
    phoneId: number,
    phone: { number: string; prefix: string },
    { successCallback }: RequestOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'validateAndUpdatePhone'
    dispatch({ type: actions.VALIDATE_AND_UPDATE_PHONE, target })
    const outcome = await settle(authService.validateAndUpdatePhone(phoneId, phone))
    if (!outcome.ok) {
      const payload = showFailure(dispatch, outcome.error)
      dispatch({ type: actions.VALIDATE_AND_UPDATE_PHONE_FAILURE, target, payload })
      return
    }
    dispatch({ type: actions.VALIDATE_AND_UPDATE_PHONE_SUCCESS, target })
    showSuccess(dispatch, outcome.data, 'Auth:sendPhoneVerificationCodeSuccess')
    successCallback?.()
  }

const verifyPhoneUpdate =
  (code: string, phoneId: number, { successCallback }: RequestOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'verifyPhoneUpdate'
    dispatch({ type: actions.VERIFY_PHONE_UPDATE, target })
    const outcome = await settle(authService.verifyPhoneUpdate(code, phoneId))
    if (!outcome.ok) {
      dispatch({ type: actions.VERIFY_PHONE_UPDATE_FAILURE, target })
      showFailure(dispatch, outcome.error)
      return
    }
    dispatch({ type: actions.VERIFY_PHONE_UPDATE_SUCCESS, target })
    successCallback?.()
  }

export const recoveryActions = {
  getNewPassword,
  validatePasswordRecoveryToken,
  recoveryPassword,
  changePassword,
  userRecoveryDocumentValidation,
  userRecoveryEmailValidation,
  sendPhoneVerificationCode,
  verifyPhone,
  updatePhone,
  validateAndUpdatePhone,
  verifyPhoneUpdate,
}
