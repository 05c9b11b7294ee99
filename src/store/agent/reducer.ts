/*
 * Holds the id of the conversation the customer came from; storing without a payload or id leaves
 * the same empty string that cleaning restores.
 */
import { type SliceAction, sliceReducer } from '../slices'
import { actions, type AgentState } from './types'

export const initialState: AgentState = { agentTransactionId: '' }

export const reducer = sliceReducer<AgentState>(initialState, {
  [actions.STORE_AGENT_TRANSACTION_ID]: (
    _state,
    { payload }: SliceAction<{ agentTransactionId: string }>,
  ) => ({ agentTransactionId: payload?.agentTransactionId ?? '' }),
  [actions.CLEAN_AGENT_TRANSACTION_ID]: () => initialState,
})
