/*
 * Keeps banners, loading flags and errors in three maps by carousel code, so several carousels can
 * load side by side without touching one another. The three handlers share settle for the flag and
 * the error, and only a success writes a carousel. An action without a payload names no code, so
 * it leaves the state as it was.
 */
import type { CarouselRecord } from '@app/services/carouselService'
import type { ErrorValue } from '@common/errors'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type CarouselState } from './types'

export const initialState: CarouselState = { carousels: {}, loading: {}, errors: {} }

type Payload = { code: string; data?: CarouselRecord | null; error?: ErrorValue }

/**
 * The error falls back to null, so a new start or a success wipes the code's earlier failure:
 * after a failed 'home', the next start gives loading.home true and errors.home null.
 */
const settle = (state: CarouselState, code: string, loading: boolean, error: ErrorValue | null = null) => ({
  ...state,
  loading: { ...state.loading, [code]: loading },
  errors: { ...state.errors, [code]: error },
})

export const reducer = sliceReducer<CarouselState>(initialState, {
  [actions.GET_CAROUSEL]: (state, { payload }: SliceAction<Payload>) =>
    payload ? settle(state, payload.code, true) : state,
  [actions.GET_CAROUSEL_SUCCESS]: (state, { payload }: SliceAction<Payload>) =>
    payload
      ? {
          ...settle(state, payload.code, false),
          // A code without banners is known too, so that nobody asks for it again.
          carousels: { ...state.carousels, [payload.code]: payload.data ?? {} },
        }
      : state,
  [actions.GET_CAROUSEL_FAILURE]: (state, { payload }: SliceAction<Payload>) =>
    payload ? settle(state, payload.code, false, payload.error) : state,
})
