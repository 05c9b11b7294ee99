/** Handing payments to gateways that take them on pages of their own. */
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import {
  PAYMENT_MERCADO_PAGO,
  PAYMENT_PAGADITO,
  PAYMENT_PAYWAY,
  PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT,
  PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT,
  PAYMENT_RIPSA_QR,
} from '@app/services/payments/constants'
import { mercadoPagoItemsMapper } from '@app/services/payments/payload'
import type {
  IdentifierRequest,
  PaymentData,
  PaymentIdentifier,
  PaymentItem,
} from '@app/services/payments/types'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { AppError } from '@common/errors'
import { closeInAppBrowser, openInAppBrowser } from '@platform/browser'

import { getErrorMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { isInvalidPayment } from './checks'
import { actions } from './types'

/** Where gateways lead back to; the in-app browser closes there. */
const RETURN_ADDRESS = `${buildKeys.APP_IDENTIFIER}://${buildKeys.URL_HOST}/`
export const openBrowser = (url: string) => openInAppBrowser(url, { returnAddress: RETURN_ADDRESS })
export const closeBrowser = closeInAppBrowser

type HandOver = {
  accountId?: number
  amount?: number
  debts?: readonly PaymentItem[]
  email?: string | null
}

type Options = {
  successCallback?: (identifier: PaymentIdentifier) => void
  failureCallback?: () => void
  /** Whoever has left meanwhile must not find a gateway's page open. */
  isOpen?: () => boolean
}

type GatewayStart = {
  name: 'MERCADOPAGO' | 'PAGADITO' | 'PAYWAY' | 'RIPSA_BUTTON_SIMPLE'
  target: string
  accountId?: number
  request: IdentifierRequest
  /** Shows the gateway's page, and ends when it has closed. */
  open?: (identifier: PaymentIdentifier) => Promise<void>
}

/** The gateway's page; anything but a web address is none. */
function readPage({ redirect_url: url = '' }: PaymentIdentifier): string {
  if (!/^https?:\/\//i.test(url)) throw new AppError(t('App:paymentGenericError'))
  return url
}

const openPage = async (identifier: PaymentIdentifier): Promise<void> => openBrowser(readPage(identifier))

/** Begins a payment at a gateway. How it ends, the backend hears from the gateway, and the app by a link. */
const handOver =
  (
    { accountId, name, open, request, target }: GatewayStart,
    { failureCallback, isOpen = () => true, successCallback }: Options,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const action = `PROCESS_PAYMENT_${name}` as const
    dispatch({ type: actions[action], target })
    try {
      const answer = await Polling.handle<PaymentIdentifier>(paymentService.newPaymentIdentifier(request))
      if (answer.error) throw new AppError(getErrorMessage(answer.error))
      dispatch({ type: actions[`${action}_SUCCESS`], target, payload: answer.data })
      if (!isOpen()) return
      await open?.(answer.data)
      if (isOpen()) successCallback?.(answer.data)
    } catch (failure) {
      const message = getErrorMessage(failure)
      dispatch({ type: actions[`${action}_FAILURE`], target, payload: { message, accountId } })
      if (!isOpen()) return
      dispatch(snackbar.displayError(message))
      await closeBrowser()
      failureCallback?.()
    }
  }

const toRequest = (gateway: string, { debts = [], email }: HandOver): IdentifierRequest => ({
  gateway,
  items: debts,
  email: email ?? undefined,
})

const processPaymentPagadito = (data: HandOver, options: Options = {}) =>
  handOver(
    {
      name: 'PAGADITO',
      target: 'pagaditoPayment',
      accountId: data.accountId,
      request: { ...toRequest(PAYMENT_PAGADITO, data), totalAmount: data.amount },
      open: openPage,
    },
    options,
  )

const processPaymentPayway = (data: HandOver, options: Options = {}) =>
  handOver(
    {
      name: 'PAYWAY',
      target: 'paywayPayment',
      accountId: data.accountId,
      request: { ...toRequest(PAYMENT_PAYWAY, data), totalAmount: data.amount },
      open: openPage,
    },
    options,
  )

/** The caller shows the page, in a web view of its own. */
const processPaymentRipsaButtonSimple = (
  data: HandOver & { methodSelected?: string },
  options: Options = {},
) =>
  handOver(
    {
      name: 'RIPSA_BUTTON_SIMPLE',
      target: 'ripsaButtonSimplePayment',
      accountId: data.accountId,
      request: toRequest(
        data.methodSelected === PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT
          ? PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT
          : PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT,
        data,
      ),
      open: async (identifier) => void readPage(identifier),
    },
    options,
  )

/** A code that the customer scans with a bank's app; the store keeps it as the payment's identifier. */
const generateRipsaQr =
  (
    data: HandOver,
    { failureCallback, isOpen = () => true, successCallback }: Options = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'ripsaQrTransferPayment'
    dispatch({ type: actions.GENERATE_RIPSA_QR, target })
    const answer = await Polling.handle<PaymentIdentifier>(
      paymentService.newPaymentIdentifier(toRequest(PAYMENT_RIPSA_QR, data)),
    )
    if (!isOpen()) return
    if (answer.error || !answer.data?.qr) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GENERATE_RIPSA_QR_FAILURE, payload: { message, accountId: data.accountId } })
      dispatch(snackbar.displayError(message))
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GENERATE_RIPSA_QR_SUCCESS, payload: answer.data })
    successCallback?.(answer.data)
  }

