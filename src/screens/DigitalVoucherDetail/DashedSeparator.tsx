/*
 * Draws a dashed line between two round notches and measures its own strip to know how many dashes
 * fit.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'

const DASH = 12
const GAP = 10

/** Where the lower part of a ticket is torn off. */
export function DashedSeparator() {
  const [width, setWidth] = useState(0)
  // Before the first layout the width is 0 and there are no dashes. A strip 300 wide gets
  // floor(300 / 22) = 13 dashes, which take 13 × 12 + 12 × 10 = 276 and are centred in it.
  const dashes = Array.from({ length: Math.floor(width / (DASH + GAP)) }, (_, index) => index)
  const notch = { backgroundColor: AppColors.light01 }
  return (
    <View style={styles.row}>
      <View style={[styles.notch, styles.left, notch]} />
      <View style={styles.strip} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {dashes.map((index) => (
          <View key={index} style={[styles.dash, { backgroundColor: AppColors.semanticSuccess04 }]} />
        ))}
      </View>
      <View style={[styles.notch, styles.right, notch]} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  notch: { width: 24, height: 24, borderRadius: 12, boxShadow: 'inset 0px 0px 4px rgba(0, 0, 0, 0.12)' },
  left: { marginLeft: -12 },
  right: { marginRight: -12 },
  strip: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: GAP, marginHorizontal: 8 },
  dash: { width: DASH, height: 2 },
})
