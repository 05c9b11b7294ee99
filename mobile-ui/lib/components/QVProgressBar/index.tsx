/*
 * Draws a horizontal progress bar that glides to each new value, with an optional percentage
 * beside it. `displayedShare` turns the value into the covered part of the track, which drives the
 * animated width, while the percentage text is made from the raw value. Above 1, stripes fill the
 * track and the bar is drawn over them: at 1.25 it covers 1 / 1.25 = 80 %, and the last 20 % stay
 * striped.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { displayedShare, percentageText } from './share'
import { Stripes } from './Stripes'
import { BorderStyles, createStyles, type ProgressBarStyles } from './styles'

export type { ProgressBarStyles } from './styles'

const MOVE = { duration: 250, easing: Easing.quad }

type Props = {
  /** 1 is a full bar; above it the rest of the track shows an overrun. */
  value?: number
  showPercentage?: boolean
  styles?: ProgressBarStyles
}

export function QVProgressBar({ value = 0, showPercentage = false, styles: overrides }: Props) {
  const given = mergeMultipleStyles<ProgressBarStyles>({}, useTheme().progressBar, overrides)
  const styles = createStyles(given)
  // `fill` and `stroke` are meant for the stripes, not for a view, so they are split off from the
  // remaining style.
  const { fill, stroke, ...overheadBar } = StyleSheet.flatten(given.overheadBar) ?? {}

  const displayed = displayedShare(value)
  // Starting at the current share means that the first drawing stands still; only later changes
  // are animated.
  const share = useSharedValue(displayed)
  useEffect(() => {
    share.set(withTiming(displayed, MOVE))
  }, [displayed, share])
  // The width changes on the interface thread: it keeps moving while the next step is being drawn.
  const width = useAnimatedStyle(() => ({ width: `${share.get() * 100}%` }))

  return (
    <View
      accessibilityLabel="Avance"
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(displayed * 100)}
      style={[styles.horizontalContainer, given.horizontalContainer]}
    >
      <View style={[styles.container, given.barContainer]}>
        {value > 1 ? (
          <View style={[styles.overheadBar, overheadBar]}>
            <Stripes size={styles.height} fill={fill} stroke={stroke} />
          </View>
        ) : null}
        <Animated.View style={[styles.bar, width, given.progressBar]} />
      </View>
      {showPercentage ? <QVLabel style={[styles.label, given.label]}>{percentageText(value)}</QVLabel> : null}
    </View>
  )
}

// Lets users of the component reach the border shapes without a second import.
QVProgressBar.BorderStyles = BorderStyles
