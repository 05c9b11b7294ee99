/** Making a payment plan, or going on with one: to its confirmation, its down payment or its summary. */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { hasSubmitFailed, isInvalid, submit } from 'redux-form'

import { useIsArmed, useIsOpen } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigateWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { PAYMENT_FLOW_FORM } from '@app/screens/PaymentWorkflow/form'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'
import { isPaying } from '@app/store/payment/cards'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk, RootState } from '@app/store/types'
import { QVLoading } from '@kit'

import { getFormattedDebts } from './DebtSelection/rows'
import { leaveFlow } from './exit'
import { getBill } from './methods'
import { decideInitialStep, getDownPaymentRange } from './position'
import { getSteps } from './steps'
import {
  type GoToStep,
  NEW_PAYMENT_PLAN,
  PAYMENT_PLAN_WORKFLOW_STEPS,
  type PlanFormValues,
  type PlanStep,
} from './types'

/**
 * Declaration merging adds this screen to the app's route params, which is what types ScreenProps
 * below. The flow may also be opened without params.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    PaymentPlanWorkflow: { confirmAction?: boolean } | undefined
  }
}

/**
 * One flag for all requests of the flow, a running payment included. It reaches the workflow frame
 * and the step on screen alike.
 */
const isLoading = (state: RootState) => {
  const { paymentPlan } = state
  return (
    paymentPlan.clientDebtInfoLoading ||
    paymentPlan.installmentOptionsLoading ||
    paymentPlan.currentPaymentPlanLoading ||
    paymentPlan.confirmPaymentPlanLoading ||
    paymentPlan.paymentPlanCouponLoading === true ||
    isPaying(state)
  )
}

/** Puts the flow on its first step, and tells which that is; a single debt needs no choice where the tenant lets it be skipped. */
const startFlow =
  (steps: readonly PlanStep[]): AppThunk<number> =>
  (dispatch, getState) => {
    const { clientDebtInfo, currentPaymentPlan } = getState().paymentPlan
    const { canSkipDebtSelection } = UtilityConfiguration.paymentPlan
    const { debts = [] } = clientDebtInfo
    const hasDownPayment = getDownPaymentRange(clientDebtInfo) !== undefined
    const isSingleDebt = debts.length === 1
    const first = decideInitialStep(currentPaymentPlan, {
      canSkipDebtSelection,
      hasDownPayment,
      isSingleDebt,
    })
    // Stores the selection that the skipped step would have made, in the same shape. The
    // installment options are requested right away only if there is no down payment to choose
    // first. An existing plan needs neither.
    if (currentPaymentPlan.payment_plan_id === undefined && canSkipDebtSelection && isSingleDebt) {
      const conceptDebtSelection = getFormattedDebts(debts).map(({ value }) => value)
      dispatch(planActions.setNewPaymentPlanData({ conceptDebtSelection }))
      if (!hasDownPayment) void dispatch(planActions.getInstallmentsByDebt(conceptDebtSelection))
    }
    // Positions count from 1: index 2 becomes step 3. An id that is not in the list gives 0, for
    // which there is no step, so the screen keeps showing its loader.
    const position = steps.findIndex(({ id }) => id === first) + 1
    dispatch(planActions.setPaymentPlanCurrentStep(position))
    return position
  }

/**
 * Builds the list of steps, which can change during the flow as the plan, the method or the
 * payment state changes.
 */
function useSteps(isPaid: boolean, method: string | undefined) {
  const plan = useAppSelector((state) => state.paymentPlan.currentPaymentPlan)
  const feasibility = useAppSelector((state) => state.paymentPlan.clientDebtInfo)
  // Fixed at the first draw. The plan gets its id or its confirmation during the flow, and a live
  // value would then change the steps under the customer's position.
  const [confirmsPlan] = useState(plan.payment_plan_id !== undefined && !plan.confirmed)
  return useMemo(
    () =>
      getSteps({
        confirmsPlan,
        debtDescription: feasibility.debt_description,
        downPaymentRange: getDownPaymentRange(feasibility),
        isPaid,
        method,
        plan,
      }),
    [confirmsPlan, feasibility, isPaid, method, plan],
  )
}

