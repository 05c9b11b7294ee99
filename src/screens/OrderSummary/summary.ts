/*
 * Brings a draft or a placed order into one shape for the summary. isOrderWorkflow tells them
 * apart: a draft gives its own address and no order id, while a placed order has its address
 * worked out by getOrderAddress.
 */
import { isChosen } from '@app/components/orders/products'
import { getOrderAddress } from '@app/components/orders/records'
import type { Order, OrderDraft } from '@app/services/orderService'

type Shown = { order: OrderDraft; isOrderWorkflow: true } | { order: Order; isOrderWorkflow: false }

/** What the summary reads from the order that is being put together, or from one that was placed. */
export function getOrderSummary({ isOrderWorkflow, order }: Shown) {
  // The defaults stand in for undefined fields only; a null would pass them and make benefits.map
  // throw.
  const { benefits = [], payment_method = {}, products = [], summary_details = {} } = order
  return {
    address: isOrderWorkflow ? order.address : getOrderAddress(order),
    benefits: benefits.map(({ benefit_category, benefit_code }) => ({
      code: benefit_code,
      category: benefit_category,
    })),
    orderId: isOrderWorkflow ? undefined : order.order_id,
    paymentMethod: payment_method.code ? payment_method : undefined,
    products,
    productCount: products.filter(isChosen).length,
    summaryDetails: summary_details,
  }
}
