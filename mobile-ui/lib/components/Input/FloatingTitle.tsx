/*
 * Slides a field's title up and shrinks it when `active` turns true, and brings it back when it
 * turns false. One animated value between 0 and 1 drives both the offset and the scale, so they
 * cannot get out of step. When a move has run to its end, the parent hears of it through
 * `onMoved`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'

import { useTheme } from '../theme'
import { NATIVE_DRIVER } from '../utils/platform'
import { DURATION, RATIO } from './constants'

type Props = {
  title: string
  /** Raised above the text, for a field with the focus or a value. */
  active: boolean
  focused: boolean
  color: string
  fontSize: number
  /** Called once at the end of every move. */
  onMoved: (raised: boolean) => void
}

/**
 * At a font size of 16, the raised title is drawn as 12 and its top goes from 12.8 to 0.
 */
const RAISED_SCALE = 0.75

export function FloatingTitle({ title, active, focused, color, fontSize, onMoved }: Props) {
  const { fonts } = useTheme()
  const [rise] = useState(() => new Animated.Value(active ? 1 : 0))
  // The direction last started. It equals `active` on the first render, so a field that opens with
  // a value neither animates nor reports.
  const raised = useRef(active)
  const report = useEffectEvent(onMoved)

  useEffect(() => {
    if (raised.current === active) return undefined
    raised.current = active
    const move = Animated.timing(rise, {
      toValue: active ? 1 : 0,
      duration: DURATION,
      easing: Easing.out(Easing.quad),
      useNativeDriver: NATIVE_DRIVER,
    })
    // A move cut short by the cleanup ends with `finished` false, so a quick focus and blur does
    // not report a title that never arrived.
    move.start(({ finished }) => {
      if (finished) report(active)
    })
    return () => move.stop()
  }, [active, rise])

  return (
    <Animated.Text
      allowFontScaling={false}
      numberOfLines={1}
      pointerEvents="none"
      style={{
        position: 'absolute',
        top: fontSize * RATIO,
        left: 0,
        right: 0,
        color,
        fontFamily: (focused && fonts.customVariants.medium?.fontFamily) || fonts.fontFamily,
        fontSize,
        transformOrigin: 'left top',
        transform: [
          { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [0, -fontSize * RATIO] }) },
          { scale: rise.interpolate({ inputRange: [0, 1], outputRange: [1, RAISED_SCALE] }) },
        ],
      }}
    >
      {title}
    </Animated.Text>
  )
}
