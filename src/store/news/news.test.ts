/*
 * Runs the news actions against a real store with a simulated network and kept list of viewed ids,
 * and checks what is left to show. Loading, failure and closing are covered in turn.
 */
import { userConfigStorage, VIEWED_NEWS_KEY } from '@app/services/storage'
import { plainStorage } from '@platform/storage'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { actionCreators } from './actions'

const shown = { id: 1, title: 'Uno' }
const other = { id: 2, title: 'Dos' }
const hidden = { id: 3, hidden: true }

beforeEach(() => network.reset())

// One new item brings back the whole list, dismissed ones included: with `[1]` viewed, item 2 is
// new, so both 1 and 2 stay. With `[1,2]` viewed none is new, and the list is empty.
it.each([
  { news: [shown, other], viewed: undefined, left: [shown, other], because: 'nothing was dismissed' },
  { news: [shown, other], viewed: '[1]', left: [shown, other], because: 'one is new' },
  { news: [shown, other], viewed: '[1,2]', left: [], because: 'all were dismissed' },
  { news: [shown, hidden], viewed: '[1]', left: [], because: 'nobody can dismiss a hidden one' },
  { news: [hidden], viewed: undefined, left: [], because: 'hidden ones are not shown' },
  { news: [shown], viewed: 'no list', left: [shown], because: 'the kept list is unreadable' },
  { news: [], viewed: undefined, left: [], because: 'they were withdrawn' },
  { news: '', viewed: undefined, left: [], because: 'the answer has no body' },
])('shows $left.length news when $because', async ({ news, viewed, left }) => {
  await userConfigStorage.removeViewedNews()
  // Without `viewed` the key stays removed, which the action reads as an empty list.
  if (viewed) await plainStorage.setItem(VIEWED_NEWS_KEY, viewed)
  network.answer('GET', '/api/v1/news', { body: news })
  // The store starts with another item, so an empty result proves that the old list was replaced
  // and not merely never filled.
  const store = createAppStore({
    news: { newsToShow: [other], newsVisible: false, newsToShowLoading: false },
  })
  await store.dispatch(actionCreators.getNews())
  expect(store.getState().news).toMatchObject({ newsToShow: left, newsToShowLoading: false })
})

it('keeps the news when they cannot be asked for, and never fails', async () => {
  network.answer('GET', '/api/v1/news', 'offline')
  const store = createAppStore({
    news: { newsToShow: [other], newsVisible: false, newsToShowLoading: false },
  })
  // A rejected promise would fail the test here, as the start of a session waits for this action.
  await store.dispatch(actionCreators.getNews())
  expect(store.getState().news).toMatchObject({ newsToShow: [other], newsToShowLoading: false })
})

it('leads whoever has no account to associate one as soon as the news are closed', () => {
  // A fresh store has no accounts, which is the condition for the association dialog.
  const store = createAppStore()
  store.dispatch(actionCreators.showNews())
  store.dispatch(actionCreators.closeNews())
  expect(store.getState().news.newsVisible).toBe(false)
  expect(store.getState().account.associationPending).toBe(true)
})
