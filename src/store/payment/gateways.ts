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
import type { IdentifierRequest, PaymentIdentifier, PaymentItem } from '@app/services/payments/types'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { closeInAppBrowser, openInAppBrowser } from '@platform/browser'

import { getErrorMessage } from '../messages'
import { load } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { getRefusal, refuse } from './checks'
import { actions } from './types'

/** Where gateways lead back to; the in-app browser closes there. */
const RETURN_ADDRESS = `${buildKeys.APP_IDENTIFIER}://${buildKeys.URL_HOST}/`

type HandOver = {
  accountId?: number
  amount?: number
  concept?: string
  debts?: readonly PaymentItem[]
  email?: string | null
}

type Options = {
  successCallback?: (identifier: PaymentIdentifier) => void
  failureCallback?: () => void
  /** Whoever has left meanwhile must not find a gateway's page open. */
  isOpen?: () => boolean
  /** What is paid is owed by the account: it is read once more before the gateway gets it. */
  shouldValidateDebts?: boolean
}

type Start = {
  type: string
  target: string
  request: IdentifierRequest
  /** Without it the payment can't go on. */
  isReady?: (identifier: PaymentIdentifier) => boolean
  /** The gateway's page in the browser; others are shown by the caller. */
  getAddress?: (identifier: PaymentIdentifier) => string
}

const hasPage = ({ redirect_url: url = '' }: PaymentIdentifier) => /^https?:\/\//i.test(url)

/**
 * Begins a payment at a gateway. How it ends, the backend hears from the gateway, and the app by a link. Beginning
 * costs nothing: a payment whose page never opens stays unpaid.
 */
const handOver =
  (
    { getAddress, isReady = hasPage, request, target, type }: Start,
    { accountId, amount = 0, concept, debts = [] }: HandOver,
    { failureCallback, isOpen = () => true, shouldValidateDebts, successCallback }: Options,
  ): AppThunk<Promise<void>> =>
  (dispatch) => {
    const fail = (error: unknown) => {
      if (!isOpen()) return
      dispatch(snackbar.displayError(getErrorMessage(error)))
      failureCallback?.()
    }
    const goOn = async (identifier: PaymentIdentifier) => {
      if (!isOpen()) return
      try {
        if (getAddress) await openInAppBrowser(getAddress(identifier), { returnAddress: RETURN_ADDRESS })
        if (isOpen()) successCallback?.(identifier)
      } catch (failure) {
        await closeInAppBrowser()
        fail(failure)
      }
    }
    return dispatch(
      load<PaymentIdentifier>({
        type,
        target,
        ask: async () => {
          const payment = { account_id: accountId, bills: [...debts], concept, total_amount: amount }
          const refusal = shouldValidateDebts && (await dispatch(getRefusal(payment)))
          if (refusal) return refusal
          if (!isOpen()) return refuse(t('App:paymentGenericError'))
          const answer = await Polling.handle<PaymentIdentifier | null>(
            paymentService.newPaymentIdentifier(request),
          )
          if (answer.error) return answer
          return answer.data && isReady(answer.data)
            ? { data: answer.data }
            : refuse(t('App:paymentGenericError'))
        },
        toFailure: (error) => ({ message: getErrorMessage(error), accountId }),
        isQuiet: true,
        onDone: (identifier) => void goOn(identifier),
        onFailure: ({ error }) => fail(error),
      }),
    )
  }

const toRequest = (gateway: string, { debts = [], email }: HandOver): IdentifierRequest => ({
  gateway,
  items: debts,
  email: email ?? undefined,
})

const payInBrowser =
  (type: string, target: string, gateway: string) =>
  (data: HandOver, options: Options = {}) =>
    handOver(
      {
        type,
        target,
        request: { ...toRequest(gateway, data), totalAmount: data.amount },
        getAddress: ({ redirect_url: url = '' }) => url,
      },
      data,
      options,
    )

/** The caller shows the page, in a web view of its own. */
const processPaymentRipsaButtonSimple = (
  { methodSelected, ...data }: HandOver & { methodSelected?: string },
  options: Options = {},
) => {
  const paysByDebit = methodSelected === PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT
  const gateway = paysByDebit ? PAYMENT_RIPSA_BUTTON_SIMPLE_DEBIT : PAYMENT_RIPSA_BUTTON_SIMPLE_CREDIT
  return handOver(
    {
      type: actions.PROCESS_PAYMENT_RIPSA_BUTTON_SIMPLE,
      target: 'ripsaButtonSimplePayment',
      request: toRequest(gateway, data),
    },
    data,
    options,
  )
}

/** A code that the customer scans with a bank's app; the store keeps it as the payment's identifier. */
const generateRipsaQr = (data: HandOver, options: Options = {}) =>
  handOver(
    {
      type: actions.GENERATE_RIPSA_QR,
      target: 'ripsaQrTransferPayment',
      request: toRequest(PAYMENT_RIPSA_QR, data),
      isReady: ({ qr }) => Boolean(qr),
    },
    data,
    options,
  )

const processPaymentMercadoPago = (
  data: HandOver,
  { origin, ...options }: Options & { origin?: string } = {},
) =>
  handOver(
    {
      type: actions.PROCESS_PAYMENT_MERCADOPAGO,
      target: 'mercadoPagoPayment',
      request: {
        ...toRequest(PAYMENT_MERCADO_PAGO, { ...data, debts: mercadoPagoItemsMapper(data.debts ?? []) }),
        origin,
        totalAmount: data.amount,
      },
      getAddress: ({ external_payment_id: id, redirect_url: url }) => `${url}?preference-id=${id}`,
    },
    data,
    options,
  )

export const gatewayActions = {
  generateRipsaQr,
  processPaymentMercadoPago,
  processPaymentPagadito: payInBrowser(actions.PROCESS_PAYMENT_PAGADITO, 'pagaditoPayment', PAYMENT_PAGADITO),
  processPaymentPayway: payInBrowser(actions.PROCESS_PAYMENT_PAYWAY, 'paywayPayment', PAYMENT_PAYWAY),
  processPaymentRipsaButtonSimple,
}
