/** Charging a card through First Data: the gateway takes the card in a form and answers at once. */
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { logException } from '@app/services/logger'
import { APPROVED_PAYMENT_STATUS, CURRENCY } from '@app/services/payments/constants'
import { generatePaymentFormFD, getFDData } from '@app/services/payments/firstData'
import { addUp, mapBills, owedAmount, owedTotal } from '@app/services/payments/payload'
import type { PaymentIdentifier } from '@app/services/payments/types'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { AppError } from '@common/errors'

import { actionCreators as alertActions } from '../alert/actions'
import { leaveScreen } from '../askingScreen'
import { CLIENT_ERROR, getErrorMessage } from '../messages'
import type { AppThunk } from '../types'
import { isPaying, type PaymentOptions } from './cards'
import { isInvalidPayment } from './checks'
import { actions, type FirstDataFailure, type PaymentData } from './types'

const target = 'firstDataPayment'

/** Posts the card, and gives the gateway's word for what became of it. Fails with what the customer has to know. */
async function charge(data: PaymentData, amount: string): Promise<string> {
  const { clientNumber = '', credit_card: card = {}, debts = [], payment_method: method = '' } = data
  const bills = debts.map((debt) => mapBills({ ...debt, balance: owedAmount(debt) }))
  const order = await Polling.handle<PaymentIdentifier>(paymentService.getPaymentIdentifier(clientNumber))
  const oid = order.data?.external_payment_id
  // A charge without an order number can't be told from another one.
  if (order.error || !oid) throw new AppError(getErrorMessage(order.error))

  const form = await generatePaymentFormFD(
    { amount, methodInfo: { credit_card: card, card_type: method } },
    {
      bills,
      currency: CURRENCY,
      oid,
      secret: buildKeys.FIRST_DATA_SECRET ?? '',
      storeName: buildKeys.FIRST_DATA_STORENAME ?? '',
      utilityId: buildKeys.UTILITY_ID,
    },
  )
  const answer = await paymentService.generatePaymentFD(form)
  if (!answer.ok) {
    // The answer may repeat the card that was posted, so no report tells more of it than its kind.
    logException('Failure on payment request.', {
      ClientNumber: clientNumber,
      Email: data.email,
      Data: answer.problem,
    })
    throw new AppError(
      answer.problem === CLIENT_ERROR
        ? getErrorMessage(answer.data)
        : t('PaymentWorkflow:unconfirmedPayment'),
    )
  }
  const { status } = getFDData(answer)
  // Without a word on it, the card may have been charged.
  if (!status) throw new AppError(t('PaymentWorkflow:unconfirmedPayment'))
  return status
}

export const processPaymentFirstData =
  (
    data: PaymentData,
    { onSuccess, screen, shouldValidateDebts = true }: PaymentOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isPaying(getState())) return
    dispatch({ type: actions.PROCESS_PAYMENT_FIRSTDATA, target })
    const { accountId, concept, debts = [] } = data
    const amount = (data.debts ? owedTotal(debts) : addUp([data.amount])).toFixed(2)

    const fail = (errorMessage: string, gatewayStatus?: string) => {
      const payload: FirstDataFailure = { accountId, amount, errorMessage, gatewayStatus }
      dispatch({ type: actions.PROCESS_PAYMENT_FIRSTDATA_FAILURE, target, payload })
      leaveScreen(screen)
      const title = t('firstDataPayments:paymentErrorTitle')
      dispatch(alertActions.show({ title, message: errorMessage, statusType: 'error' }))
    }

    try {
      const payment = {
        account_id: accountId,
        bills: debts.map((debt) => ({ ...debt, amount: owedAmount(debt) })),
        concept,
        total_amount: Number(amount),
      }
      if (shouldValidateDebts && (await dispatch(isInvalidPayment(payment)))) {
        fail(t('firstDataPayments:outdatedBalance'))
        return
      }
      const status = await charge(data, amount)
      if (!APPROVED_PAYMENT_STATUS.includes(status)) {
        fail(t('firstDataPayments:onlinePaymentFDError'), status)
        return
      }
    } catch (failure) {
      fail(getErrorMessage(failure))
      return
    }
    const payload = t('firstDataPayments:onlinePaymentFDOk')
    dispatch({ type: actions.PROCESS_PAYMENT_FIRSTDATA_SUCCESS, target, payload })
    onSuccess?.(getState().payment)
  }
