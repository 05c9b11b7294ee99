/*
 * Shows an order's address, products, payment method, discounts and amounts, both for a draft and
 * for an order already placed. Both screens get their values from `getOrderSummary` and share the
 * small components for amounts, payment method and benefits. The draft comes from the store and
 * its rows lead to the screens that change it, with a dialog in between where a change has
 * consequences or isn't possible yet. The placed order comes from the route, and its one link
 * leads to the list of products.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { AmountRow } from '@app/components/orders/AmountRow'
import { WARNING_HEADING } from '@app/components/orders/WarningPicture'
import { SummaryRow } from '@app/components/SummaryRow'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Order } from '@app/services/orderService'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { capitalize } from '@common/text'
import { QVButton, QVLabel, QVModal, Surface } from '@kit'

import { type DialogId, getDialogProps } from './dialogs'
import { DistanceBanner } from './DistanceBanner'
import { getOrderSummary } from './summary'

/**
 * Adds this route to the shared params by declaration merging, which is what gives
 * `ScreenProps<'OrderSummary'>` its `selectedOrder`.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    OrderSummary: { selectedOrder: Order }
  }
}

const {
  address: addressSettings,
  benefits: benefitSettings,
  showPaymentMethodModal,
} = UtilityConfiguration.orders.parameters

/**
 * Derived from the function, so the components below follow any change in what it returns.
 */
type Summary = ReturnType<typeof getOrderSummary>
type Event = (typeof analyticsEvents)[keyof typeof analyticsEvents]

/**
 * Sends the event with no properties besides its name.
 */
const track = (event: Event) => eventMultitracking(event, { [MIXPANEL]: {} })

function Amounts({ summaryDetails }: Pick<Summary, 'summaryDetails'>) {
  return (
    <Surface elevation={2} style={styles.amounts}>
      <QVLabel weight="medium">{t('Orders:summary')}</QVLabel>
      <AmountRow amount={summaryDetails.original_amount} label={t('Orders:subTotal')} />
      <AmountRow amount={summaryDetails.discount_amount} label={t('Orders:discounts')} />
      <AmountRow
        amount={summaryDetails.payment_amount}
        label={t('Orders:total')}
        valueProps={{ variant: 'title3', weight: 'medium' }}
        withSeparator={false}
      />
    </Surface>
  )
}

/**
 * The grey text for a missing method serves the placed order; the draft handles that case itself,
 * with an error text and a button.
 */
const PaymentMethodName = ({ paymentMethod }: Pick<Summary, 'paymentMethod'>) =>
  paymentMethod ? (
    <QVLabel>{capitalize(paymentMethod.name)}</QVLabel>
  ) : (
    <QVLabel colorTheme="gray" variant="small">
      {t('Orders:withoutPaymentMethod')}
    </QVLabel>
  )

/**
 * Without a payment method the code is '', so benefits are allowed unless the configuration lists
 * that too. If it lists "a", an order paid with "a" takes none and one paid with "b" does.
 */
const takesBenefits = ({ paymentMethod }: Pick<Summary, 'paymentMethod'>) =>
  !benefitSettings.noBenefitsPaymentMethods.includes(paymentMethod?.code ?? '')

/**
 * An empty list has two meanings, and the text tells them apart: none was added, or the payment
 * method doesn't allow any. The code is the key, so it must be unique within an order.
 */
const Benefits = ({ benefits, paymentMethod }: Summary) =>
  benefits.length > 0 ? (
    benefits.map(({ category, code }) => (
      <View key={code}>
        <QVLabel weight="medium">{code}</QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {category}
        </QVLabel>
      </View>
    ))
  ) : (
    <QVLabel colorTheme="gray" variant="small">
      {t(takesBenefits({ paymentMethod }) ? 'Orders:withoutDiscounts' : 'Orders:noBenefitsAllowed')}
    </QVLabel>
  )

const AddButton = ({ onPress }: { onPress: () => void }) => (
  <QVButton size="small" variant="semitransparent" onPress={onPress}>
    {t('App:add')}
  </QVButton>
)

