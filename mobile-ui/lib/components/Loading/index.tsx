/*
 * Draws an endless spinner from two `LoadingLayer` arcs, with an optional message below. A single
 * timer runs from 0 to 1 again and again, and both layers derive their angles from it, so they
 * stay in step. The loop starts on mount and stops on unmount.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { NATIVE_DRIVER } from '../utils/platform'
import { verticalScale } from '../utils/scale'
import {
  DEFAULT_SPINNER_DURATION,
  DEFAULT_SPINNER_SIZE,
  DEFAULT_SPINNER_THICKNESS,
  getFrames,
} from './constants'
import { LoadingLayer } from './LoadingLayer'

export type LoadingProps = {
  color?: string
  size?: number
  /**
   * Left out, it is 3; null or 0 takes the theme's thickness instead.
   */
  thickness?: number | null
  style?: StyleProp<ViewStyle>
  /**
   * Also serves as the accessibility label, with "Cargando" in its place when it is missing or
   * empty.
   */
  message?: string
  /**
   * Applied last, so it can replace the width of 2.5 times the ring, which is 175 at the default
   * size of 70.
   */
  messageStyle?: StyleProp<TextStyle>
}

const LAYERS = [0, 1] as const
/**
 * Worked out once for all spinners, since the angles depend on neither size nor colour.
 */
const frames = { 0: getFrames(0), 1: getFrames(1) }

/** A turning ring, with a message under it when there is one. */
export function Loading({
  color,
  size = DEFAULT_SPINNER_SIZE,
  thickness = DEFAULT_SPINNER_THICKNESS,
  style,
  message,
  messageStyle,
}: LoadingProps) {
  const { colors, loading } = useTheme()
  // Kept in state so that a render does not make a new value, which would restart the loop from 0.
  const [timer] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const rotation = Animated.loop(
      Animated.timing(timer, {
        toValue: 1,
        duration: DEFAULT_SPINNER_DURATION,
        easing: Easing.linear,
        // Work that waits for interactions to end must not wait for a spinner.
        isInteraction: false,
        useNativeDriver: NATIVE_DRIVER,
      }),
    )
    rotation.start()
    return () => rotation.stop()
  }, [timer])

  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={message || 'Cargando'}
      style={[{ alignItems: 'center', justifyContent: 'center' }, style]}
    >
      <View style={{ width: size, height: size }}>
        {LAYERS.map((index) => (
          <LoadingLayer
            key={index}
            index={index}
            indicatorColor={color || loading.color || colors.primary}
            size={size}
            thickness={thickness || loading.thickness}
            timer={timer}
            {...frames[index]}
          />
        ))}
      </View>
      {!!message && (
        <QVLabel
          variant="small"
          style={[
            { paddingVertical: verticalScale(3), width: size * 2.5, textAlign: 'center' },
            messageStyle,
          ]}
        >
          {message}
        </QVLabel>
      )}
    </View>
  )
}
