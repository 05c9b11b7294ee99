import type { PushNotification } from './payload'

export type PushSettings = {
  channel: { id: string; name: string; description: string }
  /** Called with the device's token, again when the service renews it. */
  onRegister: (token: string) => void
  /** Called for every notification, also for the one that opened the app. */
  onNotification: (notification: PushNotification) => void
}
