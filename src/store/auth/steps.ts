/** The two generations of signing in and signing up, and the names of their steps. */
import { t } from '@app/i18n'
import { stringArrayToObject } from '@common/collections'

/** The auth version of the classic screens; any other version opens the unified flow. */
export const DEFAULT_VERSION = 'V0'

/** The form of the classic personal-data step; it outlives the step. */
export const USER_DATA_FORM = 'USER_DATA_FORM'

export const signUpSteps = stringArrayToObject(['UserData', 'IdentityValidation', 'EmailValidation'])

export const feedbackSteps = [
  { step: signUpSteps.UserData, stepDescription: t('Login:userData') },
  { step: signUpSteps.IdentityValidation, stepDescription: t('Login:identityValidation') },
  { step: signUpSteps.EmailValidation, stepDescription: t('Login:emailValidation') },
]

export const SIGNUP = 'Signup'
export const PERSONAL_INFORMATION = 'PersonalInformation'
export const IDENTITY_VALIDATION = 'IdentityValidation'
export const EMAIL_VALIDATION = 'EmailValidation'
export const PHONE_VALIDATION = 'PhoneValidation'
export const SUMMARY = 'Summary'
export const DOCUMENT_VALIDATION = 'DocumentValidation'

/** What the stepper of the unified sign-up shows; the configuration adds order and visibility. */
export const SIGN_UP_STAGES = {
  [SIGNUP]: { id: 1, label: t('SignUp:newFlowSignup') },
  [PERSONAL_INFORMATION]: { id: 2, label: t('SignUp:newFlowPersonalInformation') },
  [IDENTITY_VALIDATION]: { id: 3, label: t('SignUp:newFlowIdentityValidation') },
  [EMAIL_VALIDATION]: { id: 4, label: t('SignUp:newFlowEmailValidation') },
  [PHONE_VALIDATION]: { id: 5, label: t('SignUp:newFlowPhoneValidation') },
} as const
