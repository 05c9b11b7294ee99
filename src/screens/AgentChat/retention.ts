import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'
import type { ChatActivity } from '@app/services/chatbotTypes'

const { messageStorage } = UtilityConfiguration.pemoChatbot.parameters

/** Whether the last chat goes on where it ended; its last message tells how old it is. */
export function shouldSendActivities(activities: readonly ChatActivity[] = []): boolean {
  const timestamp = activities.at(-1)?.timestamp
  if (!messageStorage.enabled || !timestamp) return false
  return dayjs().diff(timestamp, 'hour') <= messageStorage.retentionHours
}
