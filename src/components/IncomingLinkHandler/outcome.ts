import { readGatewayResult } from '@app/components/payments/gateway/result'
import { t } from '@app/i18n'
import { ORIGIN } from '@app/services/payments/constants'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

/** What the customer is told of a payment. Any app can send such an address, so it must change nothing else. */
export const getPaymentMessage = (url: string) => {
  switch (readGatewayResult(url)) {
    case 'success':
      return snackbar.display(
        t(
          url.includes(ORIGIN)
            ? 'PaymentWorkflow:paymentSuccessCustom'
            : 'PaymentWorkflow:paymentSuccessMessage',
        ),
      )
    case 'pending':
      return snackbar.displayInfo(t('PaymentWorkflow:paymentPending'))
    case 'failure':
      return snackbar.displayError(t('PaymentWorkflow:paymentErrorMessage'))
    default:
      return undefined
  }
}
