/*
 * Shows a remote picture in a tinted circle, drawing SVG addresses with `SvgUri` and others with
 * `Image`.
 */
import { Image, StyleSheet, View } from 'react-native'
import { SvgUri } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { verticalScale } from '@kit'

const ICON_SIZE = verticalScale(35)
/**
 * Scales with the icon: an icon of 40 would get a circle of 68, with 14 free on each side.
 */
const CIRCLE_SIZE = ICON_SIZE * 1.7

/** The icon of an energy place or tip, in its circle. */
export function EnergyIcon({ address = '' }: { address?: string }) {
  // Matches `.svg` at the end or before a query, such as `tip.svg?v=2`, but not `tip.svgz`.
  // Capitals don't match, so `tip.SVG` goes to `Image`.
  const isDrawing = /\.svg(\?|$)/.test(address)
  return (
    <View style={[styles.circle, { backgroundColor: AppColors.actionAccent01 }]}>
      {isDrawing ? (
        <SvgUri height={ICON_SIZE} uri={address} width={ICON_SIZE} onError={() => undefined} />
      ) : (
        <Image resizeMode="contain" source={{ uri: address || undefined }} style={styles.icon} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE_SIZE / 2,
  },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
})
