import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { Animated, Easing } from 'react-native'

import { QVLabel } from '../QVLabel'
import { NATIVE_DRIVER } from '../utils/platform'

type ViewProps = {
  visible: boolean
  /** "slide" also moves the content up a little as it comes in. */
  transition?: 'fade' | 'slide'
  duration?: number
  delay?: number
  easing?: (value: number) => number
  useNativeDriver?: boolean
  /** Keeps the children mounted while they are hidden. */
  renderChildren?: boolean
  onTransitionEnd?: () => void
  children?: ReactNode
}

const SLIDE_DISTANCE = 8

/** Shows and hides its children with a transition. */
export function TransitionView({
  visible,
  transition = 'fade',
  duration = 200,
  delay = 0,
  easing = Easing.out(Easing.cubic),
  useNativeDriver = NATIVE_DRIVER,
  renderChildren = false,
  onTransitionEnd,
  children,
}: ViewProps) {
  const [progress] = useState(() => new Animated.Value(0))
  const [shown, setShown] = useState(visible)
  if (visible && !shown) setShown(true)

  const animate = useEffectEvent((toValue: number) => {
    const animation = Animated.timing(progress, { toValue, duration, delay, easing, useNativeDriver })
    animation.start(({ finished }) => {
      if (!finished) return
      setShown(toValue === 1)
      onTransitionEnd?.()
    })
    return animation
  })

  useEffect(() => {
    if (!shown) return undefined
    const animation = animate(visible ? 1 : 0)
    return () => animation.stop()
  }, [shown, visible])

  if (!shown && !renderChildren) return null
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [SLIDE_DISTANCE, 0] })
  return (
    <Animated.View
      pointerEvents={visible ? 'auto' : 'none'}
      style={{ opacity: progress, transform: transition === 'slide' ? [{ translateY }] : [] }}
    >
      {children}
    </Animated.View>
  )
}

type TextProps = { text?: string; big?: boolean; visible: boolean }

/** A title that comes and goes with a transition. */
export function TransitionText({ text, big = false, visible }: TextProps) {
  return (
    <TransitionView visible={visible} transition="slide">
      <QVLabel variant={big ? 'title2' : 'title3'} weight="semibold">
        {text}
      </QVLabel>
    </TransitionView>
  )
}
