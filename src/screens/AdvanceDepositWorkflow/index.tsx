/** Paying into an account ahead of any bill. */
import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useEffect, useState } from 'react'
import { View } from 'react-native'
import { destroy, hasSubmitFailed, initialize, isInvalid, submit } from 'redux-form'

import { useIsArmed, useIsOpen } from '@app/components/payments/steps/guards'
import { readAmount } from '@app/components/payments/typedAmount'
import { Workflow } from '@app/components/Workflow'
import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'

import { COUPON } from './deposit'
import { ADVANCE_DEPOSIT_FORM, selectDeposit } from './form'
import {
  AdvanceDepositInput,
  AdvanceDepositSuccess,
  ChooseAdvanceDepositMethod,
  ConfirmAdvanceDeposit,
  GatewayDeposit,
  isGateway,
} from './steps'

/**
 * One screen of the workflow. The list of steps is rebuilt on each render, so a step holds no
 * state of its own.
 */
type Step = {
  /**
   * Also the React key of the drawn content: two steps that follow each other never share
   * component state.
   */
  id: string
  title?: string | ReactElement
  subtitle?: string
  nextLabel?: string
  /** The gateway's own page, which ends the deposit out of the app's sight. */
  withGateway?: boolean
  finalStep?: boolean
  /**
   * A function, so that only the current step's content is created.
   */
  draw: () => ReactElement
}

/** A deposit starts empty, and leaves nothing behind. */
function useFreshForm() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    // A screen may still be closing when the next deposit has begun.
    const isNewest = beginRequest('payment/advanceDeposit')
    dispatch(initialize(ADVANCE_DEPOSIT_FORM, {}))
    // Runs on unmount. If a newer deposit has taken over the form by then, destroying it would
    // wipe what the customer is typing there.
    return () => {
      if (isNewest()) dispatch(destroy(ADVANCE_DEPOSIT_FORM))
    }
  }, [dispatch])
}

function AdvanceDeposit({ clientNumber }: { clientNumber: string }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { advanceDepositMethod: method, depositAmount } = useAppSelector(selectDeposit)
  const amount = readAmount(depositAmount)
  const isDownloading = useAppSelector((state) => state.bill.paymentCouponLoading)
  // Both conditions count: an untouched form is already invalid, but the button should stay usable
  // until a submit has actually been refused.
  const isRefused = useAppSelector(
    (state) => isInvalid(ADVANCE_DEPOSIT_FORM)(state) && hasSubmitFailed(ADVANCE_DEPOSIT_FORM)(state),
  )
  // Zero-based index into `activeSteps`; the customer sees it plus one.
  const [current, setCurrent] = useState(0)
  const isArmed = useIsArmed(current)
  const isOpen = useIsOpen()
  useFreshForm()

  // The footer's button only submits the shared form. Its validation comes first, and the step's
  // `onSubmit` then leads here, at once or, for the coupon, after the request succeeds. By that
  // time the screen may have closed, hence the look at `isOpen` when the call arrives and not when
  // it was made.
  const goToNextStep = () => {
    if (isOpen.current) setCurrent(current + 1)
  }
  const goToPrevStep = () => setCurrent(current - 1)
  // Serves two steps: the summary passes a callback that moves on once the coupon exists, the last
  // step passes none and stays. While a coupon is loading, further presses are ignored.
  const getCoupon = (successCallback?: () => void) => {
    // The coupon is asked for in whole units, so 250.75 is requested as 250.
    const body = { client_number: clientNumber, amount: Math.trunc(amount) }
    if (!isDownloading) void dispatch(billActions.getPaymentCoupon(body, { successCallback }))
  }

  // The first two steps are fixed, the rest hang on the chosen method. Without one the list has 2
  // entries and the count shows 3; a gateway makes it 3, the coupon 4. The method is chosen at
  // index 1, before the part that varies, so a new choice can't shift the step the customer is on.
  const steps: (Step | false)[] = [
    {
      id: 'amount',
      title: t('AdvanceDeposit:stepOneTitle'),
      draw: () => <AdvanceDepositInput onSubmit={goToNextStep} />,
    },
    {
      id: 'method',
      title: t('AdvanceDeposit:stepTwoTitle'),
      subtitle: t('AdvanceDeposit:stepTwoSubtitle'),
      draw: () => <ChooseAdvanceDepositMethod amount={amount} onSubmit={goToNextStep} />,
    },
    isGateway(method) && {
      id: 'gateway',
      withGateway: true,
      finalStep: true,
      draw: () => (
        <GatewayDeposit
          amount={amount}
          clientNumber={clientNumber}
          method={method}
          onUnavailable={goToPrevStep}
        />
      ),
    },
    method === COUPON && {
      id: 'coupon',
      title: t('AdvanceDeposit:couponCheck'),
      nextLabel: t('AdvanceDeposit:coupon'),
      draw: () => (
        <ConfirmAdvanceDeposit
          amount={amount}
          clientNumber={clientNumber}
          onSubmit={() => getCoupon(goToNextStep)}
        />
      ),
    },
    method === COUPON && {
      id: 'couponMade',
      title: (
        <WorkflowFinalStepTitle
          title={t('AdvanceDeposit:couponCheck')}
          style={{ container: { alignItems: 'flex-start' } }}
        />
      ),
      subtitle: t('AdvanceDeposit:couponCheckSubtitle'),
      finalStep: true,
      draw: () => <AdvanceDepositSuccess onDownload={() => getCoupon()} />,
    },
  ]
  const activeSteps = steps.filter((step) => step !== false)
  const step = activeSteps[current]
  const { finalStep = false, withGateway = false } = step

  return (
    <Workflow
      version="V1"
      topSafeAreaDisabled
      topbar={{ title: t('App:AdvanceDepositWorkflow'), goBack: () => navigation.goBack() }}
      tagline={withGateway ? undefined : t('AccountAssociation:workflowStep', { stepNumber: current + 1 })}
      title={step.title}
      subtitle={step.subtitle}
      currentStep={current + 1}
      // Until the way to pay is chosen, at least one more step is to come.
      stepsCount={Math.max(activeSteps.length, 3)}
      nextLabel={step.nextLabel}
      finalStep={finalStep}
      disabled={isRefused || !isArmed}
      loading={isDownloading}
      goToPrevStep={goToPrevStep}
      handleGoToNextStep={() => dispatch(submit(ADVANCE_DEPOSIT_FORM))}
      scrollAreaStyle={{ flex: 1 }}
      withoutScroll={withGateway}
      Component={
        <View key={step.id} style={withGateway && { flex: 1 }}>
          {step.draw()}
        </View>
      }
    />
  )
}

/** With another account the deposit starts anew: nobody may pay into an account that they didn't choose. */
export function AdvanceDepositWorkflow() {
  const account = useAppSelector((state) => state.account.currentAccount)
  // The key remounts the whole workflow when the account changes, which drops the step, the form
  // and any gateway with the old client number. Without an account nothing is drawn.
  return account ? <AdvanceDeposit key={account.id} clientNumber={account.client_number} /> : null
}
