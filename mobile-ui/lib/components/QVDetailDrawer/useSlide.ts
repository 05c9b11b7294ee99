import { useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'

import { Gesture } from 'react-native-gesture-handler'
import {
  Easing,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
  type AnimatedRef,
} from 'react-native-reanimated'
import type Animated from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { IS_WEB } from '../utils/platform'
import { DIRECTIONS, getPlace, type SwipeDirection } from './slides'

const DURATION = 300
const RETURN_DURATION = 200

/** Farther or faster than this a swipe closes the panel. */
const SWIPE_DISTANCE = 80
const SWIPE_SPEED = 600
const SWIPE_START = 10

type Options = {
  visible: boolean
  animationIn: string
  animationOut: string
  swipeDirection: SwipeDirection | null
  onSwipe: () => void
  onHidden?: () => void
}

/**
 * Slides a panel in and out and lets a finger pull it away. All of it runs on the interface thread, and a pull
 * over the scrolling body moves the panel only when the body stands at its beginning.
 */
export function useSlide({ visible, animationIn, animationOut, swipeDirection, onSwipe, onHidden }: Options) {
  const [isShown, setIsShown] = useState(visible)
  if (visible && !isShown) setIsShown(true)

  const size = useWindowDimensions()
  const place = getPlace(visible ? animationIn : animationOut, size)
  const direction = swipeDirection ? DIRECTIONS[swipeDirection] : undefined

  const progress = useSharedValue(0)
  const pull = useSharedValue(0)
  const pullStart = useSharedValue(0)
  const isOverBody = useSharedValue(false)
  const scrolled = useSharedValue(0)
  const body: AnimatedRef<Animated.ScrollView> = useAnimatedRef<Animated.ScrollView>()

  useEffect(() => {
    if (!isShown) return
    const hide = () => {
      setIsShown(false)
      onHidden?.()
    }
    progress.set(
      withTiming(
        visible ? 1 : 0,
        { duration: DURATION, easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad) },
        (finished) => {
          if (finished && !visible) scheduleOnRN(hide)
        },
      ),
    )
    if (visible) pull.set(0)
    // The panel moves when it is shown or hidden, not when the caller hands a new function.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isShown, visible])

  const scrolling = Gesture.Native()
    .onBegin(() => isOverBody.set(true))
    .onFinalize(() => isOverBody.set(false))

  const pulling = Gesture.Pan()
    .enabled(direction !== undefined)
    .simultaneousWithExternalGesture(scrolling)
    .onStart(() => pullStart.set(0))
    .onUpdate(({ translationX, translationY }) => {
      if (!direction) return
      const distance = translationX * direction.x + translationY * direction.y
      const bodyScrolls = direction.y !== 0 && isOverBody.get() && scrolled.get() > 0 && pull.get() === 0
      if (bodyScrolls) {
        pullStart.set(distance)
        return
      }
      pull.set(Math.max(0, distance - pullStart.get()))
      // The body would follow the finger too.
      if (pull.get() > 0 && direction.y !== 0) scrollTo(body, 0, 0, false)
    })
    .onEnd(({ velocityX, velocityY }) => {
      if (!direction || pull.get() === 0) return
      const speed = velocityX * direction.x + velocityY * direction.y
      const goes = pull.get() > SWIPE_DISTANCE || speed > SWIPE_SPEED
      if (goes) scheduleOnRN(onSwipe)
      // Whether the panel goes is its owner's decision: it waits a moment, and returns if it may stay.
      const back = withTiming(0, { duration: RETURN_DURATION })
      pull.set(goes ? withDelay(DURATION, back) : back)
    })
  if (direction?.y === 0)
    pulling.activeOffsetX([-SWIPE_START, SWIPE_START]).failOffsetY([-SWIPE_START, SWIPE_START])
  else pulling.activeOffsetY([-SWIPE_START, SWIPE_START])

  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y))

  // Once a browser scrolls by a finger it tells nobody of it any more; at its beginning the body has nothing above.
  const bodyStyle = useAnimatedStyle(() =>
    IS_WEB ? { touchAction: scrolled.get() > 0 ? 'auto' : 'pan-down' } : {},
  )
  const backdropStyle = useAnimatedStyle(() => ({ opacity: progress.get() }))
  const panelStyle = useAnimatedStyle(() => {
    const away = 1 - progress.get()
    const pulled = pull.get() * progress.get()
    return {
      transform: [
        { translateX: place.x * away + pulled * (direction?.x ?? 0) },
        { translateY: place.y * away + pulled * (direction?.y ?? 0) },
      ],
    }
  })

  return { isShown, pulling, scrolling, body, handleScroll, bodyStyle, backdropStyle, panelStyle }
}
