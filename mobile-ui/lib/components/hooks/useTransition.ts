import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing } from 'react-native'

import { NATIVE_DRIVER } from '../utils/platform'

export type TransitionOptions = {
  visible: boolean
  duration?: number
  delay?: number
  easing?: (value: number) => number
  useNativeDriver?: boolean
  /** Called with true once shown, with false once hidden; not for a transition that was cut short. */
  onTransitionEnd?: (visible: boolean) => void
}

/** Follows `visible` between 0 and 1. `shown` stays true until the content has left. */
export function useTransition({
  visible,
  duration = 200,
  delay = 0,
  easing = Easing.out(Easing.cubic),
  useNativeDriver = NATIVE_DRIVER,
  onTransitionEnd,
}: TransitionOptions) {
  const [progress] = useState(() => new Animated.Value(0))
  const [shown, setShown] = useState(visible)
  if (visible && !shown) setShown(true)

  const animate = useEffectEvent((show: boolean) => {
    const animation = Animated.timing(progress, {
      toValue: show ? 1 : 0,
      duration,
      delay,
      easing,
      useNativeDriver,
    })
    animation.start(({ finished }) => {
      if (!finished) return
      setShown(show)
      onTransitionEnd?.(show)
    })
    return animation
  })

  useEffect(() => {
    if (!shown) return undefined
    const animation = animate(visible)
    return () => animation.stop()
  }, [shown, visible])

  return { progress, shown }
}
