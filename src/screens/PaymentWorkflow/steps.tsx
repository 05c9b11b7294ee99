/** The steps of a payment, in order, for the way to pay that the customer chose. */
import type { ComponentType } from 'react'

import { keepsCards, takesCardsOnPage } from '@app/components/payments/cardMethods'
import { CreditCardPayment } from '@app/components/payments/CreditCardPayment'
import { MacroPayment } from '@app/components/payments/gateway/MacroPayment'
import {
  FintocPayment,
  PlusPagosPayment,
  SencillitoPayment,
  ServipagPayment,
  WebpayPayment,
} from '@app/components/payments/gateway/PagePayments'
import type { PaymentGatewayProps } from '@app/components/payments/gateway/types'
import { MyVoucher } from '@app/components/payments/interbanking/MyVoucher'
import { CouponReady, CouponSummary } from '@app/components/payments/steps/Coupon'
import { PaymentSummary } from '@app/components/payments/steps/PaymentSummary'
import { RememberedCards } from '@app/components/payments/steps/RememberedCards'
import { SecurityCode } from '@app/components/payments/steps/SecurityCode'
import { SuccessTitle } from '@app/components/payments/steps/SuccessTitle'
import { UtilityConfiguration } from '@app/config'
import { FAILED_PAYMENT_SURVEY, SUCCESSFULL_PAYMENT_SURVEY } from '@app/config/constants'
import { t } from '@app/i18n'
import { PAYMENT_MACRO, PAYMENT_ORIGIN_PAYMENT_WORKFLOW } from '@app/services/payments/constants'
import { useAppDispatch } from '@app/store/hooks'

import { BalanceSelection } from './BalanceSelection'
import { CardTypeSelection } from './CardTypeSelection'
import { DebtsSelection } from './DebtsSelection'
import { PAYMENT_FLOW_FORM } from './form'
import {
  GaliciaPayment,
  MercadoPagoPayment,
  PagaditoPayment,
  PaywayPayment,
  RipsaButtonSimplePayment,
  RipsaQrPayment,
} from './gateways'
import { getNamedItems, getPaymentItems } from './items'
import { OnlyInformativeDebts } from './OnlyInformativeDebts'
import { PaymentSelection } from './PaymentSelection'
import { METHODS } from './PaymentSelection/methods'
import { isOpenItem } from './selection'
import {
  chooseBalance,
  chooseCard,
  chooseDebts,
  chooseMethod,
  confirmCoupon,
  confirmPayment,
  createVoucher,
  enterCard,
  getCoupon,
  goOn,
} from './submits'
import type { PaymentStep, StepProps } from './types'
import { CreateInterbankingVoucher, InterbankingSummary } from './vouchers'
import { WebpaySummary } from './WebpaySummary'

/**
 * Shared by the pages that payOnPage builds; as a module constant it stays the same object from
 * one render to the next.
 */
const surveyData = {
  success: { name: SUCCESSFULL_PAYMENT_SURVEY },
  failure: { name: FAILED_PAYMENT_SURVEY },
}

/**
 * Wraps a gateway component as a step. Call it at module level, as MacroStep and GATEWAYS do: a
 * call during a render would make a new component type each time, and React would unmount the page
 * and lose its state. getItems decides in which form the debts reach the gateway.
 */
const payOnPage = (
  Gateway: ComponentType<PaymentGatewayProps>,
  { getItems = getPaymentItems, hasReceipt = false } = {},
) =>
  function PageStep({ goToNextStep, paymentFlowData }: StepProps) {
    // Without a receipt the gateway gets false instead of a callback. With one, the wrapper drops
    // whatever arguments the gateway passes, as goToNextStep would read the first of them as a
    // StepMove.
    return (
      <Gateway
        debts={getItems(paymentFlowData)}
        amount={paymentFlowData.amount}
        debtPayment
        goToNextStep={hasReceipt && (() => goToNextStep())}
        surveyData={surveyData}
      />
    )
  }

/**
 * Kept out of GATEWAYS because the method alone doesn't open it: getSteps also wants the bills
 * gateway to be PAYMENT_MACRO.
 */
const MacroStep = payOnPage(MacroPayment)

/**
 * Confirming runs confirmCoupon, which moves on from the callback it hands to getCoupon, so the
 * flow stays here until the coupon has come.
 */
