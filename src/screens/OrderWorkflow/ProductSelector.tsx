/** What can be delivered to the order's address, by category. */
import { useLayoutEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { NoResults } from '@app/components/NoResults'
import { writeAmount, writeWholeAmount } from '@app/components/orders/amounts'
import { type Limit, LimitModal } from '@app/components/orders/LimitModal'
import { NoProducts } from '@app/components/orders/NoProducts'
import { PressableRow } from '@app/components/orders/PressableRow'
import { getOfferedProduct, getOrderTotalQuantity } from '@app/components/orders/products'
import { LIMITS } from '@app/components/orders/steps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Product } from '@app/services/productService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { actionCreators as productActions } from '@app/store/product/actions'
import { QVLabel, QVProductItem } from '@kit'

import { findSectionInView, groupProducts, type Section } from './categories'
import { CategoryTabs } from './CategoryTabs'

const { maxPerOrder, selector } = UtilityConfiguration.orders.parameters.products

type Props = {
  /** The draft is new: what was ordered before is gone. */
  cleaningComplete: boolean
  /**
   * Nothing in this component reads the flag; it travels with its setter to the product detail
   * screen.
   */
  firstProductSelected: boolean
  setFirstProductSelected: (isSelected: boolean) => void
  onChangeAddress: () => void
}

/**
 * The row and its plus button both call onAdd. The quantity comes from the draft's first line with
 * the same product_id, and a quantity of 0 is shown like a missing line, as null. A unit_price of
 * 0 likewise gives no amount.
 */
function ProductLine({ product, onAdd }: { product: Product; onAdd: () => void }) {
  const { discount_detail, image_url, name, previous_price, product_id, unit_price } = product
  const lines = useAppSelector((state) => state.order.currentOrder.products)
  return (
    <PressableRow onPress={onAdd}>
      <QVProductItem
        action={{ Icon: 'IconPlus', onPress: onAdd }}
        amount={unit_price ? writeAmount(unit_price) : null}
        discount={discount_detail}
        imageProps={{
          image: image_url ?? AssetRegistry.Orders.productPlaceholder,
          defaultSource: AssetRegistry.Orders.productPlaceholder,
        }}
        previousAmount={
          selector.showPreviousAmount && previous_price ? writeWholeAmount(previous_price) : null
        }
        quantity={lines.find((line) => line.product_id === product_id)?.quantity || null}
        title={name}
      />
    </PressableRow>
  )
}

/**
 * Asks for the products once the draft is clean, groups them by category and keeps tabs and list
 * in step: a pressed tab scrolls the list, and a dragged list marks the tab of the section in
 * view.
 */
export function ProductSelector({
  cleaningComplete,
  firstProductSelected,
  onChangeAddress,
  setFirstProductSelected,
}: Props) {
  const dispatch = useAppDispatch()
  const { products, productsError, productsLoading } = useAppSelector((state) => state.product)
  const lines = useAppSelector((state) => state.order.currentOrder.products)
  const [limitReached, setLimitReached] = useState<Limit>()
  // The tab pressed last, kept apart from what scrolling finds. With sections at 16, 340 and 664
  // and a room of 600, pressing the second tab scrolls to 340, where findSectionInView names the
  // third, as 664 < 340 + 600. The pressed name has to win, or the wrong tab would light up.
  const [touched, setTouched] = useState<string>()
  const [seen, setSeen] = useState<string>()
  const list = useRef<ScrollView>(null)
  // Filled by the onLayout of the sections. Their tops are measured within the list's content, as
  // contentOffset is, so the two can be compared directly. A ref is enough, because a new
  // measurement needs no new drawing.
  const sections = useRef(new Map<string, Section>())

  // Waits for the workflow to finish its own cleaning. It also runs on each later mount: after a
  // change of address this step is mounted anew with cleaningComplete already true, so the
  // products are requested again and cleanCurrentProducts is dispatched again.
  useLayoutEffect(() => {
    if (!cleaningComplete) return
    void dispatch(productActions.getProducts())
    dispatch(orderActions.cleanCurrentProducts())
  }, [cleaningComplete, dispatch])

  const categories = groupProducts(products)
  // At the top of the list findSectionInView gives undefined, and the first category takes over.
  const active = touched ?? seen ?? categories[0]?.name

  const add = (product: Product) => {
    // Checked before the detail screen opens, against what the draft already holds: with a
    // maxPerOrder of 10, a total of 9 still opens it and a total of 10 shows the modal. A
    // maxPerOrder of 0 or undefined means no limit.
    if (maxPerOrder && getOrderTotalQuantity(lines) >= maxPerOrder) {
      setLimitReached(LIMITS.ORDER)
      return
    }
    const productDetail = getOfferedProduct(product)
    const params = { firstProductSelected, isEditable: true, productDetail, setFirstProductSelected }
    navigationRef.navigate(ROUTES.ProductDetail, params)
  }
  const goTo = (name: string) => {
    setTouched(name)
    // A section that has not been measured yet counts as the top of the list.
    list.current?.scrollTo({ y: sections.current.get(name)?.top ?? 0 })
  }

  // Loading is checked first, since until the new answer is there, an empty list or an error says
  // nothing about this address.
  if (productsLoading || !cleaningComplete) return <LoadingRender style={styles.loading} />
  if (productsError) {
    // Only the request is repeated; the draft is not cleaned a second time.
    const retry = () => void dispatch(productActions.getProducts())
    return <NoResults message={productsError} style={styles.failure} onRefresh={retry} />
  }
  if (products.length === 0) {
    return (
      <NoProducts
        action={{ title: t('Products:emptySelectorButton'), onPress: onChangeAddress }}
        subtitle={t('Products:emptySelectorSubtitle')}
        title={t('Products:emptySelectorTitle')}
      />
    )
  }
  return (
    <View style={styles.fill}>
      <CategoryTabs active={active} names={categories.map(({ name }) => name)} onPress={goTo} />
      <ScrollView
        ref={list}
        contentContainerStyle={styles.list}
        scrollEventThrottle={16}
        style={styles.fill}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setSeen(findSectionInView(sections.current, contentOffset.y, layoutMeasurement.height))
        }
        onScrollBeginDrag={() => {
          // A drag by hand ends the rule of the pressed tab, which a scrollTo does not, as it
          // fires no drag event. Copying active into seen keeps that tab marked until the next
          // scroll event; clearing touched alone would jump to whatever the scroll of goTo had
          // left in seen.
          setSeen(active)
          setTouched(undefined)
        }}
      >
        {categories.map(({ groups, name }) => (
          <View
            key={name}
            style={styles.section}
            onLayout={({ nativeEvent: { layout } }) =>
              sections.current.set(name, { top: layout.y, height: layout.height })
            }
          >
            <QVLabel variant="subtitle1" weight="medium">
              {name}
            </QVLabel>
            {groups.map((group) => (
              <View key={group.name} style={styles.group}>
                {group.name ? (
                  <QVLabel colorTheme="gray" variant="small">
                    {group.name}
                  </QVLabel>
                ) : null}
                {group.products.map((product) => (
                  <ProductLine key={product.product_id} product={product} onAdd={() => add(product)} />
                ))}
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
      <LimitModal limitReached={limitReached} onClose={() => setLimitReached(undefined)} />
    </View>
  )
}

/**
 * fill can only scroll inside a parent of limited height, which the workflow provides for this
 * step with flex: 1 and scrollable: false.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  failure: { flex: 1, backgroundColor: 'transparent' },
  loading: { backgroundColor: 'transparent' },
  list: { gap: 24, padding: 16 },
  section: { gap: 12 },
  group: { gap: 8 },
})
