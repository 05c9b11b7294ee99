/*
 * Holds the state of the cancel modal and carries out the cancellation. A screen calls `ask` to
 * open the modal and spreads `modal` into `CancelModal`, whose submitted values come back to
 * `submit`. The modal stays open until the store reports that the cancellation is done.
 */
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { reset } from 'redux-form'

import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { type Destination, navigationRef } from '@app/navigation/navigationRef'
import type { Order } from '@app/services/orderService'
import { analyticsEvents } from '@app/services/analytics'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { trackUserEvent } from '@app/store/userEvents'

import { CANCEL_ORDER_FORM, type CancelValues } from './CancelModal'

/** Cancels an order for a reason that the customer gives; `home` is what shows afterwards. */
export function useCancellation({ order_id }: Pick<Order, 'order_id'>, home?: Destination) {
  const dispatch = useAppDispatch()
  // Comes from the store, so it covers the request itself and not just this component's part in
  // it.
  const loading = useAppSelector((state) => state.order.cancelOrderLoading)
  const [modalVisible, setModalVisible] = useState(false)

  const submit = (values: CancelValues) => {
    Keyboard.dismiss()
    const data = { order_external_id: order_id, ...values }
    dispatch(trackUserEvent(analyticsEvents.INTENCION_DE_CANCELAR_PEDIDO, { data }))
    // Runs after the request: the form is emptied first, so the next order to be cancelled doesn't
    // start with this one's reason, then the modal closes and the stack is replaced.
    const onDone = () => {
      dispatch(reset(CANCEL_ORDER_FORM))
      setModalVisible(false)
      goToDashboardWithCleanStack(navigationRef, home)
    }
    void dispatch(orderActions.cancelOrder(order_id, values, { onDone }))
  }

  // `onClose` hides the modal without resetting the form; that happens after a cancellation.
  return {
    ask: () => setModalVisible(true),
    modal: { loading, modalVisible, onClose: () => setModalVisible(false), onCancel: submit },
  }
}
