/** Which steps the classic sign-up has for this customer, and what they ask. */
import { UtilityConfiguration } from '@app/config'
import { DNI } from '@app/config/constants'
import type { IdentificationFlags, SignUpInformation, User } from '@app/services/authTypes'
import { feedbackSteps, signUpSteps } from '@app/store/auth/steps'
import { onlyNumbers } from '@common/normalizers'

type Known = {
  currentUser?: User | null
  identification?: IdentificationFlags | null
  requireEmailValidation: boolean
}

/** Whether a code by e-mail follows the questions, or the session starts. */
export function asksEmailCode({ currentUser, identification, requireEmailValidation }: Known): boolean {
  // The backend takes no code for an e-mail that is confirmed already.
  const isUnconfirmed = Boolean(currentUser && !currentUser.provider && currentUser.confirmed !== true)
  return Boolean(identification?.request_email) || isUnconfirmed || requireEmailValidation
}

/** At most one step is left out. */
export function visibleSteps(known: Known) {
  const { withIdentityValidationStep } = UtilityConfiguration.auth.registrationSteps
  const isKnownByProvider = Boolean(known.currentUser?.provider) && !known.identification?.request_email
  const without =
    isKnownByProvider || !asksEmailCode(known)
      ? signUpSteps.EmailValidation
      : withIdentityValidationStep
        ? undefined
        : signUpSteps.IdentityValidation
  return feedbackSteps.filter(({ step }) => step !== without)
}

export type UserDataValues = {
  documentType?: string
  documentNumber?: string
  cuil_number?: string
  gender?: string
  email?: string
  phone?: string
  terms?: boolean
}

const phoneOf = ({ phone }: SignUpInformation): string | undefined =>
  (typeof phone === 'object' ? phone?.number : phone) ?? undefined

export function initialUserData(
  known: SignUpInformation,
  user: User | null | undefined,
  asksTaxId: boolean,
): UserDataValues {
  return {
    documentType: known.document_type || user?.document_type || DNI,
    documentNumber: known.document_number || user?.document_number,
    cuil_number: asksTaxId || known.cuil_number ? known.document_number : undefined,
    gender: known.gender || user?.gender,
    email: user?.email || known.email,
    phone: phoneOf(known) || user?.phones?.[0]?.number,
    terms: known.terms,
  }
}

/** What the customer typed, as the requests take it, over what is known of a signed-in one. */
export function userRecord(values: UserDataValues, user: User | null | undefined): SignUpInformation {
  const { canChooseDocumentType } = UtilityConfiguration.auth.signUp
  const { documentType, documentNumber, cuil_number: taxId, gender, email, phone } = values
  return {
    ...user,
    document_type: canChooseDocumentType ? documentType : DNI,
    document_number: onlyNumbers(documentNumber ?? ''),
    email: email?.toLowerCase(),
    phone: phone && phone !== '-' ? { number: phone } : undefined,
    gender,
    ...(taxId ? { cuil_number: onlyNumbers(taxId) } : {}),
  }
}
