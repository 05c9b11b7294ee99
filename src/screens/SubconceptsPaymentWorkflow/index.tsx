/** Paying one debt in full or in part, at the bank's page. */
import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useEffect, useLayoutEffect, useState } from 'react'
import { View } from 'react-native'
import { destroy, getFormValues, hasSubmitFailed, initialize, isInvalid, submit } from 'redux-form'

import { asLabel, formatMoney } from '@app/components/formatting'
import { MacroPayment } from '@app/components/payments/gateway/MacroPayment'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { Workflow } from '@app/components/Workflow'
import { t } from '@app/i18n'
import type { AppNavigation, ScreenProps } from '@app/navigation/params'
import { NoDebts } from '@app/components/debts/NoDebts'
import { getPaymentItems } from '@app/screens/PaymentWorkflow/items'
import type { Account, Debt } from '@app/services/accountTypes'
import { owedAmount, owedTotal } from '@app/services/payments/payload'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { beginRequest } from '@app/store/newest'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLoading } from '@kit'

import { DebtPaymentOptions } from './DebtPaymentOptions'
import { DEBT_SUBCONCEPTS_PAYMENT_FORM, SUBCONCEPTS, type SubconceptsValues, TOTAL_DEBT } from './form'
import { SubconceptsSelection } from './SubconceptsSelection'

declare module '@app/navigation/params' {
  interface RouteParams {
    /** Without them the debt is the one that the payment has chosen. */
    SubconceptsPaymentWorkflow: { clientNumber?: string; externalId?: string } | undefined
  }
}

/**
 * Steps count from 1, since the number is shown to the customer and is also the key into the table
 * of steps. A further step needs STEPS_LENGTH raised as well.
 */
const OPTIONS_STEP = 1
const SUBCONCEPTS_STEP = 2
const PAYMENT_STEP = 3
const STEPS_LENGTH = 3

/**
 * Starts the form empty and removes it on leaving. The form's name is a constant, so a second
 * opening of this screen shares it with the first; isNewest keeps the older one's cleanup from
 * destroying the form that the newer one has begun to fill.
 */
function useFreshForm() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    const isNewest = beginRequest('payment/subconcepts')
    dispatch(initialize(DEBT_SUBCONCEPTS_PAYMENT_FORM, {}))
    return () => {
      if (isNewest()) dispatch(destroy(DEBT_SUBCONCEPTS_PAYMENT_FORM))
    }
  }, [dispatch])
}

/** The debt as it is owed now: what was shown before may be paid, or be on its way. */
function useDebt(accountId: number, externalId: string | undefined) {
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector((state) => state.account.loadingAccountDebts)
  const debt = useAppSelector((state) =>
    state.account.accountDebts.find(({ external_id }) => external_id === externalId),
  )
  // Stays false until the first request is through, so a debt held from before isn't taken for the
  // current one.
  const [hasAsked, setHasAsked] = useState(false)

  useEffect(() => {
    void dispatch(accountActions.getAccountDebts(accountId)).then(() => setHasAsked(true))
  }, [accountId, dispatch, externalId])

  return { debt, loading: isLoading || !hasAsked }
}

type Step = { title?: string; subtitle?: string; draw: () => ReactElement }
type PaymentProps = { accountId: number; debt: Debt }

/**
 * Runs the three steps over one debt. The workflow's button only submits the shared form; the
 * onSubmit of the step on screen then moves on or pays. The amount is worked out anew on each
 * render from the step and the form's values, so the button's label and pay() use the same figure.
 */
