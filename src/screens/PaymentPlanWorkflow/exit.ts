/** Leaving the flow: the survey, and the way back to the plans as they are now. */
import { destroy } from 'redux-form'

import { UtilityConfiguration } from '@app/config'
import { PAYMENT_PLAN_ABANDONED_FLOW, PAYMENT_PLAN_FINISHED_FLOW } from '@app/config/constants'
import { ROUTES } from '@app/navigation/routes'
import { PAYMENT_FLOW_FORM } from '@app/screens/PaymentWorkflow/form'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import type { AppThunk } from '@app/store/types'

import { NEW_PAYMENT_PLAN } from './types'

type Exit = {
  /** The last step has been on screen. */
  hasFinished: boolean
  /** The customer asked for the start. */
  staysOnDashboard: boolean
}

export const leaveFlow =
  ({ hasFinished, staysOnDashboard }: Exit): AppThunk =>
  (dispatch, getState, navigation) => {
    const { account, auth, paymentPlan } = getState()
    // A card's data must not outlive the flow, nor its failure greet the next payment.
    dispatch(destroy(PAYMENT_FLOW_FORM, NEW_PAYMENT_PLAN))
    dispatch(paymentActions.clearCurrentPaymentErrors())
    if (!auth.currentUser) return

    const name = hasFinished ? PAYMENT_PLAN_FINISHED_FLOW : PAYMENT_PLAN_ABANDONED_FLOW
    const accountId = account.currentAccount?.id
    void dispatch(surveyActions.showSurvey({ surveyData: { name }, accountId }))
    // What went into a plan is no longer owed as before.
    if (accountId !== undefined && paymentPlan.confirmPaymentPlan.payment_plan_id !== undefined) {
      void dispatch(accountActions.getCurrentAccount(accountId))
    }
    void dispatch(planActions.loadAccountPlans())

    const route = navigation.getCurrentRoute()?.name
    const { useAccountSelector } = UtilityConfiguration.paymentPlan
    if (route === ROUTES.PaymentPlanDetail || (route === ROUTES.Dashboard && !staysOnDashboard)) {
      navigation.navigate(ROUTES.PaymentPlan, { useAccountSelector })
    }
  }
