import { useEffect, useState } from 'react'
import { Animated } from 'react-native'

import { NATIVE_DRIVER } from '../utils/platform'
import { COMMON_CONTAINER_PADDING } from './styles'

/** The distance between the centres of neighbouring circles. */
export const getSpacing = (width: number, steps: number, stepSize: number): number =>
  steps < 2 ? 0 : (width - steps * stepSize - 2 * COMMON_CONTAINER_PADDING) / (steps - 1) + stepSize

/** Slides the pointer to the current circle, and to where it belongs as soon as the width is known. */
export function usePointer(currentIndex: number, spacing: number): Animated.Value {
  const [offset] = useState(() => new Animated.Value(0))
  const target = currentIndex * spacing

  useEffect(() => {
    const slide = Animated.spring(offset, { toValue: target, bounciness: 10, useNativeDriver: NATIVE_DRIVER })
    slide.start()
    return () => slide.stop()
  }, [offset, target])

  return offset
}