function SubconceptsPayment({ accountId, debt }: PaymentProps) {
  const navigation = useNavigation<AppNavigation>()
  // From here on the workflow's own bar shows the progress.
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
  const dispatch = useAppDispatch()
  const flow = useAppSelector((state) => state.payment.paymentFlowData)
  const values = useAppSelector(
    (state) => getFormValues(DEBT_SUBCONCEPTS_PAYMENT_FORM)(state) as SubconceptsValues | undefined,
  )
  // Both conditions are needed: a step that is still unanswered may be invalid already, and its
  // button must stay usable so that pressing it brings up the error. After a failed submit the
  // button is off until the form is valid.
  const isRefused = useAppSelector(
    (state) =>
      isInvalid(DEBT_SUBCONCEPTS_PAYMENT_FORM)(state) &&
      hasSubmitFailed(DEBT_SUBCONCEPTS_PAYMENT_FORM)(state),
  )
  const [currentStep, setCurrentStep] = useState(OPTIONS_STEP)
  const isArmed = useIsArmed(currentStep)
  // Tied to the step and not just to the form's value, so paying the whole debt can only be meant
  // on the first step. On the second the amount comes from the chosen parts alone.
  const paysAll = currentStep === OPTIONS_STEP && values?.debtPaymentOption === TOTAL_DEBT
  const subconcepts = currentStep === SUBCONCEPTS_STEP ? (values?.[SUBCONCEPTS] ?? []) : []
  const amount = paysAll ? owedAmount(debt) : owedTotal(subconcepts)

  // Only an explicit false blocks the debt; a missing payable flag lets it pass. An amount of zero
  // or less, as when nothing is chosen, gives a message and leaves the step as it is.
  const pay = () => {
    if (debt.payable === false || amount <= 0) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:balanceIsNotPayable')))
      return
    }
    // Has to come before the change of step, because the payment step draws its amount and items
    // from the flow that this fills.
    dispatch(paymentActions.addBalanceToPay({ amount, debts: paysAll ? [debt] : [...subconcepts] }))
    setCurrentStep(PAYMENT_STEP)
  }

  // Each step is drawn by a function, so only the current one's elements are created.
  const steps: Record<number, Step> = {
    [OPTIONS_STEP]: {
      title: t('DebtSubconcepts:step1Title'),
      subtitle: t('DebtSubconcepts:step1Subtitle'),
      // Paying everything skips the second step: pay() goes from 1 straight to 3, while the other
      // option goes from 1 to 2.
      draw: () => (
        <DebtPaymentOptions
          total={owedAmount(debt)}
          onSubmit={() => (paysAll ? pay() : setCurrentStep(SUBCONCEPTS_STEP))}
        />
      ),
    },
    [SUBCONCEPTS_STEP]: {
      title: t('DebtSubconcepts:step2Title'),
      subtitle: t('DebtSubconcepts:step2Subtitle'),
      draw: () => <SubconceptsSelection accountId={accountId} debt={debt} onSubmit={pay} />,
    },
    [PAYMENT_STEP]: {
      draw: () => (
        <MacroPayment
          amount={flow.amount}
          debts={getPaymentItems(flow)}
          // Parts of a debt aren't in the list that is asked once more.
          debtPayment={flow.debts?.[0]?.external_id === debt.external_id}
        />
      ),
    },
  }
  const { draw, subtitle, title } = steps[currentStep]
  const isLast = currentStep === PAYMENT_STEP

  // The key on the step's view makes React mount each step afresh, so nothing kept inside one step
  // carries over into the next.
  return (
    <Workflow
      version="V1"
      topSafeAreaDisabled
      topbar={{ title: t('App:SubconceptsPaymentWorkflow'), goBack: () => navigation.goBack() }}
      tagline={isLast ? undefined : t('AccountAssociation:workflowStep', { stepNumber: currentStep })}
      title={title}
      subtitle={subtitle}
      currentStep={currentStep}
      stepsCount={STEPS_LENGTH}
      // The button says what it is about to do as soon as it pays.
      nextLabel={amount > 0 ? `${t('AdvanceDeposit:pay')} ${asLabel(formatMoney(amount))}` : undefined}
      finalStep={isLast}
      disabled={isRefused || !isArmed}
      goToPrevStep={() => setCurrentStep(currentStep - 1)}
      handleGoToNextStep={() => dispatch(submit(DEBT_SUBCONCEPTS_PAYMENT_FORM))}
      scrollAreaStyle={{ flex: 1 }}
      withoutScroll={isLast}
      Component={
        <View key={currentStep} style={isLast && { flex: 1 }}>
          {draw()}
        </View>
      }
    />
  )
}

type DebtProps = { account: Account; clientNumber?: string; externalId?: string; onLeave: () => void }

function DebtToPay({ account, clientNumber = account.client_number, externalId, onLeave }: DebtProps) {
  // The debt that the payment flow names first, used when the route gives no externalId.
  const chosenId = useAppSelector((state) => state.payment.paymentFlowData.debts?.[0]?.external_id)
  // Later the flow holds the parts that are paid.
  const [openedId] = useState(externalId ?? chosenId)
  const { debt, loading } = useDebt(account.id, openedId)
  // The list is read again while the customer pays; the payment goes on with the debt that it began with.
  const [opened, setOpened] = useState<Debt>()
  // Sets state while rendering, which React allows under a condition that the update itself ends:
  // once `opened` is set this doesn't run again. An empty client_number is replaced as well as a
  // missing one, as `||` is used.
  if (!opened && !loading && debt) setOpened({ ...debt, client_number: debt.client_number || clientNumber })

  // Must stay ahead of the loading check. Otherwise a new reading of the debts during the payment
  // would put the spinner in its place and lose the current step. NoDebts is reached only when the
  // answer is there and lacks the debt.
  if (opened) return <SubconceptsPayment accountId={account.id} debt={opened} />
  if (loading) return <QVLoading loading style={{ flex: 1 }} />
  return <NoDebts onLeave={onLeave} />
}

/**
 * Draws nothing while there is no current account. Without an externalId the key ends in
 * "undefined", as in "7-undefined", so it then changes with the account alone.
 */
export function SubconceptsPaymentWorkflow({ navigation, route }: ScreenProps<'SubconceptsPaymentWorkflow'>) {
  const account = useAppSelector((state) => state.account.currentAccount)
  const { clientNumber, externalId } = route.params ?? {}
  useFreshForm()

  // With another account or debt the payment starts anew.
  return account ? (
    <DebtToPay
      key={`${account.id}-${externalId}`}
      account={account}
      clientNumber={clientNumber}
      externalId={externalId}
      onLeave={() => navigation.goBack()}
    />
  ) : null
}