/**
 * Runs the flow. The store holds the position, and the step found there supplies the component,
 * the texts and the submit thunk. The main button submits the step's form by name; a plan form's
 * onSubmit leads to handleSubmit, whose thunk calls goToNextStep when its work is done. Cleaning
 * up hangs on the unmounting, so it happens whichever way the customer leaves.
 */
export function PaymentPlanWorkflow({ navigation, route }: ScreenProps<'PaymentPlanWorkflow'>) {
  const { confirmAction = false } = route.params ?? {}
  const dispatch = useAppDispatch()
  const [isPaid, setPaid] = useState(false)
  // Undefined until startFlow has run. The loader is drawn until then, so a position left in the
  // store by an earlier flow is not shown.
  const [firstStep, setFirstStep] = useState<number>()
  const method = useAppSelector((state) => state.paymentPlan.newPaymentPlanData?.payment_method ?? undefined)
  const steps = useSteps(isPaid, method)
  const plan = useAppSelector((state) => state.paymentPlan.currentPaymentPlan)
  const feasibility = useAppSelector((state) => state.paymentPlan.clientDebtInfo)
  // toSorted copies the list, as the store's own array must not be changed. Percentages 30, 10, 20
  // come out as 10, 20, 30.
  const initialPaymentOptions = useMemo(
    () =>
      (feasibility.initial_payment_options ?? []).toSorted(
        (one, other) => one.initial_payment_percentage - other.initial_payment_percentage,
      ),
    [feasibility],
  )
  const currentStep = useAppSelector((state) => state.paymentPlan.currentStep)
  const account = useAppSelector((state) => state.account.currentAccount)
  // The plan stays that of the account it was begun for, also when another one becomes current meanwhile.
  const [{ accountId, clientNumber }] = useState({
    accountId: account?.id,
    clientNumber: account?.client_number ?? '',
  })
  const loading = useAppSelector(isLoading)
  const isPlanInvalid = useAppSelector((state) => isInvalid(NEW_PAYMENT_PLAN)(state))
  // The payment form blocks the button only after a failed submit, so it can be pressed while
  // fields are still empty. The plan's form counts as soon as it is invalid.
  const isPaymentRefused = useAppSelector(
    (state) => isInvalid(PAYMENT_FLOW_FORM)(state) && hasSubmitFailed(PAYMENT_FLOW_FORM)(state),
  )
  const isArmed = useIsArmed(currentStep)
  const isOpen = useIsOpen()
  const step = steps[currentStep - 1]
  // A ref, because only the cleanup reads it and a change needs no redraw.
  const progress = useRef({ hasFinished: false, staysOnDashboard: false })
  // A plan that was there before is paid or confirmed under its own name: there may be others.
  const [openedId] = useState(plan.payment_plan_id)

  // Keeps the steps of the first draw. If the effect depended on the live list, each change of it
  // would start the flow over.
  const opening = useRef(steps)
  useEffect(() => {
    setFirstStep(dispatch(startFlow(opening.current)))
  }, [dispatch])

  useEffect(() => {
    // Before the start is set, the position may still be that of an earlier flow and could pass
    // for the last step.
    if (firstStep === undefined) return
    // Once finished stays finished, even after going back, whereas staysOnDashboard follows the
    // present step.
    progress.current.hasFinished ||= currentStep === steps.length
    progress.current.staysOnDashboard = step?.id === PAYMENT_PLAN_WORKFLOW_STEPS.outsidePayment
  }, [currentStep, firstStep, step, steps])

  // A screen may still be closing when the next flow has begun, whose data are not its own to empty.
  useEffect(() => {
    const isNewest = beginRequest('paymentPlan/workflow')
    // The cleanup keeps this very object, so the effect above must change its fields and not put a
    // new object into the ref.
    const { current } = progress
    return () => {
      if (isNewest()) dispatch(leaveFlow(current))
    }
  }, [dispatch])

  // Goes to the named step, or one further if there is no id or it is not in the list, but not
  // past the end. On step 3 of 5, no id gives 0 and so 3 + 1 = 4; on step 5, the minimum of 6 and
  // 5 keeps it there. The position is that of the draw which made the function, so a late call
  // from a thunk counts from the step that was submitted.
  const goToNextStep: GoToStep = (id) => {
    if (!isOpen.current) return
    // Moving on from a payment step marks the plan as paid, which useSteps hands to getSteps.
    if (step?.paymentStep) setPaid(true)
    const named = steps.findIndex((one) => one.id === id) + 1
    dispatch(planActions.setPaymentPlanCurrentStep(Math.min(named || currentStep + 1, steps.length)))
  }
  const goToPrevStep = () => {
    if (!isOpen.current || currentStep === 1) return
    // What the step being left has stored is removed, so it does not linger when the customer goes
    // back to choose differently.
    if (step?.cleanValue) dispatch(planActions.cleanNewPaymentPlanData(step.cleanValue))
    dispatch(planActions.setPaymentPlanCurrentStep(currentStep - 1))
  }
  const navigateBack = useCallback(() => {
    const { useAccountSelector } = UtilityConfiguration.paymentPlan
    navigateWithCleanStack({ navigation, routeName: ROUTES.PaymentPlan, params: { useAccountSelector } })
  }, [navigation])

  // Stands below the hooks, which must run on each draw.
  if (!step || firstStep === undefined) return <QVLoading loading style={{ flex: 1 }} />

  const { Component, finalStep = false, onSubmit, paymentStep = false } = step
  const form = paymentStep ? PAYMENT_FLOW_FORM : NEW_PAYMENT_PLAN
  const amount = plan.initial_payment_amount ?? 0
  // Receives the form's values and dispatches the step's thunk; a step without onSubmit does
  // nothing. isOpen is passed as a function so that the thunk reads the ref after its requests,
  // not the value at the time of the press.
  const handleSubmit = (values: object = {}) => {
    if (!onSubmit) return
    const context = { accountId, clientNumber, goToNextStep, isOpen: () => isOpen.current, navigation }
    void dispatch(onSubmit(values as PlanFormValues, context))
  }
  const handleNext = () => {
    // What failed before must not stand beside what comes now.
    dispatch(snackbar.hide())
    // Only triggers the form of that name. redux-form validates first, so an invalid plan form
    // does not get as far as handleSubmit.
    dispatch(submit(form))
  }
  // With confirmAction an invalid plan form leaves the button enabled, and pressing it runs the
  // validation.
  const isRefused = paymentStep ? isPaymentRefused : isPlanInvalid && !confirmAction
  // Steps before the one on which an existing plan was opened know nothing of it.
  const isFirst = currentStep <= firstStep
  // A step can keep its title while loading; its subtitle is hidden regardless.
  const showsTexts = !loading || step.showTitleAlways

  return (
    <QVErrorBoundary>
      <Workflow
        version="V1"
        topSafeAreaDisabled
        topbar={{
          title: openedId ? t('PaymentPlan:paymentPlanN', { id: openedId }) : t('App:PaymentPlanWorkflow'),
          // Leaves the whole flow, unlike goToPrevStep, and the unmounting then runs the cleanup.
          goBack: () => navigation.goBack(),
        }}
        tagline={
          step.hideHeader ? undefined : t('AccountAssociation:workflowStep', { stepNumber: currentStep })
        }
        title={showsTexts && step.title}
        subtitle={!loading && step.subtitle}
        currentStep={currentStep}
        stepsCount={steps.length}
        nextLabel={step.nextLabel}
        confirmationStep={step.confirmationStep}
        finalStep={finalStep}
        hiddenPrev={step.hidePreviousButton || isFirst}
        disabled={isRefused || !isArmed}
        loading={loading}
        handleGoToNextStep={handleNext}
        goToPrevStep={goToPrevStep}
        scrollAreaStyle={{ flex: 1 }}
        withoutScroll={step.isPage}
        Component={
          <Component
            key={step.id}
            accountId={accountId}
            amount={amount}
            clientNumber={clientNumber}
            debts={paymentStep ? [getBill(method, plan, clientNumber)] : undefined}
            goToNextStep={goToNextStep}
            goToPrevStep={goToPrevStep}
            initialPaymentOptions={initialPaymentOptions}
            loading={loading}
            maxDownPayment={feasibility.max_initial_payment_percentage}
            minDownPayment={feasibility.min_initial_payment_percentage}
            navigateBack={navigateBack}
            onSubmit={handleSubmit}
          />
        }
      />
    </QVErrorBoundary>
  )
}
