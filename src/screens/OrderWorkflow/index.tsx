/** An order from the address to its outcome. What is ordered stands in the store, where the screens that the steps open change it. */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { formatPrice } from '@app/components/orders/amounts'
import { getOrderTotalQuantity, isChosen } from '@app/components/orders/products'
import { ORDER_WORKFLOW_STEPS as STEPS, type OrderWorkflowStep } from '@app/components/orders/steps'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { AddressChoice } from '@app/screens/AddressSelector'
import { analyticsEvents } from '@app/services/analytics'
import { PRODUCTS } from '@app/services/analytics/vocabulary'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { GATEWAY_CODES_MAPPER, GATEWAY_CODES_WITH_STORED_CARDS } from '@app/store/order/gateways'
import { trackUserEvent } from '@app/store/userEvents'
import { QVModal, QVWorkflowContainer } from '@kit'

import { Confirmation } from './Confirmation'
import { Outcome } from './Outcome'
import { ProductSelector } from './ProductSelector'
import { SummaryStep } from './SummaryStep'
import { getChosenAmount } from './totals'
import type { Attempt } from './usePlacedOrder'

/**
 * When the workflow starts at the products, the address step is still reached through the
 * onChangeAddress of the product and summary steps.
 */
const FIRST_STEP = UtilityConfiguration.orders.parameters.withDashboardAddressSelector
  ? STEPS.PRODUCTS_SELECTOR
  : STEPS.ADDRESS_SELECTOR

/**
 * Holds the current step and whatever must outlast it. The container is keyed by step, so each
 * change of step mounts its content anew; the attempt, isTracked and firstProductSelected would be
 * lost if the steps kept them. Each step reports through callbacks, and the order itself is read
 * from the store.
 */
