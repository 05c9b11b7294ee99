/** The gateways that take payments on a page inside the app, besides the tenant's own bank. */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import { CLAIM } from '@app/config/constants'
import { t, type TextKey } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import {
  PAYMENT_FINTOC,
  PAYMENT_PLUSPAGOS,
  PAYMENT_SERVIPAG,
  PAYMENT_WEBPAY,
} from '@app/services/payments/constants'
import type { IdentifierRequest, PaymentIdentifier, PaymentItem } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'

import { GatewayFrame } from './GatewayFrame'
import { fetchIp, generatePlusPagosFormData, paymentItemsMapper } from './plusPagosForm'
import { readGatewayResult } from './result'
import { generateServipagFormData } from './servipagForm'
import { generateFintocFormData, generateWebpayFormData } from './tokenForm'
import type { PaymentGatewayProps } from './types'
import { useAccountRefresh } from './useAccountRefresh'
import { type GatewayPage, useGatewayPage } from './useGatewayPage'
import { createRequestWatch } from './watch'

/**
 * What the screen was given, with the missing amount and debts already filled in, so that describe
 * and writePage needn't check for them.
 */
type Payment = { amount: number; items: readonly PaymentItem[]; origin?: string }

type Gateway = {
  /** What reports call it. */
  name: string
  /**
   * Goes to the backend as the gateway and also names the frame for tests, as in `${key}.page`.
   */
  key: string
  advice: TextKey
  /**
   * Its fields are spread last into the request, so they replace the plain items and can add
   * others.
   */
  describe?: (payment: Payment) => Partial<IdentifierRequest>
  /** Begins when the screen opens, beside the request to the backend. */
  prepare?: () => Promise<string>
  /**
   * It gets the promise of prepare, not its value, and has to await it. A falsy page counts as a
   * payment that can't begin.
   */
  writePage: (
    identifier: PaymentIdentifier,
    payment: Payment,
    prepared?: Promise<string>,
  ) => ReturnType<GatewayPage['writePage']>
}

/** Ends the payment at its result, whose address a receipt may read. */
function usePaymentWatch(name: string, { amount = 0, ...ending }: PaymentGatewayProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  // The initialiser keeps one watch for as long as the screen is mounted; calling
  // createRequestWatch in the body would make a new one at each render.
  const [handleRequest] = useState(() => createRequestWatch(name))

  return (url: string): boolean => {
    // Kept before the watch sees the address, so that the summary already has it if the watch
    // moves the flow on. Without a next step, or with any other result, nothing is stored.
    if (ending.goToNextStep && readGatewayResult(url) === 'success') {
      dispatch(paymentActions.addSummaryInformation({ url }))
    }
    return dispatch(handleRequest({ url }, { amount, navigation, ...ending }))
  }
}

/**
 * Builds a screen from a gateway's description. It has to be called at module level, as below: a
 * component made during a render would be a new type each time, and React would mount it afresh
 * and start the payment again.
 */
const payAt = ({ advice, describe, key, name, prepare, writePage }: Gateway) =>
  function GatewayPayment(props: PaymentGatewayProps) {
    const { amount = 0, debtPayment, debts, onUnavailable, origin } = props
    const email = useAppSelector((state) => state.auth.currentUser?.email)
    // React calls prepare itself as the initialiser, so the work starts with the first render and
    // the same promise is kept for later ones. A gateway without prepare simply keeps undefined.
    const [prepared] = useState(prepare)
    const payment = { amount, items: debts ?? [], origin }
    // The hook holds on to the writePage of the first render, and with it that render's payment
    // and prepared promise; later props don't reach the page.
    const html = useGatewayPage({
      debtPayment,
      onUnavailable,
      request: debts && { gateway: key, items: debts, email, ...describe?.(payment) },
      writePage: (identifier) => writePage(identifier, payment, prepared),
    })
    const shouldOpen = usePaymentWatch(name, props)
    useAccountRefresh()

    return <GatewayFrame advice={t(advice)} dataTestId={`${key}.page`} html={html} shouldOpen={shouldOpen} />
  }

export const WebpayPayment = payAt({
  name: 'WebPay',
  key: PAYMENT_WEBPAY,
  advice: 'AdvanceDeposit:webpayPaymentAdvice',
  writePage: generateWebpayFormData,
})

export const FintocPayment = payAt({
  name: 'Fintoc',
  key: PAYMENT_FINTOC,
  advice: 'AdvanceDeposit:fintocPaymentAdvice',
  writePage: generateFintocFormData,
})

/**
 * Read once, when the module loads.
 */
const { sencillito, servipag } = UtilityConfiguration.paymentWorkflow.parameters.paymentMethods

export const ServipagPayment = payAt({
  name: 'Servipag',
  key: PAYMENT_SERVIPAG,
  advice: 'AdvanceDeposit:servipagPaymentAdvice',
  // The channel comes from the tenant's settings and not from the payment, hence the wrapper
  // around the form's writer.
  writePage: (identifier, { amount, items }) =>
    generateServipagFormData(identifier, amount, items, servipag.channelId),
})

export const PlusPagosPayment = payAt({
  name: 'PlusPagos',
  key: PAYMENT_PLUSPAGOS,
  advice: 'PaymentWorkflow:plusPagosRedirection',
  // The mapped items replace the full ones in the request, so the backend isn't sent their period
  // or document numbers here, while the form below still gets the full items.
  describe: ({ amount, items, origin }) => ({
    items: paymentItemsMapper(items),
    origin,
    totalAmount: amount,
  }),
  prepare: fetchIp,
  // The way back knows claims alone.
  writePage: async ({ external_payment_id: id }, { amount, items, origin }, ip) =>
    id && generatePlusPagosFormData(id, amount.toFixed(2), items, (await ip) ?? '', origin && CLAIM),
})

/** Sencillito's own page finds the debt by the client number: it is told neither an amount nor a way back. */
function getSencillitoAddress(clientNumber = ''): string | undefined {
  const { SENCILLITO_URL: address } = buildKeys
  // Without an address the frame gets no uri, rather than a path that leads nowhere.
  if (!address) return undefined
  const { convenioId = '', industriaId = '' } = sencillito
  const query = `industriaId=${encodeURIComponent(industriaId)}&convenioId=${encodeURIComponent(convenioId)}`
  // The ids are encoded so that a character such as "&" can't split the query. The client number
  // follows the "#", a part that browsers keep to themselves and don't send to the server.
  return `${address}/pagos-de-la-factura?${query}#${encodeURIComponent(clientNumber)}`
}

/**
 * No identifier is asked of the backend and no form is posted: the frame opens an address
 * directly. The end of the payment is still watched for, and the account is still read again on
 * closing.
 */
export function SencillitoPayment(props: PaymentGatewayProps) {
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  // Fixed at the first render, so an account that changes while the customer pays doesn't load the
  // page anew.
  const [uri] = useState(() => getSencillitoAddress(clientNumber))
  const shouldOpen = usePaymentWatch('Sencillito', props)
  useAccountRefresh()
  return <GatewayFrame dataTestId="sencillito.page" shouldOpen={shouldOpen} uri={uri} />
}