const CouponStep = ({ onSubmit, paymentFlowData: { amount = 0, clientNumber } }: StepProps) => (
  <CouponSummary
    accountLabel={t('PaymentWorkflow:accountNumber')}
    amount={amount}
    amountLabel={t('PaymentWorkflow:totalAmount')}
    clientNumber={clientNumber}
    form={PAYMENT_FLOW_FORM}
    onSubmit={onSubmit}
  />
)

/**
 * Asks for the coupon again with getCoupon, this time without a callback, so the flow stays on
 * this step. getCoupon returns at once while another coupon loads, which makes repeated presses
 * harmless.
 */
function CouponMadeStep({ navigateBack, paymentFlowData }: StepProps) {
  const dispatch = useAppDispatch()
  return <CouponReady onDownload={() => dispatch(getCoupon(paymentFlowData))} onLeave={navigateBack} />
}

/**
 * Skipping moves on without a new label or an entry in the history. Were the step recorded, going
 * back would land on it, and it could skip itself forward again.
 */
const CardsStep = ({ card, goToNextStep, onSubmit, paymentFlowData }: StepProps) => (
  <RememberedCards
    amount={paymentFlowData.amount}
    chosen={card?.rememberedCard}
    form={PAYMENT_FLOW_FORM}
    onSkip={() => goToNextStep({ updateTitleStepNumber: false, saveStepInHistory: false })}
    onSubmit={onSubmit}
    withNewCard
  />
)

/**
 * The choice comes from the form and may be missing for a render, so nothing is drawn until there
 * is a remembered card to ask the code for.
 */
const CodeStep = ({ card, onSubmit, paymentFlowData }: StepProps) =>
  card?.rememberedCard ? (
    <SecurityCode
      amount={paymentFlowData.amount}
      card={card.rememberedCard}
      form={PAYMENT_FLOW_FORM}
      onSubmit={onSubmit}
    />
  ) : null

/** Tenants may ask for the type of a card before the card itself, where its number doesn't tell it. */
const asksForType = () => {
  const { automaticCardRecognition, useSelectCardTypeStep } = UtilityConfiguration.paymentWorkflow.parameters
  return useSelectCardTypeStep && !automaticCardRecognition.enabled
}

/**
 * Passes false in the same case in which getSteps puts cardType before this step, so the type
 * isn't asked twice. Otherwise undefined leaves the matter to CreditCardPayment.
 */
const NewCardStep = ({ onSubmit, paymentFlowData }: StepProps) => (
  <CreditCardPayment
    amount={paymentFlowData.amount}
    cardTypeSelection={asksForType() ? false : undefined}
    form={PAYMENT_FLOW_FORM}
    originFlow={PAYMENT_ORIGIN_PAYMENT_WORKFLOW}
    onSubmit={onSubmit}
  />
)

/**
 * Gives the summary before paying and the result after it the same layout. The two calls below
 * make two component types, so React carries no local state over when one replaces the other.
 */
const drawSummary =
  (isSuccessfulPaymentStep: boolean) =>
  ({ card, navigateBack, onSubmit, paymentFlowData }: StepProps) => (
    <PaymentSummary
      amount={paymentFlowData.amount}
      card={card}
      form={PAYMENT_FLOW_FORM}
      isSuccessfulPaymentStep={isSuccessfulPaymentStep}
      navigateBack={navigateBack}
      onSubmit={onSubmit}
    />
  )
const SummaryStep = drawSummary(false)
const ResultStep = drawSummary(true)

/**
 * Pages by method name. The entries with hasReceipt, FINTOC and WEBPAY, must match the condition
 * of the receipt step in getSteps: a gateway that moves on without a step behind it gets the error
 * of goToNextStep in useSteps.
 */
const GATEWAYS: Readonly<Record<string, ComponentType<StepProps> | undefined>> = {
  [METHODS.FINTOC]: payOnPage(FintocPayment, { hasReceipt: true }),
  [METHODS.GALICIA]: GaliciaPayment,
  [METHODS.MERCADOPAGO]: MercadoPagoPayment,
  [METHODS.PAGADITO]: PagaditoPayment,
  [METHODS.PAYWAY]: PaywayPayment,
  [METHODS.PLUSPAGOS]: payOnPage(PlusPagosPayment, { getItems: getNamedItems }),
  [METHODS.RIPSA_CREDIT]: RipsaButtonSimplePayment,
  [METHODS.RIPSA_DEBIT]: RipsaButtonSimplePayment,
  [METHODS.RIPSA_QR]: RipsaQrPayment,
  [METHODS.SENCILLITO]: payOnPage(SencillitoPayment),
  [METHODS.SERVIPAG]: payOnPage(ServipagPayment),
  [METHODS.WEBPAY]: payOnPage(WebpayPayment, { hasReceipt: true }),
}

