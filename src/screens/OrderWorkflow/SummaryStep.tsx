import { useIsFocused } from '@react-navigation/native'
import { useEffectEvent, useLayoutEffect } from 'react'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { DraftSummary } from '@app/screens/OrderSummary'
import { analyticsEvents } from '@app/services/analytics'
import { MESSAGE, META, SUCCESS } from '@app/services/analytics/vocabulary'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import type { Answer } from '@app/store/requests'
import { trackUserEvent } from '@app/store/userEvents'

type Props = {
  onChangeAddress: () => void
  /** Without a price there is nothing to go on with. */
  onFailure: () => void
  /** Once for each order. */
  isTracked: boolean
  onTracked: () => void
}

/** The order with its price, which is asked for anew after each change. */
export function SummaryStep({ isTracked, onChangeAddress, onFailure, onTracked }: Props) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => state.order.simulateOrderLoading)
  const isFocused = useIsFocused()

  const price = useEffectEvent(() => {
    let wasTracked = isTracked
    const onAnswer = ({ error }: Answer<object>) => {
      if (wasTracked) return
      wasTracked = true
      const success = !error
      const { message, meta } = error?.errors[0] ?? {}
      const data = { [MESSAGE]: message, [META]: meta, [SUCCESS]: success }
      const event = analyticsEvents.FLUJO_PEDIDO_SELECCION_PRODUCTOS_COMPLETADA
      dispatch(trackUserEvent(event, { data, properties: data }))
      onTracked()
    }
    void dispatch(orderActions.simulateOrder({ onAnswer, onFailure }))
  })
  // Before the first drawing: a price that is being asked for must not be seen.
  useLayoutEffect(() => {
    if (isFocused) price()
  }, [isFocused])

  if (loading) return <LoadingRender style={{ backgroundColor: 'transparent' }} />
  return <DraftSummary onChangeAddress={onChangeAddress} />
}
