/** Forgotten and changed passwords, forgotten users, and phones confirmed by a code. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { authService } from '@app/services/authService'
import type { RecoveredUser, User } from '@app/services/authTypes'
import { Polling } from '@app/services/polling'

import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { plainActions } from './plain'
import { findUser, type RequestOptions, trackWith } from './request'
import { sessionActions } from './session'
import { actions } from './types'

/**
 * The address is both what the request sends and its `part`, so the two must stay the same value.
 */
const getNewPassword = (email: string) =>
  submit({
    type: actions.GET_NEW_PASSWORD,
    part: email,
    send: () => authService.getNewPassword(email),
    findDone: 'repeatable',
    done: 'FallbackAuth:forgotPassword',
    onDone: (_, { navigation }) => navigation.goBack(),
  })

const validatePasswordRecoveryToken = (resetPasswordToken: string) =>
  load({
    type: actions.VALIDATE_PASSWORD_RECOVERY_TOKEN,
    ask: () => authService.validatePasswordRecoveryToken(resetPasswordToken),
    // The token goes along to the next screen because recoveryPassword needs one again to set the
    // new password.
    onDone: (_, { navigation }) =>
      navigation.navigate(ROUTES.ChangeForgottenPassword, { resetPasswordToken }),
  })

/**
 * The two entries are compared before anything is sent. If they differ, even in case only, the
 * thunk shows an error in the snackbar and no request is made. Equal entries are both passed to
 * the backend together with the token.
 */
const recoveryPassword = (password: string, confirmation: string, resetToken: string): AppThunk =>
  password === confirmation
    ? submit({
        type: actions.RECOVERY_PASSWORD,
        target: 'recoveryPassword',
        send: () => authService.changeForgottenPassword(password, confirmation, resetToken),
        findDone: 'repeatable',
        done: 'FallbackAuth:passwordUpdated',
        onDone: (_, { navigation }) => navigation.goBack(),
      })
    : (dispatch) => void dispatch(snackbar.displayError(t('ChangePassword:passwordError')))

/**
 * Needs the current password as well, unlike recoveryPassword, which relies on a token. The new
 * password and its confirmation are passed on without being compared here.
 */
const changePassword = (
  current: string,
  password: string,
  confirmation: string,
  { successCallback }: RequestOptions = {},
) =>
  submit({
    type: actions.CHANGE_PASSWORD,
    target: 'changePassword',
    send: () => authService.changePassword(current, password, confirmation),
    // The old password would be refused then.
    findDone: ({ auth }) => findUser({ email: auth.currentUser?.email, password }),
    done: 'FallbackAuth:passwordUpdated',
    // A caller with a callback decides what happens next; the screen is left only when there is
    // none.
    onDone: (_, { navigation }) => (successCallback ? successCallback() : navigation.goBack()),
  })

/**
 * The first step of finding a forgotten user: its result is a RecoveredUser, whose external_id is
 * the kind of value userRecoveryEmailValidation takes.
 */
const userRecoveryDocumentValidation = (
  document: { documentType: string; documentNumber: string },
  { successCallback }: RequestOptions = {},
) =>
  load<RecoveredUser>({
    type: actions.USER_RECOVERY_DOCUMENT_VALIDATION,
    target: 'userRecoveryDocumentValidation',
    job: () => authService.userRecoveryDocumentValidation(document),
    onDone: () => successCallback?.(),
  })

const userRecoveryEmailValidation = (
  email: string,
  externalId: RecoveredUser['external_id'],
  { successCallback }: RequestOptions = {},
) =>
  load<RecoveredUser>({
    type: actions.USER_RECOVERY_EMAIL_VALIDATION,
    target: 'userRecoveryEmailValidation',
    job: () => authService.userRecoveryEmailValidation(email, externalId),
    // The order matters: the e-mail is written into the result of the document step first, so
    // whatever the callback opens already finds it in the state.
    onDone: (_, { dispatch }) => {
      dispatch(plainActions.userRecoveryRevealEmail(email))
      successCallback?.()
    },
  })

/**
 * The two callbacks serve different moments: trackCallback is wrapped for onAnswer,
 * successCallback runs in onDone. Either may be missing.
 */
const sendPhoneVerificationCode = (
  phoneId: number,
  { successCallback, trackCallback }: RequestOptions = {},
) =>
  submit({
    type: actions.SEND_PHONE_VERIFICATION_CODE,
    target: 'sendPhoneVerificationCode',
    send: () => authService.sendPhoneVerificationCode(phoneId),
    findDone: 'repeatable',
    done: 'Auth:sendPhoneVerificationCodeSuccess',
    onAnswer: trackWith(trackCallback),
    onDone: () => successCallback?.(),
  })

/**
 * Confirms a number by the code sent to it. The prefix comes from the configuration, so the caller
 * passes the number without it.
 */
const verifyPhone = (code: string, number: string, { successCallback, trackCallback }: RequestOptions = {}) =>
  submit<unknown>({
    type: actions.VERIFY_PHONE,
    target: 'verifyPhone',
    send: () => authService.verifyPhone(code, number, UtilityConfiguration.auth.phonePrefix),
    // A code counts once.
    findDone: async () => {
      // Sending the code again could not tell whether the first attempt worked, so the user's own
      // record is asked. A failed request is handed on as an error, which keeps "could not find
      // out" apart from "not verified".
      const { data: user, error } = await Polling.handle<User>(authService.getUser())
      // A phone_verified of false becomes undefined, so data carries a value only for a verified
      // phone.
      return error ? { error } : { data: user.phone_verified || undefined }
    },
    onAnswer: trackWith(trackCallback),
    onDone: () => successCallback?.(),
  })

/**
 * Replaces the number of an existing phone, found by its id; as in verifyPhone, the prefix is the
 * configured one.
 */
const updatePhone = (phoneId: number, number: string, { successCallback }: RequestOptions = {}) =>
  submit({
    type: actions.UPDATE_PHONE,
    target: 'updatePhone',
    send: () => authService.updatePhone(phoneId, number, UtilityConfiguration.auth.phonePrefix),
    findDone: 'repeatable',
    // The dialog tells a failure, which nobody would see behind it; the new code tells of a success.
    isQuiet: true,
    // The user in the state was fetched before the change, so it is asked for again.
    reload: () => sessionActions.getUser(),
    onDone: () => successCallback?.(),
  })

/**
 * Takes the prefix from the caller, unlike updatePhone, so the number may belong to another prefix
 * than the configured one. It also announces its success itself and does not reload the user.
 */
const validateAndUpdatePhone = (
  phoneId: number,
  phone: { number: string; prefix: string },
  { successCallback }: RequestOptions = {},
) =>
  submit({
    type: actions.VALIDATE_AND_UPDATE_PHONE,
    target: 'validateAndUpdatePhone',
    send: () => authService.validateAndUpdatePhone(phoneId, phone),
    findDone: 'repeatable',
    done: 'Auth:sendPhoneVerificationCodeSuccess',
    onDone: () => successCallback?.(),
  })

/**
 * Identifies the phone by its id, where verifyPhone sends number and prefix. No success text is
 * given, so telling the customer is left to the callback.
 */
const verifyPhoneUpdate = (code: string, phoneId: number, { successCallback }: RequestOptions = {}) =>
  submit({
    type: actions.VERIFY_PHONE_UPDATE,
    target: 'verifyPhoneUpdate',
    send: () => authService.verifyPhoneUpdate(code, phoneId),
    findDone: 'repeatable',
    onDone: () => successCallback?.(),
  })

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
