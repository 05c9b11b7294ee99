import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'

import { NATIVE_DRIVER } from '../utils/platform'

const FAINT = 0.35
const HALF_CYCLE = 1000

/** An opacity that keeps fading out and in, without any work of the component while it does. */
export function usePulse(): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: HALF_CYCLE,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: NATIVE_DRIVER,
        // Placeholders can stay for long; nothing may wait for them to be done.
        isInteraction: false,
      })
    const pulse = Animated.loop(Animated.sequence([fadeTo(FAINT), fadeTo(1)]))
    pulse.start()
    return () => pulse.stop()
  }, [opacity])

  return opacity
}
