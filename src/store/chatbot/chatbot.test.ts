/*
 * Runs the history's action creators against a full store and a fake network. One test checks that
 * an unknown owner sends no request, the other that pages are joined by their number.
 */
import type { User } from '@app/services/authTypes'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { chatbotActionCreators } from './actions'

const HISTORY = '/api/v1/users/conversation_history'
/**
 * A first store is made just for its initial auth state, so that only the user differs. The cast
 * lets a test name no more fields than it needs.
 */
const storeOf = (currentUser: Partial<User>) => {
  const { auth } = createAppStore().getState()
  return createAppStore({ auth: { ...auth, currentUser: currentUser as User } })
}
const page = (...keys: string[]) => ({ body: { conversations: keys.map((key) => ({ key })) } })

beforeEach(() => network.reset())

it('asks for no conversations without saying whose they are', async () => {
  const store = storeOf({ document_number: '' })
  await store.dispatch(chatbotActionCreators.getConversationsHistory(1))
  expect(network.requests).toEqual([])
  expect(store.getState().chatbot.conversationsHistoryError).toBeTruthy()
})

it('adds each page once, and begins anew with the first', async () => {
  // The answers are used up in order: 'a' for page 1, 'b' for page 2, 'b' and 'c' for page 2
  // again, 'd' for page 1 again.
  network.answerJob('GET', HISTORY, page('a'), page('b'), page('b', 'c'), page('d'))
  const store = storeOf({ document_number: '28456123' })
  const load = async (number: number) => {
    await store.dispatch(chatbotActionCreators.getConversationsHistory(number))
    return store.getState().chatbot.conversationsHistory.conversations?.map(({ key }) => key)
  }
  // The awaits run from left to right, so each load starts from the state the one before has left.
  expect([await load(1), await load(2), await load(2), await load(1)]).toEqual([
    ['a'],
    ['a', 'b'],
    ['a', 'b', 'c'],
    ['d'],
  ])
})
