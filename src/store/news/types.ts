import type { NewsItem } from '@app/services/newsService'

import { createActions } from '../slices'

export const actions = createActions('@@NEWS', ['GET_NEWS'], ['CLOSE_NEWS', 'SHOW_NEWS'])

export type NewsState = {
  /** As the backend sent them: the dialog sorts them and leaves hidden ones out. */
  newsToShow: NewsItem[]
  newsVisible: boolean
  newsToShowLoading: boolean
}
