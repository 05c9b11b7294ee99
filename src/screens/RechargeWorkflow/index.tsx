/** Buying energy for a prepaid meter with a card. */
import { readAmount, writeLimits } from '@app/components/payments/typedAmount'
import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useEffect } from 'react'
import { View } from 'react-native'
import { destroy, hasSubmitFailed, initialize, isInvalid, submit } from 'redux-form'

import { asLabel, formatMoney } from '@app/components/formatting'
import { canPayRecharges, keepsCards } from '@app/components/payments/cardMethods'
import { CreditCardPayment } from '@app/components/payments/CreditCardPayment'
import { getCardToPay } from '@app/components/payments/steps/form'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { PaymentSummary } from '@app/components/payments/steps/PaymentSummary'
import { RememberedCards } from '@app/components/payments/steps/RememberedCards'
import { SecurityCode } from '@app/components/payments/steps/SecurityCode'
import { SuccessTitle } from '@app/components/payments/steps/SuccessTitle'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { PAYMENT_ORIGIN_RECHARGE_WORKFLOW } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { RECHARGE_FORM, selectRechargeForm } from './form'
import { RechargeAmount } from './RechargeAmount'
import { RechargeInstruction } from './RechargeInstruction'
import { sendRecharge } from './sendRecharge'
import { useRechargeSteps } from './useRechargeSteps'

/**
 * The title and the flags feed the frame around the step, and draw its content. As draw is a
 * function, only the current step's content gets built.
 */
type Step = {
  id: string
  title: string | ReactElement
  subtitle?: string
  nextLabel?: string
  confirmationStep?: boolean
  finalStep?: boolean
  hiddenPrev?: boolean
  draw: () => ReactElement
}

/** A recharge starts empty, and leaves nothing behind: no code, no error, no card. */
function useFreshRecharge() {
  const dispatch = useAppDispatch()

  // Runs once per mount, as dispatch does not change. Together with the key set in
  // RechargeWorkflow, that means once per account.
  useEffect(() => {
    // A screen may still be closing when the next recharge has begun.
    const isNewest = beginRequest('payment/recharge')
    // Begins with no values, so an amount or card typed earlier cannot reappear.
    dispatch(initialize(RECHARGE_FORM, {}))
    dispatch(paymentActions.clearCurrentPaymentErrors())
    dispatch(paymentActions.clearCurrentPaymentFlow())
    return () => {
      // If another recharge has begun meanwhile, the form and payment state already belong to it,
      // and cleaning up would wipe what the customer is typing there.
      if (!isNewest()) return
      dispatch(destroy(RECHARGE_FORM))
      dispatch(paymentActions.clearCurrentPaymentFlow())
    }
  }, [dispatch])
}

/**
 * Holds the whole purchase in one mounted component. The next button does not advance by itself:
 * it submits the redux form, the step on screen validates, and that step's onSubmit decides
 * whether to go on, pay or refuse. All steps share one form, so values entered early are still
 * there at the summary.
 */
