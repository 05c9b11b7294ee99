/** The steps on the way to a plan, in order, for what the account and the customer's choices allow. */
import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'

import { createPaymentPlan, paymentPlanConfirmation } from './creation'
import { ConceptDebtSelection } from './DebtSelection'
import { DownPaymentSelection } from './DownPaymentSelection'
import { PaymentPlanFinalDetail } from './FinalDetail'
import { InstallmentsSelection } from './InstallmentsSelection'
import { PAYMENT_METHODS } from './methods'
import { OutsidePayment } from './OutsidePayment'
import { paymentComponent, paymentSubmit, selectPaymentMethod } from './payment'
import { PaymentMethodChoose } from './PaymentMethodChoose'
import { PaymentPlanDetail } from './PlanDetail'
import { money } from './PlanDetail/rows'
import type { DownPaymentRange } from './position'
import { PAYMENT_PLAN_WORKFLOW_STEPS as IDS, type PlanStep, type PlanSubmit } from './types'

/**
 * Installments depend on the down payment. When that step follows, the request is left to
 * chooseDownPayment, which knows the percentage; otherwise it starts here.
 */
const chooseDebts =
  (withDownPayment: boolean): PlanSubmit =>
  (values, { goToNextStep }) =>
  (dispatch) => {
    // Saved before moving on, because chooseDownPayment reads the chosen debts back from the
    // store.
    dispatch(planActions.setNewPaymentPlanData(values))
    if (!withDownPayment) {
      // Not awaited: the next step opens while the installments are still loading.
      void dispatch(planActions.getInstallmentsByDebt(values.conceptDebtSelection ?? []))
    }
    goToNextStep()
  }

const chooseDownPayment: PlanSubmit =
  ({ downPayment }, { goToNextStep }) =>
  (dispatch, getState) => {
    // The form's value may be a string, while the store and the request get a number.
    const percentage = Number(downPayment)
    const debts = getState().paymentPlan.newPaymentPlanData?.conceptDebtSelection
    dispatch(planActions.setDownPaymentPercentage(percentage))
    // Without saved debts no installments are requested, yet the percentage is stored and the flow
    // moves on.
    if (debts?.length) void dispatch(planActions.getInstallmentsByDebt(debts, percentage))
    goToNextStep()
  }

/** "Paid" is said only of what was paid here. */
function getOutcome(isPaid: boolean, { payment_enabled: isDue }: Partial<PaymentPlan>): string {
  // Checked first, because the plan at hand may still say that its down payment is due just after
  // it was paid.
  if (isPaid) return t('PaymentPlanWorkflow:subtitleStep8')
  return t(isDue ? 'PaymentPlanWorkflow:downPaymentDue' : 'PaymentPlanWorkflow:withoutDownPayment')
}

type Choices = {
  /** The flow was opened to confirm a plan that was left half-way. */
  confirmsPlan: boolean
  /**
   * Shown as the subtitle of the first step when the configuration asks for it; if it is missing
   * or empty, the general text appears.
   */
  debtDescription?: string
  /**
   * Left out when nothing is paid up front. That removes the down payment step and makes the debts
   * step request the installments itself.
   */
  downPaymentRange?: DownPaymentRange
  /**
   * Undefined until the customer chooses; the payment step then renders nothing and is laid out
   * like a gateway's page.
   */
  method?: string
  /** The down payment was paid on the way. */
  isPaid: boolean
  /**
   * Gives the amount on the pay button, and whether the down payment is still due at the end.
   */
  plan: Partial<PaymentPlan>
}

/**
 * Builds the whole list from its arguments and the configuration at each call, so a changed choice
 * shows up as soon as the list is built again. Nothing is kept between calls.
 */
