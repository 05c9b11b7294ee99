/** The steps of a payment, in order, for the way to pay that the customer chose. */
import type { ComponentType } from 'react'

import type { FlowIds } from '@app/components/payments/trackers'
import {
  trackPaymentFlowAmountSelectionStepFinished,
  trackPaymentFlowFinished,
  trackPaymentFlowSelectedMethodStepFinished,
} from '@app/components/payments/trackers'
import { UtilityConfiguration } from '@app/config'
import { FAILED_PAYMENT_SURVEY, SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { PAYMENT_MACRO } from '@app/services/payments/constants'
import { owedAmount } from '@app/services/payments/payload'
import type { PaymentItem } from '@app/services/payments/types'
import { MacroPayment } from '@app/screens/MacroPayment'
import { actionCreators as alertActions } from '@app/store/alert/actions'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import type { PaymentFlowData } from '@app/store/payment/types'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'
import { calculateSelectedBalance } from '@app/components/debts/selection'

import { DebtsSelection } from './DebtsSelection'
import type { PaymentFormValues } from './form'
import { getAmountRestriction } from './limits'
import { PaymentSelection } from './PaymentSelection'
import { methodSettings, METHODS } from './PaymentSelection/methods'
import { describeSelection, isOpenItem } from './selection'

export type StepMove = {
  /** Off for steps that pass themselves by: they don't count and the way back leaves them out. */
  updateTitleStepNumber?: boolean
  saveStepInHistory?: boolean
}

export type StepProps = {
  onSubmit: (values: PaymentFormValues) => void
  currentStep: number
  goToNextStep: (move?: StepMove) => void
  goToPrevStep: () => void
  navigation: AppNavigation
  paymentFlowData: PaymentFlowData
}

type Context = { ids: FlowIds; goToNextStep: (move?: StepMove) => void; paymentFlowData: PaymentFlowData }

export type PaymentStep = {
  id: string
  Component: ComponentType<StepProps>
  title?: string
  subtitle?: string
  /** The step ends the flow by itself: it has no buttons. */
  finalStep?: boolean
  /** What the step's values do, and when the flow moves on. */
  onSubmit?: (values: PaymentFormValues, context: Context) => AppThunk
}

/** Limits first, then the debts go into the flow. */
const chooseDebts: PaymentStep['onSubmit'] =
  ({ debts = [] }, { ids, goToNextStep }) =>
  (dispatch, getState) => {
    const amount = calculateSelectedBalance(debts)
    if (debts.length === 0 || amount <= 0) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:balanceIsNotPayable')))
      return
    }
    const restriction = getAmountRestriction(
      amount,
      getState().utility.configuration,
      Object.values(methodSettings()).flatMap((settings) => settings ?? []),
      UtilityConfiguration.paymentWorkflow.parameters.withMaxAmountPayment,
    )
    if (restriction) {
      const title = t('PaymentWorkflow:amountRestictionTitle')
      dispatch(alertActions.show({ title, message: restriction, statusType: 'info' }))
      return
    }
    trackPaymentFlowAmountSelectionStepFinished(describeSelection({ amount, debts }), ids)
    dispatch(paymentActions.addBalanceToPay({ debts, amount }))
    goToNextStep()
  }

const chooseMethod: PaymentStep['onSubmit'] =
  ({ paymentSelection }, { ids, goToNextStep, paymentFlowData }) =>
  (dispatch) => {
    dispatch(paymentActions.addPaymentMethod({ paymentSelection }))
    trackPaymentFlowSelectedMethodStepFinished(paymentSelection, ids)
    if (paymentSelection !== METHODS.CARD) {
      trackPaymentFlowFinished({ ...describeSelection(paymentFlowData), method: paymentSelection }, ids)
    }
    goToNextStep()
  }

const surveyData = {
  success: { name: SUCCESSFULL_PAYMENT_SURVEY },
  failure: { name: FAILED_PAYMENT_SURVEY },
}

/** The debts as the gateway takes them: what is still owed of each. */
export const getPaymentItems = ({ debts = [] }: PaymentFlowData): PaymentItem[] =>
  debts.map((debt) => ({
    amount: owedAmount(debt),
    client_number: debt.client_number,
    id: debt.external_id,
    ...(debt.signature && { signature: debt.signature }),
    ...(debt.timestamp && { timestamp: debt.timestamp }),
  }))

const MacroStep = ({ paymentFlowData }: StepProps) => (
  <MacroPayment
    debts={getPaymentItems(paymentFlowData)}
    amount={paymentFlowData.amount}
    debtPayment
    surveyData={surveyData}
  />
)

export function getSteps(methodSelected: string | undefined): PaymentStep[] {
  const isMacro = UtilityConfiguration.payment.parameters.paymentGateways.bills === PAYMENT_MACRO
  const steps: (PaymentStep | false)[] = [
    isOpenItem() && {
      id: 'debts',
      Component: DebtsSelection,
      title: t('debtSelection:selectDebt'),
      subtitle: t('debtSelection:subtitleStep'),
      onSubmit: chooseDebts,
    },
    {
      id: 'method',
      Component: PaymentSelection,
      title: t('PaymentWorkflow:titleStep2'),
      subtitle: t('PaymentWorkflow:subtitleStep2'),
      onSubmit: chooseMethod,
    },
    isMacro && methodSelected === METHODS.MACRO && { id: 'macro', Component: MacroStep, finalStep: true },
  ]
  return steps.filter((step) => step !== false)
}
