import { useEffect, useMemo, useRef, useState } from 'react'
import { Animated, Easing, PanResponder } from 'react-native'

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
  const close = useRef(onClose)
  close.current = onClose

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

  const { panHandlers } = useMemo(() => {
    // Whether the sheet goes is its owner's decision, so it first returns to its place.
    const release = () =>
      Animated.timing(offset, {
        toValue: 0,
        duration: RETURN_DURATION,
        useNativeDriver: NATIVE_DRIVER,
      }).start()

    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > SWIPE_START && dy > 2 * Math.abs(dx),
      onPanResponderMove: (_event, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_event, { dy, vy }) => {
        release()
        if (dy > SWIPE_DISTANCE || vy > SWIPE_SPEED) close.current?.()
      },
      onPanResponderTerminate: release,
    })
  }, [offset])

  return {
    isShown,
    panHandlers,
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
