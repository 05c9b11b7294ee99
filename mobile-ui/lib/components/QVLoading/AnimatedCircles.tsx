/*
 * Draws the waiting panel and drives its three dots with an endless chain of animations. Each dot
 * has an offset and an opacity that change without a React render, and the effect runs one step at
 * a time, starting the next when the current one has finished. The children are returned instead
 * of the panel when nothing is loading.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'

import { useTheme } from '../theme'
import { NATIVE_DRIVER } from '../utils/platform'
import { verticalScale } from '../utils/scale'
import {
  HOLD_DURATION,
  OPACITY_DURATION,
  OPACITY_HIGH,
  OPACITY_LOW,
  OPACITY_MEDIUM,
  TRANSLATE_DURATION,
  TRANSLATE_FINAL_VALUE,
  TRANSLATE_INITIAL_VALUE,
} from './constants'

type Dot = { offset: Animated.Value; opacity: Animated.Value }

/**
 * A full round of three steps ends on these same opacities (1, 0.33, 0.66), so the brightness
 * doesn't jump between the first round and the later ones.
 */
const createDots = (): Dot[] =>
  [OPACITY_HIGH, OPACITY_LOW, OPACITY_MEDIUM].map((opacity) => ({
    offset: new Animated.Value(TRANSLATE_FINAL_VALUE),
    opacity: new Animated.Value(opacity),
  }))

const move = (dot: Dot, toValue: number) =>
  Animated.timing(dot.offset, { toValue, duration: TRANSLATE_DURATION, useNativeDriver: NATIVE_DRIVER })

const fade = (dot: Dot, toValue: number) =>
  Animated.timing(dot.opacity, { toValue, duration: OPACITY_DURATION, useNativeDriver: NATIVE_DRIVER })

/** One dot rises, rests up there, and comes down while the next one rises. */
const createStep = (dot: Dot, next: Dot, last: Dot) =>
  Animated.sequence([
    Animated.parallel([move(dot, TRANSLATE_INITIAL_VALUE), fade(dot, OPACITY_HIGH)]),
    Animated.delay(HOLD_DURATION),
    Animated.parallel([
      move(dot, TRANSLATE_FINAL_VALUE),
      fade(dot, OPACITY_MEDIUM),
      move(next, TRANSLATE_INITIAL_VALUE),
      fade(next, OPACITY_HIGH),
      fade(last, OPACITY_LOW),
    ]),
  ])

type Props = { loading?: boolean; children?: ReactNode; color?: string; Logo?: ImageSourcePropType }

/** A full panel with three dots that rise in turn, under the logo when there is one. */
export function AnimatedCircles({ loading = false, children, color, Logo }: Props) {
  const { Palette } = useTheme()
  const [dots] = useState(createDots)

  useEffect(() => {
    // Holds the step now running, so the cleanup stops that one and not the first.
    let step: Animated.CompositeAnimation
    const run = (index: number) => {
      // Index 2 gives 0 as the next dot and 1 as the last. From the second step on the dot is
      // already up, so its opening rise changes nothing and only lengthens the rest to 280 + 500
      // ms.
      step = createStep(dots[index], dots[(index + 1) % 3], dots[(index + 2) % 3])
      step.start(({ finished }) => {
        if (finished) run((index + 1) % 3)
      })
    }
    run(0)
    // Stopping calls the callback with `finished` false, which ends the chain; without that check
    // a new step would start after unmounting.
    return () => step.stop()
  }, [dots])

  if (!loading) return children
  return (
    <View
      accessibilityLabel="Cargando"
      accessibilityRole="progressbar"
      style={[styles.panel, { backgroundColor: Palette.light['01'] }]}
    >
      {Logo !== undefined && <Image resizeMode="contain" source={Logo} style={styles.logo} />}
      <View style={styles.dots}>
        {dots.map(({ offset, opacity }, index) => (
          <Animated.View
            // The three dots never change places.
            key={index}
            style={[
              styles.dot,
              {
                backgroundColor: color || Palette.neutral['04'],
                opacity,
                transform: [{ translateY: offset }],
              },
            ]}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  logo: { height: verticalScale(40) },
  dots: { flexDirection: 'row', marginTop: 50 },
  dot: { width: 16, height: 16, borderRadius: 10, margin: 4 },
})
