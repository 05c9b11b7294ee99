/** The assistant's messages, and the customer's past conversations with agents. */
import { UtilityConfiguration } from '@app/config'
import type { User } from '@app/services/authTypes'
import { chatbotService, type ConversationOwner } from '@app/services/chatbotService'
import type { ChatActivity, ChatConversation, ConversationsAnswer } from '@app/services/chatbotTypes'
import { Polling } from '@app/services/polling'

import { type Answer, type Callbacks, load } from '../requests'
import type { AppThunk, RootState } from '../types'
import { buildActivitiesList, buildConversations } from './conversations'
import { actions, type ConversationsHistory } from './types'

export { actions } from './types'

export const HISTORY_PAGE_SIZE = 10

/** Where the tenant maps no field, the document number finds the customer's conversations. */
const DOCUMENT_FIELD = 'document_number'

/**
 * Builds the filter that says whose conversations are meant: the configured key with the value of
 * the user's field mapped to it. With a key 'doc' that has no mapping and a document_number of
 * '123', the result is { doc: '123' }. No user, no such field, an empty value, 0 or an object all
 * give undefined, which askPage turns into a failure.
 */
function ownerOf(user: User | null | undefined): ConversationOwner | undefined {
  const { onboardingKeyForService: key } = UtilityConfiguration.chatbotConversationsHistory.parameters
  const field = UtilityConfiguration.onboardingFormFieldsMapping[key]?.field ?? DOCUMENT_FIELD
  const value = Object.entries(user ?? {}).find(([name]) => name === field)?.[1]
  return value && (typeof value === 'string' || typeof value === 'number') ? { [key]: value } : undefined
}

type PageOptions = { page_size?: number; serviceData?: ConversationOwner }

async function askPage(
  { auth }: RootState,
  page: number,
  { page_size = HISTORY_PAGE_SIZE, serviceData }: PageOptions,
): Promise<Answer<ConversationsAnswer>> {
  // An owner passed by the caller wins; the user's own fields are read only without one.
  const owner = serviceData ?? ownerOf(auth.currentUser)
  // Without saying whose they are, the answer could hold those of other people.
  if (!owner) return { error: { errors: [] } }
  return Polling.handle<ConversationsAnswer>(chatbotService.getConversationsHistory(owner, page, page_size))
}

type HistoryOptions = PageOptions &
  Callbacks<ConversationsHistory> & {
    /** Leaves out the conversations that are still open. */
    onlyInactives?: boolean
  }

/**
 * Each conversation gets its page number and its token entry in buildConversations, and the
 * reducer then joins the page to those already held.
 */
const getConversationsHistory = (
  page: number,
  { onlyInactives = false, page_size, serviceData, ...callbacks }: HistoryOptions = {},
) =>
  load<ConversationsHistory>({
    ...callbacks,
    type: actions.GET_CONVERSATIONS_HISTORY,
    target: 'conversationsHistory',
    ask: async (state) => {
      const { data, error } = await askPage(state, page, { page_size, serviceData })
      // The rest of the answer is kept as it came; only its conversations are replaced by the
      // built ones.
      return error
        ? { error }
        : { data: { ...data, conversations: buildConversations(data, onlyInactives, page) } }
    },
    // The page number has to travel along, since addPage uses it to replace an earlier load of the
    // same page instead of adding it twice.
    toPayload: (history) => ({ history, page }),
    isQuiet: true,
  })

/** Loads a conversation's page again, for the conversation with a token that still counts. */
const getConversationFromHistory = (
  key: string | undefined,
  page: number,
  { page_size, serviceData, ...callbacks }: PageOptions & Callbacks<ChatConversation> = {},
) =>
  load<ChatConversation>({
    ...callbacks,
    type: actions.GET_CONVERSATION_FROM_HISTORY,
    target: 'conversationFromHistory',
    // The page size must be the one the page number was counted with: the twelfth conversation is
    // on page 2 at a size of 10, but on page 1 at a size of 20, and would not be found.
    ask: async (state) => {
      const { data, error } = await askPage(state, page, { page_size, serviceData })
      if (error) return { error }
      // Active conversations are left out here, so one that is still open counts as not found and
      // ends as a failure without details.
      const found = buildConversations(data, true, page).find((one) => one.key === key)
      return found ? { data: found } : { error: { errors: [] } }
    },
    isQuiet: true,
  })

const saveActivity =
  (activity: ChatActivity): AppThunk =>
  (dispatch, getState) => {
    // The whole new list is worked out here from the messages held, and the reducer just stores
    // it. When message storage is off the list comes back empty, so saving also drops what was
    // held.
    const activities = buildActivitiesList(activity, getState().chatbot.activities)
    dispatch({ type: actions.SAVE_ACTIVITY, payload: { activities } })
  }

export const chatbotActionCreators = {
  getConversationsHistory,
  getConversationFromHistory,
  // Marks the conversation in the store alone, with no request; the reducer goes by its key.
  setConversationAsSeen: (conversation: ChatConversation) => ({
    type: actions.SET_CONVERSATION_AS_SEEN,
    payload: conversation,
  }),
  saveActivity,
  clearActivities: () => ({ type: actions.CLEAR_ACTIVITIES }),
}
