/** Steps that hand the payment over to somebody else's page, app or site, and end the flow with that. */
import { StackActions } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { openSite } from '@app/components/externalLink'
import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import {
  type Ending,
  type HandOver,
  tellOpenEnd,
  useHandOver,
} from '@app/components/payments/gateway/useHandOver'
import { QRCode } from '@app/components/QRCode'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { owedAmount } from '@app/services/payments/payload'
import type { PaymentItem } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { PaymentFlowData } from '@app/store/payment/types'
import { QVLabel } from '@kit'

import { PAYMENT_SELECTION_FIELD, selectFormValue } from './form'
import { getPaymentItems } from './items'
import type { StepProps } from './types'

const QR_CODE_SIZE = 200

/** These gateways want the debts with all that the backend has sent, but what is still owed as their amount. */
const getWholeDebts = (flow: PaymentFlowData): PaymentItem[] =>
  flow.debts?.map((debt) => ({ ...debt, amount: owedAmount(debt), id: debt.external_id })) ??
  getPaymentItems(flow)

const leave = (navigation: AppNavigation) =>
  goToDashboardWithCleanStack(navigation, { params: { forceNotShowAccountList: true } })

/** What is owed is asked for once more before the gateway gets it; a payment that can't begin leads to the dashboard. */
function usePaymentHandOver(
  { navigation, paymentFlowData }: StepProps,
  handOver: HandOver,
  { onFailure = () => leave(navigation), onSuccess }: Ending = {},
) {
  const { accountId, amount, concept } = paymentFlowData
  const payment = { accountId, amount, concept, debts: getWholeDebts(paymentFlowData) }
  const checkAndHandOver: HandOver = (data, options) =>
    handOver(data, { ...options, shouldValidateDebts: true })
  useHandOver(payment, checkAndHandOver, { onFailure, onSuccess })
}

type BrowserGateway = { advice: TextKey; handOver: HandOver; logo: string }

const payInBrowser = ({ advice, handOver, logo }: BrowserGateway) =>
  function BrowserPayment(props: StepProps) {
    const dispatch = useAppDispatch()
    usePaymentHandOver(props, handOver, {
      onSuccess: () => {
        dispatch(tellOpenEnd())
        leave(props.navigation)
      },
    })
    return <GatewayLoading advice={t(advice)} logo={logo} />
  }

export const PagaditoPayment = payInBrowser({
  advice: 'PaymentWorkflow:pagaditoPaymentAdvice',
  handOver: paymentActions.processPaymentPagadito,
  logo: 'asset-PaymentWorkflow-pagaditoLogo',
})

export const PaywayPayment = payInBrowser({
  advice: 'PaymentWorkflow:paywayPaymentAdvice',
  handOver: paymentActions.processPaymentPayway,
  logo: 'asset-PaymentWorkflow-paywayLogo',
})

export function MercadoPagoPayment(props: StepProps) {
  const dispatch = useAppDispatch()
  usePaymentHandOver(props, paymentActions.processPaymentMercadoPago, {
    onFailure: props.goToPrevStep,
    onSuccess: () => {
      dispatch(tellOpenEnd())
      props.navigateBack()
    },
  })
  return (
    <GatewayLoading
      advice={t('PaymentWorkflow:mercadopagoPaymentAdvice')}
      logo="asset-PaymentWorkflow-MercadoPagoLogo"
    />
  )
}

const payByButton: HandOver = (data, options) => (dispatch, getState) => {
  const methodSelected: string | undefined = selectFormValue(getState(), PAYMENT_SELECTION_FIELD)
  return dispatch(paymentActions.processPaymentRipsaButtonSimple({ ...data, methodSelected }, options))
}

export function RipsaButtonSimplePayment(props: StepProps) {
  usePaymentHandOver(props, payByButton, {
    onSuccess: ({ redirect_url: url }) => {
      const { amount } = props.paymentFlowData
      // The way back from the gateway's page must not lead to a step that waits for it.
      props.navigation.dispatch(StackActions.replace(ROUTES.RipsaPaymentWebView, { amount, url }))
    },
  })
  return <GatewayLoading advice={t('PaymentWorkflow:ripsaButtonSimplePaymentAdvice')} />
}

/** A code that the customer scans with a bank's app; the money arrives minutes later. */
export function RipsaQrPayment(props: StepProps) {
  const code = useAppSelector((state) => state.payment.paymentIdentifier?.qr)
  usePaymentHandOver(props, paymentActions.generateRipsaQr)
  if (!code) return <GatewayLoading />
  return (
    <ScrollView contentContainerStyle={styles.code}>
      <QRCode size={QR_CODE_SIZE} value={code} />
      <QVLabel colorTheme="gray" style={styles.text}>
        {t('PaymentWorkflow:ripsaQrPaymentAdvice')}
      </QVLabel>
    </ScrollView>
  )
}

/** The bank's site takes it from here. */
export function GaliciaPayment({ navigation }: StepProps) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    void dispatch(openSite(UtilityConfiguration.payment.parameters.galicia.url))
    goToDashboardWithCleanStack(navigation)
  }, [dispatch, navigation])
  return null
}

const styles = StyleSheet.create({
  code: { alignItems: 'center', flexGrow: 1, gap: 24, justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center' },
})
