/*
 * Keeps the conversation history, the one conversation loaded again from it, and the messages of
 * the chat. Both loads follow the common handlers, except that a history success joins its page to
 * those already held. The remaining overrides work on what is in the store and leave the request
 * flags alone.
 */
import type { ChatActivity, ChatConversation } from '@app/services/chatbotTypes'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { addPage } from './conversations'
import { actions, type ChatbotState, type ConversationsHistory } from './types'

export const initialState: ChatbotState = {
  ...requestState({ conversationsHistory: {}, conversationFromHistory: null }),
  activities: [],
}

type HistoryPage = { page: number; history: ConversationsHistory }

export const reducer = sliceReducer<ChatbotState>(
  initialState,
  primaryActionHandlers<ChatbotState>({
    primaryActions: [actions.GET_CONVERSATIONS_HISTORY, actions.GET_CONVERSATION_FROM_HISTORY],
    override: {
      // This takes the place of the common success handler, so it has to end the loading and clear
      // the error itself. Without a payload the history is emptied.
      [actions.GET_CONVERSATIONS_HISTORY_SUCCESS]: (state, { payload }: SliceAction<HistoryPage>) => ({
        ...state,
        conversationsHistory: payload
          ? addPage(state.conversationsHistory, payload.history, payload.page)
          : {},
        conversationsHistoryLoading: false,
        conversationsHistoryError: null,
      }),
      // A key that isn't held changes no conversation, and a history without a list stays without
      // one. Loading the page again replaces its conversations, and with them the mark set here.
      [actions.SET_CONVERSATION_AS_SEEN]: (state, { payload }: SliceAction<ChatConversation>) => ({
        ...state,
        conversationsHistory: {
          ...state.conversationsHistory,
          conversations: state.conversationsHistory.conversations?.map((conversation) =>
            conversation.key === payload?.key ? { ...conversation, seen: true } : conversation,
          ),
        },
      }),
      // The list arrives complete and replaces the old one; appending here would double the
      // messages.
      [actions.SAVE_ACTIVITY]: (state, { payload }: SliceAction<{ activities: ChatActivity[] }>) => ({
        ...state,
        activities: payload?.activities ?? [],
      }),
      // The greeting stays, so that the page doesn't greet again.
      [actions.CLEAR_ACTIVITIES]: (state) => ({
        ...state,
        activities: state.activities[0]?.isWelcomeMessage ? state.activities.slice(0, 1) : [],
      }),
    },
  }),
)
