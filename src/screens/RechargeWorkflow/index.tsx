/** Buying energy for a prepaid meter with a card. */
import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useCallback, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { destroy, formValueSelector, hasSubmitFailed, initialize, isInvalid, submit } from 'redux-form'

import { isStoredCard, REMEMBERED_CARD, SECURITY_CODE_FIELD } from '@app/components/payments/steps/form'
import { PaymentSummary } from '@app/components/payments/steps/PaymentSummary'
import { RememberedCards } from '@app/components/payments/steps/RememberedCards'
import { SecurityCode } from '@app/components/payments/steps/SecurityCode'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { UtilityConfiguration } from '@app/config'
import { PREPAID_RECHARGE } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import type { StoredCard } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk, RootState } from '@app/store/types'

import { readAmount, RECHARGE_AMOUNT_FIELD, RECHARGE_FORM } from './amount'
import { RechargeAmount } from './RechargeAmount'
import { RechargeInstruction } from './RechargeInstruction'

const selectValue = formValueSelector(RECHARGE_FORM)

const selectCard = (state: RootState): StoredCard | undefined => {
  const card: unknown = selectValue(state, REMEMBERED_CARD)
  return isStoredCard(card) ? card : undefined
}

type Step = {
  id: string
  title: string | ReactElement
  subtitle?: string
  confirmationStep?: boolean
  finalStep?: boolean
  hiddenPrev?: boolean
  draw: () => ReactElement
}

/** Sends the recharge with the card that is chosen now, and with nothing of a card that was chosen before. */
const sendRecharge =
  (onSuccess: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState()
    const { currentAccount } = state.account
    const card = selectCard(state)
    if (!card || !currentAccount) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
      return
    }
    await dispatch(
      paymentActions.processPrepaidRecharge(
        {
          amount: readAmount(selectValue(state, RECHARGE_AMOUNT_FIELD)),
          rememberedCard: card,
          securityCode: selectValue(state, SECURITY_CODE_FIELD),
          payment_method: card.payment_method,
          accountId: currentAccount.id,
          clientNumber: currentAccount.client_number,
          meterPrepaidNumber: currentAccount.meter_prepaid_number ?? undefined,
          concept: PREPAID_RECHARGE,
          email: state.auth.currentUser?.email,
        },
        { currentAccount, onSuccess },
      ),
    )
  }

export function RechargeWorkflow() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const card = useAppSelector(selectCard)
  const amount = useAppSelector((state) => readAmount(selectValue(state, RECHARGE_AMOUNT_FIELD)))
  const configuration = useAppSelector((state) => state.utility.configuration)
  const successTitle = useAppSelector((state) => state.payment.title)
  const loading = useAppSelector(
    ({ payment }) =>
      payment.paymentTokenLoading || payment.prepaidRechargeLoading || payment.tokenizedCardsLoading === true,
  )
  const isRefused = useAppSelector(
    (state) => isInvalid(RECHARGE_FORM)(state) && hasSubmitFailed(RECHARGE_FORM)(state),
  )
  const [current, setCurrent] = useState(0)
  const [history, setHistory] = useState<number[]>([])
  const isOpen = useRef(true)

  useEffect(() => {
    isOpen.current = true
    // A code or an error of an earlier recharge must not show in this one.
    dispatch(initialize(RECHARGE_FORM, {}))
    dispatch(paymentActions.clearCurrentPaymentErrors())
    dispatch(paymentActions.clearCurrentPaymentFlow())
    return () => {
      isOpen.current = false
      dispatch(destroy(RECHARGE_FORM))
      dispatch(paymentActions.clearCurrentPaymentFlow())
    }
  }, [dispatch])

  const goToNextStep = useCallback(
    (saveStepInHistory = true) => {
      if (!isOpen.current) return
      if (saveStepInHistory) setHistory((visited) => [...visited.filter((step) => step !== current), current])
      setCurrent(current + 1)
    },
    [current],
  )
  const goToPrevStep = () => {
    setCurrent(history.at(-1) ?? current)
    setHistory(history.slice(0, -1))
  }
  const goOn = () => goToNextStep()
  const navigateBack = () => goToDashboardWithCleanStack(navigation)
  const withoutCard = useCallback(() => {
    dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
    setCurrent(0)
  }, [dispatch])

  const withInstruction = UtilityConfiguration.recharge.parameters.instructionRechargeStep.enabled
  const summary = { amount, form: RECHARGE_FORM, isRecharge: true, navigateBack, rememberedCard: card }
  const steps: Step[] = [
    {
      id: 'amount',
      title: t('RechargeWorkflow:stepOneTitle'),
      subtitle: t('PrepaidPayment:chargeAmount', {
        minAmount: configuration.prepaid_recharge_minimum,
        maxAmount: configuration.prepaid_recharge_maximum,
      }),
      draw: () => <RechargeAmount onSubmit={goOn} />,
    },
    {
      id: 'cards',
      title: t('PaymentWorkflow:rememberedCardsTitle'),
      draw: () => (
        <RememberedCards
          form={RECHARGE_FORM}
          chosen={card}
          withNewCard={false}
          onSkip={withoutCard}
          onSubmit={goOn}
        />
      ),
    },
    ...(card
      ? [
          {
            id: 'code',
            title: t('PaymentWorkflow:titleStep4'),
            draw: () => <SecurityCode amount={amount} card={card} form={RECHARGE_FORM} onSubmit={goOn} />,
          },
        ]
      : []),
    {
      id: 'summary',
      title: t('RechargeWorkflow:stepThreeTitle'),
      confirmationStep: true,
      hiddenPrev: withInstruction,
      draw: () => <PaymentSummary {...summary} onSubmit={() => dispatch(sendRecharge(goOn))} />,
    },
    ...(withInstruction
      ? [
          {
            id: 'instruction',
            title: t('RechargeWorkflow:stepInstructionTitle'),
            // The recharge is paid: the way back would buy a second one.
            hiddenPrev: true,
            draw: () => (
              <RechargeInstruction
                onSubmit={() => {
                  void eventMultitracking(analyticsEvents.RECARGA_COMPLETADA, {
                    MIXPANEL: { 'Payment Method': card?.payment_method },
                  })
                  goToNextStep()
                }}
              />
            ),
          },
        ]
      : []),
    {
      id: 'success',
      title: <WorkflowFinalStepTitle title={successTitle || t('RechargeWorkflow:stepFourTitle')} />,
      finalStep: true,
      draw: () => <PaymentSummary {...summary} isSuccessfulPaymentStep onSubmit={() => {}} />,
    },
  ]

  const step = steps[Math.min(current, steps.length - 1)]
  return (
    <QVErrorBoundary>
      <Workflow
        version="V1"
        topSafeAreaDisabled
        title={!loading && step.title}
        subtitle={!loading && step.subtitle}
        currentStep={current + 1}
        stepsCount={steps.length}
        confirmationStep={step.confirmationStep}
        finalStep={step.finalStep}
        hiddenPrev={step.hiddenPrev}
        disabled={isRefused}
        loading={loading}
        goToPrevStep={goToPrevStep}
        handleGoToNextStep={() => dispatch(submit(RECHARGE_FORM))}
        Component={<View key={step.id}>{step.draw()}</View>}
      />
    </QVErrorBoundary>
  )
}
