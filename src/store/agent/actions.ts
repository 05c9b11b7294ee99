import { chatbotService } from '@app/services/chatbotService'

import { getErrorMessage } from '../messages'
import type { AppThunk } from '../types'
import { actions } from './types'

/**
 * Tells the outcome of a form or a payment in the WhatsApp conversation that the customer came from; without one
 * nothing is sent. A conversation gets one post, also when that fails.
 */
const sendWhatsappMessages =
  (messages: string[], action: 'PROCEDURE' | 'PAYMENT'): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { agentTransactionId } = getState().agent
    if (!agentTransactionId) return
    dispatch({ type: actions.SEND_WHATSAPP_MESSAGES, payload: { messages } })
    const answer = await chatbotService.sendWhatsappMessages(agentTransactionId, action, messages)
    dispatch(
      answer.ok
        ? { type: actions.SEND_WHATSAPP_MESSAGES_SUCCESS, payload: answer.data }
        : { type: actions.SEND_WHATSAPP_MESSAGES_FAILURE, payload: { error: getErrorMessage(answer) } },
    )
    dispatch({ type: actions.CLEAN_AGENT_TRANSACTION_ID })
  }

export const actionCreators = {
  storeAgentTransactionId: (agentTransactionId: string) => ({
    type: actions.STORE_AGENT_TRANSACTION_ID,
    payload: { agentTransactionId },
  }),
  sendWhatsappMessages,
}
