/*
 * Animates a thin bar in the gap below a step's oval once the step is completed. The bar's length
 * grows from 0 to the full height and shrinks back to 0, while a shared flag switches its fixed
 * end from top to bottom in between, so the colour seems to travel downwards.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'

import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'

import { useTheme } from '../theme'
import { getStepColor, OVAL_SIZE } from './stepStyles'
import { BAR_HEIGHT_DELAY, BAR_HEIGHT_DURATION } from './timing'

/**
 * Growing and withdrawing take half each, so together they last `BAR_HEIGHT_DURATION`.
 */
const HALF = { duration: BAR_HEIGHT_DURATION / 2 }

type Props = { stepCompleted: boolean; height: number; top: number; variant: string }

/** A bar that grows out of a finished step and withdraws into the next one. */
export function BarMask({ stepCompleted, height, top, variant }: Props) {
  const theme = useTheme()
  const length = useSharedValue(0)
  const isInverted = useSharedValue(false)

  // An effect event reads the current height without making it a dependency, so a new measurement
  // doesn't restart the sweep.
  const sweep = useEffectEvent(() => {
    // The flag flips only at full length, when both ends touch the box and the switch can't be
    // seen. An interrupted animation leaves it alone.
    const grow = withTiming(height, HALF, (finished) => {
      if (finished) isInverted.set(true)
    })
    length.set(withDelay(BAR_HEIGHT_DELAY, withSequence(grow, withTiming(0, HALF))))
  })
  // Going back to not completed resets the flag, so that the next sweep starts from the top again.
  useEffect(() => {
    if (stepCompleted) sweep()
    else isInverted.set(false)
  }, [isInverted, stepCompleted])

  const bar = useAnimatedStyle(() => ({
    height: length.get(),
    alignSelf: isInverted.get() ? 'flex-end' : 'flex-start',
  }))

  return (
    <View pointerEvents="none" style={[styles.box, { height, top }]}>
      <Animated.View style={[styles.bar, { backgroundColor: getStepColor(theme, variant) }, bar]} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    left: 0,
    width: OVAL_SIZE,
    zIndex: 10,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  bar: { width: 2 },
})
