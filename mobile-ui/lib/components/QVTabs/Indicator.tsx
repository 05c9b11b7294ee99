/*
 * Draws the marker of the selected tab: a framed card as high as the bar in the primary hierarchy,
 * a line of height 4 otherwise. `position` holds a tab index that may lie between two tabs, and
 * borders, corners and place are interpolated from it. A `frame` replaces the computed place with
 * its own values.
 */
import { Animated, StyleSheet, type ViewStyle } from 'react-native'

import { useTheme } from '@kit/theme'

import { HIERARCHIES, type Hierarchy, type TabsColorTheme } from './types'

type Props = {
  colorTheme: TabsColorTheme
  count: number
  hierarchy: Hierarchy
  /** Follows the selected tab's index. */
  position: Animated.Value
  /** Where the indicator stands, when its tabs have their natural width. */
  frame?: { left: Animated.Value; width: Animated.Value }
}

/** Slides under the selected tab. */
export function Indicator({ colorTheme, count, frame, hierarchy, position }: Props) {
  const { Palette } = useTheme()
  const isPrimary = hierarchy === HIERARCHIES.PRIMARY
  const look: ViewStyle = isPrimary
    ? {
        height: '100%',
        backgroundColor: Palette.light['01'],
        borderTopWidth: 1,
        borderBottomWidth: 1,
        borderColor: Palette.light['04'],
        borderBottomColor: Palette.light['01'],
      }
    : { height: 4, backgroundColor: Palette[colorTheme]['04'] }

  // With one tab there is nowhere to slide to.
  const moves = count > 1
  const last = count - 1
  const toLast = (from: number, to: number) =>
    position.interpolate({ inputRange: [0, last], outputRange: [from, to], extrapolate: 'clamp' })
  const toSecond = (from: number, to: number) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [from, to], extrapolate: 'clamp' })

  // On the first tab the card has no left border, on the last no right one. With three tabs and
  // index 1, the right border is 0.5 wide and the left one already 1.
  const edges = isPrimary &&
    moves && {
      borderRightWidth: toLast(1, 0),
      borderTopRightRadius: toLast(4, 0),
      borderLeftWidth: toSecond(0, 1),
      borderTopLeftRadius: toSecond(0, 4),
    }

  // Four tabs give a share of 25, so `left` runs from 0% to 75% and is 50% at index 2.
  const share = 100 / count
  const place = frame ?? {
    left: moves
      ? position.interpolate({ inputRange: [0, last], outputRange: ['0%', `${share * last}%`] })
      : 0,
    width: `${share}%` as const,
  }

  return <Animated.View pointerEvents="none" style={[styles.indicator, look, edges, place]} />
}

const styles = StyleSheet.create({ indicator: { position: 'absolute', bottom: 0 } })
