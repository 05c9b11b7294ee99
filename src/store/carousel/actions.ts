import { carouselService } from '@app/services/carouselService'

import type { AppThunk } from '../types'
import { actions } from './types'

/** Banners that can't be loaded are not worth a message: their place stays empty. */
const getCarousel =
  (code: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'carousel'
    dispatch({ type: actions.GET_CAROUSEL, target, payload: { code } })
    const answer = await carouselService.getCarousel(code)
    dispatch(
      answer.ok
        ? { type: actions.GET_CAROUSEL_SUCCESS, target, payload: { code, data: answer.data?.carrousel } }
        : { type: actions.GET_CAROUSEL_FAILURE, target, payload: { code, error: answer.error } },
    )
  }

export const actionCreators = { getCarousel }
