import { getOrderAddress, ordersByStatus } from '@app/components/orders/records'
import { ONGOING_STATUSES, type Order } from '@app/services/orderService'

/** The orders on their way to an address, and those to others; without an address all stand together. */
export function splitOngoing(
  orders: readonly Order[],
  address?: string,
): { here: Order[]; elsewhere: Order[] } {
  const ongoing = ordersByStatus(orders, ONGOING_STATUSES)
  const isHere = (order: Order) => address === undefined || getOrderAddress(order) === address
  return { here: ongoing.filter(isHere), elsewhere: ongoing.filter((order) => !isHere(order)) }
}