function Recharge() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const values = useAppSelector(selectRechargeForm)
  const card = getCardToPay(values)
  // Set only when the chosen card is a remembered one. It decides below whether the third step
  // asks for a security code or for a new card.
  const storedCard = card?.rememberedCard
  const amount = readAmount(values.amount)
  const configuration = useAppSelector((state) => state.utility.configuration)
  const successTitle = useAppSelector((state) => state.payment.title)
  // While any of these requests runs, the frame shows its loading state and the titles are
  // withheld.
  const loading = useAppSelector(
    ({ payment }) =>
      payment.paymentTokenLoading || payment.prepaidRechargeLoading || payment.tokenizedCardsLoading === true,
  )
  // Both conditions are needed. An untouched form is already invalid, but the button must stay
  // enabled for the first attempt to reveal the errors. Once the customer corrects the field the
  // form is valid and the button works again.
  const isRefused = useAppSelector(
    (state) => isInvalid(RECHARGE_FORM)(state) && hasSubmitFailed(RECHARGE_FORM)(state),
  )
  // isOpen is a ref, not a value: its current content has to be read at the moment it matters.
  const { current, goToNextStep, goToPrevStep, isOpen } = useRechargeSteps()
  // The next button stays disabled while this is false for the current step.
  const isArmed = useIsArmed(current)
  useFreshRecharge()

  const { payment, recharge } = UtilityConfiguration
  const withCards = payment.parameters.canRememberCards.enabled
  // Recharges are charged through the card gateway alone; others have no form for a new card.
  const withNewCard = keepsCards(PAYMENT_ORIGIN_RECHARGE_WORKFLOW)
  const withInstruction = recharge.parameters.instructionRechargeStep.enabled

  // Takes the place of advancing when canPayRecharges says no, so the customer stays on the amount
  // and learns why.
  const refuse = () => dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
  // Openness is passed as a function so that sendRecharge can ask when the answer arrives. A
  // boolean would be frozen at the time of the press, when the workflow is open by definition.
  // Success alone moves to the next step.
  const pay = () =>
    void dispatch(sendRecharge({ isOpen: () => isOpen.current === true, onSuccess: () => goToNextStep() }))
  // Reports the completed recharge and moves on without waiting for the report, so slow tracking
  // cannot hold the customer back. It is tied to leaving the instruction, so it does not run for
  // tenants without that step.
  const finishInstruction = () => {
    void eventMultitracking(analyticsEvents.RECARGA_COMPLETADA, {
      [MIXPANEL]: { 'Payment Method': card?.payment_method },
    })
    goToNextStep()
  }

  // Shared by the summary before paying and the one after it, so both show the same amount and
  // card.
  const summary = {
    amount,
    card,
    form: RECHARGE_FORM,
    isRecharge: true,
    // Cleans the stack, so going back from the dashboard cannot land in this recharge again.
    navigateBack: () => goToDashboardWithCleanStack(navigation),
  }
  // Rebuilt on each render from the switches and the chosen card. With remembered cards and the
  // instruction enabled there are six steps, with neither there are four. The third slot swaps
  // between code and new card instead of adding a step, so choosing a card shifts no later index.
  const steps: (Step | false)[] = [
    {
      id: 'amount',
      title: t('RechargeWorkflow:stepOneTitle'),
      subtitle: t(
        'PrepaidPayment:chargeAmount',
        writeLimits(configuration.prepaid_recharge_minimum, configuration.prepaid_recharge_maximum),
      ),
      // Without a card to pay with there is no use in going on.
      draw: () => <RechargeAmount onSubmit={canPayRecharges() ? () => goToNextStep() : refuse} />,
    },
    withCards && {
      id: 'cards',
      title: t('PaymentWorkflow:rememberedCardsTitle'),
      subtitle: t('PaymentWorkflow:rememberedCardsSubtitle'),
      // Skipping means paying with a new card. It advances with saveStepInHistory off, so this
      // step is not recorded as one to return to. Where no new card can be entered, skipping leads
      // back to the amount.
      draw: () => (
        <RememberedCards
          form={RECHARGE_FORM}
          chosen={storedCard}
          withNewCard={withNewCard}
          onSkip={withNewCard ? () => goToNextStep({ saveStepInHistory: false }) : goToPrevStep}
          onSubmit={() => goToNextStep()}
        />
      ),
    },
    storedCard || !withNewCard
      ? {
          id: 'code',
          title: t('PaymentWorkflow:titleStep4'),
          // Without a stored card there is nothing to ask for, yet the slot is kept with an empty
          // view so that the number of steps stays the same.
          draw: () =>
            storedCard ? (
              <SecurityCode
                amount={amount}
                card={storedCard}
                form={RECHARGE_FORM}
                onSubmit={() => goToNextStep()}
              />
            ) : (
              <View />
            ),
        }
      : {
          id: 'newCard',
          title: t('RechargeWorkflow:stepTwoTitle'),
          subtitle: t('RechargeWorkflow:stepTwoSubtitle'),
          // Reached only when no remembered card is chosen and the gateway has a form for a new
          // one.
          draw: () => (
            <CreditCardPayment
              amount={amount}
              form={RECHARGE_FORM}
              originFlow={PAYMENT_ORIGIN_RECHARGE_WORKFLOW}
              onSubmit={() => goToNextStep()}
            />
          ),
        },
    {
      id: 'summary',
      title: t('RechargeWorkflow:stepThreeTitle'),
      nextLabel: `${t('PrepaidPayment:charge')} ${asLabel(formatMoney(amount))}`,
      confirmationStep: true,
      hiddenPrev: withInstruction,
      // The only step whose submission charges the card.
      draw: () => <PaymentSummary {...summary} onSubmit={pay} />,
    },
    withInstruction && {
      id: 'instruction',
      title: t('RechargeWorkflow:stepInstructionTitle'),
      // The recharge is paid: the way back would buy a second one.
      hiddenPrev: true,
      // Moves to the success step through finishInstruction, which also sends the tracking event.
      draw: () => <RechargeInstruction onSubmit={finishInstruction} />,
    },
    {
      id: 'success',
      title: <SuccessTitle title={successTitle || t('RechargeWorkflow:stepFourTitle')} />,
      finalStep: true,
      // Same data as the earlier summary, marked as paid. Submitting does nothing here because the
      // purchase is over, and leaving goes through navigateBack.
      draw: () => <PaymentSummary {...summary} isSuccessfulPaymentStep onSubmit={() => {}} />,
    },
  ]
  // The disabled steps go before indexing, so current counts only the steps that the customer can
  // see.
  const activeSteps = steps.filter((step) => step !== false)
  // Read without a check, so current must stay below the number of active steps.
  const step = activeSteps[current]

  return (
    <QVErrorBoundary>
      <Workflow
        version="V1"
        topSafeAreaDisabled
        topbar={{ title: t('App:RechargeWorkflow'), goBack: () => navigation.goBack() }}
        tagline={
          step.finalStep ? undefined : t('AccountAssociation:workflowStep', { stepNumber: current + 1 })
        }
        title={!loading && step.title}
        subtitle={!loading && step.subtitle}
        currentStep={current + 1}
        stepsCount={activeSteps.length}
        nextLabel={step.nextLabel}
        confirmationStep={step.confirmationStep}
        finalStep={step.finalStep}
        hiddenPrev={step.hiddenPrev}
        disabled={isRefused || !isArmed}
        loading={loading}
        goToPrevStep={goToPrevStep}
        handleGoToNextStep={() => dispatch(submit(RECHARGE_FORM))}
        Component={<View key={step.id}>{step.draw()}</View>}
      />
    </QVErrorBoundary>
  )
}

/** With another account the recharge starts anew: nobody may charge a meter that they didn't choose. */
export function RechargeWorkflow() {
  // Selects only the id, so other changes to the account neither render this again nor restart the
  // recharge.
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  // A new key makes React discard the old component and mount another. The step goes back to the
  // first, and the old cleanup runs before the new form is initialized.
  return <Recharge key={accountId} />
}