export function OrderWorkflow({ navigation, route }: ScreenProps<'OrderWorkflow'>) {
  const { callback, customBackNavigation } = route.params ?? {}
  const dispatch = useAppDispatch()
  const order = useAppSelector((state) => state.order.currentOrder)
  const isPricing = useAppSelector((state) => state.order.simulateOrderLoading)
  const [step, setStep] = useState<OrderWorkflowStep>(FIRST_STEP)
  // Feeds only the progress display; what is drawn depends on step alone. goTo sets both together,
  // while a bare setStep leaves the number as it was.
  const [stepNumber, setStepNumber] = useState(1)
  const [isLeaving, setIsLeaving] = useState(false)
  const [cleaningComplete, setCleaningComplete] = useState(false)
  const [firstProductSelected, setFirstProductSelected] = useState(false)
  const [isTracked, setIsTracked] = useState(false)
  const [attempt, setAttempt] = useState<Attempt>({ stage: 'working' })
  // Looks the step up among the keys of STEPS, so each value has to equal its key, or indexOf
  // gives -1. While isArmed is false, the next buttons and the way back from the confirmation are
  // disabled.
  const isArmed = useIsArmed(Object.keys(STEPS).indexOf(step))
  const { address, payment_method, products, summary_details } = order
  const { code = '' } = payment_method
  // True while the chosen gateway is one that works with stored cards and the store holds no token
  // for a card. It turns false as soon as there is a token.
  const needsCard = useAppSelector(
    (state) =>
      GATEWAY_CODES_WITH_STORED_CARDS.includes(code) &&
      !state.order.currentStoredPaymentMethod.stored_payment_method_token,
  )

  // An effect event, so that the effect below can run once for each mount and still call the
  // callback of the latest render. Products are not cleaned here: ProductSelector does that when
  // cleaningComplete is set.
  const begin = useEffectEvent(() => {
    dispatch(orderActions.cleanCurrentSimulation())
    dispatch(orderActions.cleanCurrentPaymentMethod())
    dispatch(orderActions.cleanCurrentStoredPaymentMethod())
    dispatch(orderActions.cleanCurrentBenefit())
    callback?.()
  })
  useEffect(() => {
    begin()
    // Puts the flag off to a later task, after the cleaning has been dispatched; ProductSelector
    // shows its loader until then. Clearing the timer keeps it from firing after the screen is
    // gone.
    const timer = setTimeout(() => setCleaningComplete(true))
    return () => clearTimeout(timer)
  }, [])

  const goTo = (next: OrderWorkflowStep, number = stepNumber) => {
    setStep(next)
    setStepNumber(number)
  }
  // Also the onFailure of the summary step, so a price that cannot be had closes the workflow
  // without asking.
  const leave = () => {
    if (customBackNavigation) customBackNavigation()
    else navigation.goBack()
  }
  // Leads out of the workflow, not one step back. Before the outcome, and after a failed attempt,
  // the modal asks first, as there is still an order to lose. After 'succeeded' or 'unknown' it
  // leaves at once.
  const goBack = () => {
    const isPlacing = step === STEPS.ORDER_OUTCOME
    // Nobody can take back what is being placed or paid: the way out opens with the answer.
    if (isPlacing && attempt.stage === 'working') return
    if (isPlacing && attempt.stage !== 'failed') leave()
    else setIsLeaving(true)
  }
  // The modal is closed before leaving because customBackNavigation need not unmount this screen,
  // and the modal would then stay open.
  const confirmExit = () => {
    const data = { step }
    dispatch(trackUserEvent(analyticsEvents.CONFIRMAR_SALIR_PEDIDO, { data, properties: data }))
    setIsLeaving(false)
    leave()
  }

  const confirmAddress = () => {
    dispatch(trackUserEvent(analyticsEvents.CONFIRMAR_CAMBIO_DIRECCION, { properties: { address } }))
    goTo(STEPS.PRODUCTS_SELECTOR, 2)
  }
  const confirmProducts = () => {
    const data = { [PRODUCTS]: products.map(({ name, quantity }) => ({ name, quantity })) }
    dispatch(trackUserEvent(analyticsEvents.CONFIRMAR_PRODUCTOS, { data, properties: data }))
    goTo(STEPS.SUMMARY_ORDER, 3)
  }
  const confirmSummary = () => {
    // Without the card that is to be charged, the order would be placed and never paid.
    if (needsCard) {
      // The step stays as it is. Once a token is in the store, the next press finds needsCard
      // false and goes on; the event below is therefore sent only when the summary is really
      // passed, not on this detour.
      navigation.navigate(ROUTES.GatewayPaymentMethods, { gateway: GATEWAY_CODES_MAPPER[code] ?? '' })
      return
    }
    dispatch(trackUserEvent(analyticsEvents.FLUJO_PEDIDO_RESUMEN_VISTO, { data: {} }))
    goTo(STEPS.NON_EDITABLE_SUMMARY_ORDER, 4)
  }
  // There is no request here: showing the outcome step mounts Outcome, and that places the order.
  // Calling goTo with ORDER_OUTCOME from anywhere else would therefore place an order too.
  const placeOrder = () => {
    dispatch(trackUserEvent(analyticsEvents.INTENCION_DE_GENERAR_PEDIDO, { data: { ...order } }))
    goTo(STEPS.ORDER_OUTCOME, 5)
  }

  // Shared by the two steps in which products can still be changed. A total quantity of 0 becomes
  // undefined, so that no badge with a zero appears.
  const getCart = (amount: string, disabled = false) => ({
    title: t('OrderWorkflow:totalAmount'),
    mainInfo: amount,
    actions: [
      {
        Icon: 'IconShoppingCart',
        badge: getOrderTotalQuantity(products) || undefined,
        disabled,
        // Opening this screen takes the focus from the workflow. When it comes back during the
        // summary step, SummaryStep sees the focus return and asks for a new price.
        onPress: () => navigation.navigate(ROUTES.ProductsSummary, { isOrderWorkflow: true }),
      },
    ],
  })

  // Functions instead of ready objects, so that each render builds texts and elements for the
  // current step only.
  const steps = {
    [STEPS.ADDRESS_SELECTOR]: () => ({
      title: t('OrderWorkflow:selectAddress'),
      nextButton: {
        label: t('OrderWorkflow:continue'),
        disabled: !address || !isArmed,
        onPress: confirmAddress,
      },
      style: fullStyles,
      children: (
        <AddressChoice
          isOrderWorkflow
          goBackRoute={{ name: ROUTES.OrderWorkflow }}
          setStepOrderWorkflow={setStep}
        />
      ),
    }),
    // No price has been asked for yet, so the total is worked out from the draft's products. From
    // the summary on, it is the payment_amount from the store.
    [STEPS.PRODUCTS_SELECTOR]: () => ({
      nextButton: { disabled: !products.some(isChosen) || !isArmed, onPress: confirmProducts },
      scrollable: false,
      style: listStyles,
      summary: getCart(formatPrice(getChosenAmount(products))),
      children: (
        <ProductSelector
          cleaningComplete={cleaningComplete}
          firstProductSelected={firstProductSelected}
          setFirstProductSelected={setFirstProductSelected}
          onChangeAddress={() => setStep(STEPS.ADDRESS_SELECTOR)}
        />
      ),
    }),
    // While a price is being asked for, the old total gives way to '$ -', and both the cart and
    // the next button are disabled; otherwise one could go on with an amount that no longer fits
    // the order. A payment method is needed as well.
    [STEPS.SUMMARY_ORDER]: () => ({
      nextButton: {
        label: t('OrderWorkflow:next'),
        disabled: !payment_method.code || isPricing || !isArmed,
        onPress: confirmSummary,
      },
      summary: getCart(isPricing ? '$ -' : formatPrice(summary_details.payment_amount ?? 0), isPricing),
      children: (
        <SummaryStep
          isTracked={isTracked}
          onChangeAddress={() => goTo(STEPS.ADDRESS_SELECTOR, 1)}
          onFailure={leave}
          onTracked={() => setIsTracked(true)}
        />
      ),
    }),
    [STEPS.NON_EDITABLE_SUMMARY_ORDER]: () => ({
      title: t('OrderWorkflow:nonEditableSummaryTitle'),
      // The list above it may be longer than the screen; nobody orders without having seen the total.
      summary: {
        title: t('OrderWorkflow:totalAmount'),
        mainInfo: formatPrice(summary_details.payment_amount ?? 0),
      },
      nextButton: { label: t('OrderWorkflow:finish'), disabled: !isArmed, onPress: placeOrder },
      returnButton: {
        label: t('OrderWorkflow:back'),
        disabled: !isArmed,
        // SummaryStep is mounted anew and asks for the price again, but isTracked has stayed here,
        // so its event is not sent a second time.
        onPress: () => goTo(STEPS.SUMMARY_ORDER, 3),
      },
      scrollable: false,
      style: listStyles,
      children: <Confirmation />,
    }),
    // Has no next button, as Outcome draws its own buttons according to the stage.
    [STEPS.ORDER_OUTCOME]: () => ({
      children: (
        <Outcome
          attempt={attempt}
          onAttempt={setAttempt}
          onReturn={() => setStep(STEPS.NON_EDITABLE_SUMMARY_ORDER)}
        />
      ),
    }),
  }
  const isSummary = step === STEPS.NON_EDITABLE_SUMMARY_ORDER || step === STEPS.ORDER_OUTCOME

  // The key makes React drop the old container with its state and build a new one for each step;
  // the steps rely on this for the work they do on mounting. The props of the step are spread
  // last, so they win over those set before them.
  return (
    <>
      <QVWorkflowContainer
        key={step}
        topSafeAreaDisabled
        currentStep={stepNumber}
        stepsCount={Object.keys(STEPS).length}
        topbar={{
          title: t(isSummary ? 'OrderWorkflow:topbarSummaryTitle' : 'OrderWorkflow:topbarTitle'),
          goBack,
        }}
        version="V1"
        {...steps[step]()}
      />
      <QVModal
        disableTouchable
        hideCloseButton
        acceptButton={{ text: t('Base:exit'), onPress: confirmExit }}
        cancelButton={{ onPress: () => setIsLeaving(false) }}
        subtitle={t('OrderWorkflow:exitModalSubtitle')}
        title={t('OrderWorkflow:exitModalTitle')}
        visible={isLeaving}
      />
    </>
  )
}

/**
 * flexGrow lets the content fill the space and still grow beyond it, whereas flex: 1 in listStyles
 * ties it to the space there is.
 */
const fullStyles = StyleSheet.create({
  content: { flexGrow: 1, paddingLeft: 0, paddingRight: 0, paddingBottom: 0 },
  header: { paddingHorizontal: 16, paddingBottom: 8 },
})
/** A step with a list of its own gets the height of the screen, or the end of the list would be out of reach. */
const listStyles = StyleSheet.create({
  content: { flex: 1, paddingLeft: 0, paddingRight: 0, paddingBottom: 0 },
  header: { paddingHorizontal: 16, paddingBottom: 8 },
})
