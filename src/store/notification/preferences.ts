/** How notification settings are read and edited, for the customer's own and for those of one account. */
import { EMAIL_PUSH_CHANNEL } from '@app/services/notificationChannel'
import type { NotificationPreferences, PreferenceSet } from '@app/services/notificationService'

export const getEmailPushPreferences = (settings?: NotificationPreferences): PreferenceSet | undefined =>
  settings?.channels?.find(({ channel }) => channel === EMAIL_PUSH_CHANNEL)?.preferences

/** Without any kind of notification there is nothing to switch. */
export const hasPreferences = (settings?: NotificationPreferences | null): boolean =>
  Object.keys(getEmailPushPreferences(settings ?? undefined) ?? {}).length > 0

const isEmailPush = ({ channel }: { channel: string }) => channel === EMAIL_PUSH_CHANNEL

/** Changes only the preferences: whatever else the backend says of the channel has to come back to it. */
export function withEmailPushPreferences(
  settings: NotificationPreferences | undefined,
  preferences: PreferenceSet,
): NotificationPreferences {
  const channels = settings?.channels ?? []
  return {
    ...settings,
    channels: channels.some(isEmailPush)
      ? channels.map((one) => (isEmailPush(one) ? { ...one, preferences } : one))
      : [...channels, { channel: EMAIL_PUSH_CHANNEL, preferences }],
  }
}

/** The backend keeps the channels that are not sent, so only the edited one goes back. */
export const toSentPreferences = (settings: NotificationPreferences): NotificationPreferences => ({
  ...settings,
  channels: settings.channels?.filter(isEmailPush),
})

/** Both come from the backend's JSON, and editing keeps the order of the keys. */
export const areSamePreferences = (one?: NotificationPreferences, other?: NotificationPreferences): boolean =>
  JSON.stringify(one) === JSON.stringify(other)

const WARNED_CATEGORIES = ['account', 'balance', 'outage']

export const turnsOff = (previous: PreferenceSet | undefined, next: PreferenceSet): boolean =>
  WARNED_CATEGORIES.some((category) => previous?.[category] === true && next[category] !== true)
