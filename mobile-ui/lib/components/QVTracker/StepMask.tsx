/*
 * Paints a coloured copy of the step's ring inside a clipping box and animates only the height of
 * that box, so the ring is wiped in or out while it stays still itself. Two effects share the one
 * `height` value: completion drains it from full to 0, activation fills it from 0 to full. The
 * delays come from the shared timing constants, which keep neighbouring steps in sequence.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'

import { useTheme } from '../theme'
import { getStepColor, OVAL_SIZE } from './stepStyles'
import {
  ACTIVE_STEP_HEIGHT_DELAY,
  ACTIVE_STEP_HEIGHT_DURATION,
  COMPLETED_STEP_HEIGHT_DELAY,
  COMPLETED_STEP_HEIGHT_DURATION,
} from './timing'

const MASK_SIZE = OVAL_SIZE

type Props = { stepCompleted: boolean; stepActive: boolean; variant: string }

/** The colour in the step's ring: it runs out of a finished step and fills the current one, from the top down. */
export function StepMask({ stepCompleted, stepActive, variant }: Props) {
  const theme = useTheme()
  const height = useSharedValue(MASK_SIZE)

  // Starts from a full ring, holds it for 800 ms and drains it in 300 ms. It ends at 1100 ms, just
  // when the ring of the newly active step begins to fill.
  useEffect(() => {
    if (!stepCompleted) return
    height.set(MASK_SIZE)
    height.set(
      withDelay(COMPLETED_STEP_HEIGHT_DELAY, withTiming(0, { duration: COMPLETED_STEP_HEIGHT_DURATION })),
    )
  }, [height, stepCompleted])

  useEffect(() => {
    if (!stepActive) return
    height.set(0)
    height.set(
      withDelay(ACTIVE_STEP_HEIGHT_DELAY, withTiming(MASK_SIZE, { duration: ACTIVE_STEP_HEIGHT_DURATION })),
    )
  }, [height, stepActive])

  const fill = useAnimatedStyle(() => ({ height: height.get() }))
  if (!stepCompleted && !stepActive) return null

  // A top anchor lets a growing box reveal the ring downwards; a bottom anchor lets a shrinking
  // box hide it from the top. The ring takes the same edge as its box, or it would slide along
  // with the clipping.
  const edge = stepActive ? styles.top : styles.bottom
  return (
    <View pointerEvents="none" style={styles.box}>
      <Animated.View style={[styles.fill, edge, fill]}>
        <View style={[styles.ring, edge, { borderColor: getStepColor(theme, variant) }]} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { position: 'absolute', width: MASK_SIZE, height: MASK_SIZE, zIndex: 1 },
  fill: { position: 'absolute', left: 0, width: '100%', overflow: 'hidden' },
  ring: {
    position: 'absolute',
    left: 0,
    width: MASK_SIZE,
    height: MASK_SIZE,
    borderRadius: MASK_SIZE / 2,
    borderWidth: MASK_SIZE / 10,
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
})
