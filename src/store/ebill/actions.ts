/** The digital bill: which accounts get it, at which addresses, and the ones that were sent. */
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'
import { download, handleDownloadArrayBuffer, openDocument } from '@app/services/billDocuments'
import type { ContactEmailsEntry, SentDigitalBill } from '@app/services/billTypes'
import { ebillService } from '@app/services/ebillService'
import { Polling } from '@app/services/polling'
import { delay } from '@common/collections'

import { actionCreators as accountActions } from '../account/actions'
import { actionCreators as alertModal } from '../alertModal/actions'
import { getErrorMessage } from '../messages'
import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import type { EbillMode } from './modes'
import { actions } from './types'

export { actions } from './types'

/** The message of success is on the screen before another app covers it. */
const TIME_TO_OPEN = 150

type WriteAnswer = { message?: string } | null

const getEBillingTermsAndConditions = () =>
  load<{ digital_bill_terms_and_conditions_url?: string } | null>({
    type: actions.GET_EBILLING_TERMS_AND_CONDITIONS,
    ask: ebillService.ebillingTermsAndConditions,
    toPayload: (answer) => ({ termsAndConditionsUrl: answer?.digital_bill_terms_and_conditions_url ?? null }),
    isQuiet: true,
  })

/**
 * Every change of who gets the digital bill goes through here. `emails` is the whole new list of each of the
 * accounts: an empty one takes them out.
 */
const updateMultipleEmails =
  (
    clientNumbers: readonly string[],
    emails: readonly string[],
    type: EbillMode,
    successCallback?: (() => void) | null,
    adherence: boolean | null = null,
    suggestAdherence: boolean | null = null,
    reasonForDisengagement: string | null = null,
    failureCallback?: ((reason: string) => void) | null,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const payload = {
      userExternalId: getState().auth.currentUser?.external_id,
      type,
      accountIds: clientNumbers,
    }
    const reason =
      UtilityConfiguration.ebill.reasonForDisengagement.enabled && reasonForDisengagement
        ? { reason_for_disengagement: reasonForDisengagement }
        : {}
    const entries = clientNumbers.map((clientNumber): ContactEmailsEntry => ({
      client_number: clientNumber,
      contact_emails: [...emails],
      adherence_to_digital_bill: adherence,
      suggest_digital_bill_adherence: suggestAdherence,
      ...reason,
    }))

    return dispatch(
      submit<WriteAnswer>({
        type: actions.UPDATE_MULTIPLE_EMAILS,
        send: async () => {
          const answer = await Polling.handle<WriteAnswer>(ebillService.updateMultipleEmails(entries))
          // What is shown next are the accounts as they are now.
          if (!answer.error) await dispatch(accountActions.getAccounts(true))
          return answer
        },
        findDone: 'repeatable',
        toPayload: () => payload,
        toFailure: () => payload,
        done: 'FallbackCommonSuccess:default',
        onDone: () => successCallback?.(),
        onFailure: ({ error }) => failureCallback?.(getErrorMessage(error)),
      }),
    )
  }

/** Newer Android takes no colons in the names of shared files. */
const publicBillName = () => `Factura_${new Date().toString().replaceAll(':', '-')}`

/** Downloads a bill by the public link that came in a message. */
const downloadEbill =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.DOWNLOAD_BILL, payload: { token } })
    dispatch(alertModal.loading(t('FallbackEbillSuccess:downloadLoading')))
    let path: string | undefined
    try {
      path = await download(ebillService.getDownloadURL(token), publicBillName(), handleDownloadArrayBuffer)
      dispatch({ type: actions.DOWNLOAD_BILL_SUCCESS })
      dispatch(snackbar.display(t('FallbackBill:downloadBill')))
    } catch (error) {
      const message = getErrorMessage(error)
      dispatch({ type: actions.DOWNLOAD_BILL_FAILURE, payload: message })
      dispatch(snackbar.displayError(message))
    }
    dispatch(alertModal.hide())
    if (!path) return
    await delay(TIME_TO_OPEN)
    // The bill is saved and the customer knows it; without an app that shows it there is nothing to add.
    await openDocument(path).catch(() => {})
  }

const ignoreUserPreferences = (ignore = true) => ({ type: actions.IGNORE_USER_PREFERENCES, payload: ignore })

/** The account gets its bills on paper, and the customer can change that. */
export const canJoinDigitalBill = (account?: Account | null): boolean =>
  account?.adherence_to_digital_bill === UNSUBSCRIBED &&
  account.can_manage_digital_bill !== false &&
  !account.is_prepaid

/** The accounts for which the digital bill may be suggested. */
export const getSuggestibleAccounts = (accounts: readonly Account[], ignorePreferences: boolean) =>
  accounts.filter(
    (account) => canJoinDigitalBill(account) && (ignorePreferences || account.suggest_digital_bill_adherence),
  )

const navigateToEbillScreen = (): AppThunk<Promise<void>> => async (dispatch, getState, navigation) => {
  const { account, ebill } = getState()
  const candidates = getSuggestibleAccounts(account.accounts, ebill.ignoreUserPreferences)
  if (!UtilityConfiguration.ebill.disableDigitalBillSuggestions && candidates.length > 0) {
    navigation.navigate(ROUTES.EBillingAdherence, { accounts: candidates })
  } else if (ebill.ignoreUserPreferences) {
    dispatch(snackbar.displayInfo(t('FallbackEbillError:emptyAccounts')))
  }
}

const setEBillEmailWorkflow =
  (email: string[]): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.SET_EBILL_EMAIL_WORKFLOW, payload: { email } })
  }

const setEbillAccountsWorkflow =
  (accounts: Account[]): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.SET_EBILL_ACCOUNTS_WORKFLOW, payload: { accounts } })
  }

const setEBillUnsubscribeAccountModal =
  (open: boolean): AppThunk =>
  (dispatch) => {
    dispatch({ type: actions.SET_UNSUBSCRIBE_ACCOUNT_MODAL, payload: open })
  }

const getSentDigitalBills = (clientNumber: string) =>
  load<SentDigitalBill[]>({
    type: actions.GET_SENT_DIGITAL_BILLS,
    job: () => ebillService.getSentDigitalBills(clientNumber),
    toPayload: (ebills) => ({ ebills }),
    isQuiet: true,
  })

/** Sends a digital bill once more, also to other addresses. */
const forwardDigitalBill = (clientNumber: string, billExternalId: string, emails: readonly string[]) =>
  submit<WriteAnswer>({
    type: actions.FORWARD_DIGITAL_BILLS,
    job: () => ebillService.forwardDigitalBill(clientNumber, billExternalId, emails),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
  })

export const actionCreators = {
  getEBillingTermsAndConditions,
  updateMultipleEmails,
  downloadEbill,
  ignoreUserPreferences,
  navigateToEbillScreen,
  setEBillEmailWorkflow,
  setEbillAccountsWorkflow,
  setEBillUnsubscribeAccountModal,
  getSentDigitalBills,
  forwardDigitalBill,
}
