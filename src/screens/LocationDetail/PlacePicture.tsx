/*
 * Draws the placeholder picture at a fixed height and lays an SVG gradient over it, so the image
 * dissolves downwards into the light01 colour instead of ending at a hard edge.
 */
import { useId } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'

/**
 * Offsets run from top to bottom and double as React keys, so they must stay distinct. In the
 * 196-point frame the fade begins at about 76 points (0.3881 × 196).
 */
const GRADIENT_STOPS = [
  { offset: 0.3881, opacity: 0 },
  { offset: 0.6415, opacity: 0.3 },
  { offset: 0.8086, opacity: 0.8 },
  { offset: 1, opacity: 1 },
]

/** A picture of the place, whose foot fades into the page. */
export function PlacePicture() {
  // Each mounted picture gets its own gradient id, so one fill cannot pick up another's gradient.
  const id = `fade${useId()}`
  return (
    <View style={styles.frame}>
      <Image
        accessible={false}
        resizeMode="cover"
        source={AssetRegistry.ChargingLocations.LocationDetail.locationPlaceholder}
        style={styles.picture}
      />
      <Svg height="100%" style={StyleSheet.absoluteFill} width="100%">
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            {GRADIENT_STOPS.map(({ offset, opacity }) => (
              <Stop key={offset} offset={offset} stopColor={AppColors.light01} stopOpacity={opacity} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect fill={`url(#${id})`} height="100%" width="100%" />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { height: 196, backgroundColor: 'black' },
  picture: { width: '100%', height: '100%' },
})
