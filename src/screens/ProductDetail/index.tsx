/*
 * Shows a product and, when editable, lets the customer set its units and those of its
 * subproducts. The quantities live in a local `selection`, started from the order's line if there
 * is one, and the functions of `./selection` compute each next state. The order in the store
 * changes at two points only: `save` writes the line, and `remove` deletes it at the last unit.
 * Both then go back, so leaving in another way drops the changes made here.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { formatPrice, formatWholePrice, writeAmount } from '@app/components/orders/amounts'
import { type Limit, LimitModal } from '@app/components/orders/LimitModal'
import { ProductPicture } from '@app/components/orders/ProductPicture'
import type { ProductRecord } from '@app/components/orders/products'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { OrderSubproduct } from '@app/services/orderService'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { QVButton, QVLabel, QVProductItem, Surface } from '@kit'

import {
  changeSubproduct,
  findLine,
  getFirstSelection,
  getReachedLimit,
  putLine,
  takeOneOut,
} from './selection'

declare module '@app/navigation/params' {
  interface RouteParams {
    ProductDetail: {
      productDetail: ProductRecord
      /**
       * When it is left out the screen is read-only: quantities come from the product itself, and
       * there are no counters and no bottom bar.
       */
      isEditable?: boolean
      /** Whether the order that is being put together has had a product already. */
      firstProductSelected?: boolean
      /**
       * Called with true on the first save, so that whoever holds the flag can pass it back as
       * `firstProductSelected`.
       */
      setFirstProductSelected?: (isSelected: boolean) => void
    }
  }
}

/**
 * Holds the two limits that `getReachedLimit` checks and the switch for the subproducts' counter.
 * It is read once, when the module loads.
 */
const { products: settings } = UtilityConfiguration.orders.parameters

/**
 * Shared by the product and its subproducts. At 0 there is no quantity and no button to take away,
 * at 1 that button is a bin, and from 2 on it is a minus.
 */
const getCounterProps = (quantity: number, add: () => void, remove: () => void) => ({
  action: { Icon: 'IconPlus', onPress: add },
  selectedQuantity: quantity || null,
  secondaryAction:
    quantity > 0 ? { Icon: quantity === 1 ? 'IconTrash' : 'IconMinus', onPress: remove } : undefined,
})

