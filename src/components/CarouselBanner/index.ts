import type { ComponentProps, FunctionComponent } from 'react'

import { UtilityConfiguration } from '@app/config'

import { CarouselBannerV0 } from './V0'
import { CarouselBannerV1 } from './V1'

/** What a layout can configure. Whoever holds the card hands it other things too, which it doesn't read. */
type Props = ComponentProps<typeof CarouselBannerV0> &
  ComponentProps<typeof CarouselBannerV1> & { [other: string]: unknown }

/** Banners that can be pressed, one in front at a time: those of the app, or those of the backend. */
export const CarouselBanner: FunctionComponent<Props> =
  UtilityConfiguration.carouselBanner.version === 'V1' ? CarouselBannerV1 : CarouselBannerV0
