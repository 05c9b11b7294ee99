/** Handing the down payment over: to a coupon, to a place outside of the app, or to a gateway. */
import type { ComponentType } from 'react'
import { View } from 'react-native'

import { useFlowIds } from '@app/components/auth/useFlowIds'
import { CreditCardPayment } from '@app/components/payments/CreditCardPayment'
import { GatewayLoading } from '@app/components/payments/gateway/GatewayLoading'
import { MacroPayment } from '@app/components/payments/gateway/MacroPayment'
import {
  FintocPayment,
  PlusPagosPayment,
  SencillitoPayment,
  ServipagPayment,
  WebpayPayment,
} from '@app/components/payments/gateway/PagePayments'
import type { PaymentGatewayProps } from '@app/components/payments/gateway/types'
import { tellOpenEnd, useHandOver } from '@app/components/payments/gateway/useHandOver'
import { TotalToPay } from '@app/components/payments/steps/TotalToPay'
import { getCardToPay } from '@app/components/payments/steps/form'
import { trackPaymentFlowFinished } from '@app/components/payments/trackers'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { PAYMENT_FLOW_FORM } from '@app/screens/PaymentWorkflow/form'
import { describeSelection } from '@app/screens/PaymentWorkflow/selection'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import {
  PAYMENT_DECIDIR,
  PAYMENT_FIRSTDATA,
  PAYMENT_MERCADO_PAGO,
  PAYMENT_ORIGIN_PAYMENT_PLAN_WORKFLOW,
} from '@app/services/payments/constants'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { isPaying } from '@app/store/payment/cards'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { PAYMENT_METHODS } from './methods'
import { PAYMENT_PLAN_WORKFLOW_STEPS, type PlanStepProps, type PlanSubmit, type SubmitContext } from './types'

/**
 * Reads the plan again right before it is paid. Its down payment may have been taken already: from another phone, or
 * by a payment whose answer got lost.
 */
const whenStillDue =
  (
    { clientNumber, isOpen, navigation }: SubmitContext,
    pay: (plan: PaymentPlan) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The id and the amount are taken before the request, because they are what the customer has
    // seen and agreed to. The answer is compared with these and not with whatever the store holds
    // later.
    const { currentPaymentPlan, currentPaymentPlanLoading } = getState().paymentPlan
    const { payment_plan_id: planId, initial_payment_amount: shownAmount } = currentPaymentPlan
    // Without a plan, or while one is still loading, there is no shown amount to compare with, so
    // nothing is paid and no message appears.
    if (planId === undefined || currentPaymentPlanLoading) return
    // Runs as the callback of the read. Time has passed by then, so it first asks whether the
    // screen is still open; if it is not, there is neither a payment nor a message nor a
    // navigation.
    const check = (plan: PaymentPlan) => {
      if (!isOpen()) return
      // Payment needs the same plan at the same amount. If 50 was shown and the plan now says 60,
      // `pay` is not called, even though the plan can still be paid.
      const isShown = plan.payment_plan_id === planId && plan.initial_payment_amount === shownAmount
      if (plan.payment_enabled && isShown) {
        pay(plan)
        return
      }
      dispatch(snackbar.displayInfo(t('PaymentPlan:downPaymentNotDue')))
      navigation.goBack()
    }
    // The returned promise covers the read and the synchronous part of `pay`, not a charge that
    // `pay` starts.
    await dispatch(planActions.getPaymentPlan(planId, clientNumber, check))
  }

/**
 * Saves the choice, then sends each method its own way: a coupon is requested first, an outside
 * payment goes straight to its step, and the rest reach the payment step once the plan proves
 * still due.
 */
export const selectPaymentMethod: PlanSubmit = (values, context) => (dispatch, getState) => {
  // This must come first: paymentSubmit later reads the method from the store, since the payment
  // step has a form of its own.
  dispatch(planActions.setNewPaymentPlanData(values))
  const { clientNumber, goToNextStep } = context
  const { outsidePayment, payment, paymentPlanFinalDetail } = PAYMENT_PLAN_WORKFLOW_STEPS
  const { payment_plan_id: planId } = getState().paymentPlan.currentPaymentPlan
  if (planId === undefined) return undefined

  if (values.payment_method === PAYMENT_METHODS.COUPON) {
    // The step changes in the success callback, so the customer stays on the choice of method
    // until the coupon is there.
    const successCallback = () => goToNextStep(paymentPlanFinalDetail)
    return dispatch(planActions.getPaymentPlanCoupon(planId, clientNumber, { successCallback }))
  }
  if (values.payment_method === PAYMENT_METHODS.OUTSIDE) {
    goToNextStep(outsidePayment)
    return undefined
  }
  return dispatch(whenStillDue(context, () => goToNextStep(payment)))
}

/** The gateways that charge a card which the app has asked for. */
const cardPayments: Partial<Record<string, typeof paymentActions.processPaymentDecidir>> = {
  [PAYMENT_DECIDIR]: paymentActions.processPaymentDecidir,
  [PAYMENT_FIRSTDATA]: paymentActions.processPaymentFirstData,
}

