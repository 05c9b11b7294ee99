import type { Order, OrderDraft } from '@app/services/orderService'
import { actionCreators as orderActions } from '@app/store/order/actions'
import type { AppThunk } from '@app/store/types'

/**
 * An order whose answer was lost on the way is among the customer's own, by the pricing that it was placed with.
 * Nothing when they can't be had: then nobody knows whether it was placed.
 */
export const findLostOrder =
  ({ simulation_external_id: wanted }: OrderDraft): AppThunk<Promise<{ order?: Order } | undefined>> =>
  async (dispatch) => {
    let found: { order?: Order } | undefined
    const isSame = ({ simulation_external_id: id }: Order) =>
      id !== undefined && String(id) === String(wanted)
    const successCallback = (orders: Order[]) => {
      found = { order: orders.find(isSame) }
    }
    await dispatch(orderActions.getOrders({ successCallback }))
    return found
  }