/**
 * Object.hasOwn keeps inherited names such as toString from passing for a gateway. A method
 * without an entry gives an empty list, which adds nothing when getSteps spreads it.
 */
const gatewaySteps = (method = ''): PaymentStep[] => {
  const Component = Object.hasOwn(GATEWAYS, method) && GATEWAYS[method]
  return Component ? [{ id: method, Component, finalStep: true }] : []
}

/**
 * What the list depends on besides the configuration. useSteps reads these values from the store,
 * while getStepsByMethod makes them up to try out each configured method.
 */
type Choices = {
  methodSelected?: string
  /** A card that the customer has stored is chosen. */
  hasStoredCard: boolean
  /** An interbanking voucher waits to be paid. */
  hasVoucher: boolean
}

/**
 * Position is meaning here: useSteps counts from 1 and takes the step after the current one by
 * index. A choice may therefore change what comes after the step that makes it, but nothing
 * before: the method leaves the first two entries alone, and a stored card changes entries behind
 * cards. For a new card, without the cards and cardType steps, the list is balance, method,
 * newCard, summary, result; before a method is chosen it ends after method.
 */
export function getSteps({ hasStoredCard, hasVoucher, methodSelected }: Choices): PaymentStep[] {
  const { canRememberCards, paymentGateways } = UtilityConfiguration.payment.parameters
  const isMacro = paymentGateways.bills === PAYMENT_MACRO
  const paysByCard = methodSelected === METHODS.CARD
  // Cards are paid either on a gateway's page or in the app's own steps, never both. With the
  // page, the method stays CARD but gatewaySteps is asked for the MERCADOPAGO component, and
  // withCard turns off the steps from cards to result.
  const withCardPage = paysByCard && takesCardsOnPage(PAYMENT_ORIGIN_PAYMENT_WORKFLOW)
  const withCard = paysByCard && !withCardPage
  const withCoupon = methodSelected === METHODS.COUPON
  // A waiting voucher takes one step, voucher, and its absence takes two, newVoucher and
  // createdVoucher. chooseMethod runs openVoucher before moving on, so that the answer is known by
  // then.
  const withVoucher = methodSelected === METHODS.INTERBANKING

  // Entries stand in the order in which they are walked, and a condition that fails leaves false
  // in its place.
  const steps: (PaymentStep | false)[] = [
    isOpenItem()
      ? {
          id: 'debts',
          Component: UtilityConfiguration.paymentWorkflow.parameters.onlyInformative.enabled
            ? OnlyInformativeDebts
            : DebtsSelection,
          title: t('debtSelection:selectDebt'),
          subtitle: t('debtSelection:subtitleStep'),
          onSubmit: chooseDebts,
        }
      : {
          id: 'balance',
          Component: BalanceSelection,
          title: t('PaymentWorkflow:titleStep1'),
          subtitle: t('PaymentWorkflow:subtitleStep1'),
          onSubmit: chooseBalance,
        },
    {
      id: 'method',
      Component: PaymentSelection,
      title: t('PaymentWorkflow:titleStep2'),
      subtitle: t('PaymentWorkflow:subtitleStep2'),
      onSubmit: chooseMethod,
    },
    withCard &&
      canRememberCards.enabled &&
      keepsCards(PAYMENT_ORIGIN_PAYMENT_WORKFLOW) && {
        id: 'cards',
        Component: CardsStep,
        title: t('PaymentWorkflow:rememberedCardsTitle'),
        subtitle: t('PaymentWorkflow:rememberedCardsSubtitle'),
        onSubmit: chooseCard,
      },
    isMacro && methodSelected === METHODS.MACRO && { id: 'macro', Component: MacroStep, finalStep: true },
    ...gatewaySteps(withCardPage ? METHODS.MERCADOPAGO : methodSelected),
    (methodSelected === METHODS.WEBPAY || methodSelected === METHODS.FINTOC) && {
      id: 'receipt',
      Component: WebpaySummary,
      title: <SuccessTitle title={t('PaymentWorkflow:titleStep6')} />,
      successfulPaymentStep: true,
    },
    withCoupon && {
      id: 'coupon',
      Component: CouponStep,
      title: t('PaymentWorkflow:couponCheck'),
      onSubmit: confirmCoupon,
      nextLabel: t('AdvanceDeposit:coupon'),
    },
    withCoupon && {
      id: 'couponMade',
      Component: CouponMadeStep,
      title: <SuccessTitle title={t('PaymentWorkflow:couponSuccessTitle')} />,
      subtitle: t('PaymentWorkflow:couponSuccessSubtitle'),
      successfulPaymentStep: true,
    },
    withVoucher &&
      hasVoucher && {
        id: 'voucher',
        Component: MyVoucher,
        title: t('PaymentWorkflow:titleInterbankingState'),
        subtitle: t('PaymentWorkflow:subtitleInterbankingState'),
        confirmPaymentStep: true,
        voucherDetailStep: true,
      },
    withVoucher &&
      !hasVoucher && {
        id: 'newVoucher',
        Component: CreateInterbankingVoucher,
        title: t('PaymentWorkflow:titleCreateInterbanking'),
        subtitle: t('PaymentWorkflow:subtitleCreateInterbanking'),
        onSubmit: createVoucher,
        confirmPaymentStep: true,
        nextLabel: t('Interbanking:create'),
      },
    withVoucher &&
      !hasVoucher && {
        id: 'createdVoucher',
        Component: InterbankingSummary,
        title: <SuccessTitle title={t('PaymentWorkflow:titleInterbankingSuccess')} />,
        successfulPaymentStep: true,
      },
    withCard &&
      hasStoredCard && {
        id: 'code',
        Component: CodeStep,
        title: t('PaymentWorkflow:titleStep4'),
        onSubmit: goOn,
      },
    withCard &&
      !hasStoredCard &&
      asksForType() && {
        id: 'cardType',
        Component: CardTypeSelection,
        title: t('PaymentWorkflow:titleStep3'),
        subtitle: t('PaymentWorkflow:subtitleStep3'),
        onSubmit: goOn,
      },
    withCard &&
      !hasStoredCard && {
        id: 'newCard',
        Component: NewCardStep,
        title: t('PaymentWorkflow:titleStep4'),
        subtitle: t('PaymentWorkflow:subtitleStep4'),
        onSubmit: enterCard,
      },
    withCard && {
      id: 'summary',
      Component: SummaryStep,
      title: t('PaymentWorkflow:titleStep5'),
      onSubmit: confirmPayment,
      confirmPaymentStep: true,
    },
    withCard && {
      id: 'result',
      Component: ResultStep,
      title: <SuccessTitle title={t('PaymentWorkflow:titleStep6')} />,
      successfulPaymentStep: true,
    },
  ]
  // Closes the gaps, so that indexes count real steps. The comparison drops false and nothing
  // else: a condition added above has to be a boolean, since an undefined one would stay in the
  // list as a step.
  return steps.filter((step) => step !== false)
}

/**
 * No stored card and no voucher is the longest case of each method: a new card takes one or two
 * steps where a stored one takes just the code, and a new voucher takes two where a waiting one
 * takes one. getMostSteps relies on this for its upper bound.
 */
const getStepsByMethod = () =>
  UtilityConfiguration.payment.parameters.paymentMethods.map((methodSelected) =>
    getSteps({ hasStoredCard: false, hasVoucher: false, methodSelected }),
  )

/** How many steps a payment may take while nobody knows how it is paid: what it takes then is less, never more. */
export const getMostSteps = () => Math.max(...getStepsByMethod().map(({ length }) => length))

/** With a single way to pay there is nothing to ask: where it has a page of its own, that follows the first step. */
export const leadsToGateway = () => {
  // Looks through the whole list, not just at its end, because a receipt may follow the gateway.
  // With WEBPAY as the single method the steps are balance or debts, method, the gateway with
  // finalStep, and receipt, which gives true; with COUPON alone no step is final, which gives
  // false.
  const [steps, ...others] = getStepsByMethod()
  return others.length === 0 && steps.some(({ finalStep }) => finalStep)
}
