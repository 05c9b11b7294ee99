/*
 * Draws a label that moves between a resting place inside the field and a smaller floating one at
 * its top. One animated value runs from 0 to 1, and the offsets and the scale are interpolated
 * from it. The end points depend on the measured heights of the input and the label, so the label
 * stays transparent until both are known.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, type LayoutChangeEvent } from 'react-native'

import { useTheme } from '@kit/theme'
import { NATIVE_DRIVER } from '@kit/utils/platform'

import { getLabelPosition, getStateColors, type FieldState } from './looks'
import type { OverflowControl, TextInputV0Props, Variant } from './types'

export const ANIM_DURATION = 100
const OVERFLOW_FACTOR = 0.8
const SIDE_PADDING = 3

type Props = FieldState &
  Pick<TextInputV0Props, 'labelBackgroundColor' | 'labelBackgroundColorDisabled' | 'value'> & {
    children: string
    dataTestId?: string
    inputHeight: number
    overflowControl?: OverflowControl
    rootWidth: number
    variant: Variant
  }

/** The label rests in the empty field and floats up, smaller, when there is something to show below it. */
export function InputLabel(props: Props) {
  const { children, disabled, error, focused, inputHeight, overflowControl, rootWidth, value, variant } =
    props
  const theme = useTheme()
  const look = theme.QVTextInput?.[variant]
  const [size, setSize] = useState({ width: 0, height: 0 })
  // Drives nothing but transforms, which the native driver can animate. A layout property such as
  // top could not hang on it where NATIVE_DRIVER is true.
  const [progress] = useState(() => new Animated.Value(0))

  // An error lifts the label even from an empty, unfocused field.
  const floats = focused || error || !!value
  useEffect(() => {
    const move = Animated.timing(progress, {
      toValue: floats ? 1 : 0,
      duration: ANIM_DURATION,
      useNativeDriver: NATIVE_DRIVER,
    })
    move.start()
    // Stopping first lets a quick change of focus turn the label round from where it is.
    return () => move.stop()
  }, [floats, progress])

  const fontSize = look?.fontSize ?? theme.fonts.fontSizes.medium
  const scale = (look?.scaledFontSize ?? theme.fonts.fontSizes.xsmall) / fontSize
  const isOutlined = variant === 'outlined'
  // The padding is taken off the floating offset, 16 - 3 = 13, to keep the text itself near the
  // left edge of the input's text.
  const sidePadding = isOutlined ? (look?.label?.horizontalPadding ?? SIDE_PADDING) : 0
  const { endX, endY, initX, initY } = getLabelPosition(variant, inputHeight)
  const between = (rest: number, float: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [rest, float] })

  // With overflowControl, a root 300 wide leaves a resting label 240 and a focused one all 300.
  // Before the root is measured this is 0, and maxWidth falls back to 100%.
  const room = rootWidth * (focused ? 1 : (overflowControl?.scallingFactor ?? OVERFLOW_FACTOR))
  const background = disabled ? props.labelBackgroundColorDisabled : props.labelBackgroundColor

  // Scaling works about the centre, so the width is needed to bring the left edge back: 100 wide
  // at scale 0.75 loses 25 and moves left by 12.5.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height, width } = nativeEvent.layout
    setSize({ height, width })
  }

  // The vertical shift comes after the scale in the list and is therefore scaled too. An outlined
  // label 20 high at scale 0.75 shifts by -13 * 0.75 = -9.75 and spans about -7 to 8, across the
  // top border, which its background covers.
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.box,
        {
          maxWidth: (overflowControl && room) || '100%',
          // Until it is measured the label would jump from the corner to its place.
          opacity: size.height && inputHeight ? 1 : 0,
          transform: [{ translateX: between(0, -(size.width - scale * size.width) / 2) }],
        },
      ]}
    >
      <Animated.Text
        accessible={false}
        ellipsizeMode={overflowControl?.ellipsizeMode}
        numberOfLines={overflowControl?.numberOfLines}
        onLayout={measure}
        style={[
          {
            color: getStateColors(theme, look, { disabled, error, focused }).label,
            fontFamily: theme.fonts.fontFamily,
            fontSize,
            transform: [
              { translateX: between(initX, endX - sidePadding) },
              { scale: between(1, scale) },
              {
                translateY: between(initY - size.height, isOutlined ? endY - size.height * scale + 2 : endY),
              },
            ],
          },
          isOutlined && {
            backgroundColor: floats
              ? (background ?? look?.label?.backgroundColor ?? theme.colors.appBackgroundColor)
              : 'transparent',
            margin: focused ? -0.5 : 0,
            paddingHorizontal: sidePadding,
          },
        ]}
        testID={props.dataTestId}
      >
        {children}
      </Animated.Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ box: { position: 'absolute', top: 0, left: 0, zIndex: 2 } })
