import { t } from '@app/i18n'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

/**
 * Tells how a charge ended to a customer who has left its screen, where the summary would have told it. The next
 * payment's summary must not take the failure for its own.
 */
export const tellOutcome = (): AppThunk => (dispatch, getState) => {
  const { message, success } = getState().payment
  if (success) {
    dispatch(snackbar.display(message ?? t('PaymentWorkflow:paymentSuccessMessage')))
    return
  }
  dispatch(snackbar.displayError(message ?? t('PaymentWorkflow:paymentErrorMessage')))
  dispatch(paymentActions.clearCurrentPaymentErrors())
}
