import { buildKeys } from '@app/config/buildKeys'

const PAGE = '/chatbot/index.html?app_integration=true&external_launcher=true&access_token='

/**
 * The assistant's own page, under the address of the chat. It signs the customer in by the token in it, so it
 * must stay out of logs, analytics and saved navigation state.
 */
export const chatbotPageRoute = (accessToken: string | null | undefined, query = ''): string =>
  `${buildKeys.REACT_APP_CHATBOT_CODE}${PAGE}${accessToken ?? ''}${query && `&${query}`}`
