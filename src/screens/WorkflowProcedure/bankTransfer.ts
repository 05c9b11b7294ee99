/** Paying a workflow's debts from the customer's own bank. */
import { openSite } from '@app/components/externalLink'
import { tellOpenEnd } from '@app/components/payments/gateway/useHandOver'
import { buildKeys } from '@app/config/buildKeys'
import { IS_PROD } from '@app/config/environment'
import { t } from '@app/i18n'
import type { PaymentIdentifier } from '@app/services/payments/types'
import type { WorkflowContext } from '@app/services/workflowsService'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { DocumentType } from '@common/documents'
import { connectBankTransfers } from '@platform/bankTransfer'

import { toItems, totalToPay } from './debts'

/**
 * Sent both as the gateway and as the payment method, so the backend gets one name for both.
 */
const GATEWAY = 'kushki-pse'

export const transfers = connectBankTransfers({
  merchantId: buildKeys.REACT_APP_KUSHKI_MERCHANT_ID ?? '',
  isTest: !IS_PROD,
})

/** What banks call the documents; they do without the others. */
const documentCodes: Partial<Record<string, 'CC' | 'CE' | 'PP' | 'TI'>> = {
  [DocumentType.DNI]: 'CC',
  [DocumentType.PASSPORT]: 'PP',
  [DocumentType.ID_CARD]: 'TI',
  [DocumentType.OTHER]: 'CE',
}

export type Payer = { bank: string; documentType?: string; documentNumber: string }

/** Names the transfer to the backend, and leaves the workflow for the bank's site, which takes it from here. */
export const startTransfer =
  ({ bank, documentNumber, documentType = '' }: Payer, { debts }: WorkflowContext): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const email = getState().auth.currentUser?.email ?? ''
    // Worked out once and used for the bank's token as well as for the identifier below, so both
    // name the same sum. A debt of 1500 with a balance of 122960.5 counts as 1500 here.
    const amount = totalToPay(debts)
    dispatch(snackbar.hide())
    const { data: token, error } = await transfers.getToken({
      amount,
      bankId: bank,
      callbackUrl: `${buildKeys.URL_HOST}api/v1/payments/${buildKeys.UTILITY_ID}/kushki_pse_callback`,
      description: t('PaymentWorkflow:kushkiPaymentDescription'),
      documentNumber,
      documentType: documentCodes[documentType],
      email,
    })
    // Who has left the step meanwhile doesn't want to pay.
    if (!navigation.isHere()) return
    // Compared with undefined because an error may be an empty text: that still stops the payment,
    // and the general message is shown in its place.
    if (error !== undefined) {
      dispatch(snackbar.displayError(error || t('App:paymentGenericError')))
      return
    }
    // The identifier comes through the success callback, not as the result of the dispatch. The
    // object stays empty when that callback isn't called.
    const answer: { identifier?: PaymentIdentifier } = {}
    await dispatch(
      paymentActions.newPaymentIdentifier(
        {
          email,
          externalToken: token,
          gateway: GATEWAY,
          items: toItems(debts),
          paymentMethod: GATEWAY,
          totalAmount: amount,
        },
        { successCallback: (identifier) => (answer.identifier = identifier) },
      ),
    )
    // Asked a second time because creating the identifier is another wait in which the customer
    // can leave. Without an identifier there is no address to open, so the step stays as it is.
    if (!answer.identifier || !navigation.isHere()) return
    // Going back comes last: when the site doesn't open, the customer remains on the step and can
    // pay again.
    if (!(await dispatch(openSite(answer.identifier.redirect_url)))) return
    dispatch(tellOpenEnd())
    navigation.goBack()
  }