/** One product: how many units of it, and of what goes with it, are ordered. */
export function ProductDetail({ navigation, route }: ScreenProps<'ProductDetail'>) {
  const { firstProductSelected, isEditable = false, productDetail, setFirstProductSelected } = route.params
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const products = useAppSelector((state) => state.order.currentOrder.products)
  // Undefined while the product is not in the order. Besides the starting quantities, it decides
  // whether `remove` has something to delete and whether the button says update or add.
  const line = findLine(products, productDetail)
  // The initializer runs on the first render only, so later changes of the order do not overwrite
  // what is being edited. A product without a line starts at 1 unit, and a line with 2 starts at
  // 2.
  const [selection, setSelection] = useState(() => getFirstSelection(productDetail, line))
  const [limitReached, setLimitReached] = useState<Limit>()
  const { discount, message, name, previousPrice, subproducts = [] } = productDetail
  // `??` keeps a unit price of 0, which `||` would replace with `price`.
  const price = productDetail.unitPrice ?? productDetail.price

  // The limit is checked against the quantity before the step: with at most 4 per product, 3 may
  // still become 4, and at 4 the modal opens and the selection stays. A limit of 0 or null does
  // not restrict. The subproducts keep their quantities when a unit is added.
  const add = () => {
    const limit = getReachedLimit(selection.quantity, productDetail, products, settings)
    if (limit) setLimitReached(limit)
    else setSelection({ ...selection, quantity: selection.quantity + 1 })
  }
  // Above one unit `takeOneOut` also lowers the subproducts that would exceed the new quantity: 3
  // units with 3 of a part become 2 and 2. At the last unit the product leaves the order and the
  // screen closes at once, without waiting for `save`.
  const remove = () => {
    if (selection.quantity > 1) {
      setSelection(takeOneOut(selection))
      return
    }
    // Comparing by reference works because `line` was found in this same array. A copy of it would
    // match nothing and the product would stay.
    if (line) dispatch(orderActions.setProduct(products.filter((one) => one !== line)))
    navigation.goBack()
  }
  const save = () => {
    if (!firstProductSelected) {
      eventMultitracking(analyticsEvents.PRIMER_PRODUCTO_CARRITO, { [MIXPANEL]: {} })
      setFirstProductSelected?.(true)
    }
    // `selection` supplies the quantity and the subproducts. This object replaces the old line
    // whole, so a field of that line that is not listed here is lost.
    const changed = {
      name,
      image_url: productDetail.image,
      image_details_url: productDetail.imageDetails,
      product_id: productDetail.id,
      unit_price: price,
      ...selection,
    }
    dispatch(orderActions.setProduct(putLine(products, changed)))
    navigation.goBack()
  }

  // Gives the props that differ between the two modes. When editable, the quantity comes from the
  // selection, matched by `external_id`, and counts as 0 if no entry is found. The counter's limit
  // is the product's quantity because `changeSubproduct` caps at it: with 3 units and 3 of a part,
  // one more gives min(4, 3) and stays at 3.
  const describe = (option: OrderSubproduct) => {
    if (!isEditable) return { quantity: option.quantity }
    const chosen = selection.subproducts.find(({ external_id }) => external_id === option.external_id)
    const quantity = chosen?.quantity ?? 0
    // Returns a handler instead of acting, so that both directions can be handed over as callbacks
    // while rendering.
    const change = (by: 1 | -1) => () => setSelection(changeSubproduct(selection, option, by))
    return {
      ...getCounterProps(quantity, change(1), change(-1)),
      counter: settings.showSubproductCounter
        ? { current: quantity, limit: Math.max(selection.quantity, 0) }
        : undefined,
    }
  }

  // The price is hidden only when undefined, so a price of 0 is still written. The bar adds the
  // safe area's bottom inset to its own 16, which keeps the button above the system's gesture
  // area.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.white }]}>
      <ProductPicture
        address={productDetail.imageDetails}
        placeholder="productDetailPlaceholder"
        resizeMode="cover"
        style={styles.picture}
      />
      <Surface elevation={2} style={styles.header}>
        <View style={styles.row}>
          <QVLabel style={styles.name} variant="subtitle1" weight="medium">
            {name}
          </QVLabel>
          {discount ? (
            <View style={[styles.chip, { backgroundColor: AppColors.semanticError01 }]}>
              <QVLabel colorTheme="error" variant="small" weight="medium">
                {discount}
              </QVLabel>
            </View>
          ) : null}
        </View>
        {previousPrice ? (
          <QVLabel colorTheme="gray" style={styles.previous}>
            {formatWholePrice(previousPrice)}
          </QVLabel>
        ) : null}
        {price === undefined ? null : (
          <QVLabel variant="title2" weight="medium">
            {formatPrice(price)}
          </QVLabel>
        )}
      </Surface>
      <ScrollView contentContainerStyle={styles.content} style={styles.screen}>
        <QVProductItem
          additionalInfo={t('ProductDetail:additionalInfo')}
          title={t('ProductDetail:amount')}
          {...(isEditable
            ? getCounterProps(selection.quantity, add, remove)
            : { quantity: productDetail.quantity })}
        />
        {subproducts.map((option, index) => (
          <QVProductItem
            key={option.external_id ?? option.subproduct_external_id ?? index}
            additionalInfo={option.description}
            amount={option.unit_price === undefined ? null : writeAmount(option.unit_price)}
            discount={option.discount_detail}
            previousAmount={option.previous_price}
            title={t('ProductDetail:subProductTitle', { subProductName: option.name })}
            {...describe(option)}
          />
        ))}
        {message ? (
          <View style={[styles.message, { backgroundColor: AppColors.semanticInformation01 }]}>
            <QVLabel withMarkdown variant="small">
              {message}
            </QVLabel>
          </View>
        ) : null}
      </ScrollView>
      {isEditable ? (
        <Surface elevation={4} style={[styles.bar, { paddingBottom: 16 + insets.bottom }]}>
          <QVButton colorTheme="primary" size="large" onPress={save}>
            {t(line ? 'ProductDetail:update' : 'ProductDetail:add')}
          </QVButton>
        </Surface>
      ) : null}
      <LimitModal limitReached={limitReached} onClose={() => setLimitReached(undefined)} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { width: '100%', height: 160 },
  header: { gap: 4, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  chip: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 8 },
  previous: { textDecorationLine: 'line-through' },
  content: { gap: 12, padding: 16 },
  message: { padding: 16, borderRadius: 12 },
  bar: { padding: 16 },
})
