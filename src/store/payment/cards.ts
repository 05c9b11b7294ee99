/** Charging a card: the gateway turns it into a token, then the backend charges the token. */
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { logException } from '@app/services/logger'
import { getPaymentPayload } from '@app/services/payments/payload'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { sendErrorReport } from '@app/services/utilityService'
import { AppError } from '@common/errors'

import { actionCreators as accountActions } from '../account/actions'
import type { AskingScreen } from '../askingScreen'
import { getErrorMessage, getSuccessMessage, isUnconfirmed } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { isInvalidPayment } from './checks'
import {
  type CardToken,
  type CardTokenRequest,
  actions,
  type PaymentData,
  type PaymentRequestPayload,
  type PaymentResult,
  type PaymentState,
} from './types'

export type PaymentOptions = {
  onSuccess?: (state?: PaymentState) => void
  /** Nobody knows whether an unconfirmed charge was made. */
  onFailure?: (state: PaymentState, isUnconfirmed: boolean) => void
  /** Off where what is paid is no debt of the account. */
  shouldValidateDebts?: boolean
  currentAccount?: { client_number?: string } | null
  /** Left by gateways that tell a failure in a dialog. */
  screen?: AskingScreen
}

type Charge = (data: PaymentData, options: PaymentOptions, token?: CardToken) => AppThunk<Promise<void>>

const withDecimals = (amount: PaymentData['amount']) =>
  amount === undefined || amount === '' ? undefined : Number(amount).toFixed(2)

const outcome = ({ amount }: PaymentData, message: string) => ({ amount: withDecimals(amount), message })

class UnconfirmedCharge extends AppError {}

/** Charges a card's token. Fails with what the customer has to know before trying again. */
async function sendCharge(payload: PaymentRequestPayload, unconfirmed: TextKey): Promise<PaymentResult> {
  const { data, error } = await Polling.handle<PaymentResult | null>(
    paymentService.newPaymentRequest(payload),
  )
  if (error && !isUnconfirmed(error)) throw error
  // Without a record of the payment nobody knows whether there is one.
  if (error || !data) throw new UnconfirmedCharge(t(unconfirmed))
  return data
}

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

const paymentRequest: Charge =
  (data, { onFailure, onSuccess, shouldValidateDebts = true }, token) =>
  async (dispatch, getState) => {
    dispatch({ type: actions.PAYMENT_REQUEST, target: 'paymentRequest' })
    try {
      const payload = getPaymentPayload(data, token)
      if (shouldValidateDebts && (await dispatch(isInvalidPayment(payload)))) {
        dispatch({
          type: actions.PAYMENT_REQUEST_FAILURE,
          payload: outcome(data, t('App:isStillPayableError')),
        })
        await dispatch(refreshBalance())
        return
      }
      const result = await sendCharge(payload, 'PaymentWorkflow:unconfirmedPayment')
      const formCode = result.meta?.form_code
      const message = formCode
        ? t('Payment:suggestAutomaticDebitAdherence')
        : getSuccessMessage(result, t('FallbackPayment:payment'))
      dispatch({
        type: actions.PAYMENT_REQUEST_SUCCESS,
        payload: { ...outcome(data, message), formCode, title: result.title },
      })
    } catch (error) {
      const message = getErrorMessage(error)
      dispatch({ type: actions.PAYMENT_REQUEST_FAILURE, payload: outcome(data, message) })
      dispatch(snackbar.displayError(message))
      onFailure?.(getState().payment, error instanceof UnconfirmedCharge)
      return
    }
    onSuccess?.(getState().payment)
    if (shouldValidateDebts) await dispatch(refreshBalance())
  }

const prepaidRecharge: Charge =
  (data, { onSuccess }, token) =>
  async (dispatch) => {
    dispatch({ type: actions.PREPAID_RECHARGE, target: 'prepaidRecharge' })
    try {
      const result = await sendCharge(getPaymentPayload(data, token), 'RechargeWorkflow:unconfirmedRecharge')
      const { title, token: code, tokens } = result
      const message = getSuccessMessage(result, t('FallbackPayment:payment'))
      dispatch({
        type: actions.PREPAID_RECHARGE_SUCCESS,
        payload: { ...outcome(data, message), title, token: code, tokens },
      })
    } catch (error) {
      dispatch({ type: actions.PREPAID_RECHARGE_FAILURE, payload: outcome(data, getErrorMessage(error)) })
      return
    }
    onSuccess?.()
  }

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
