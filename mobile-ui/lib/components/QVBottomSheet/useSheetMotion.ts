import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'

import { useSwipe } from '@kit/QVTabs/useSwipe'
import { NATIVE_DRIVER } from '@kit/utils/platform'
import { WINDOW_HEIGHT } from '@kit/utils/scale'

const SLIDE_DURATION = 600
const RETURN_DURATION = 200

/** A scroll view inside the sheet takes a finger sooner than this, so the sheet only gets what it leaves. */
const SWIPE_START = 16
const SWIPE_DISTANCE = 100
const SWIPE_SPEED = 0.6

/** Slides the sheet in and out, and follows a finger that pulls it down. */
export function useSheetMotion(visible: boolean, onClose?: () => void) {
  const [isShown, setIsShown] = useState(visible)
  const [offset] = useState(() => new Animated.Value(WINDOW_HEIGHT))

  if (visible && !isShown) setIsShown(true)

  useEffect(() => {
    if (!isShown) return undefined
    const slide = Animated.timing(offset, {
      toValue: visible ? 0 : WINDOW_HEIGHT,
      duration: SLIDE_DURATION,
      easing: visible ? Easing.out(Easing.exp) : Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    })
    slide.start(({ finished }) => {
      if (finished && !visible) setIsShown(false)
    })
    return () => slide.stop()
  }, [isShown, offset, visible])

  // Whether the sheet goes is its owner's decision, so it first returns to its place.
  const comeBack = () =>
    Animated.timing(offset, { toValue: 0, duration: RETURN_DURATION, useNativeDriver: NATIVE_DRIVER }).start()

  const swipe = useSwipe({
    isSwipe: ({ dx, dy }) => dy > SWIPE_START && dy > 2 * Math.abs(dx),
    onMove: ({ dy }) => offset.setValue(Math.max(0, dy)),
    onRelease: ({ dy, milliseconds }) => {
      comeBack()
      if (dy > SWIPE_DISTANCE || dy / milliseconds > SWIPE_SPEED) onClose?.()
    },
    onTerminate: comeBack,
  })

  return {
    isShown,
    swipe,
    backdropStyle: {
      opacity: offset.interpolate({
        inputRange: [0, WINDOW_HEIGHT],
        outputRange: [1, 0],
        extrapolate: 'clamp',
      }),
    },
    sheetStyle: { transform: [{ translateY: offset }] },
  }
}
