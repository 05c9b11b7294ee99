/** The products of an order: how many there are, and what their detail shows. */
import type { Id } from '@app/services/addressService'
import type { OrderProduct, OrderSubproduct } from '@app/services/orderService'
import type { Product } from '@app/services/productService'

export type ProductRecord = {
  id?: Id
  name?: string
  price?: number
  unitPrice?: number
  image?: string | null
  imageDetails?: string | null
  discount?: string | null
  message?: string | null
  previousPrice?: number | string | null
  quantity?: number
  subproducts?: readonly OrderSubproduct[]
}

export const isChosen = ({ quantity = 0 }: { quantity?: number }): boolean => quantity > 0

/** All units of an order together, without those of one product. */
export const getOrderTotalQuantity = (
  products: readonly OrderProduct[],
  start = 0,
  skippedId: Id = '',
): number =>
  products.reduce(
    (total, { product_id, quantity = 0 }) => (product_id === skippedId ? total : total + quantity),
    start,
  )

/** A product as the catalogue offers it. */
export const getOfferedProduct = (product: Product): ProductRecord => ({
  discount: product.discount_detail,
  id: product.product_id,
  image: product.image_url,
  imageDetails: product.image_details_url,
  message: product.message,
  name: product.name,
  previousPrice: product.previous_price,
  price: product.unit_price,
  subproducts: product.subproducts_options,
})

/** A line of the draft, or of an order that was placed. */
export const getProductDetail = ({
  isOrderWorkflow,
  product,
}: {
  isOrderWorkflow: boolean
  product: OrderProduct
}): ProductRecord => ({
  id: isOrderWorkflow ? product.product_id : product.product_external_id,
  name: product.name,
  price: isOrderWorkflow ? product.amount : product.total_amount,
  unitPrice: product.unit_price,
  image: product.image_url,
  imageDetails: product.image_details_url,
  quantity: product.quantity,
  subproducts: product.subproducts,
})