type MercadoPagoPayment = Omit<PaymentData, 'amount' | 'debts'> & {
  amount?: number
  debts?: readonly PaymentItem[]
  /** What is paid where an account owes no single debts. */
  balanceToPay?: Omit<PaymentItem, 'client_number'>
}

const processPaymentMercadoPago =
  (
    {
      accountId,
      amount = 0,
      balanceToPay,
      clientNumber = '',
      concept,
      debts,
      email,
      payment_method,
    }: MercadoPagoPayment,
    {
      origin,
      shouldValidateDebts,
      ...options
    }: Options & { origin?: string; shouldValidateDebts?: boolean } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const items = debts ?? (balanceToPay ? [{ ...balanceToPay, client_number: clientNumber }] : [])
    const target = 'mercadoPagoPayment'
    if (shouldValidateDebts) {
      const refusal = await dispatch(
        getRefusal({ account_id: accountId, bills: [...items], concept, total_amount: amount }),
      )
      if (options.isOpen?.() === false) return
      if (refusal) {
        const payload = { message: refusal, accountId }
        dispatch({ type: actions.PROCESS_PAYMENT_MERCADOPAGO_FAILURE, target, payload })
        dispatch(snackbar.displayError(refusal))
        options.failureCallback?.()
        return
      }
    }
    await dispatch(
      handOver(
        {
          name: 'MERCADOPAGO',
          target,
          accountId,
          request: {
            ...toRequest(PAYMENT_MERCADO_PAGO, { debts: mercadoPagoItemsMapper(items), email }),
            origin,
            paymentMethod: payment_method,
            totalAmount: amount,
          },
          open: ({ external_payment_id: id, redirect_url: url }) =>
            openPage({ redirect_url: url && `${url}?preference-id=${id}` }),
        },
        options,
      ),
    )
  }

/** Why a payment can't go ahead; nothing when it is still owed as it was shown. */
const getRefusal =
  (payment: Parameters<typeof isInvalidPayment>[0]): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    try {
      return (await dispatch(isInvalidPayment(payment))) ? t('App:isStillPayableError') : undefined
    } catch (failure) {
      return getErrorMessage(failure)
    }
  }

export const gatewayActions = {
  generateRipsaQr,
  processPaymentMercadoPago,
  processPaymentPagadito,
  processPaymentPayway,
  processPaymentRipsaButtonSimple,
}
