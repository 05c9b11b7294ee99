/*
 * Shows all the orders in the store, ongoing and finished, in one scrolling page. They are loaded
 * again on each focus and when the customer pulls down, and both go through the same `load`. If
 * the configuration asks for it they are parted into two titled sections, otherwise they form one
 * section without a title. Loading, failure and an empty history each have a view of their own.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { OrderCard } from '@app/components/orders/OrderCard'
import { getOrderAddress } from '@app/components/orders/records'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ONGOING_STATUSES, type Order } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVLabel } from '@kit'

const { groupOrdersHistory } = UtilityConfiguration.orders.parameters

const isOngoing = ({ status = '' }: Order) => ONGOING_STATUSES.includes(status)

/** Every order that is known counts as finished when it isn't on its way. */
const getSections = (orders: readonly Order[]) =>
  groupOrdersHistory
    ? [
        { title: t('Orders:inProgress'), orders: orders.filter(isOngoing) },
        { title: t('Orders:ordersFinished'), orders: orders.filter((order) => !isOngoing(order)) },
      ]
    : [{ title: '', orders }]

/** All orders of the customer, by where they went. */
export function OrdersHistory() {
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const { orders, ordersError, ordersLoading } = useAppSelector((state) => state.order)
  const [refreshing, setRefreshing] = useState(false)

  // Stable as long as `dispatch` is, which the focus effect needs in order not to run on every
  // render.
  const load = useCallback(() => dispatch(orderActions.getOrders()), [dispatch])
  useFocusEffect(
    useCallback(() => {
      void load()
    }, [load]),
  )
  const refresh = async () => {
    // Set before loading begins; otherwise the loading view would replace the page that is being
    // pulled.
    setRefreshing(true)
    await load()
    setRefreshing(false)
  }

  // Loading on focus replaces the page, even when older orders are in the store; loading by a pull
  // keeps them visible.
  if (ordersLoading && !refreshing) return <LoadingRender />
  // An error matters only with no orders to show, so a failed reload leaves the known ones in
  // place.
  if (orders.length === 0) {
    // A list that never arrived must not pass for an empty one.
    return ordersError ? <NoResults message={ordersError} onRefresh={() => void load()} /> : <NoResults />
  }
  // Sections without orders are dropped: with two ongoing orders and no finished ones, only the
  // first heading appears. The title can serve as key because there are either two sections with
  // different titles or a single one.
  return (
    <ScrollView
      contentContainerStyle={[styles.list, { paddingBottom: 16 + insets.bottom }]}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      style={{ backgroundColor: AppColors.background.appBackgroundColor }}
    >
      {getSections(orders)
        .filter((section) => section.orders.length > 0)
        .map((section) => (
          <View key={section.title} style={styles.section}>
            {section.title ? (
              <QVLabel colorTheme="gray" weight="medium">
                {section.title}
              </QVLabel>
            ) : null}
            {section.orders.map((order) => (
              <OrderCard
                key={order.order_id}
                caption={t('Orders:orderNumber', { number: order.order_id })}
                order={order}
                title={getOrderAddress(order)}
              />
            ))}
          </View>
        ))}
    </ScrollView>
  )
}

/**
 * The wider gap parts the sections, the narrower one the cards within a section.
 */
const styles = StyleSheet.create({
  list: { gap: 24, padding: 16 },
  section: { gap: 12 },
})
