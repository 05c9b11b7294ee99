import { t } from '@app/i18n'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

/** Where payment gateways send the customer back to. */
export const PAYMENT_RESULT = 'payment_result/'
export const PAYMENT_SUCCESS = `${PAYMENT_RESULT}success`
export const PAYMENT_PENDING = `${PAYMENT_RESULT}pending`
export const PAYMENT_FAILURE = `${PAYMENT_RESULT}failure`
export const ORIGIN = 'origin'

/** What the customer is told of a payment. Any app can send such an address, so it must change nothing else. */
export const getPaymentMessage = (url: string) => {
  if (url.includes(PAYMENT_SUCCESS)) {
    const isCustom = url.includes(ORIGIN)
    return snackbar.display(
      t(isCustom ? 'PaymentWorkflow:paymentSuccessCustom' : 'PaymentWorkflow:paymentSuccessMessage'),
    )
  }
  if (url.includes(PAYMENT_PENDING)) return snackbar.displayInfo(t('PaymentWorkflow:paymentPending'))
  if (url.includes(PAYMENT_FAILURE)) return snackbar.displayError(t('PaymentWorkflow:paymentErrorMessage'))
  return undefined
}
