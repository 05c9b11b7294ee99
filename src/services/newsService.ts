import { api } from './api'

export type NewsItem = {
  id: number
  order?: number
  hidden?: boolean
  /** "<br>" stands for a line break. */
  title?: string
  /** Markdown. */
  description?: string
  image_url?: string
  /** A picture without a text. */
  image_only?: boolean
}

export const newsService = {
  getNews: () => api.get<NewsItem[] | null>('/api/v1/news'),
}
