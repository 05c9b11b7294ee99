/*
 * Chooses the view for an order by its status and hands the order on from the route. Ongoing
 * orders go to one of two views, depending on the configured version, and all others to the
 * finished one.
 */
import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import { ONGOING_STATUSES } from '@app/services/orderService'

import { OrderFinishedDetail } from './OrderFinishedDetail'
import { OrderOngoingDetail } from './OrderOngoingDetail'
import { OrderTrackedDetail } from './OrderTrackedDetail'

const { states, version } = UtilityConfiguration.orders.parameters.detail
const OngoingDetail = version === 'V1' ? OrderTrackedDetail : OrderOngoingDetail

export function OrderDetail({ route }: ScreenProps<'OrderDetail'>) {
  const { order } = route.params
  const { status = '' } = order
  // A configured state counts as ongoing even if the general list lacks it.
  const isOngoing = ONGOING_STATUSES.includes(status) || states.some(({ id }) => id === status)
  const Detail = isOngoing ? OngoingDetail : OrderFinishedDetail
  // The key gives each order a fresh view, so state such as a failed reading or an open modal
  // isn't carried over to another order.
  return (
    <View style={{ flex: 1, backgroundColor: AppColors.background.appBackgroundColor }}>
      <Detail key={order.order_id} order={order} />
    </View>
  )
}
