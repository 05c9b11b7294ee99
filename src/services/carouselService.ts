import { api } from './api'

export type CarouselElement = {
  /** Identifies the element within its carousel. */
  order: number
  media_url: string
  redirect_url?: string | null
}

/** Banners that the backend keeps under a code, in the order in which they are shown. */
export type CarouselRecord = {
  elements?: CarouselElement[] | null
  /** In milliseconds; without it the banners stand still. */
  autoplay_delay?: number | null
}

export const carouselService = {
  getCarousel: (code: string) =>
    api.get<{ carrousel?: CarouselRecord } | undefined>(`/api/v1/carrousels/${encodeURIComponent(code)}`),
}
