import { buildKeys } from '@app/config/buildKeys'

import type { ChatConversation } from './chatbotTypes'

const PAGE = '/chatbot/index.html?app_integration=true&external_launcher=true&access_token='

/**
 * The assistant's own page, under the address of the chat. It signs the customer in by the token in it, so it
 * must stay out of logs, analytics and saved navigation state.
 */
export const chatbotPageRoute = (accessToken: string | null | undefined, query = ''): string =>
  `${buildKeys.REACT_APP_CHATBOT_CODE ?? ''}${PAGE}${accessToken ?? ''}${query && `&${query}`}`

/** What the page needs to take up a conversation; nothing when the conversation lacks some of it. */
export function getConversationRequiredParams(
  { key, socketAccessToken }: Pick<ChatConversation, 'key' | 'socketAccessToken'>,
  extra: Record<string, string> = {},
): Record<string, string> | null {
  if (!key || !socketAccessToken) return null
  return { conversation_key: key, socket_access_token: socketAccessToken, ...extra }
}
