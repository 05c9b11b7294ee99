/** Pays through Banco Macro's own page, in a web view that ends at the app's payment-result address. */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'

import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import { generateMacroFormData } from '@app/components/payments/gateway/macroForm'
import { type GatewayResult, readGatewayResult } from '@app/components/payments/gateway/result'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import type { AppNavigation } from '@app/navigation/params'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { CREDIT_CARD, PAYMENT_MACRO, PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import type { PaymentItem } from '@app/services/payments/types'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { isValidDebt } from '@app/store/payment/checks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { QVButton, QVLabel } from '@kit'
import { WebView, type WebViewReference } from '@platform/webview'

/** What a workflow hands to the gateway that is one of its steps. */
export type PaymentGatewayProps = {
  debts?: readonly PaymentItem[]
  amount?: number
  /** The items are debts of the account: they are asked for once more before paying. */
  debtPayment?: boolean
  goToNextStep?: (() => void) | false
  onSubmit?: () => void
  navigateToAfterSuccess?: RouteName
  surveyData?: { success?: { name: string }; failure?: { name: string } }
}

type Page = { state: 'waiting' } | { state: 'open'; html: string } | { state: 'unreachable'; html: string }

/** The gateway's page, made once for one payment: drawing again must not post the form again. */
function useMacroPage({ debts, amount = 0, debtPayment }: PaymentGatewayProps) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const user = useAppSelector((state) => state.auth.currentUser)
  const [page, setPage] = useState<Page>({ state: 'waiting' })
  const started = useRef(false)
  const isOpen = useRef(true)

  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  useEffect(() => {
    if (started.current) return
    started.current = true

    const start = async () => {
      // What another payment left behind would start that payment again.
      dispatch(paymentActions.cleanPaymentIdentifier())
      if (!debts) return

      if (debtPayment && !(await isValidDebt(debts, accountId))) {
        if (!isOpen.current) return
        dispatch(snackbar.displayError(t('PaymentWorkflow:invalidDebts')))
        goToDashboardWithCleanStack(navigation)
        return
      }
      if (!isOpen.current) return

      let html: string | undefined
      await dispatch(
        paymentActions.newPaymentIdentifier(
          {
            gateway: PAYMENT_MACRO,
            paymentMethod: CREDIT_CARD,
            items: debts,
            email: user?.email,
            documentNumber: user?.document_number,
            documentType: user?.document_type,
          },
          {
            successCallback: ({ external_payment_id: id }) => {
              if (id) html = generateMacroFormData(id, amount.toFixed(2), debts, user?.external_id)
            },
          },
        ),
      )
      if (!isOpen.current) return
      if (html) setPage({ state: 'open', html })
      else goToDashboardWithCleanStack(navigation)
    }
    void start()
  }, [accountId, amount, debtPayment, debts, dispatch, navigation, user])

  return [page, setPage] as const
}

/** Reads the account again when the payment is over, however it ended. */
function useAccountRefresh() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const newest = useRef(accountId)

  useEffect(() => {
    newest.current = accountId
  }, [accountId])

  useEffect(
    () => () => {
      const id = newest.current
      if (id === undefined) return
      const { strategy } = UtilityConfiguration.payment.parameters.balances
      if (strategy === PAYMENT_STRATEGIES.OPEN_ITEM) void dispatch(accountActions.getCurrentAccount(id))
      else void dispatch(accountActions.getCurrentBalance(id))
    },
    [dispatch],
  )
}

export function MacroPayment(props: PaymentGatewayProps) {
  const { goToNextStep, navigateToAfterSuccess = ROUTES.Home, onSubmit, surveyData = {} } = props
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const [page, setPage] = useMacroPage(props)
  const view = useRef<WebViewReference>(null)
  const hasEnded = useRef(false)
  useAccountRefresh()

  const offerSurvey = (survey?: { name: string }) => {
    if (survey) void dispatch(surveyActions.showSurvey({ surveyData: survey, accountId }))
  }

  const finish: Record<GatewayResult, () => void> = {
    success: () => {
      void eventMultitracking(analyticsEvents.GENERACION_PAGO)
      onSubmit?.()
      if (goToNextStep) {
        goToNextStep()
      } else {
        offerSurvey(surveyData.success)
        if (navigateToAfterSuccess === ROUTES.Home) goToDashboardWithCleanStack(navigation)
        else navigationRef.navigate(navigateToAfterSuccess)
      }
      dispatch(snackbar.display(t('PaymentWorkflow:paymentSuccessMessage')))
    },
    failure: () => {
      void eventMultitracking(analyticsEvents.ERROR_PAGAR)
      offerSurvey(surveyData.failure)
      dispatch(snackbar.displayError(t('PaymentWorkflow:paymentErrorMessage')))
      if (navigation.canGoBack()) navigation.goBack()
    },
  }

  /** A web view may ask twice about one address: the first result ends the payment. */
  const handleRequest = (address: string): boolean => {
    const result = readGatewayResult(address)
    if (!result) return true
    if (!hasEnded.current) {
      hasEnded.current = true
      finish[result]()
    }
    return false
  }

  if (page.state === 'unreachable') {
    return (
      <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 32 }}>
        <QVLabel variant="subtitle1" weight="semibold" style={{ textAlign: 'center' }}>
          {t('FallbackCommonError:networkError')}
        </QVLabel>
        <QVButton onPress={() => setPage({ state: 'open', html: page.html })}>{t('Base:retry')}</QVButton>
      </View>
    )
  }

  return (
    <GatewayLoading loading={page.state === 'waiting'} advice={t('AdvanceDeposit:macroPaymentAdvice')}>
      {page.state === 'open' && (
        <WebView
          ref={view}
          source={{ html: page.html }}
          shouldOpen={handleRequest}
          onError={() => !hasEnded.current && setPage({ state: 'unreachable', html: page.html })}
          style={{ flex: 1 }}
          dataTestId="macroPayment.page"
        />
      )}
    </GatewayLoading>
  )
}
