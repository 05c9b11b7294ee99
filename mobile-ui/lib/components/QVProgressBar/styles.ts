/*
 * Turns style overrides into the finished styles of the progress bar. One numeric height is
 * settled first, and the track, the stripes and the rounding all follow from it.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { verticalScale } from '../utils/scale'

export const BorderStyles = {
  /** A straight upper edge and round lower corners. */
  SLOPE: (radius: number): ViewStyle => ({ borderBottomLeftRadius: radius, borderBottomRightRadius: radius }),
  // A height of 10 gives a radius of 5, which makes the ends half circles.
  ROUND: (height: number): ViewStyle => ({ borderRadius: height / 2 }),
}

/** `fill` and `stroke` colour the stripes that stand for the overrun. */
type OverheadStyle = ViewStyle & { fill?: string; stroke?: string }

export type ProgressBarStyles = {
  horizontalContainer?: StyleProp<ViewStyle>
  barContainer?: StyleProp<ViewStyle>
  progressBar?: StyleProp<ViewStyle>
  overheadBar?: StyleProp<OverheadStyle>
  label?: StyleProp<TextStyle>
  /**
   * Called with the bar's height, so `ROUND` can be passed as it is; `SLOPE` passed the same way
   * takes that height as its radius.
   */
  borderStyle?: (height: number) => ViewStyle
}

const DEFAULT_HEIGHT = verticalScale(10)

export function createStyles(overrides: ProgressBarStyles) {
  // Only a number can be used for the calculations, so a height such as '50%' leaves the default
  // in place here.
  const given = StyleSheet.flatten(overrides.barContainer)?.height
  const height = typeof given === 'number' ? given : DEFAULT_HEIGHT
  // The track and the moving bar share this border, which keeps their corners alike.
  const border = overrides.borderStyle?.(height)

  return {
    height,
    ...StyleSheet.create({
      horizontalContainer: { flexDirection: 'row', alignItems: 'center', width: '100%' },
      container: { height, flexGrow: 1, overflow: 'hidden', ...border },
      bar: { top: 0, left: 0, flexGrow: 1, backgroundColor: 'blue', ...border },
      overheadBar: { position: 'absolute', top: 0, left: 0, width: '100%', height },
      label: { marginLeft: 10, width: 50 },
    }),
  }
}