export function getSteps({
  confirmsPlan,
  debtDescription,
  downPaymentRange,
  isPaid,
  method,
  plan,
}: Choices): PlanStep[] {
  const {
    confirmPaymentPlan,
    hasCalculatedInterest,
    installmentsSelection,
    paymentMethods,
    showTitleStepOne,
  } = UtilityConfiguration.paymentPlan
  // A card is entered in the app, so its step keeps title, header and buttons. Any other method
  // takes the whole screen and ends the flow by itself.
  const isCard = method === PAYMENT_METHODS.CARD

  // The order here is the order of the flow, whatever the ids say. paymentSubmit goes on without
  // naming a step, so the final detail has to stay right behind the payment. The outside payment
  // stands last, despite its lower id, and selectPaymentMethod reaches it by name. The plan's
  // detail drops out when the installments step already serves as confirmation, unless the flow
  // was opened to confirm an existing plan.
  const steps: PlanStep[] = [
    {
      id: IDS.conceptDebt,
      Component: ConceptDebtSelection,
      title: t('PaymentPlanWorkflow:titleStep3'),
      subtitle: (showTitleStepOne && debtDescription) || t('PaymentPlanWorkflow:subtitleStep3'),
      onSubmit: chooseDebts(downPaymentRange !== undefined),
    },
    {
      id: IDS.downPayment,
      Component: DownPaymentSelection,
      enabled: downPaymentRange !== undefined,
      title: t('PaymentPlanWorkflow:downPaymentStepTitle'),
      subtitle: t('PaymentPlanWorkflow:downPaymentStepSubtitle', downPaymentRange),
      onSubmit: chooseDownPayment,
      cleanValue: { downPaymentSelection: null },
    },
    {
      id: IDS.installment,
      Component: InstallmentsSelection,
      title: t('PaymentPlanWorkflow:titleStep4'),
      subtitle: t('PaymentPlanWorkflow:subtitleStep4'),
      onSubmit: createPaymentPlan,
      cleanValue: { installmentsSelection: null },
    },
    {
      id: IDS.paymentPlanDetail,
      Component: PaymentPlanDetail,
      enabled: !installmentsSelection.likeConfirmationStep || confirmsPlan,
      title: t('PaymentPlanWorkflow:titleStep5'),
      subtitle:
        downPaymentRange || hasCalculatedInterest ? t('PaymentPlanWorkflow:subtitleStep5') : undefined,
      onSubmit: paymentPlanConfirmation,
      nextLabel: t('Base:confirm'),
      confirmationStep: true,
      hidePreviousButton: !confirmPaymentPlan.previousStep.enabled,
    },
    {
      id: IDS.payment_method,
      Component: PaymentMethodChoose,
      title: t('PaymentPlanWorkflow:titleStep6'),
      subtitle: t('PaymentPlanWorkflow:paymentMethodSubtitle'),
      onSubmit: selectPaymentMethod,
      hidePreviousButton: true,
    },
    {
      id: IDS.payment,
      Component: paymentComponent(method),
      title: isCard ? t('PaymentPlanWorkflow:titleStep7') : undefined,
      onSubmit: paymentSubmit,
      nextLabel: `${t('AdvanceDeposit:pay')} ${money(plan.initial_payment_amount)}`,
      paymentStep: true,
      confirmationStep: true,
      hidePreviousButton: true,
      hideHeader: !isCard,
      finalStep: !isCard,
      isPage: !isCard,
    },
    {
      id: IDS.paymentPlanFinalDetail,
      Component: PaymentPlanFinalDetail,
      title: (
        <WorkflowFinalStepTitle
          title={t('PaymentPlanWorkflow:titleStep8')}
          style={{ container: { alignItems: 'flex-start' }, label: { textAlign: 'left' } }}
        />
      ),
      subtitle: getOutcome(isPaid, plan),
      finalStep: true,
      hideHeader: true,
      showTitleAlways: true,
    },
    {
      id: IDS.outsidePayment,
      Component: OutsidePayment,
      enabled: paymentMethods.externalPayment.enabled,
      finalStep: true,
    },
  ]
  // A step without the flag counts as enabled. Disabled ones are removed and not just hidden, so
  // moving to the following step skips them: without a down payment, the debts lead straight to
  // the installments.
  return steps.filter(({ enabled = true }) => enabled)
}
