/*
 * Decides what the orders screen shows, in a fixed order: a skeleton while loading, an error, the
 * view for a missing address, an empty view, and at last the list. Orders and addresses come from
 * the store, and the ongoing orders are split by the current address, with those for other
 * addresses in a card at the end of the list. Loading is reported by the parent, while pulling to
 * refresh is tracked here so that the list can stay visible meanwhile.
 */
import { useState } from 'react'
import { FlatList, RefreshControl, ScrollView, StyleSheet } from 'react-native'

import { CarouselBanner } from '@app/components/CarouselBanner'
import { NoResults } from '@app/components/NoResults'
import { OrderCard } from '@app/components/orders/OrderCard'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVSkeletonLoader, Surface } from '@kit'

import { NoAddress, NoOrders } from './EmptyViews'
import { MultipleOrderCard } from './MultipleOrderCard'
import { splitOngoing } from './selection'

const { carouselBanner, withDashboardAddressSelector } = UtilityConfiguration.orders.parameters

const IMAGE_CONFIG = {
  fixedDimension: 'height',
  height: 150,
  horizontalAlign: 'left',
  verticalAlign: 'center',
} as const

const SKELETON_PROPS = {
  dataTestId: TEST_IDS.Dashboard.ordersList.skeletonLoader.container,
  items: [[[{ height: 11 }, { height: 22 }], [{ height: 40, width: 40, margin: 0 }]], [[{ height: 11 }]]],
  spacing: 16,
}

/** What is on its way to the customer. `room` is what floats over the end of the list. */
export function OrdersList({ isLoading, room }: { isLoading: boolean; room: number }) {
  const dispatch = useAppDispatch()
  const { addresses, addressesError, currentAddress } = useAppSelector((state) => state.address)
  const { orders, ordersError } = useAppSelector((state) => state.order)
  const [refreshing, setRefreshing] = useState(false)
  // With the address selector switched off, `undefined` puts every ongoing order into `here` and
  // leaves `elsewhere` empty. With it on, a string is passed even when no address is chosen, so
  // the split still takes place.
  const { elsewhere, here } = splitOngoing(
    orders,
    withDashboardAddressSelector ? (currentAddress.address ?? '') : undefined,
  )

  const refresh = async () => {
    // Set before the requests start, because their loading flags would otherwise replace the list,
    // and the pull indicator with it, by the skeleton.
    setRefreshing(true)
    await Promise.all([dispatch(orderActions.getOrders()), dispatch(orderActions.validateOrder())])
    setRefreshing(false)
  }
  // Asks for everything again, since the error shown may come from the addresses or from the
  // orders. It leaves `refreshing` alone, so the skeleton may take the place of the error while
  // loading.
  const retry = () => {
    void dispatch(addressActions.getAddresses())
    void dispatch(orderActions.getOrders())
    void dispatch(orderActions.validateOrder())
  }

  if (isLoading && !refreshing) {
    return (
      <Surface elevation={2} style={styles.placeholder}>
        <QVSkeletonLoader {...SKELETON_PROPS} />
      </Surface>
    )
  }
  // A list that never arrived must not pass for an empty one.
  const error = (addresses.length === 0 && addressesError) || (orders.length === 0 && ordersError)
  // An error counts only while its own list is empty: if a reload fails with three orders already
  // loaded, those three stay on screen. It has to be checked before the missing address, or a
  // failed request would invite the customer to add one.
  if (error) return <NoResults message={error} style={styles.fill} onRefresh={retry} />
  if (addresses.length === 0) return <NoAddress />

  const refreshControl = <RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />
  // A scroll view even without orders, so that pulling down can still refresh.
  if (here.length === 0) {
    return (
      <ScrollView
        contentContainerStyle={[styles.empty, { paddingBottom: room }]}
        refreshControl={refreshControl}
      >
        {carouselBanner.enabled ? (
          <CarouselBanner
            code={carouselBanner.code}
            imageConfig={IMAGE_CONFIG}
            indexIndicator={carouselBanner.indexIndicator}
            loop={carouselBanner.loop}
            spacing={0}
          />
        ) : null}
        <NoOrders />
      </ScrollView>
    )
  }
  // `paddingBottom` overrides the bottom side of the general padding, which lets the last card
  // scroll clear of the floating button.
  return (
    <FlatList
      contentContainerStyle={[styles.list, { paddingBottom: room }]}
      data={here}
      keyExtractor={({ order_id }) => String(order_id)}
      ListFooterComponent={elsewhere.length > 0 ? <MultipleOrderCard orders={elsewhere} /> : null}
      refreshControl={refreshControl}
      renderItem={({ item }) => (
        <OrderCard order={item} title={t('Orders:orderNumber', { number: item.order_id })} />
      )}
    />
  )
}

/**
 * `flexGrow` in `empty` stretches short content to the full height and still lets longer content
 * scroll.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: 'transparent' },
  placeholder: { margin: 16, padding: 16, borderRadius: 12 },
  empty: { flexGrow: 1 },
  list: { gap: 16, padding: 16 },
})
