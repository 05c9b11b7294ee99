/*
 * Names the carousel's actions and shapes its state; the maps are partial, so a code nobody has
 * asked for reads as undefined.
 */
import type { CarouselRecord } from '@app/services/carouselService'
import type { ErrorValue } from '@common/errors'

import { createActions } from '../slices'

export const actions = createActions('@@CAROUSEL', ['GET_CAROUSEL'])

/** Each by the carousel's code. */
export type CarouselState = {
  carousels: Partial<Record<string, CarouselRecord>>
  loading: Partial<Record<string, boolean>>
  errors: Partial<Record<string, ErrorValue | null>>
}
