/** How many units of a product, and of what goes with it, are about to be ordered. */
import type { Limit } from '@app/components/orders/LimitModal'
import { getOrderTotalQuantity, type ProductRecord } from '@app/components/orders/products'
import { LIMITS } from '@app/components/orders/steps'
import type { OrderProduct, OrderSubproduct } from '@app/services/orderService'

export type Selection = { quantity: number; subproducts: OrderSubproduct[] }

type Limits = { maxPerProduct: number | null; maxPerOrder: number | null }

export const findLine = (
  products: readonly OrderProduct[],
  { id }: ProductRecord,
): OrderProduct | undefined => products.find(({ product_id }) => product_id === id)

/** What the draft holds already, with everything that can be added. */
export function getFirstSelection(product: ProductRecord, line?: OrderProduct): Selection {
  const held = line?.subproducts ?? []
  const isHeld = ({ external_id }: OrderSubproduct) => held.some((one) => one.external_id === external_id)
  const offered = (product.subproducts ?? [])
    .filter((option) => !isHeld(option))
    .map(({ description, external_id, name, quantity = 0, unit_price }) => ({
      description,
      external_id,
      name,
      quantity,
      unit_price,
    }))
  return { quantity: line?.quantity || 1, subproducts: [...held, ...offered] }
}

/** Which limit keeps the product from getting one more unit. */
export function getReachedLimit(
  quantity: number,
  product: ProductRecord,
  inOrder: readonly OrderProduct[],
  { maxPerOrder, maxPerProduct }: Limits,
): Limit | undefined {
  if (maxPerProduct && quantity >= maxPerProduct) return LIMITS.PRODUCT
  if (maxPerOrder && getOrderTotalQuantity(inOrder, quantity, product.id) >= maxPerOrder) return LIMITS.ORDER
  return undefined
}

/** No part of it comes in more units than the product itself. */
export const takeOneOut = ({ quantity, subproducts }: Selection): Selection => ({
  quantity: quantity - 1,
  subproducts: subproducts.map((one) => ({ ...one, quantity: Math.min(one.quantity ?? 0, quantity - 1) })),
})

export const changeSubproduct = (
  { quantity, subproducts }: Selection,
  { external_id }: OrderSubproduct,
  by: 1 | -1,
): Selection => ({
  quantity,
  subproducts: subproducts.map((one) =>
    one.external_id === external_id
      ? { ...one, quantity: Math.min(Math.max((one.quantity ?? 0) + by, 0), quantity) }
      : one,
  ),
})

/** The draft's lines with this one among them, at its old place when it had one. */
export function putLine(products: readonly OrderProduct[], line: OrderProduct): OrderProduct[] {
  const isSame = ({ product_id }: OrderProduct) => product_id === line.product_id
  return products.some(isSame) ? products.map((one) => (isSame(one) ? line : one)) : [...products, line]
}
