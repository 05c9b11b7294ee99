/** The steps of the unified sign-up: which there are for this customer, and what follows each. */
import { UtilityConfiguration } from '@app/config'
import {
  PHONE_VALIDATION_FORM,
  SIGNUP_EMAIL_VALIDATION,
  SIGNUP_IDENTITY_VALIDATION,
  SIGNUP_PERSONAL_INFO,
  SIGNUP_USER_REGISTER,
} from '@app/config/constants'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  EMAIL_VALIDATION,
  IDENTITY_VALIDATION,
  PERSONAL_INFORMATION,
  PHONE_VALIDATION,
  SIGNUP,
} from '@app/store/auth/steps'

export type StepName =
  | typeof ROUTES.SignUpSummary
  | typeof SIGNUP
  | typeof PERSONAL_INFORMATION
  | typeof IDENTITY_VALIDATION
  | typeof EMAIL_VALIDATION
  | typeof PHONE_VALIDATION

export type Description = { title: string; subtitle: string; icon: string }

export type Step = {
  name: StepName
  stage: keyof typeof UtilityConfiguration.auth.signUp.stages
  form?: string
  /** How the summary announces the step. */
  description?: Description
}

const table: Step[] = [
  { name: ROUTES.SignUpSummary, stage: 'Summary' },
  {
    name: SIGNUP,
    stage: 'Signup',
    form: SIGNUP_USER_REGISTER,
    description: {
      title: t('SignUpSummary:accountSelection'),
      subtitle: t('SignUpSummary:accountSelectionDescription'),
      icon: 'IconUser',
    },
  },
  {
    name: PERSONAL_INFORMATION,
    stage: 'PersonalInformation',
    form: SIGNUP_PERSONAL_INFO,
    description: {
      title: t('SignUpSummary:personalInformation'),
      subtitle: t('SignUpSummary:personalInformationDescription'),
      icon: 'IconForms',
    },
  },
  {
    name: IDENTITY_VALIDATION,
    stage: 'IdentityValidation',
    form: SIGNUP_IDENTITY_VALIDATION,
    description: {
      title: t('SignUpSummary:identityValidation'),
      subtitle: t('SignUpSummary:identityValidationDescription'),
      icon: 'IconFaceId',
    },
  },
  {
    name: EMAIL_VALIDATION,
    stage: 'EmailValidation',
    form: SIGNUP_EMAIL_VALIDATION,
    description: {
      title: t('SignUpSummary:emailValidation'),
      subtitle: t('SignUpSummary:emailValidationDescription'),
      icon: 'IconMailbox',
    },
  },
  {
    name: PHONE_VALIDATION,
    stage: 'PhoneValidation',
    form: PHONE_VALIDATION_FORM,
    description: {
      title: t('SignUpSummary:phoneValidation'),
      subtitle: t('SignUpSummary:phoneValidationDescription'),
      icon: 'IconDeviceMobileMessage',
    },
  },
]

type Known = { step: string; requireEmailValidation: boolean; requirePhoneValidation: boolean }

/** The steps in the configured order. A code that this customer doesn't need is not asked for. */
export function stepsFor({ step, requireEmailValidation, requirePhoneValidation }: Known): Step[] {
  const { stages, withIdentityValidationStep } = UtilityConfiguration.auth.signUp
  // Until the account is chosen nobody knows whether its e-mail needs a code; most do.
  const isUndecided = step === SIGNUP || step === ROUTES.SignUpSummary
  return table
    .filter(({ name, stage }) => {
      if (name === PHONE_VALIDATION && requirePhoneValidation) return true
      if (name === IDENTITY_VALIDATION && !withIdentityValidationStep) return false
      // The backend may also ask for the code once it has created the user.
      const needsCode = requireEmailValidation || isUndecided || step === EMAIL_VALIDATION
      if (name === EMAIL_VALIDATION && !needsCode) return false
      return stages[stage].show
    })
    .sort((one, other) => stages[one.stage].order - stages[other.stage].order)
}

/** Nothing follows the last step, and none but a signed-in customer has a telephone to confirm. */
export function stepAfter(name: string, steps: Step[]): StepName | undefined {
  const next = steps[steps.findIndex((step) => step.name === name) + 1]?.name
  return next === PHONE_VALIDATION ? undefined : next
}
