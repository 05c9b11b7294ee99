import type { OrderProduct } from '@app/services/orderService'

/** What the chosen products cost before they are priced; a part counts by its own units. */
export const getChosenAmount = (products: readonly OrderProduct[]): number =>
  products
    .flatMap((product) => [product, ...(product.subproducts ?? [])])
    .reduce((total, { quantity = 0, unit_price = 0 }) => total + quantity * unit_price, 0)
