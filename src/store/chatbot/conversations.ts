import { UtilityConfiguration } from '@app/config'
import type { ChatActivity, ChatConversation, ConversationsAnswer } from '@app/services/chatbotTypes'

import { asList } from '../requests'
import type { ConversationsHistory } from './types'

export const INITIAL_PAGE = 1

const { messageStorage } = UtilityConfiguration.pemoChatbot.parameters

/** A page of the history, each conversation with what it takes to open it again. */
export const buildConversations = (
  answer: ConversationsAnswer | null | undefined,
  onlyInactives: boolean,
  page: number,
): ChatConversation[] =>
  asList(answer?.conversations)
    .filter(({ conversation }) => !(onlyInactives && conversation?.status?.active))
    .map((conversation) => ({
      ...conversation,
      ...answer?.tokens_conversation?.find(({ conversationKey }) => conversationKey === conversation.key),
      page,
    }))

/** The first page begins the history anew; a later one takes its own place in it. */
export function addPage(
  { conversations: held = [] }: ConversationsHistory,
  history: ConversationsHistory,
  page: number,
): ConversationsHistory {
  const others = page === INITIAL_PAGE ? [] : held.filter((conversation) => conversation.page !== page)
  return { ...history, conversations: [...others, ...(history.conversations ?? [])] }
}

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
