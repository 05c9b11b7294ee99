import type { NewsItem } from '@app/services/newsService'

/** What the dialog shows, in order; items with the same place keep the backend's order. */
export const getShownNews = (news: readonly NewsItem[]): NewsItem[] =>
  news.filter(({ hidden }) => !hidden).sort((first, second) => (first.order ?? 0) - (second.order ?? 0))

export const readTitle = (title = '') => title.replace(/<br\s*\/?>/gi, '\n')
