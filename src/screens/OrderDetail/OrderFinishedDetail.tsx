/*
 * Shows how an order ended: a picture, a title and a card of labelled rows, followed by links to
 * the order's summary and, for some orders, to the digital vouchers. The status is turned into
 * plain data first, so the markup is the same for a delivered and a cancelled order and merely
 * walks through the rows. Nothing is loaded or kept in state here; what shows comes from the order
 * passed in and the configuration.
 */
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { formatDatePreservingOffset } from '@app/components/calendarDates'
import { DATE_FORMATS } from '@app/components/dates'
import { getOrderAddress } from '@app/components/orders/records'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { type Order, STATUS_SHIPPED } from '@app/services/orderService'
import { QVIcon, QVLabel, SeparatorBar, Surface } from '@kit'

/**
 * Read once when the module loads, so each render works with the same voucher settings.
 */
const { enabled: hasVouchers, parameters } = UtilityConfiguration.digitalVouchers

/** Whatever wasn't delivered was cancelled. */
function describe(order: Order) {
  // `resolution_date` serves both outcomes: it is the delivery date of a shipped order and the
  // cancellation date of another.
  const { cancellation_reason, observation, resolution_date, status } = order
  // Binds the date, so that the same moment can be written once as a day and once as a time.
  const write = (format: string) => formatDatePreservingOffset(resolution_date, format)
  const address: [string, string] = [t('Orders:finishedAddress'), getOrderAddress(order)]
  // This is the one status that counts as delivered. A status added to the finished ones later
  // would be shown as cancelled unless it gets a branch of its own here.
  if (status === STATUS_SHIPPED) {
    return {
      image: AssetRegistry.Orders.detailShipped,
      title: t('Orders:finishedShippedTitle'),
      rows: [
        [t('Orders:finishedDeliveryDate'), write(DATE_FORMATS.DAY_MONTH_YEAR)],
        [t('Orders:finishedDeliveryTime'), write(DATE_FORMATS.HOUR_MINUTE)],
        address,
      ],
    }
  }
  // Reason and observation fall back to "-" when they are missing or empty, which keeps the row in
  // place instead of leaving a label without a value.
  return {
    image: AssetRegistry.Orders.detailCancelled,
    title: t('Orders:finishedCancelledTitle'),
    rows: [
      [t('Orders:finishedCancelledDate'), write(DATE_FORMATS.DAY_MONTH_YEAR)],
      [t('Orders:finishedCancelledReason'), cancellation_reason || '-'],
      [t('Orders:finishedCancelledObservation'), observation || '-'],
      address,
    ],
  }
}

/**
 * The style is a function because the background depends on whether the row is being pressed.
 */
const ActionRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    style={({ pressed }) => [styles.action, pressed && { backgroundColor: AppColors.light02 }]}
    onPress={onPress}
  >
    <QVLabel colorTheme="accent" variant="button">
      {label}
    </QVLabel>
    <QVIcon colorTheme="accent" name="IconChevronRight" size={20} />
  </Pressable>
)

/** An order that was delivered or cancelled. */
export function OrderFinishedDetail({ order }: { order: Order }) {
  const { image, rows, title } = describe(order)
  // All three conditions have to hold: vouchers are enabled, the order was paid with the
  // configured method, and it was shipped. A cancelled order paid by voucher therefore gets no
  // link to the vouchers.
  const isPaidByVoucher =
    hasVouchers &&
    order.payment_method?.code === parameters.digitalVoucherPaymentMethodCode &&
    order.status === STATUS_SHIPPED

  // The rows use their label as key, so two rows of one outcome must not carry the same label.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Image resizeMode="contain" source={image} style={styles.picture} />
      <QVLabel style={styles.title} variant="title3" weight="medium">
        {title}
      </QVLabel>
      <Surface elevation={2} style={styles.card}>
        <View style={[styles.heading, { backgroundColor: AppColors.actionAccent01 }]}>
          <QVLabel colorTheme="accent" weight="medium">
            {t('Orders:finishedDetail')}
          </QVLabel>
        </View>
        {rows.map(([label, value]) => (
          <View key={label}>
            <View style={styles.row}>
              <QVLabel colorTheme="gray" weight="medium">
                {label}
              </QVLabel>
              <QVLabel style={styles.value}>{value}</QVLabel>
            </View>
            <SeparatorBar />
          </View>
        ))}
        <ActionRow
          label={t('Orders:finishedOrderDetail')}
          onPress={() => navigationRef.navigate(ROUTES.OrderSummary, { selectedOrder: order })}
        />
        {isPaidByVoucher ? (
          <ActionRow
            label={t('Orders:finishedDigitalVouchers')}
            onPress={() => navigationRef.navigate(ROUTES.DigitalVouchers)}
          />
        ) : null}
      </Surface>
    </ScrollView>
  )
}

/**
 * The hidden overflow of the card clips the coloured heading to the rounded corners, and
 * `flexShrink` lets a long value such as an address wrap within its row.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, padding: 16 },
  picture: { width: 200, height: 200 },
  title: { textAlign: 'center' },
  card: { alignSelf: 'stretch', borderRadius: 12, overflow: 'hidden' },
  heading: { padding: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8, padding: 16 },
  value: { flexShrink: 1 },
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
})
