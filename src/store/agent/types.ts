import { createActions } from '../slices'

export const actions = createActions('', [
  'STORE_AGENT_TRANSACTION_ID',
  'CLEAN_AGENT_TRANSACTION_ID',
  'SEND_WHATSAPP_MESSAGES',
])

export type AgentState = {
  /** The WhatsApp conversation that sent the customer here; empty without one. */
  agentTransactionId: string
}
