import { buildKeys } from '@app/config/buildKeys'
import { store } from '@app/store'
import { actionCreators } from '@app/store/pushNotifications/actions'
import { configurePush, type PushNotification, setBadgeNumber } from '@platform/push'

const CHANNEL = {
  id: 'zirn_ov_default_notification_channel',
  name: `${buildKeys.UTILITY_NAME}_notification_default_channel`,
  description: `${buildKeys.UTILITY_NAME} default channel for push notifications`,
}

/** What the app's icon counts after this notification; nothing when the notification doesn't say. */
const getBadgeNumber = ({
  total_notifications,
  userInteraction,
}: Pick<PushNotification, 'total_notifications' | 'userInteraction'>): number | undefined => {
  const total = Number.parseInt(total_notifications ?? '', 10)
  if (Number.isNaN(total)) return undefined
  return userInteraction ? Math.max(0, total - 1) : total
}

const handleNotification = (notification: PushNotification) => {
  void store.dispatch(actionCreators.handleNotification(notification))
  const badge = getBadgeNumber(notification)
  if (badge !== undefined) setBadgeNumber(badge)
}

/** Runs before the first screen, so that the notification that opened the app isn't missed. */
export const setUpPush = () =>
  configurePush({
    channel: CHANNEL,
    onRegister: (token) => store.dispatch(actionCreators.register(token)),
    onNotification: handleNotification,
  })
