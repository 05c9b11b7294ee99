/*
 * Lists orders bound for other addresses in one card, as compact rows that open an order's detail.
 * The configuration limits how many rows are shown, and when there are more orders a last row
 * leads to the full history. The orders arrive already selected and are shown in the order given.
 */
import { Pressable, StyleSheet, View } from 'react-native'

import { getOrderAddress } from '@app/components/orders/records'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Order } from '@app/services/orderService'
import { QVIcon, QVLabel, Surface } from '@kit'

/**
 * Without a `caption` the row shows its title alone, as the link to the history does.
 */
type RowProps = { title: string; caption?: string; onPress: () => void }

/**
 * Serves both the orders and the link to the history. The pressed background stands last in the
 * style list so that it is added on top of the resting look.
 */
const Row = ({ caption, onPress, title }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    style={({ pressed }) => [
      styles.row,
      { borderColor: AppColors.light04 },
      pressed && { backgroundColor: AppColors.light03 },
    ]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      {caption ? (
        <QVLabel colorTheme="gray" variant="small">
          {caption}
        </QVLabel>
      ) : null}
      <QVLabel>{title}</QVLabel>
    </View>
    <QVIcon colorTheme="gray" name="IconChevronRight" />
  </Pressable>
)

/** What is on its way to the customer's other addresses. */
export function MultipleOrderCard({ orders }: { orders: readonly Order[] }) {
  // With a limit of 3, five orders give three rows and the link to the history, while exactly
  // three give three rows and no link.
  const { maxOrdersFromOtherAddresses: limit } = UtilityConfiguration.orders.parameters

  return (
    <Surface elevation={2} style={styles.card}>
      <QVLabel style={styles.title} weight="medium">
        {t('Orders:otherOrdersTitle')}
      </QVLabel>
      {orders.slice(0, limit).map((order) => (
        <Row
          key={order.order_id}
          caption={t('Orders:orderNumber', { number: order.order_id })}
          title={getOrderAddress(order)}
          onPress={() => navigationRef.navigate(ROUTES.OrderDetail, { order })}
        />
      ))}
      {orders.length > limit ? (
        <Row
          title={t('Orders:otherOrdersAction')}
          onPress={() => navigationRef.navigate(ROUTES.OrdersHistory)}
        />
      ) : null}
    </Surface>
  )
}

/**
 * `overflow: 'hidden'` cuts the pressed background of the last row to the card's rounded corners.
 * Each row draws its own top border, which also parts the first one from the title.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  title: { padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderTopWidth: 1 },
  texts: { flex: 1, gap: 4 },
})
