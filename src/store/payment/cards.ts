/** Charging a card: the gateway turns it into a token, then the backend charges the token. */
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { logException } from '@app/services/logger'
import { getPaymentPayload } from '@app/services/payments/payload'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { sendErrorReport } from '@app/services/utilityService'
import type { ErrorValue } from '@common/errors'

import { actionCreators as accountActions } from '../account/actions'
import { getErrorMessage, isUnconfirmed } from '../messages'
import { submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { getRefusal } from './checks'
import {
  type CardToken,
  type CardTokenRequest,
  actions,
  type PaymentData,
  type PaymentResult,
  type PaymentState,
} from './types'

export type PaymentOptions = {
  onSuccess?: (state: PaymentState) => void
  /** Nobody knows whether an unconfirmed charge was made. */
  onFailure?: (state: PaymentState, isUnconfirmed: boolean) => void
  /** Off where what is paid is no debt of the account. */
  shouldValidateDebts?: boolean
  currentAccount?: { client_number?: string } | null
}

type Charge = (data: PaymentData, options: PaymentOptions, token?: CardToken) => AppThunk<Promise<void>>

const withDecimals = (amount: PaymentData['amount']) =>
  amount === undefined || amount === '' ? undefined : Number(amount).toFixed(2)

const outcome = ({ amount }: PaymentData, message: string) => ({ amount: withDecimals(amount), message })

const refreshBalance = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (UtilityConfiguration.base.parameters.general.use_balance_ep) {
    await dispatch(accountActions.getBalance(true))
  }
}

/** What the gateway is told of the card; a stored one is known by its token. */
function getCardTokenRequest(data: PaymentData): CardTokenRequest {
  const card = data.credit_card ?? data.rememberedCard ?? {}
  const { number, expiry, cvc, name, securityCode, token } = { ...card } as NonNullable<
    PaymentData['credit_card']
  >
  const [month, year] = expiry?.split('/') ?? []
  return {
    card_number: number?.replaceAll(/\s/g, ''),
    card_expiration_month: month,
    card_expiration_year: year,
    security_code: cvc ?? securityCode ?? data.securityCode,
    card_holder_name: name,
    card_holder_identification: { type: data.type, number: data.number },
    token: token ?? data.rememberedCard?.token,
  }
}

/** While one payment or recharge runs no second one may start: a double press must not charge twice. */
export const isPaying = ({ payment }: RootState): boolean =>
  payment.paymentTokenLoading ||
  payment.paymentRequestLoading ||
  payment.prepaidRechargeLoading ||
  payment.firstDataPaymentLoading === true

const getPaymentToken =
  (data: PaymentData, charge: Charge, options: PaymentOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const configuration = getState().utility.configuration
    const url = configuration.payment_gateway_url
    const key = configuration.payment_gateway_api_key ?? configuration.payment_gateway_apikey
    dispatch({ type: actions.GET_PAYMENT_TOKEN, target: 'paymentToken' })

    const fail = (message: string) => {
      void sendErrorReport(t('App:paymentTokenError'))
      logException(message, {
        ClientNumber: options.currentAccount?.client_number,
        Email: data.email,
        Data: t('App:paymentTokenError'),
      })
      dispatch({ type: actions.GET_PAYMENT_TOKEN_FAILURE, payload: outcome(data, message) })
      // Payments without a summary have no other place that tells of it.
      if (options.shouldValidateDebts === false) dispatch(snackbar.displayError(message))
    }

    if (!url || !key) {
      fail(t('App:paymentGenericError'))
      return
    }
    const answer = await paymentService.getPaymentToken(
      { paymentGatewayUrl: url, paymentGatewayApiKey: key },
      getCardTokenRequest(data),
    )
    if (!answer.ok || !answer.data?.id) {
      fail(getErrorMessage(answer))
      return
    }
    const card = data.credit_card ?? data.rememberedCard
    // The charge raises its own loading flag before this one falls, so that screens see no gap.
    const charged = dispatch(
      charge(
        {
          ...data,
          payment_method: data.payment_method ?? card?.payment_method ?? data.rememberedCard?.payment_method,
          storeCard: data.credit_card?.storeCard ?? data.store_card,
        },
        options,
        answer.data,
      ),
    )
    dispatch({ type: actions.GET_PAYMENT_TOKEN_SUCCESS, target: 'paymentToken' })
    await charged
  }

type Kind = {
  type: string
  target: string
  unconfirmed: TextKey
  /** A recharge pays no debts. */
  isRecharge?: boolean
}

/** Charges a card's token, once. What is told of a failure is what the customer has to know before trying again. */
const chargeFor =
  ({ isRecharge = false, target, type, unconfirmed }: Kind): Charge =>
  (data, { onFailure, onSuccess, shouldValidateDebts = !isRecharge }, token) =>
  async (dispatch, getState) => {
    const explain = (error: ErrorValue) => (isUnconfirmed(error) ? t(unconfirmed) : getErrorMessage(error))
    await dispatch(
      submit<PaymentResult>({
        type,
        target,
        send: async () => {
          const payload = getPaymentPayload(data, token)
          const refusal = shouldValidateDebts && (await dispatch(getRefusal(payload)))
          return refusal || Polling.handle<PaymentResult>(paymentService.newPaymentRequest(payload))
        },
        findDone: 'unknown',
        // An answer without a record fails here: nobody knows whether there is a payment.
        toPayload: ({ message, meta, title, token: code, tokens }) => ({
          ...outcome(
            data,
            meta?.form_code
              ? t('Payment:suggestAutomaticDebitAdherence')
              : message || t('FallbackPayment:payment'),
          ),
          formCode: meta?.form_code,
          title,
          token: code,
          tokens,
        }),
        toFailure: (error) => outcome(data, explain(error)),
        isQuiet: true,
        onAnswer: ({ error }) => {
          const { payment } = getState()
          if (error) onFailure?.(payment, isUnconfirmed(error))
          else onSuccess?.(payment)
          // Payments without a summary have no other place that tells of it.
          if (error && !shouldValidateDebts && !isRecharge) dispatch(snackbar.displayError(explain(error)))
        },
      }),
    )
    if (shouldValidateDebts) await dispatch(refreshBalance())
  }

const paymentRequest = chargeFor({
  type: actions.PAYMENT_REQUEST,
  target: 'paymentRequest',
  unconfirmed: 'PaymentWorkflow:unconfirmedPayment',
})

const prepaidRecharge = chargeFor({
  type: actions.PREPAID_RECHARGE,
  target: 'prepaidRecharge',
  unconfirmed: 'RechargeWorkflow:unconfirmedRecharge',
  isRecharge: true,
})

const process =
  (charge: Charge) =>
  (data: PaymentData, options: PaymentOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isPaying(getState())) await dispatch(getPaymentToken(data, charge, options))
  }

export const cardActions = {
  getPaymentToken,
  paymentRequest,
  prepaidRecharge,
  processPaymentDecidir: process(paymentRequest),
  processPrepaidRecharge: process(prepaidRecharge),
}
