/*
 * Shows the banners that the backend keeps under a code, fetching them into the store when they
 * aren't there yet. The effect sends the request, the selector brings the answer back, and the
 * carousel draws each element through `AlignedImage`. Until there are elements nothing is drawn,
 * the title included.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { openExternalLink } from '@app/components/externalLink'
import { actionCreators as carouselActions } from '@app/store/carousel/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { Carousel, horizontalScale, scaleUtils, Touchable } from '@kit'

import { AlignedImage, type ImageAlignment } from './AlignedImage'
import { TitleRow } from './TitleRow'

type Props = {
  /** Under which the backend keeps the banners. */
  code?: string
  /**
   * `width` and `height` make the box for each picture; the rest says how the picture stands in
   * it.
   */
  imageConfig?: ImageAlignment & { height?: number; width?: number }
  /** Where the title and the dots stand. */
  indexIndicator?: 'top' | 'bottom'
  /**
   * Also begins each banner's spoken name, as in `Novedades 1`; the blank default is trimmed away
   * and leaves `1`.
   */
  label?: string
  loop?: boolean
  spacing?: number
}

const DEFAULT_HEIGHT = 134
/**
 * Read once, when the module loads.
 */
const { WINDOW_WIDTH } = scaleUtils

/** Banners of the backend. */
export function CarouselBannerV1({
  code = '',
  imageConfig: { width = WINDOW_WIDTH, height = DEFAULT_HEIGHT, ...alignment } = {},
  indexIndicator = 'bottom',
  label = ' ',
  loop = false,
  spacing = 8,
}: Props) {
  const dispatch = useAppDispatch()
  const carousel = useAppSelector((state) => state.carousel.carousels[code])
  const [current, setCurrent] = useState(0)

  // An empty carousel is still an object, so it stops further requests. After a failure that
  // leaves the store as it was, no dependency changes, so the next request waits for a new mount.
  // An empty code asks for nothing.
  useEffect(() => {
    if (code && !carousel) void dispatch(carouselActions.getCarousel(code))
  }, [carousel, code, dispatch])

  // This early return must stay below the hooks, which React needs to run in the same number on
  // each render.
  const elements = carousel?.elements ?? []
  if (elements.length === 0) return null

  const titleRow = <TitleRow count={elements.length} current={current} label={label} />
  // A delay of 0 or null turns autoplay off. `order` is the key, so it has to be unique within a
  // carousel.
  return (
    <View>
      {indexIndicator === 'bottom' ? null : titleRow}
      <View style={styles.wide}>
        <Carousel
          autoPlay={Boolean(carousel?.autoplay_delay)}
          autoPlayDelay={carousel?.autoplay_delay ?? undefined}
          items={elements}
          itemStyle={styles.item}
          keyExtractor={({ order }) => order}
          loop={loop}
          renderItem={({ media_url, redirect_url }, index) => (
            <Touchable
              borderless
              accessibilityLabel={`${label} ${index + 1}`.trim()}
              disabled={!redirect_url}
              onPress={() => void openExternalLink(redirect_url)}
            >
              <AlignedImage {...alignment} address={media_url} box={{ width, height }} />
            </Touchable>
          )}
          spacing={horizontalScale(spacing)}
          onChange={setCurrent}
        />
      </View>
      {indexIndicator === 'bottom' ? titleRow : null}
    </View>
  )
}

const styles = StyleSheet.create({
  // As wide as the screen, beyond the column that holds the card.
  wide: { alignSelf: 'center' },
  item: { borderRadius: 8 },
})
