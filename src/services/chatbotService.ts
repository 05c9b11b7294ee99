/** The assistant's backends: past conversations, and the messages that follow up a conversation by WhatsApp. */
import { buildKeys } from '@app/config/buildKeys'

import { api, create } from './api'
import type { AsyncJobTicket } from './polling'

const AGENT_TIMEOUT = 30000

/** The agents' service knows the distributor, not the customer. */
const agentApi = create({
  baseURL: buildKeys.CHATBOT_API_URL ?? '',
  headers: { 'Utility-ID': buildKeys.UTILITY_ID, Channel: 'mobile' },
  timeout: AGENT_TIMEOUT,
})

/** The one value that tells whose conversations, or which order's. */
export type ConversationOwner = Record<string, string | number | undefined>

export const chatbotService = {
  getConversationsHistory: (onboarding: ConversationOwner, page: number, pageSize: number) =>
    api.get<AsyncJobTicket>('/api/v1/users/conversation_history', {
      onboarding,
      order: ['date', 'desc'],
      page,
      page_size: pageSize,
    }),

  sendWhatsappMessages: (transactionid: string, action: string, message: string[]) =>
    agentApi.post('/whatsapp/message/transaction', { transactionid, action, message }),
}
