/** Between the personal-data form and the records that the requests take. */
import { UtilityConfiguration } from '@app/config'
import type { SignUpInformation, User } from '@app/services/authTypes'
import { isEmpty } from '@common/collections'

import { customValues, separateCustomValues } from './customFields'

export type PersonalData = {
  documentType?: string
  documentNumber?: string
  cuil_number?: string
  secondary_document_number?: string
  gender?: string
  email?: string
  first_name?: string
  last_name?: string
  phone?: string
  enable_notifications?: boolean
  terms?: boolean
  privacy_policy?: boolean
}

const phoneOf = ({ phone }: SignUpInformation): string | undefined =>
  (typeof phone === 'object' ? phone?.number : phone) ?? undefined

/** What is known already: of this sign-up, else of the customer who is signed in and must complete the profile. */
export function knownPersonalData(
  information: SignUpInformation,
  user: User | null | undefined,
  asksTaxId: boolean,
): PersonalData {
  const document = information.document_number || user?.document_number
  const hasAnswered = Boolean(information.document_number)
  return {
    ...customValues(information.custom_attributes),
    documentType:
      information.document_type || user?.document_type || UtilityConfiguration.auth.signUp.defaultDocType,
    documentNumber: document || undefined,
    // A tax id is made of the document's number, so the customer begins with that.
    cuil_number: asksTaxId ? information.cuil_number || document : undefined,
    secondary_document_number: information.secondary_document_number,
    gender: information.gender || user?.gender,
    email: user?.email || information.email,
    first_name: user?.first_name || information.first_name,
    last_name: user?.last_name || information.last_name,
    phone: phoneOf(information) || user?.phones?.[0]?.number,
    enable_notifications: hasAnswered ? information.enable_notifications : undefined,
    terms: information.terms,
    privacy_policy: information.privacy_policy,
  }
}

/**
 * The typed data as the requests take them. What was left empty is there as absent, so that it also replaces
 * what an earlier attempt has left in the store.
 */
export function personalRecord(typed: PersonalData): SignUpInformation {
  const [{ documentType, documentNumber, phone, email, ...values }, custom] = separateCustomValues(typed)
  const { phonePrefix: prefix, signUp } = UtilityConfiguration.auth
  const given = Object.entries({
    ...values,
    custom_attributes: custom,
    document_type: documentType || signUp.defaultDocType,
    document_number: documentNumber,
    phone,
    phones: phone ? [{ number: phone, prefix, main: true }] : undefined,
  }).map(([key, value]) => [key, value === false || isEmpty(value) ? undefined : value])
  // An e-mail that wasn't asked for here stays the one of the account.
  return { ...Object.fromEntries(given), ...(email ? { email: email.toLowerCase() } : {}) }
}
