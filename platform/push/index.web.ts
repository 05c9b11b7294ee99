import { type PushNotification, readNotification } from './payload'
import type { PushSettings } from './types'

export type { PushData, PushNotification } from './payload'

/** What a page may send to stand in for the push service: the fields of a notification's payload. */
type StandIn = { opened?: boolean; id?: string; data?: Record<string, unknown> }

export const requestNotificationPermission = async (): Promise<void> => undefined

export const setBadgeNumber = (_count: number): void => undefined

/** A browser gets no notifications; `window.dispatchEvent(new CustomEvent('push', { detail }))` brings one. */
export const configurePush = ({ onNotification }: PushSettings): void => {
  window.addEventListener('push', (event) => {
    const { data, id = String(Date.now()), opened = false }: StandIn = (event as CustomEvent<StandIn>).detail
    const notification: PushNotification = readNotification(id, { data }, opened)
    onNotification(notification)
  })
}
