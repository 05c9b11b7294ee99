/*
 * Lets the customer order a voucher's products with a single press, then shows the outcome in the
 * same screen. Address and products are read from the store and only displayed here: the order
 * action is told that this is a quick order and receives neither of them from this component. Its
 * answer comes back through a callback, and the order id kept from it switches the screen from the
 * confirmation to the outcome. From there the customer goes to the order's detail or back to the
 * dashboard.
 */
import { StackActions } from '@react-navigation/native'
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { getProductsFormatted } from '@app/components/orders/records'
import { DetailsTable } from '@app/components/vouchers/DetailsTable'
import { Page } from '@app/components/vouchers/Page'
import { paymentMethod } from '@app/components/vouchers/paymentMethod'
import { selectVoucher } from '@app/components/vouchers/records'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { CompleteAddress } from '@app/services/addressService'
import type { Order } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import type { Answer } from '@app/store/requests'
import { QVBanner, QVButton, QVLabel } from '@kit'

/**
 * Drops every falsy part, so an absent piece leaves no stray separator. The number 0 is dropped as
 * well.
 */
const join = (parts: readonly (string | number | null | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator)

/**
 * Street "Elm", number 12 and town "Oakville" give "Elm 12, Oakville". Without the number it is
 * "Elm, Oakville", and without any address the default parameter leads to an empty text.
 */
const writeAddress = ({ administrative_area_level_3: town, street, street_number }: CompleteAddress = {}) =>
  join([join([street, street_number], ' '), town], ', ')

/** Confirms in one step that a voucher's products are brought to the current address. */
export function QuickOrder({ navigation }: ScreenProps<'QuickOrder'>) {
  const dispatch = useAppDispatch()
  const address = useAppSelector((state) => state.address.currentAddress.complete_address)
  const products = useAppSelector((state) => selectVoucher(state)?.attributes?.products)
  // Any of the four order requests replaces the whole screen with the loader, which also keeps the
  // order button from being pressed again meanwhile.
  const isBusy = useAppSelector(
    ({ order }) =>
      order.generateOrderLoading || order.simulateOrderLoading || order.orderLoading || order.ordersLoading,
  )
  // Undefined means that nothing has been ordered yet. The state outlives the loader, because the
  // early return below changes what is drawn but does not unmount the component.
  const [placedId, setPlacedId] = useState<number>()

  // Must stay below all the hooks: returning before one of them would change their number between
  // renders, which React forbids.
  if (isBusy) return <LoadingRender />

  const picture = (
    <Image resizeMode="contain" source={AssetRegistry.Orders.quickOrder} style={styles.picture} />
  )

  // Compared with undefined rather than tested for truth, so that an id of 0 would count as an
  // order too.
  if (placedId !== undefined) {
    // Only the id is kept from the answer, so the order is fetched before its detail can open.
    const follow = () => {
      // Replaces this screen instead of stacking on it, so going back from the detail does not
      // return to the outcome.
      const onDone = (order: Order) =>
        navigation.dispatch(StackActions.replace(ROUTES.OrderDetail, { order }))
      void dispatch(orderActions.getOrder(placedId, { onDone }))
    }
    return (
      <Page centered>
        {picture}
        <View style={styles.texts}>
          <QVLabel variant="title3" weight="medium">
            {t('DigitalVouchers:quickOrderOutcomeTitle')}
          </QVLabel>
          <QVLabel colorTheme="gray" style={styles.text}>
            {t('DigitalVouchers:quickOrderOutcomeSubtitle')}
          </QVLabel>
        </View>
        <View style={styles.actions}>
          <QVButton colorTheme="primary" size="large" onPress={follow}>
            {t('DigitalVouchers:quickOrderTrackingAction')}
          </QVButton>
          <QVButton size="large" variant="text" onPress={() => goToDashboardWithCleanStack(navigation)}>
            {t('DigitalVouchers:quickOrderBackHomeAction')}
          </QVButton>
        </View>
      </Page>
    )
  }

  // Nothing changes on the press itself: the screen moves on only once the answer has arrived.
  const place = () => {
    // After an error the id stays undefined, so the confirmation is drawn again and the customer
    // can retry.
    const onAnswer = ({ data, error }: Answer<Order>) => {
      if (!error) setPlacedId(data?.order_id)
    }
    void dispatch(orderActions.generateOrder({ isQuickOrder: true, onAnswer }))
  }
  return (
    <Page
      actions={
        <QVButton colorTheme="primary" size="large" onPress={place}>
          {t('DigitalVouchers:quickOrderAction')}
        </QVButton>
      }
    >
      {picture}
      <DetailsTable
        rows={[
          { id: 1, label: t('DigitalVouchers:quickOrderAddressLabel'), value: writeAddress(address) },
          { id: 2, label: t('DigitalVouchers:quickOrderDetailLabel'), value: getProductsFormatted(products) },
          { id: 3, label: t('DigitalVouchers:quickOrderPaymentMethodLabel'), value: paymentMethod.name },
        ]}
        title={t('DigitalVouchers:quickOrderDetailTable')}
      />
      <QVBanner
        colorTheme="information"
        icon={{ colorTheme: 'information', name: 'IconInfoCircle' }}
        size="small"
        text={t('DigitalVouchers:quickOrderBanner')}
      />
    </Page>
  )
}

/**
 * The picture has a fixed size and is shared by both faces of the screen, so it looks the same
 * before and after ordering.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 200, height: 200 },
  texts: { alignItems: 'center', gap: 8 },
  text: { textAlign: 'center' },
  actions: { gap: 12 },
})
