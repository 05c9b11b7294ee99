import { UtilityConfiguration } from '@app/config'
import type { ChatActivity, ChatConversation, ConversationsAnswer } from '@app/services/chatbotTypes'

const { messageStorage } = UtilityConfiguration.pemoChatbot.parameters

/** A page of the history, each conversation with what it takes to open it again. */
export const buildConversations = (
  { conversations, tokens_conversation: tokens }: ConversationsAnswer,
  onlyInactives: boolean,
  page: number,
): ChatConversation[] =>
  (conversations ?? [])
    .filter(({ conversation }) => !(onlyInactives && conversation?.status?.active))
    .map((conversation) => ({
      ...conversation,
      ...tokens?.find(({ conversationKey }) => conversationKey === conversation.key),
      page,
    }))

/** The saved messages with a new one, or with a new version of one of them. */
export function buildActivitiesList(
  activity: ChatActivity,
  activities: readonly ChatActivity[],
): ChatActivity[] {
  if (!messageStorage.enabled) return []
  if (activity.id && activities.some(({ id }) => id === activity.id)) {
    return activities.map((saved) => (saved.id === activity.id ? activity : saved))
  }
  const list = [...activities, activity]
  return list.length > messageStorage.maxMessages ? list.slice(1) : list
}
