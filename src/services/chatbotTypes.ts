/** One message of the chat, as its page hands it over. It goes back to the page as it came. */
export type ChatActivity = {
  id?: string
  timestamp?: string | number
  isWelcomeMessage?: boolean
  [field: string]: unknown
}

export type ConversationRecord = {
  key?: string
  conversation?: {
    status?: { active?: boolean }
    /** When an agent took the conversation. */
    officerTakeDate?: string
    /** What the conversation was started with, such as `ORDER_ID`. */
    onboarding?: Record<string, string | number>
  }
}

export type ConversationsAnswer = {
  /** The newest first. */
  conversations?: ConversationRecord[]
  /** With what the chat's page takes up each conversation again. */
  tokens_conversation?: { conversationKey?: string; socketAccessToken?: string }[]
  metadata?: { page_information?: { next_page?: number | null } }
}

export type ChatConversation = ConversationRecord & {
  socketAccessToken?: string
  /** The page of the history that it came from. */
  page: number
  /** The customer has opened it since its page was loaded. */
  seen?: boolean
}
