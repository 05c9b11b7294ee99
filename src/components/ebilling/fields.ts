import { t } from '@app/i18n'
import { FIELD_CHECKBOX } from '@common/formUtils'
import { email, sameValue, type Validator } from '@common/validators'

const FIELD_CHECKLIST = 'Fields::Checklist'
const FIELD_EMAIL = 'Fields::Email'

/** Terms whose address couldn't be loaded are accepted by a plain text: its link would lead nowhere. */
const LINK = /\[(.*)\]\(.*\)/

export type AccountOption = { value: string; name: string }

export type EBillingField = {
  id: number
  type: string
  /** The name of the value in the form. */
  key: 'emailValue' | 'confirmationEmailValue' | 'accounts' | 'tcDisclaimer' | 'dontShowAgain'
  title?: string
  required?: boolean
  validate?: Validator[]
  field_options?: readonly AccountOption[]
  configuration?: { withMarkdown: boolean }
}

/**
 * The fields with which accounts join the digital bill. The address is asked for once an account is chosen;
 * until then the customer may say that these accounts need no more suggestions.
 */
export function eBillingFields(
  accountOptions: readonly AccountOption[] | null | undefined,
  termsAndConditions: string | null | undefined,
  fromUserProfile: boolean,
  oneSelected: boolean,
  updateEmails: boolean,
): EBillingField[] {
  const address: EBillingField[] = [
    { id: 1, type: FIELD_EMAIL, key: 'emailValue', title: t('EInvoiceAdherence:email'), required: true },
    {
      id: 2,
      type: FIELD_EMAIL,
      key: 'confirmationEmailValue',
      title: t('EInvoiceAdherence:confirmationEmail'),
      required: true,
      validate: [
        email(t('Forms:wrongEmailFormat')),
        sameValue('emailValue', t('Forms:emailConfirmationFailure')),
      ],
    },
  ]
  const accounts: EBillingField = {
    id: 3,
    type: FIELD_CHECKLIST,
    key: 'accounts',
    field_options: accountOptions ?? [],
  }
  const linkedTerms = t('EInvoiceAdherence:termsAndConditions', {
    termsAndConditions: termsAndConditions ?? '',
  })
  const terms: EBillingField = {
    id: 4,
    type: FIELD_CHECKBOX,
    key: 'tcDisclaimer',
    title: termsAndConditions ? linkedTerms : linkedTerms.replace(LINK, '$1'),
    required: true,
    configuration: { withMarkdown: Boolean(termsAndConditions) },
  }
  const noMoreSuggestions: EBillingField = {
    id: 5,
    type: FIELD_CHECKBOX,
    key: 'dontShowAgain',
    title: t('EInvoiceAdherence:doNotShowAgain'),
  }

  // The accounts stay in their place, under the finger that has just chosen one.
  if (oneSelected) return [accounts, ...address, ...(updateEmails ? [] : [terms])]
  return [accounts, ...(fromUserProfile ? [] : [noMoreSuggestions])]
}
