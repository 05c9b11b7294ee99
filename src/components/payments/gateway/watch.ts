/** How a payment at a gateway's page ends in the app. */
import { StackActions } from '@react-navigation/native'

import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { actionCreators as agent } from '@app/store/agent/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import type { AppThunk } from '@app/store/types'
import { handleErrorLabel, handleLabel } from '@common/collections'

import { readGatewayResult } from './result'
import type { PaymentEnding } from './types'

const VALUE_ADDED = 'Valor agregado'

export type WatchedPayment = PaymentEnding & { amount: number; navigation: AppNavigation }

const offerSurvey =
  (survey: { name: string } | undefined): AppThunk =>
  (dispatch, getState) => {
    const accountId = getState().account.currentAccount?.id
    if (survey) void dispatch(surveyActions.showSurvey({ surveyData: survey, accountId }))
  }

/** Who came from a conversation with an agent reads the outcome there too. */
const tellAgent =
  (key: 'successfulPaymentWhatsappMessage' | 'unsuccessfulPaymentWhatsappMessage'): AppThunk =>
  (dispatch, getState) => {
    const accountId = getState().account.currentAccount?.id
    void dispatch(agent.sendWhatsappMessages([t(`PaymentWorkflow:${key}`, { accountId })], 'PAYMENT'))
  }

const succeed =
  (gatewayName: string, payment: WatchedPayment): AppThunk =>
  (dispatch) => {
    const { amount, goToNextStep, navigateToAfterSuccess, navigation, onSubmit, surveyData } = payment
    eventMultitracking(analyticsEvents.GENERACION_PAGO, {
      [GOOGLE_ANALYTICS]: { label: handleLabel(VALUE_ADDED, true, gatewayName), value: amount },
    })
    onSubmit?.()
    if (goToNextStep) {
      goToNextStep()
    } else {
      dispatch(offerSurvey(surveyData?.success))
      // The way back must not lead to the page of a payment that is over.
      if (!navigateToAfterSuccess || navigateToAfterSuccess === ROUTES.Home) {
        goToDashboardWithCleanStack(navigation)
      } else {
        navigation.dispatch(StackActions.popTo(navigateToAfterSuccess))
      }
    }
    dispatch(tellAgent('successfulPaymentWhatsappMessage'))
    dispatch(snackbar.display(t('PaymentWorkflow:paymentSuccessMessage')))
  }

const fail =
  (gatewayName: string, { amount, navigation, onFailure, surveyData }: WatchedPayment): AppThunk =>
  (dispatch) => {
    eventMultitracking(analyticsEvents.ERROR_PAGAR, {
      [GOOGLE_ANALYTICS]: { label: handleErrorLabel(gatewayName), value: amount },
    })
    dispatch(offerSurvey(surveyData?.failure))
    dispatch(tellAgent('unsuccessfulPaymentWhatsappMessage'))
    dispatch(snackbar.displayError(t('PaymentWorkflow:paymentErrorMessage')))
    if (onFailure) onFailure()
    else if (navigation.canGoBack()) navigation.goBack()
  }

/**
 * Gives a gateway's watch over its page: asked before each address, it lets everything load but the payment's
 * result, which ends the payment in the app. A pending payment has no result yet.
 */
export const createRequestWatch =
  (gatewayName: string, readResult = readGatewayResult) =>
  ({ url }: { url: string }, payment: WatchedPayment): AppThunk<boolean> =>
  (dispatch) => {
    const result = readResult(url)
    if (result === 'success') dispatch(succeed(gatewayName, payment))
    if (result === 'failure') dispatch(fail(gatewayName, payment))
    return result !== 'success' && result !== 'failure'
  }
