/*
 * Shows pictures that ship with the app in a carousel, under a title with dots. `useConditions`
 * narrows the sets, and the first one it returns supplies the banners. The carousel reports the
 * index in front through `onChange`, and the dots follow it. Without a set or images nothing is
 * drawn, the title included.
 */
import { useState } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { openExternalLink } from '@app/components/externalLink'
import { useConditions } from '@app/components/hooks/useConditions'
import type { Conditions } from '@app/config/types'
import { t } from '@app/i18n'
import { Carousel, horizontalScale, Touchable } from '@kit'

import { TitleRow } from './TitleRow'

type Picture = {
  id: number | string
  /** Picks one of the app's banners. */
  bannerNumber: number
  /** Width divided by height. */
  imgRatio?: number
  /**
   * Without it the banner is shown but can't be pressed.
   */
  href?: string
}

export type BannerSet = Conditions & { conditions?: Conditions; images?: readonly Picture[] }

/**
 * For pictures that give no `imgRatio`.
 */
const DEFAULT_HEIGHT = 134

/**
 * Pads the number to two digits, so 3 looks up `banner03` and 12 looks up `banner12`. A number
 * without a picture falls back to the first banner instead of leaving a gap.
 */
export function bannerImage({ bannerNumber }: Pick<Picture, 'bannerNumber'>): ImageSourcePropType {
  const banners: Partial<Record<string, ImageSourcePropType>> = AssetRegistry.Banners
  return banners[`banner${String(bannerNumber).padStart(2, '0')}`] ?? AssetRegistry.Banners.banner01
}

/** Pictures of the app, chosen for the account and the user. */
export function CarouselBannerV0({ sets = [] }: { sets?: readonly BannerSet[] }) {
  const [current, setCurrent] = useState(0)
  // Only the first is taken, so the order of `sets` is their priority.
  const [set] = useConditions(sets)
  const images = set?.images ?? []
  const title = t('AccountOptions:bannerTitle')

  // A ratio sets the height from the width: 300 wide at a ratio of 2 gives 150. The picture then
  // covers that box, and what doesn't fit is cut.
  return images.length > 0 ? (
    <View>
      <TitleRow count={images.length} current={current} label={title} />
      <View style={styles.wide}>
        <Carousel
          items={images}
          keyExtractor={({ id }) => id}
          renderItem={(picture, index) => (
            <Touchable
              borderless
              accessibilityLabel={`${title} ${index + 1}`}
              disabled={!picture.href}
              onPress={() => void openExternalLink(picture.href)}
            >
              <View style={picture.imgRatio ? { aspectRatio: picture.imgRatio } : { height: DEFAULT_HEIGHT }}>
                <Image resizeMode="cover" source={bannerImage(picture)} style={styles.picture} />
              </View>
            </Touchable>
          )}
          spacing={horizontalScale(8)}
          visibleEdge={8}
          onChange={setCurrent}
        />
      </View>
    </View>
  ) : null
}

/**
 * `picture` is sized in percentages, so the view around it must have a height of its own.
 */
const styles = StyleSheet.create({
  // The neighbours look in from the edges of the screen, beyond the column that holds the card.
  wide: { alignSelf: 'center' },
  picture: { width: '100%', height: '100%', borderRadius: 8 },
})
