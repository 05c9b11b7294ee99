/** Paying the current account's debts, step by step. */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import { destroy, getFormValues, hasSubmitFailed, initialize, isInvalid, submit } from 'redux-form'

import { useFlowIds } from '@app/components/auth/useFlowIds'
import { calculateSelectedBalance } from '@app/components/debts/selection'
import { formatMoney } from '@app/components/formatting'
import { balancesSelector } from '@app/components/payments/balances/options'
import { getCardToPay } from '@app/components/payments/steps/form'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { trackPaymentFlowFinished } from '@app/components/payments/trackers'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk, RootState } from '@app/store/types'

import { PAYMENT_FLOW_FORM, PAYMENT_SELECTION_FIELD, type PaymentFormValues, selectFormValue } from './form'
import { describeSelection, isOpenItem } from './selection'
import { getMostSteps, leadsToGateway } from './steps'
import type { PaymentStep, StepMove } from './types'
import { useSteps } from './useSteps'

/** Empties what the payment held when the customer leaves it, a card's data among it. */
const leavePayment = (): AppThunk => (dispatch, getState) => {
  // State is read before the clearing dispatches, so the check below sees payment.message as the
  // customer left it. The account request isn't awaited; the clearing goes on at once.
  const { account, payment } = getState()
  // What a card paid must be gone from the account when the customer is back there, also where no answer told of it.
  if (payment.message && account.currentAccount) {
    void dispatch(accountActions.getCurrentAccount(account.currentAccount.id, { afterPayment: true }))
  }
  dispatch(paymentActions.clearCurrentPaymentFlow())
  dispatch(paymentActions.clearInterbankingVoucher())
  dispatch(destroy(PAYMENT_FLOW_FORM))
  dispatch(paymentActions.cleanPaymentIdentifier())
}

const { onlyInformative } = UtilityConfiguration.paymentWorkflow.parameters
/** Nothing can be paid here: the page only tells what is owed. */
const isInformative = onlyInformative.enabled && onlyInformative.parameters.informativeView.enabled

/**
 * While one of these steps is shown, the amount is still being chosen and is read from the form;
 * on the other steps it comes from paymentFlowData.
 */
const choosesAmount = ({ id }: PaymentStep) => id === 'debts' || id === 'balance'

/**
 * The form has no values before it is initialized, hence the empty default. With no balance chosen
 * the result is 0, which keeps an amount off the button.
 */
const getChosenAmount = ({ balanceToPay, debts }: PaymentFormValues = {}): number =>
  isOpenItem() ? calculateSelectedBalance(debts) : (balanceToPay?.amount ?? 0)

/**
 * A list that hasn't arrived gives undefined, not 0, so "not loaded yet" never counts as "owes
 * nothing".
 */
const owesNothing = (state: RootState): boolean =>
  (isOpenItem() ? state.account.accountDebts : balancesSelector(state))?.length === 0

/**
 * Without a list of balances this is false as well, which is why the page hides its button on this
 * account only when nothing is loading.
 */
const hasPayableBalance = (state: RootState): boolean =>
  balancesSelector(state)?.some(({ is_payable }) => is_payable) === true

/** The button says what it is about to do as soon as it pays, at the latest on a gateway's page that follows it. */
function getNextLabel(step: PaymentStep, amount: number): string | undefined {
  // The order decides: a voucher step leads back whatever else it sets, and a step's own label
  // wins over the amount. Choosing debts of 1500 right before a gateway gives the pay text with
  // 1500 formatted; with 0 chosen there is no label.
  if (step.voucherDetailStep) return t('PaymentWorkflow:back')
  if (step.nextLabel) return step.nextLabel
  const pays = step.confirmPaymentStep || (choosesAmount(step) && leadsToGateway())
  return pays && amount > 0 ? `${t('AdvanceDeposit:pay')} ${formatMoney(amount)}` : undefined
}

/**
 * The form starts empty on mount, and leaving the screen runs leavePayment, unless a later payment
 * has begun in the meantime.
 */
function usePaymentOfScreen() {
  const dispatch = useAppDispatch()

  useEffect(() => {
    // A screen may still be closing when the next payment has begun, whose data are not its own to empty.
    const isNewest = beginRequest('payment/workflow')
    dispatch(initialize(PAYMENT_FLOW_FORM, {}))
    return () => {
      if (isNewest()) dispatch(leavePayment())
    }
  }, [dispatch])
}

/** A payment belongs to one account: with another one it starts anew, unless a gateway has it already. */
function usePaymentOfAccount(isHandedOver: boolean, forgetWay: () => void) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  const paidId = useAppSelector((state) => state.payment.paymentFlowData.accountId)

  useEffect(() => {
    // Nothing happens until an account is known, nor once the flow carries that account's id,
    // which keeps the effect from starting the payment over again. If the flow belongs to account
    // 7 and the current one becomes 9, the form is emptied, the flow restarts at step 1 for 9 and
    // the way taken so far is forgotten.
    if (accountId === undefined || accountId === paidId || isHandedOver) return
    dispatch(initialize(PAYMENT_FLOW_FORM, {}))
    dispatch(paymentActions.paymentInit({ currentStep: 1, accountId, clientNumber }))
    forgetWay()
  }, [accountId, clientNumber, dispatch, forgetWay, isHandedOver, paidId])
}

function usePermission(navigation: AppNavigation) {
  const dispatch = useAppDispatch()
  // Only an explicit false turns the customer away. An account that is still missing, or one
  // without the flag, counts as allowed, so the screen doesn't close while the account loads.
  const canPay = useAppSelector((state) => state.account.currentAccount?.can_manage_payments !== false)

  useEffect(() => {
    if (canPay) return
    if (navigation.canGoBack()) navigation.goBack()
    dispatch(snackbar.displayError(t('App:profileRecoveryError')))
  }, [canPay, dispatch, navigation])
}

