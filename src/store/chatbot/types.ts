import type { ChatActivity, ChatConversation, ConversationsAnswer } from '@app/services/chatbotTypes'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@CHATBOT',
  ['GET_CONVERSATIONS_HISTORY', 'GET_CONVERSATION_FROM_HISTORY'],
  ['SET_CONVERSATION_AS_SEEN', 'SAVE_ACTIVITY', 'CLEAR_ACTIVITIES'],
)

/** The last answer, with the conversations of all pages loaded so far. */
export type ConversationsHistory = Omit<ConversationsAnswer, 'conversations'> & {
  conversations?: ChatConversation[]
}

export type ChatbotState = RequestState<{
  conversationsHistory: ConversationsHistory
  conversationFromHistory: ChatConversation | null
}> & {
  /** The messages of the last chat, the oldest first. They never leave the memory. */
  activities: ChatActivity[]
}