/** Charges the card. Gateways with pages of their own have taken the money by then, and the flow moves on. */
export const paymentSubmit: PlanSubmit = (values, context) => (dispatch, getState) => {
  const { accountId, clientNumber, goToNextStep } = context
  const { account, auth, paymentPlan } = getState()
  // The configured gateway picks the action that charges. A gateway missing from the table leaves
  // `charge` undefined, which ends in the error message below.
  const { paymentPlan: gateway } = UtilityConfiguration.payment.parameters.paymentGateways
  const charge = cardPayments[gateway ?? '']
  const card = getCardToPay(values)
  // The method comes from the store, where selectPaymentMethod put it, and not from the submitted
  // values. For anything but a card this submit just moves on, and the checks on gateway and card
  // below do not apply.
  if (paymentPlan.newPaymentPlanData?.payment_method !== PAYMENT_METHODS.CARD) {
    goToNextStep()
    return undefined
  }
  if (!charge || !card) {
    dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
    return undefined
  }
  // A second submit during a running payment stops here, before the plan is read again, so it
  // cannot start a second charge.
  if (isPaying(getState())) return undefined
  return dispatch(
    whenStillDue(context, (plan) => {
      // Amount and reference come from the plan just read, which whenStillDue has matched with
      // what was shown.
      const { initial_payment_amount: amount = 0, payment_reference: reference } = plan
      // The reference serves as both the debt's external id and its concept, and again as the
      // concept of the whole payment below. The plan's own id goes separately, as the request
      // number.
      const debt = { amount, external_id: reference, concept: reference, client_number: clientNumber }
      const data = {
        ...card,
        accountId,
        amount,
        clientNumber,
        concept: reference,
        debts: [debt],
        email: auth.currentUser?.email,
        requestNumber: plan.payment_plan_id,
      }
      // Not awaited, because `pay` returns nothing. The outcome comes back through onSuccess, so
      // the step changes after the charge and not when this thunk settles.
      void dispatch(
        charge(data, {
          currentAccount: account.currentAccount,
          // Wrapped so that no argument of the callback can be taken for a step id; without an id
          // the flow goes to the following step.
          onSuccess: () => goToNextStep(),
          shouldValidateDebts: false,
        }),
      )
    }),
  )
}

/**
 * Uses the form that payments share instead of the plan's own, so the plan's earlier answers are
 * not among its values.
 */
const CardPayment = ({ amount, onSubmit }: PlanStepProps) => (
  <CreditCardPayment
    amount={amount}
    form={PAYMENT_FLOW_FORM}
    onSubmit={onSubmit}
    originFlow={PAYMENT_ORIGIN_PAYMENT_PLAN_WORKFLOW}
  />
)

/**
 * Turns a gateway into a step. Call it at module level: a call during render would make a new
 * component type each time, and React would unmount the page and lose its state.
 */
const payOnPage = (Gateway: ComponentType<PaymentGatewayProps>) =>
  function PageDownPayment({ amount, debts, goToNextStep, onSubmit }: PlanStepProps) {
    // Both callbacks are wrapped to drop their arguments, which would otherwise arrive as a step
    // id or as form values.
    return (
      <Gateway
        amount={amount}
        debts={debts}
        goToNextStep={() => goToNextStep()}
        onSubmit={() => onSubmit()}
      />
    )
  }

/**
 * Unlike the page gateways, this step calls neither onSubmit nor goToNextStep, so paymentSubmit
 * has no part in it. Success leaves the flow through navigateBack and failure returns to the
 * previous step; both are tracked as finished first.
 */
function MercadoPagoDownPayment({ accountId, amount, debts, goToPrevStep, navigateBack }: PlanStepProps) {
  const dispatch = useAppDispatch()
  const ids = useFlowIds()
  const trackFinished = () =>
    trackPaymentFlowFinished({ ...describeSelection({ amount }), method: PAYMENT_MERCADO_PAGO }, ids)
  useHandOver({ accountId, amount, debts }, paymentActions.processPaymentMercadoPago, {
    onFailure: () => {
      trackFinished()
      goToPrevStep()
    },
    onSuccess: () => {
      trackFinished()
      dispatch(tellOpenEnd())
      navigateBack()
    },
  })
  return <GatewayLoading advice={t('PaymentWorkflow:mercadopagoPaymentAdvice')} />
}

/**
 * Kept outside the component below so that its identity stays the same from render to render.
 */
const SencillitoPage = payOnPage(SencillitoPayment)

/** Its page is told no amount: the customer enters it there. */
const SencillitoDownPayment = (props: PlanStepProps) => (
  <>
    <View style={{ padding: 16 }}>
      <TotalToPay total={props.amount} />
    </View>
    <SencillitoPage {...props} />
  </>
)

/**
 * Coupon and outside payment have no entry, because selectPaymentMethod sends them to other steps.
 */
const components: Partial<Record<string, ComponentType<PlanStepProps>>> = {
  [PAYMENT_METHODS.CARD]: CardPayment,
  [PAYMENT_METHODS.FINTOC]: payOnPage(FintocPayment),
  [PAYMENT_METHODS.MACRO]: payOnPage(MacroPayment),
  [PAYMENT_METHODS.MERCADO_PAGO]: MercadoPagoDownPayment,
  [PAYMENT_METHODS.PLUSPAGOS]: payOnPage(PlusPagosPayment),
  [PAYMENT_METHODS.SENCILLITO]: SencillitoDownPayment,
  [PAYMENT_METHODS.SERVIPAG]: payOnPage(ServipagPayment),
  [PAYMENT_METHODS.WEBPAY]: payOnPage(WebpayPayment),
}

/**
 * Fills the payment step while no method is chosen, since the list of steps is built before that.
 */
const Nothing = () => null

/**
 * Looks up ready-made components and creates none, so the same method gives the same component at
 * every call and a rebuilt list of steps does not remount the page.
 */
export const paymentComponent = (method: string | undefined): ComponentType<PlanStepProps> =>
  components[method ?? ''] ?? Nothing
