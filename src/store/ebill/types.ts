/** The state of the digital bills' slice, and the names of its actions. */
import type { Account } from '@app/services/accountTypes'
import type { SentDigitalBill } from '@app/services/billTypes'

import { createActions } from '../slices'

export const actions = createActions(
  '@@EBILL',
  [
    'GET_EBILLING_TERMS_AND_CONDITIONS',
    'UPDATE_MULTIPLE_EMAILS',
    'DOWNLOAD_BILL',
    'IGNORE_USER_PREFERENCES',
    'GET_SENT_DIGITAL_BILLS',
    'FORWARD_DIGITAL_BILLS',
  ],
  ['SET_EBILL_EMAIL_WORKFLOW', 'SET_EBILL_ACCOUNTS_WORKFLOW', 'SET_UNSUBSCRIBE_ACCOUNT_MODAL'],
)

export type EbillState = {
  loading: boolean
  /** Contact e-mails are being changed; on until the accounts have been loaded again. */
  ebillingPreferencesLoading: boolean
  termsAndConditionsLoading: boolean
  termsAndConditionsError: boolean
  termsAndConditionsUrl: string | null
  /** Suggest the digital bill for every account, also where the customer wanted no more suggestions. */
  ignoreUserPreferences: boolean
  /** The header's menu asks the e-mails' screen to open its dialog. */
  unsubscribeAccountModal: boolean
  /** What was chosen in the management workflow. */
  email: string[]
  accounts: Account[]
  currentAccountEBills?: SentDigitalBill[]
  currentAccountEBillsLoading?: boolean
  currentAccountEBillsError?: string | null
  forwardBillsLoading?: boolean
}
