/*
 * Holds the news and whether they are open. Opening and closing change the flag alone, so the list
 * outlasts a close and can be shown again without a request.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, sliceReducer } from '../slices'
import { actions, type NewsState } from './types'

export const initialState: NewsState = { newsToShow: [], newsVisible: false, newsToShowLoading: false }

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<NewsState>({
    primaryActions: [actions.GET_NEWS],
    override: {
      [actions.CLOSE_NEWS]: (state) => merge(state, { newsVisible: false }),
      [actions.SHOW_NEWS]: (state) => merge(state, { newsVisible: true }),
    },
  }),
)
