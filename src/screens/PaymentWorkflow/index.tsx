/** Paying the current account's debts, step by step. */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { destroy, initialize, isInvalid, hasSubmitFailed, submit } from 'redux-form'

import { useFlowIds } from '@app/components/auth/useFlowIds'
import { calculateSelectedBalance } from '@app/components/debts/selection'
import { formatMoney } from '@app/components/formatting'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import {
  DEBTS,
  PAYMENT_FLOW_FORM,
  PAYMENT_SELECTION_FIELD,
  type PaymentFormValues,
  selectFormValue,
} from './form'
import { getSteps, type StepMove } from './steps'

/** A second tap on "next" belongs to the step that is gone. */
const DOUBLE_PRESS_TIME = 400

type Visited = { step: number; label: number }

/** The steps as they are at this moment: a choice made a moment ago may just have changed them. */
const readSteps = (): AppThunk<ReturnType<typeof getSteps>> => (_dispatch, getState) =>
  getSteps(selectFormValue(getState(), PAYMENT_SELECTION_FIELD))

function useSteps() {
  const dispatch = useAppDispatch()
  const currentStep = useAppSelector((state) => state.payment.paymentFlowData.currentStep ?? 1)
  const method = useAppSelector(
    (state) => selectFormValue(state, PAYMENT_SELECTION_FIELD) as string | undefined,
  )
  const [label, setLabel] = useState(currentStep)
  const [history, setHistory] = useState<Visited[]>([])
  const isOpen = useRef(true)

  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const goToNextStep = useCallback(
    ({ updateTitleStepNumber = true, saveStepInHistory = true }: StepMove = {}) => {
      // An answer that comes after the screen has closed must not move a newer payment.
      if (!isOpen.current) return
      if (!dispatch(readSteps())[currentStep]) {
        dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
        return
      }
      if (updateTitleStepNumber) setLabel(label + 1)
      if (saveStepInHistory) {
        setHistory((visited) => [
          ...visited.filter(({ step }) => step !== currentStep),
          { step: currentStep, label },
        ])
      }
      dispatch(paymentActions.paymentFlowStepChange(currentStep + 1))
    },
    [currentStep, dispatch, label],
  )

  const goToPrevStep = useCallback(() => {
    const last = history.at(-1)
    if (!last) return
    setHistory(history.slice(0, -1))
    setLabel(last.label)
    dispatch(paymentActions.paymentFlowStepChange(last.step))
  }, [dispatch, history])

  const steps = useMemo(() => getSteps(method), [method])
  return { currentStep, goToNextStep, goToPrevStep, label, steps }
}

/** Empties what the payment held when the customer leaves it, a card's data among it. */
const leavePayment = (): AppThunk => (dispatch) => {
  dispatch(paymentActions.clearCurrentPaymentFlow())
  dispatch(paymentActions.clearInterbankingVoucher())
  dispatch(destroy(PAYMENT_FLOW_FORM))
  dispatch(paymentActions.cleanPaymentIdentifier())
}

export function PaymentWorkflow() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const ids = useFlowIds()
  const { currentStep, goToNextStep, goToPrevStep, label, steps } = useSteps()
  const paymentFlowData = useAppSelector((state) => state.payment.paymentFlowData)
  const canPay = useAppSelector((state) => state.account.currentAccount?.can_manage_payments !== false)
  const loading = useAppSelector(
    ({ account, payment }) =>
      account.loadingAccountDebts ||
      payment.paymentRequestLoading ||
      payment.paymentTokenLoading ||
      payment.interbankingVoucherLoading ||
      payment.tokenizedCardsLoading === true,
  )
  const isRefused = useAppSelector(
    (state) => isInvalid(PAYMENT_FLOW_FORM)(state) && hasSubmitFailed(PAYMENT_FLOW_FORM)(state),
  )
  const total = useAppSelector((state) =>
    calculateSelectedBalance(selectFormValue(state, DEBTS) as Debt[] | undefined),
  )
  const steppedAt = useRef(0)

  useEffect(() => {
    dispatch(initialize(PAYMENT_FLOW_FORM, {}))
    return () => {
      dispatch(leavePayment())
    }
  }, [dispatch])

  useEffect(() => {
    if (canPay) return
    dispatch(snackbar.displayError(t('App:profileRecoveryError')))
    if (navigation.canGoBack()) navigation.goBack()
  }, [canPay, dispatch, navigation])

  useEffect(() => {
    steppedAt.current = Date.now()
  }, [currentStep])

  const step = steps[currentStep - 1]
  if (!step) return null
  const { Component, finalStep = false, onSubmit, subtitle, title } = step

  const handleSubmit = (values: PaymentFormValues) => {
    if (onSubmit) dispatch(onSubmit(values, { ids, goToNextStep, paymentFlowData }))
  }
  const handleNext = () => {
    if (Date.now() - steppedAt.current > DOUBLE_PRESS_TIME) dispatch(submit(PAYMENT_FLOW_FORM))
  }

  return (
    <QVErrorBoundary>
      <Workflow
        version="V1"
        topSafeAreaDisabled
        topbar={{ title: t('App:PaymentWorkflow'), goBack: () => navigation.goBack() }}
        tagline={t('AccountAssociation:workflowStep', { stepNumber: label })}
        title={!loading && title}
        subtitle={!loading && subtitle}
        currentStep={currentStep}
        stepsCount={Math.max(steps.length, currentStep)}
        nextLabel={
          step.id === 'debts' && total > 0 ? `${t('AdvanceDeposit:pay')} ${formatMoney(total)}` : undefined
        }
        finalStep={finalStep}
        disabled={isRefused}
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
            navigation={navigation}
            paymentFlowData={paymentFlowData}
          />
        }
      />
    </QVErrorBoundary>
  )
}
