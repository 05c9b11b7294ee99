import { UtilityConfiguration } from '@app/config'
import { newsService } from '@app/services/newsService'
import { userConfigStorage } from '@app/services/storage'

import { plainActions as accountActions } from '../account/plain'
import { hasNoAccounts } from '../account/selectors'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

/** The ids of the news that the user asked not to see again. A list that can't be read counts as none. */
async function readViewedIds(): Promise<unknown[]> {
  try {
    const viewed: unknown = JSON.parse((await userConfigStorage.getViewedNews()) ?? '[]')
    return Array.isArray(viewed) ? viewed : []
  } catch {
    return []
  }
}

/** The start of a session waits for this, so it never fails. */
const getNews = (): AppThunk<Promise<void>> => async (dispatch) => {
  const target = 'newsToShow'
  dispatch({ type: actions.GET_NEWS, target })
  const answer = await newsService.getNews()
  if (!answer.ok) {
    dispatch({ type: actions.GET_NEWS_FAILURE, target, payload: answer.error })
    return
  }
  const news = answer.data ?? []
  const viewed = await readViewedIds()
  // Hidden items are never shown, so the user can't have dismissed them.
  const isNew = news.some(({ id, hidden }) => !hidden && !viewed.includes(id))
  dispatch({ type: actions.GET_NEWS_SUCCESS, target, payload: isNew ? news : [] })
}

/** Whoever has no account yet is led to associate one as soon as the news are closed. */
const closeNews = (): AppThunk => (dispatch, getState) => {
  if (UtilityConfiguration.modelData.account && hasNoAccounts(getState()))
    dispatch(accountActions.openAccountAssociationDialog())
  dispatch({ type: actions.CLOSE_NEWS })
}

export const actionCreators = {
  getNews,
  closeNews,
  showNews: () => ({ type: actions.SHOW_NEWS }),
}