export function PaymentWorkflow() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const ids = useFlowIds()
  const { currentStep, forgetWay, goToNextStep, goToPrevStep, isOpen, label, steps } = useSteps()
  // currentStep counts from 1, the array from 0. The step can be undefined, so everything up to
  // the early return below has to cope with that.
  const step = steps[currentStep - 1]
  const paymentFlowData = useAppSelector((state) => state.payment.paymentFlowData)
  const method: string | undefined = useAppSelector((state) =>
    selectFormValue(state, PAYMENT_SELECTION_FIELD),
  )
  const values = useAppSelector((state) => getFormValues(PAYMENT_FLOW_FORM)(state)) as
    | PaymentFormValues
    | undefined
  // Memoized on the form's values, so the card is worked out again only when they change, not on
  // each render.
  const card = useMemo(() => getCardToPay(values ?? {}), [values])
  const isFirst = step !== undefined && choosesAmount(step)
  // The selector stands on the left on purpose: behind the && its hook would be skipped on later
  // steps, and React needs the same hooks in the same order on every render.
  const isEmpty = useAppSelector(owesNothing) && isFirst
  const canPayBalance = useAppSelector(hasPayableBalance)
  // Loading balances count only on the balance step; the other requests hold up whichever step is
  // shown.
  const loading = useAppSelector(
    ({ account, payment }) =>
      account.loadingAccountDebts ||
      (step?.id === 'balance' && account.balanceLoading) ||
      payment.paymentRequestLoading ||
      payment.paymentTokenLoading ||
      payment.prepaidRechargeLoading ||
      payment.firstDataPaymentLoading === true ||
      payment.interbankingVoucherLoading ||
      payment.tokenizedCardsLoading === true,
  )
  // Being invalid isn't enough to disable the button: a submit must have failed too. An untouched
  // form therefore leaves the button usable, and it is blocked only until the values become valid.
  const isRefused = useAppSelector(
    (state) => isInvalid(PAYMENT_FLOW_FORM)(state) && hasSubmitFailed(PAYMENT_FLOW_FORM)(state),
  )
  const isArmed = useIsArmed(currentStep)
  usePaymentOfScreen()
  // On a final step a change of account no longer resets the payment, since that step has handed
  // it over.
  usePaymentOfAccount(step?.finalStep === true, forgetWay)
  usePermission(navigation)

  // This return has to stay below all the hooks, or their number would differ between renders.
  if (!step) return null
  const { Component, confirmPaymentStep, finalStep = false, onSubmit, successfulPaymentStep } = step

  const trackFinished = () => {
    if (finalStep || confirmPaymentStep) {
      trackPaymentFlowFinished({ ...describeSelection(paymentFlowData), method }, ids)
    }
  }
  const advance = (move?: StepMove) => {
    trackFinished()
    goToNextStep(move)
  }
  // Runs when the step's form submits. Values come from the form, while the rest of the context is
  // taken from this render. isOpen is passed as a function because onSubmit may go on after a
  // request, and must then learn whether the flow is open now, not whether it was at the time of
  // submitting.
  const handleSubmit = (values: PaymentFormValues) => {
    if (!onSubmit) return
    const context = { goToPrevStep, ids, isOpen: () => isOpen.current, navigation, paymentFlowData, steps }
    void dispatch(onSubmit(values, { ...context, goToNextStep: advance }))
  }
  // The button doesn't call handleSubmit itself: it asks redux-form to submit the form by name. A
  // voucher step has nothing left to submit and leaves the screen instead.
  const handleNext = () => {
    trackFinished()
    if (step.voucherDetailStep) navigation.goBack()
    else dispatch(submit(PAYMENT_FLOW_FORM))
  }

  const isLast = finalStep || successfulPaymentStep === true
  // The step's id is the key, so moving to another step mounts a fresh Component instead of
  // reusing the state of the previous one. The choosing steps and the method step show
  // getMostSteps() as the count, later ones the length of the actual steps. The titles and the
  // hiding of the button for lack of anything payable wait for loading to end, so an unfinished
  // request isn't shown as an empty account.
  return (
    <QVErrorBoundary>
      <Workflow
        version="V1"
        topSafeAreaDisabled
        topbar={{ title: t('App:PaymentWorkflow'), goBack: () => navigation.goBack() }}
        tagline={isInformative ? undefined : t('AccountAssociation:workflowStep', { stepNumber: label })}
        title={!loading && !isEmpty && step.title}
        subtitle={!loading && !isEmpty && step.subtitle}
        currentStep={currentStep}
        stepsCount={
          isInformative ? undefined : isFirst || step.id === 'method' ? getMostSteps() : steps.length
        }
        nextLabel={getNextLabel(step, isFirst ? getChosenAmount(values) : (paymentFlowData.amount ?? 0))}
        confirmationStep={confirmPaymentStep}
        finalStep={isLast}
        hiddenPrev={isInformative}
        hiddenNext={isInformative || (!loading && (isEmpty || (step.id === 'balance' && !canPayBalance)))}
        disabled={isRefused || !isArmed}
        loading={loading}
        handleGoToNextStep={handleNext}
        goToPrevStep={goToPrevStep}
        scrollAreaStyle={{ flex: 1 }}
        withoutScroll={finalStep}
        Component={
          <Component
            key={step.id}
            onSubmit={handleSubmit}
            currentStep={currentStep}
            goToNextStep={goToNextStep}
            goToPrevStep={goToPrevStep}
            navigateBack={() => navigation.goBack()}
            navigation={navigation}
            paymentFlowData={paymentFlowData}
            card={card}
          />
        }
      />
    </QVErrorBoundary>
  )
}