/** The order that is being put together, each part of which can still be changed. */
export function DraftSummary({ onChangeAddress }: { onChangeAddress: () => void }) {
  const order = useAppSelector((state) => state.order.currentOrder)
  // Holds the id of the open dialog, and undefined means that none is open. One value for all of
  // them ensures that two can't be open together.
  const [dialog, setDialog] = useState<DialogId>()
  const summary = getOrderSummary({ isOrderWorkflow: true, order })
  const { address, benefits, paymentMethod, productCount } = summary
  // Benefits already present and benefits allowed are kept apart, as the discount row needs both:
  // it offers adding, editing or neither.
  const hasBenefits = benefits.length > 0
  const canAddBenefits = takesBenefits(summary)

  // Also serves as the accept action of two dialogs, so it closes the open one before it
  // navigates; otherwise the modal would still be up on return.
  const choosePaymentMethod = () => {
    setDialog(undefined)
    navigationRef.navigate(ROUTES.PaymentMethodSelector)
  }
  const changeAddress = () => {
    // Where the address can't be modified in place, the dialog asks first, and accepting it runs
    // the caller's `onChangeAddress`.
    if (!addressSettings.canModify) {
      setDialog('address')
      return
    }
    navigationRef.navigate(ROUTES.AddressSelector, {
      containerStyle: { flexGrow: 1, backgroundColor: AppColors.light02 },
      hideAddAddress: true,
      isOrderWorkflow: true,
      persistSelectedAddress: true,
      showWarning: true,
      // The selector was opened on top of this screen, so going back once lands on the summary
      // again.
      successCallback: () => navigationRef.goBack(),
    })
  }
  // Adding needs no dialog, unlike changing, and goes straight to the selector after the tracking.
  const addPaymentMethod = () => {
    track(analyticsEvents.INTENCION_DE_AGREGAR_METODO_DE_PAGO)
    choosePaymentMethod()
  }
  const changePaymentMethod = () => {
    track(analyticsEvents.INTENCION_DE_EDITAR_METODO_DE_PAGO)
    // The dialog comes up just when there are benefits and the configuration wants it; in all
    // other cases the selector opens directly.
    if (hasBenefits && showPaymentMethodModal) setDialog('paymentMethod')
    else choosePaymentMethod()
  }
  const addBenefit = () => {
    track(analyticsEvents.INTENCION_DE_AGREGAR_CUPON)
    // A benefit needs a payment method first. Without one the dialog explains this, and its button
    // leads to choosing the method.
    if (paymentMethod) navigationRef.navigate(ROUTES.BenefitsWorkflow)
    else setDialog('benefit')
  }
  // Makes no check of the payment method, unlike `addBenefit`; the row offers it just for an order
  // that already has benefits.
  const changeBenefit = () => {
    track(analyticsEvents.INTENCION_DE_EDITAR_CUPON)
    navigationRef.navigate(ROUTES.BenefitsWorkflow)
  }
  // Benefit and payment method share one action, since both dialogs end in the choice of a method.
  const dialogs = getDialogProps({
    address: onChangeAddress,
    benefit: choosePaymentMethod,
    paymentMethod: choosePaymentMethod,
  })

  // A row is either pressable with a pencil or carries an add button: without a payment method it
  // has the button, with one the pencil. The discount row has neither when the method takes no
  // benefits. The modal's dialog props are spread last, so they win over the general ones, and
  // spreading undefined adds nothing while no dialog is open.
  return (
    <View style={styles.content}>
      <DistanceBanner style={styles.warning} />
      <SummaryRow icon="IconPencil" label={t('Orders:address')} onPress={changeAddress}>
        <QVLabel>{address}</QVLabel>
      </SummaryRow>
      <SummaryRow
        icon="IconPencil"
        label={t('Orders:order')}
        onPress={() => navigationRef.navigate(ROUTES.ProductsSummary, { isOrderWorkflow: true })}
      >
        <QVLabel>{t('Orders:products', { count: productCount })}</QVLabel>
      </SummaryRow>
      <SummaryRow
        action={paymentMethod ? null : <AddButton onPress={addPaymentMethod} />}
        icon={paymentMethod && 'IconPencil'}
        label={t('Orders:paymentMethod')}
        onPress={paymentMethod && changePaymentMethod}
      >
        {paymentMethod ? (
          <PaymentMethodName paymentMethod={paymentMethod} />
        ) : (
          <QVLabel colorTheme="error" variant="small">
            {t('Orders:paymentMethodMissing')}
          </QVLabel>
        )}
      </SummaryRow>
      <SummaryRow
        action={!hasBenefits && canAddBenefits ? <AddButton onPress={addBenefit} /> : null}
        icon={hasBenefits && canAddBenefits ? 'IconPencil' : undefined}
        label={t('Orders:discount')}
        onPress={hasBenefits && canAddBenefits ? changeBenefit : undefined}
      >
        <Benefits {...summary} />
      </SummaryRow>
      <Amounts {...summary} />
      <QVModal
        hideCloseButton
        cancelButton={{ text: t('App:cancel'), onPress: () => setDialog(undefined) }}
        {...WARNING_HEADING}
        visible={dialog !== undefined}
        onRequestClose={() => setDialog(undefined)}
        {...(dialog && dialogs[dialog])}
      />
    </View>
  )
}

/** An order that was placed. */
export function OrderSummary({ navigation, route }: ScreenProps<'OrderSummary'>) {
  // `isOrderWorkflow` tells `getOrderSummary` which kind of order it gets: false for this placed
  // one, true for the draft.
  const summary = getOrderSummary({ isOrderWorkflow: false, order: route.params.selectedOrder })
  const { address, orderId, paymentMethod, productCount, products } = summary

  // The rows for address, payment and discount get no `onPress` here, as a placed order is shown
  // for reading. The products are passed along in the params, while the draft sends just a flag to
  // the same screen.
  return (
    <ScrollView
      contentContainerStyle={[styles.content, styles.screen]}
      style={{ backgroundColor: AppColors.background.appBackgroundColor }}
    >
      {orderId ? (
        <SummaryRow label={t('Orders:orderNumberTitle')}>
          <QVLabel>{String(orderId)}</QVLabel>
        </SummaryRow>
      ) : null}
      <SummaryRow label={t('Orders:address')}>
        <QVLabel>{address}</QVLabel>
      </SummaryRow>
      <SummaryRow
        icon="IconChevronRight"
        label={t('Orders:order')}
        onPress={() => navigation.navigate(ROUTES.ProductsSummary, { products })}
      >
        <QVLabel>{t('Orders:products', { count: productCount })}</QVLabel>
      </SummaryRow>
      <SummaryRow label={t('Orders:paymentMethod')}>
        <PaymentMethodName paymentMethod={paymentMethod} />
      </SummaryRow>
      <SummaryRow label={t('Orders:discount')}>
        <Benefits {...summary} />
      </SummaryRow>
      <Amounts {...summary} />
    </ScrollView>
  )
}

/**
 * `content` is shared by both screens; `screen` adds the outer padding for the placed order alone,
 * so the draft relies on its surroundings for that.
 */
const styles = StyleSheet.create({
  content: { gap: 4 },
  screen: { padding: 16 },
  warning: { marginTop: 16 },
  amounts: { gap: 12, marginTop: 16, marginBottom: 8, padding: 16, borderRadius: 12 },
})
