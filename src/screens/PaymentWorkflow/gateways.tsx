/** Steps that hand the payment over to somebody else's page, app or site, and end the flow with that. */
import { StackActions } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { openExternalLink } from '@app/components/externalLink'
import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import { useAccountRefresh } from '@app/components/payments/gateway/useAccountRefresh'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { QRCode } from '@app/components/QRCode'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { PaymentIdentifier, PaymentItem } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { PaymentFlowData } from '@app/store/payment/types'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { QVLabel } from '@kit'

import { PAYMENT_SELECTION_FIELD, selectFormValue } from './form'
import { getPaymentItems } from './items'
import type { StepProps } from './types'

const QR_CODE_SIZE = 200

/** These gateways want the debts as the backend sent them. */
const getWholeDebts = (flow: PaymentFlowData): PaymentItem[] =>
  flow.debts?.map((debt) => ({ ...debt, amount: Number(debt.amount), id: debt.external_id })) ??
  getPaymentItems(flow)

const leave = (navigation: AppNavigation) =>
  goToDashboardWithCleanStack(navigation, { params: { forceNotShowAccountList: true } })

/** How it ended is known only where the gateway has led back to the app, which has told it then. */
const tellOpenEnd = (): AppThunk => (dispatch, getState) => {
  if (!getState().snackbar.visible) dispatch(snackbar.displayInfo(t('Payment:infoRedirection')))
}

type HandOver = typeof paymentActions.processPaymentPagadito

type Ending = { onSuccess?: (identifier: PaymentIdentifier) => void; onFailure?: () => void }

/** Begins the payment once, when the step opens; one that can't begin leads to the dashboard. */
function useHandOver(
  { navigation, paymentFlowData }: StepProps,
  handOver: HandOver,
  { onFailure, onSuccess }: Ending = {},
) {
  const dispatch = useAppDispatch()
  const email = useAppSelector((state) => state.auth.currentUser?.email)
  const isOpen = useIsOpen()
  const hasStarted = useRef(false)
  useAccountRefresh()

  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    dispatch(snackbar.hide())
    const { accountId, amount } = paymentFlowData
    void dispatch(
      handOver(
        { accountId, amount, debts: getWholeDebts(paymentFlowData), email },
        {
          failureCallback: onFailure ?? (() => leave(navigation)),
          isOpen: () => isOpen.current,
          successCallback: onSuccess,
        },
      ),
    )
  }, [dispatch, email, handOver, isOpen, navigation, onFailure, onSuccess, paymentFlowData])
}

type BrowserGateway = { advice: TextKey; handOver: HandOver; logo: string }

const payInBrowser = ({ advice, handOver, logo }: BrowserGateway) =>
  function BrowserPayment(props: StepProps) {
    const dispatch = useAppDispatch()
    useHandOver(props, handOver, {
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

/** What is still owed is asked for once more before the checkout opens. */
const payAtMercadoPago: HandOver = (data, options) => (dispatch, getState) => {
  const { clientNumber, concept, ...flow } = getState().payment.paymentFlowData
  return dispatch(
    paymentActions.processPaymentMercadoPago(
      { ...data, clientNumber, concept, debts: getPaymentItems({ ...flow, clientNumber, concept }) },
      { ...options, shouldValidateDebts: true },
    ),
  )
}

export function MercadoPagoPayment(props: StepProps) {
  const dispatch = useAppDispatch()
  useHandOver(props, payAtMercadoPago, {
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
  useHandOver(props, payByButton, {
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
  useHandOver(props, paymentActions.generateRipsaQr)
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
  useEffect(() => {
    openExternalLink(UtilityConfiguration.payment.parameters.galicia.url)
    goToDashboardWithCleanStack(navigation)
  }, [navigation])
  return null
}

const styles = StyleSheet.create({
  code: { alignItems: 'center', flexGrow: 1, gap: 24, justifyContent: 'center', padding: 32 },
  text: { textAlign: 'center' },
})
