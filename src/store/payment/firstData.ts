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
import { CLIENT_ERROR, getErrorMessage } from '../messages'
import { submit } from '../requests'
import type { AppThunk } from '../types'
import { isPaying, type PaymentOptions } from './cards'
import { getRefusal, refuse } from './checks'
import { actions, type FirstDataFailure, type PaymentData } from './types'

/** Posts the card, and gives the gateway's word for what became of it. Fails with what the customer has to know. */
async function charge(data: PaymentData, amount: string): Promise<string> {
  // The defaults let a payment without debts or card details still be put together, with empty
  // values in their place.
  const { clientNumber = '', credit_card: card = {}, debts = [], payment_method: method = '' } = data
  // The balance is set to what is still owed before mapping, so a debt of 120 with 20 left is
  // mapped with a balance of 20.
  const bills = debts.map((debt) => mapBills({ ...debt, balance: owedAmount(debt) }))
  const order = await Polling.handle<PaymentIdentifier>(paymentService.getPaymentIdentifier(clientNumber))
  const oid = order.data?.external_payment_id
  // A charge without an order number can't be told from another one.
  if (order.error || !oid) throw new AppError(getErrorMessage(order.error))

  // The form carries the order number, so it can be built only once the identifier has come.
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
    // Only a client error counts as a definite no, told in the gateway's words. After a timeout or
    // a server error nobody knows the outcome, so the customer hears that the payment is
    // unconfirmed, not that it failed.
    throw new AppError(
      answer.problem === CLIENT_ERROR
        ? getErrorMessage(answer.data)
        : t('PaymentWorkflow:unconfirmedPayment'),
    )
  }
  const { status } = getFDData(answer)
  // Without a word on it, the card may have been charged.
  if (!status) throw new AppError(t('PaymentWorkflow:unconfirmedPayment'))
  // A declined status is returned just like an approved one; the caller tells them apart.
  return status
}

export const processPaymentFirstData =
  (
    data: PaymentData,
    { onSuccess, shouldValidateDebts = true }: PaymentOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Checked before any waiting: a call made while a payment is running ends here, without a
    // request and without onSuccess.
    if (isPaying(getState())) return
    const { accountId, concept, debts = [] } = data
    // When debts are given, even an empty list, their owed total is charged and data.amount is
    // ignored. The gateway gets text with two decimals, so 20 becomes "20.00".
    const amount = (data.debts ? owedTotal(debts) : addUp([data.amount])).toFixed(2)
    // The check compares each bill's amount with what the account owes now, so the owed amount
    // replaces the original one. The total goes back to a number because balances are compared
    // strictly.
    const payment = {
      account_id: accountId,
      bills: debts.map((debt) => ({ ...debt, amount: owedAmount(debt) })),
      concept,
      total_amount: Number(amount),
    }
    await dispatch(
      submit<string>({
        type: actions.PROCESS_PAYMENT_FIRSTDATA,
        target: 'firstDataPayment',
        send: async () => {
          // The check runs before charge, so a refused payment asks for no order number and posts
          // no card. With shouldValidateDebts off this is false and the charge follows directly.
          const refusal =
            shouldValidateDebts && (await dispatch(getRefusal(payment, 'firstDataPayments:outdatedBalance')))
          if (refusal) return refusal
          try {
            const status = await charge(data, amount)
            return APPROVED_PAYMENT_STATUS.includes(status)
              ? { data: status }
              : refuse(t('firstDataPayments:onlinePaymentFDError'))
          } catch (failure) {
            // What charge throws becomes an ordinary failed answer, so toFailure and onAnswer
            // treat it like a refusal.
            return refuse(failure)
          }
        },
        findDone: 'unknown',
        toPayload: () => t('firstDataPayments:onlinePaymentFDOk'),
        toFailure: (error): FirstDataFailure => ({ accountId, amount, errorMessage: getErrorMessage(error) }),
        isQuiet: true,
        // The state is read anew here, so onSuccess doesn't get the one from before the payment.
        onAnswer: ({ error }) => {
          if (!error) {
            onSuccess?.(getState().payment)
            return
          }
          const title = t('firstDataPayments:paymentErrorTitle')
          dispatch(alertActions.show({ title, message: getErrorMessage(error), statusType: 'error' }))
        },
        onFailure: ({ navigation }) => navigation.goBack(),
      }),
    )
  }
