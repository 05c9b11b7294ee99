/*
 * Creates actions without asking the backend or reading the state; what they change is decided in
 * the reducer. Some payloads are the bare value, such as the flow id or the token, others an
 * object around it, such as the step or the e-mail. A handler reads exactly one of these shapes,
 * so both sides have to change together.
 */
import type { SignUpInformation } from '@app/services/authTypes'

import { actions } from './types'

/** The actions that only write what they are given. */
export const plainActions = {
  // userData is added to the sign-up information already held; it does not replace it.
  setNextRegistrationStep: (step: string, userData?: SignUpInformation) => ({
    type: actions.SET_NEXT_REGISTRATION_STEP,
    payload: { step, userData },
  }),
  setFlowId: (flowId: string) => ({ type: actions.SET_FLOW_ID, payload: flowId }),
  setEmailValidationRequired: () => ({ type: actions.SIGN_UP_SET_EMAIL_VALIDATION_REQUIRED }),
  setPhoneValidationRequired: () => ({ type: actions.SIGN_UP_SET_PHONE_VALIDATION_REQUIRED }),
  updateSignUpUserInformation: (information: SignUpInformation) => ({
    type: actions.SIGN_UP_UPDATE_USER_INFORMATION,
    payload: information,
  }),
  saveAccessToken: (token: string) => ({ type: actions.SAVE_ACCESS_TOKEN, payload: token }),
  setUserStoredData: () => ({ type: actions.SET_USER_STORED_DATA }),
  notificationReceive: (received: { notification?: { userInteraction?: boolean } }) => ({
    type: actions.USER_NOTIFICATION_RECEIVE,
    payload: received,
  }),
  markSeenNotifications: () => ({ type: actions.MARK_USER_SEEN_NOTIFICATIONS }),
  userRecoveryRevealEmail: (email: string) => ({
    type: actions.USER_RECOVERY_REVEAL_EMAIL,
    payload: { email },
  }),
  resetSignUpInfo: () => ({ type: actions.SIGN_UP_RESET_INFO }),
  resetValidationQuestions: () => ({ type: actions.RESET_VALIDATION_QUESTIONS }),
  // Sets where the countdown starts; each decrease then takes one second off, down to zero.
  setResendCodeTimer: (seconds: number) => ({ type: actions.SET_RESEND_CODE_TIMER, payload: seconds }),
  decreaseResendCodeTimer: () => ({ type: actions.DECREASE_RESEND_CODE_TIMER }),
}
