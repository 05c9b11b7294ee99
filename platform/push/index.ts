/** Push notifications. Every failure of the service leaves the app as it is without them. */
import * as Notifications from 'expo-notifications'

import { readNotification } from './payload'
import type { PushSettings } from './types'

export type { PushData, PushNotification } from './payload'

const ignore = () => undefined

/** Asks for the permission to show notifications. Resolves when the customer has answered. */
export const requestNotificationPermission = async (): Promise<void> => {
  await Notifications.requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  })
}

export const setBadgeNumber = (count: number): void => {
  Notifications.setBadgeCountAsync(count).catch(ignore)
}

const register = async ({ channel, onRegister }: PushSettings) => {
  // Android asks for the permission only once a channel exists.
  await Notifications.setNotificationChannelAsync(channel.id, {
    name: channel.name,
    description: channel.description,
    importance: Notifications.AndroidImportance.HIGH,
  })
  const { data } = await Notifications.getDevicePushTokenAsync()
  if (typeof data === 'string') onRegister(data)
}

export const configurePush = (settings: PushSettings): void => {
  const opened = new Set<string>()
  const handleOpened = ({ notification: { request } }: Notifications.NotificationResponse) => {
    // The notification that opened the app is reported twice: as the last one and as an event.
    if (opened.has(request.identifier)) return
    opened.add(request.identifier)
    settings.onNotification(readNotification(request.identifier, request.content, true))
  }

  try {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    })
    Notifications.addPushTokenListener(({ data }) => {
      if (typeof data === 'string') settings.onRegister(data)
    })
    Notifications.addNotificationReceivedListener(({ request }) =>
      settings.onNotification(readNotification(request.identifier, request.content, false)),
    )
    Notifications.addNotificationResponseReceivedListener(handleOpened)
    const last = Notifications.getLastNotificationResponse()
    if (last) handleOpened(last)
  } catch {
    // A device without the push service.
  }
  register(settings).catch(ignore)
}
