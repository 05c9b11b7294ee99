import { type CarouselRecord, carouselService } from '@app/services/carouselService'

import { load } from '../requests'
import { actions } from './types'

/** Banners that can't be loaded are not worth a message: their place stays empty. */
const getCarousel = (code: string) =>
  load<{ carrousel?: CarouselRecord } | undefined>({
    type: actions.GET_CAROUSEL,
    target: 'carousel',
    part: code,
    payload: { code },
    ask: () => carouselService.getCarousel(code),
    toPayload: (answer) => ({ code, data: answer?.carrousel }),
    toFailure: (error) => ({ code, error }),
    isQuiet: true,
  })

export const actionCreators = { getCarousel }
