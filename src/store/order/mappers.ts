import type { Id } from '@app/services/addressService'
import type {
  OrderDraft,
  OrderProduct,
  OrderSimulation,
  StoredPaymentMethod,
  StoredPaymentMethods,
} from '@app/services/orderService'

type Person = { person_external_id?: Id }

/** What is asked when an order is priced: the draft, its products by the ids that orders know. */
export const requestMapper = ({
  currentOrder,
  person_external_id,
}: Person & { currentOrder: Partial<OrderDraft> }) => {
  const { payment_method: { code, name } = {}, products = [] } = currentOrder
  return {
    person_external_id,
    ...currentOrder,
    payment_information: {},
    payment_method: code && name ? { code, name } : {},
    scheduled_delivery_date: {},
    estimated_delivery_date: {},
    products: products.map((product) => ({
      ...product,
      product_external_id: product.product_external_id ?? product.product_id,
      ...(product.subproducts && {
        subproducts: product.subproducts.map((subproduct) => ({
          ...subproduct,
          subproduct_external_id: subproduct.subproduct_external_id ?? subproduct.external_id,
        })),
      }),
    })),
  }
}

/** The priced order as the draft keeps it: each product also by the id that the catalogue knows. */
export const responseMapper = ({
  currentOrder,
  person_external_id,
}: Person & { currentOrder: OrderSimulation }): OrderSimulation => ({
  person_external_id,
  ...currentOrder,
  // An answer that names no products has priced those of the draft.
  ...(currentOrder.products && {
    products: currentOrder.products.map((product) => ({
      ...product,
      product_id: product.product_external_id,
      subproducts: (product.subproducts ?? []).map((subproduct) => ({
        ...subproduct,
        external_id: subproduct.subproduct_external_id,
      })),
    })),
  }),
})

const isOrdered = ({ quantity = 0 }: { quantity?: number }) => quantity > 0

/** What is really ordered. */
export const filterProducts = (products: readonly OrderProduct[]): OrderProduct[] =>
  products
    .filter(isOrdered)
    .map((product) => ({ ...product, subproducts: (product.subproducts ?? []).filter(isOrdered) }))

/** The list as far as it is loaded. A page that is read again takes the place of what it held before. */
export function mergeStoredPaymentMethods({
  data,
  page,
  previous = [],
}: {
  data: StoredPaymentMethods
  page: number
  previous?: readonly StoredPaymentMethod[]
}): StoredPaymentMethods {
  const added = (data.stored_payment_methods ?? []).map((method) => ({ ...method, page }))
  const kept = page === 1 ? [] : previous.filter((method) => method.page !== page)
  return { ...data, stored_payment_methods: [...kept, ...added] }
}
