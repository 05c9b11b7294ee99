/** Making the plan at the backend, and confirming it. */
import { UtilityConfiguration } from '@app/config'
import { analyticsEvents, eventMultitracking, INSTALLEMENTS, MIXPANEL } from '@app/services/analytics'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import type { NewPaymentPlanData } from '@app/store/paymentPlan/types'

import { paymentMethodOptions } from './methods'
import { PAYMENT_PLAN_WORKFLOW_STEPS, type PlanSubmit } from './types'

/**
 * The promise is discarded, so the flow does not wait for analytics.
 */
const trackPlan = (installments: number | undefined) =>
  void eventMultitracking(analyticsEvents.PLAN_DE_PAGO_GENERADO, {
    [MIXPANEL]: { [INSTALLEMENTS]: installments },
  })

/**
 * Gives the option the plan is made with. A selection with a custom key is only a marker, and the
 * option itself then stands in customInstallment. With nothing selected the empty selection is
 * returned, on which createPaymentPlan stops.
 */
export const getChosenInstallments = ({ customInstallment, installmentsSelection }: NewPaymentPlanData) =>
  installmentsSelection && 'custom' in installmentsSelection ? customInstallment : installmentsSelection

export const createPaymentPlan: PlanSubmit =
  (values, { clientNumber, goToNextStep, isOpen }) =>
  async (dispatch, getState) => {
    // Terms are accepted plan by plan.
    dispatch(planActions.setNewPaymentPlanData({ ...values, termsAndConditions: null }))
    // Read after the dispatch, so that the debts are those in the state once the submitted values
    // are stored.
    const { currentPaymentPlan, downPaymentPercentage, newPaymentPlanData } = getState().paymentPlan
    const chosen = getChosenInstallments(values)
    const debts = newPaymentPlanData?.conceptDebtSelection?.map(({ balance, debt_id }) => ({
      debt_id,
      balance,
    }))
    // Without an option or a debt nothing is sent, and the customer stays on the step.
    if (!chosen || !debts?.length) return

    const { canUpdatePlan, installmentsSelection } = UtilityConfiguration.paymentPlan
    const { payment_plan_id: planId } = currentPaymentPlan
    // A plan already in the state is changed instead of a second one being made. The callback
    // needs no isOpen check, since goToNextStep makes it itself.
    if (canUpdatePlan && planId !== undefined) {
      await dispatch(
        planActions.updatePaymentPlan(
          planId,
          clientNumber,
          chosen.installments,
          debts,
          () => goToNextStep(),
          downPaymentPercentage,
          chosen.interest,
        ),
      )
      return
    }
    // Runs with the new plan. Where choosing the installments counts as the confirmation, the plan
    // is tracked here, fetched again and shown on the final step. Otherwise the flow just moves
    // on, and tracking is left to paymentPlanConfirmation.
    const finish = (plan: PaymentPlan) => {
      if (!isOpen()) return
      if (!installmentsSelection.likeConfirmationStep) {
        goToNextStep()
        return
      }
      trackPlan(plan.installments)
      const showPlan = () => goToNextStep(PAYMENT_PLAN_WORKFLOW_STEPS.paymentPlanFinalDetail)
      void dispatch(
        planActions.getPaymentPlan(plan.payment_plan_id, clientNumber, showPlan, { leavesOnFailure: true }),
      )
    }
    await dispatch(
      planActions.createPaymentPlan(
        clientNumber,
        chosen.installments,
        debts,
        finish,
        downPaymentPercentage,
        chosen.interest,
      ),
    )
  }

/**
 * Confirms the plan in the state, then runs finish: refresh the balance if needed, fetch the plan
 * if configured, and let goOn pick the next step.
 */
export const paymentPlanConfirmation: PlanSubmit =
  (values, { clientNumber, goToNextStep, isOpen }) =>
  async (dispatch, getState) => {
    dispatch(planActions.setNewPaymentPlanData(values))
    const { currentPaymentPlan: plan } = getState().paymentPlan
    const planId = plan.payment_plan_id
    if (planId === undefined) return

    // Gets the fetched plan or the one read before the confirmation. A payable plan with two
    // methods on offer goes to the choice of method; with no methods, or not payable, it goes to
    // the final detail.
    const goOn = ({ payment_enabled: isPayable }: Partial<PaymentPlan>) => {
      trackPlan(plan.installments)
      goToNextStep(
        isPayable && paymentMethodOptions().length > 0
          ? PAYMENT_PLAN_WORKFLOW_STEPS.payment_method
          : PAYMENT_PLAN_WORKFLOW_STEPS.paymentPlanFinalDetail,
      )
    }
    const finish = async () => {
      const { strategy } = UtilityConfiguration.payment.parameters.balances
      if (strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD) await dispatch(accountActions.getBalance(true))
      // Asked after the wait for the balance, during which the screen may have closed.
      if (!isOpen()) return
      if (UtilityConfiguration.paymentPlan.getPlanAfterConfirmation) {
        await dispatch(planActions.getPaymentPlan(planId, clientNumber, goOn, { leavesOnFailure: true }))
      } else {
        goOn(plan)
      }
    }
    await dispatch(planActions.confirmPaymentPlan(planId, clientNumber, () => void finish()))
  }
