import { UtilityConfiguration } from '@app/config'
import type { User } from '@app/services/authTypes'
import { chatbotService, type ConversationOwner } from '@app/services/chatbotService'
import type { ChatActivity, ChatConversation, ConversationsAnswer } from '@app/services/chatbotTypes'
import { Polling } from '@app/services/polling'

import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import type { AppThunk } from '../types'
import { buildActivitiesList, buildConversations } from './conversations'
import { actions, type ConversationsHistory } from './types'

export { actions } from './types'

export const INITIAL_PAGE = 1
export const HISTORY_PAGE_SIZE = 10

/** Where the tenant maps no field, the document number finds the customer's conversations. */
const DOCUMENT_FIELD = 'document_number'

function ownerOf(user: User | null | undefined): ConversationOwner {
  const { onboardingKeyForService: key } = UtilityConfiguration.chatbotConversationsHistory.parameters
  const field = UtilityConfiguration.onboardingFormFieldsMapping[key]?.field ?? DOCUMENT_FIELD
  const value = Object.entries(user ?? {}).find(([name]) => name === field)?.[1]
  return { [key]: typeof value === 'string' || typeof value === 'number' ? value : undefined }
}

type PageOptions = { page_size?: number; serviceData?: ConversationOwner }

const loadPage =
  (page: number, { page_size = HISTORY_PAGE_SIZE, serviceData }: PageOptions): AppThunk<Promise<Answer>> =>
  (_dispatch, getState) => {
    const owner = serviceData ?? ownerOf(getState().auth.currentUser)
    return Polling.handle<ConversationsAnswer>(chatbotService.getConversationsHistory(owner, page, page_size))
  }
type Answer = Awaited<ReturnType<typeof Polling.handle<ConversationsAnswer>>>

const getConversationsHistory =
  (
    page: number,
    {
      onlyInactives = false,
      successCallback,
      failureCallback,
      ...options
    }: PageOptions & {
      /** Leaves out the conversations that are still open. */
      onlyInactives?: boolean
      successCallback?: (history: ConversationsHistory) => void
      failureCallback?: () => void
    } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'conversationsHistory'
    const isNewest = beginRequest('chatbot/conversationsHistory')
    dispatch({ type: actions.GET_CONVERSATIONS_HISTORY, target })
    const answer = await dispatch(loadPage(page, options))
    if (!isNewest()) return

    if (answer.error) {
      const payload = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_CONVERSATIONS_HISTORY_FAILURE, target, payload })
      failureCallback?.()
      return
    }
    const held = page === INITIAL_PAGE ? [] : (getState().chatbot.conversationsHistory.conversations ?? [])
    const history = {
      ...answer.data,
      conversations: [
        ...held.filter((conversation) => conversation.page !== page),
        ...buildConversations(answer.data, onlyInactives, page),
      ],
    }
    dispatch({ type: actions.GET_CONVERSATIONS_HISTORY_SUCCESS, target, payload: history })
    successCallback?.(history)
  }

/** Loads a conversation's page again, for the conversation with a token that still counts. */
const getConversationFromHistory =
  (
    key: string | undefined,
    page: number,
    {
      successCallback,
      failureCallback,
      ...options
    }: PageOptions & {
      successCallback?: (conversation: ChatConversation) => void
      failureCallback?: () => void
    } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'conversationFromHistory'
    const isNewest = beginRequest('chatbot/conversationFromHistory')
    dispatch({ type: actions.GET_CONVERSATION_FROM_HISTORY, target })
    const answer = await dispatch(loadPage(page, options))
    if (!isNewest()) return

    const found = answer.data && buildConversations(answer.data, true, page).find((one) => one.key === key)
    if (found) {
      dispatch({ type: actions.GET_CONVERSATION_FROM_HISTORY_SUCCESS, target, payload: found })
      successCallback?.(found)
      return
    }
    const payload = answer.error ? getErrorMessage(answer.error) : undefined
    dispatch({ type: actions.GET_CONVERSATION_FROM_HISTORY_FAILURE, target, payload })
    failureCallback?.()
  }

const saveActivity =
  (activity: ChatActivity): AppThunk =>
  (dispatch, getState) => {
    const activities = buildActivitiesList(activity, getState().chatbot.activities)
    dispatch({ type: actions.SAVE_ACTIVITY, payload: { activities } })
  }

export const chatbotActionCreators = {
  getConversationsHistory,
  getConversationFromHistory,
  setConversationAsSeen: (conversation: ChatConversation) => ({
    type: actions.SET_CONVERSATION_AS_SEEN,
    payload: conversation,
  }),
  saveActivity,
  clearActivities: () => ({ type: actions.CLEAR_ACTIVITIES }),
}
