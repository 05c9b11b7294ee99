/** The one form of the workflow, which keeps what was chosen while steps come and go. */
import type { ListedAccount } from '@app/components/accounts/association/details'

export const MANAGE_EBILLING_FORM = 'manageEbillingAdherence'
export const EBILL_FIELD = 'ebill'
export const TERMS_FIELD = 'terms_and_conditions'

export type ManageEbillingValues = {
  [EBILL_FIELD]?: readonly ListedAccount[]
  [TERMS_FIELD]?: boolean
}
