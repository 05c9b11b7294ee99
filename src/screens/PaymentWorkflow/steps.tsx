/** The steps of a payment, in order, for the way to pay that the customer chose. */
import { isStoredCard } from '@app/components/payments/steps/form'
import { PaymentSummary } from '@app/components/payments/steps/PaymentSummary'
import { RememberedCards } from '@app/components/payments/steps/RememberedCards'
import { SecurityCode } from '@app/components/payments/steps/SecurityCode'
import { SuccessTitle } from '@app/components/payments/steps/SuccessTitle'
import { UtilityConfiguration } from '@app/config'
import { FAILED_PAYMENT_SURVEY, SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { MacroPayment } from '@app/screens/MacroPayment'
import { PAYMENT_MACRO } from '@app/services/payments/constants'

import { DebtsSelection } from './DebtsSelection'
import { PAYMENT_FLOW_FORM } from './form'
import { getPaymentItems } from './items'
import { PaymentSelection } from './PaymentSelection'
import { METHODS } from './PaymentSelection/methods'
import { isOpenItem } from './selection'
import { chooseCard, chooseDebts, chooseMethod, confirmPayment, goOn } from './submits'
import type { PaymentStep, StepProps } from './types'

const surveyData = {
  success: { name: SUCCESSFULL_PAYMENT_SURVEY },
  failure: { name: FAILED_PAYMENT_SURVEY },
}

const MacroStep = ({ paymentFlowData }: StepProps) => (
  <MacroPayment
    debts={getPaymentItems(paymentFlowData)}
    amount={paymentFlowData.amount}
    // A balance has no debts that could be asked for once more.
    debtPayment={paymentFlowData.debts !== undefined}
    surveyData={surveyData}
  />
)

const CardsStep = ({ goToPrevStep, onSubmit, paymentFlowData, rememberedCard }: StepProps) => (
  <RememberedCards
    amount={paymentFlowData.amount}
    chosen={rememberedCard}
    form={PAYMENT_FLOW_FORM}
    onSkip={goToPrevStep}
    onSubmit={onSubmit}
    withNewCard={false}
  />
)

const CodeStep = ({ onSubmit, paymentFlowData, rememberedCard }: StepProps) =>
  isStoredCard(rememberedCard) ? (
    <SecurityCode
      amount={paymentFlowData.amount}
      card={rememberedCard}
      form={PAYMENT_FLOW_FORM}
      onSubmit={onSubmit}
    />
  ) : null

const drawSummary =
  (isSuccessfulPaymentStep: boolean) =>
  ({ navigateBack, onSubmit, paymentFlowData, rememberedCard }: StepProps) => (
    <PaymentSummary
      amount={paymentFlowData.amount}
      form={PAYMENT_FLOW_FORM}
      isSuccessfulPaymentStep={isSuccessfulPaymentStep}
      navigateBack={navigateBack}
      onSubmit={onSubmit}
      rememberedCard={rememberedCard}
    />
  )
const SummaryStep = drawSummary(false)
const ResultStep = drawSummary(true)

export function getSteps(methodSelected: string | undefined): PaymentStep[] {
  const { canRememberCards, paymentGateways } = UtilityConfiguration.payment.parameters
  const isMacro = paymentGateways.bills === PAYMENT_MACRO
  const withCard = methodSelected === METHODS.CARD && canRememberCards.enabled
  // The bank's own page takes cards by itself.
  const chargesCard = withCard && !isMacro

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
    withCard && {
      id: 'cards',
      Component: CardsStep,
      title: t('PaymentWorkflow:rememberedCardsTitle'),
      subtitle: t('PaymentWorkflow:rememberedCardsSubtitle'),
      onSubmit: chooseCard,
    },
    isMacro && methodSelected === METHODS.MACRO && { id: 'macro', Component: MacroStep, finalStep: true },
    withCard && {
      id: 'code',
      Component: CodeStep,
      title: t('PaymentWorkflow:titleStep4'),
      onSubmit: goOn,
    },
    chargesCard && {
      id: 'summary',
      Component: SummaryStep,
      title: t('PaymentWorkflow:titleStep5'),
      onSubmit: confirmPayment,
      confirmPaymentStep: true,
    },
    chargesCard && {
      id: 'result',
      Component: ResultStep,
      title: <SuccessTitle title={t('PaymentWorkflow:titleStep6')} />,
      successfulPaymentStep: true,
    },
  ]
  return steps.filter((step) => step !== false)
}
