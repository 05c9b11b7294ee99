/*
 * Lists the products of the draft order or of one already placed, and opens the detail of the one
 * that is pressed. `isOrderWorkflow` picks the source: the store for the draft, the route's params
 * otherwise. Both pass through the same filter and are drawn the same way. The draft is read by a
 * selector, so a change saved in the detail shows here on return, and removing the last product
 * brings up the empty view.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { writeAmount } from '@app/components/orders/amounts'
import { NoProducts } from '@app/components/orders/NoProducts'
import { PressableRow } from '@app/components/orders/PressableRow'
import { getProductDetail, isChosen } from '@app/components/orders/products'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { OrderProduct } from '@app/services/orderService'
import { useAppSelector } from '@app/store/hooks'
import { formatListInternationalization } from '@common/collections'
import { QVProductItem } from '@kit'

declare module '@app/navigation/params' {
  interface RouteParams {
    ProductsSummary: {
      /** Lists what the order that is being put together holds. */
      isOrderWorkflow?: boolean
      /** The products of an order that was placed. */
      products?: OrderProduct[]
      isEditable?: boolean
    }
  }
}

/**
 * Writes the units of the product first and then its chosen subproducts, so those that `isChosen`
 * rejects are not mentioned.
 */
const describe = ({ quantity, subproducts = [] }: OrderProduct) =>
  formatListInternationalization([
    t('Base:units', { count: quantity }),
    ...subproducts
      .filter(isChosen)
      .map(({ name, quantity: units }) => t('Orders:subproductQuantity', { name, quantity: units })),
  ])

export function ProductsSummary({ navigation, route }: ScreenProps<'ProductsSummary'>) {
  // `isEditable` takes its default from `isOrderWorkflow`, which therefore has to be destructured
  // before it. A draft can be edited unless the caller says otherwise; a placed order cannot
  // unless the caller asks for it.
  const { isOrderWorkflow = false, isEditable = isOrderWorkflow, products: placed = [] } = route.params
  const inDraft = useAppSelector((state) => state.order.currentOrder.products)
  const products = (isOrderWorkflow ? inDraft : placed).filter(isChosen)

  if (products.length === 0) {
    return (
      <NoProducts subtitle={t('Products:emptySummarySubtitle')} title={t('Products:emptySummaryTitle')} />
    )
  }
  return (
    <ScrollView contentContainerStyle={styles.list} style={{ backgroundColor: AppColors.white }}>
      {products.map((product) => {
        // The same `productDetail` feeds the row and the route, so the detail opens with what the
        // row shows. `open` is given to both the row and its chevron, so pressing either leads
        // there. A missing price or one of 0 leaves the amount out.
        const productDetail = getProductDetail({ isOrderWorkflow, product })
        const { id, image, name, price, quantity } = productDetail
        const open = () => navigation.navigate(ROUTES.ProductDetail, { isEditable, productDetail })
        return (
          <PressableRow key={id} onPress={open}>
            <QVProductItem
              action={{ Icon: 'IconChevronRight', variant: 'filled', onPress: open }}
              additionalInfo={describe(product)}
              amount={price ? writeAmount(price) : null}
              imageProps={{
                image: image ?? AssetRegistry.Orders.productPlaceholder,
                defaultSource: AssetRegistry.Orders.productPlaceholder,
              }}
              quantity={quantity}
              title={name}
            />
          </PressableRow>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } })
