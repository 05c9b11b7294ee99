/** How the office reaches the customer, and which of it can be changed here. */
import { isRequired, phoneRules } from '@app/components/auth/rules'
import { accountFormat } from '@app/components/accounts/association/inputFields'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { User } from '@app/services/authTypes'
import type { TurnContact } from '@app/services/turnsService'
import { documentValidation, email, type Validator } from '@common/validators'

export type ContactKey = keyof TurnContact

const settings = UtilityConfiguration.turns.userInformationFields
const { validateIdCard } = UtilityConfiguration.auth.signUp.fields.documentNumber

const ORDER: readonly ContactKey[] = [
  'documentType',
  'documentNumber',
  'phoneNumber',
  'email',
  'clientNumber',
]
export const contactKeys = ORDER.filter((key) => settings[key].private.enabled)

export const isKeyRequired = (key: ContactKey): boolean => settings[key].private.required

const rulesOf = (key: ContactKey, own: Validator[]): Validator[] => [
  ...(isKeyRequired(key) ? isRequired : []),
  ...own,
]

export const contactRules: Readonly<Record<ContactKey, Validator[]>> = {
  documentType: isRequired,
  documentNumber: rulesOf(
    'documentNumber',
    validateIdCard.length > 0 ? validateIdCard : [documentValidation(undefined, undefined, 'documentType')],
  ),
  phoneNumber: phoneRules,
  email: rulesOf('email', [email(t('Forms:wrongEmailFormat'))]),
  clientNumber: rulesOf('clientNumber', accountFormat),
}

/** What the distributor knows stays as it is, and isn't checked: nobody could put it right here. */
export const isLocked = (key: ContactKey, known: TurnContact): boolean =>
  !settings[key].editable && Boolean(known[key])

/** What is known of the customer. The number of their profile comes last: the others were given to be reached by. */
export function getKnownContact(user: User | null | undefined, clientNumber?: string): TurnContact {
  const { mobiles = [], phones = [] } = user?.additional_information ?? {}
  return {
    phoneNumber: [...mobiles, ...phones, ...(user?.phones ?? [])].find(({ number }) => number)?.number ?? '',
    email: user?.email,
    clientNumber,
    documentNumber: user?.document_number,
    documentType: user?.document_type,
  }
}
