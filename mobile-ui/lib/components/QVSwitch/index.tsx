/*
 * Draws a switch controlled by its form field: a press reports the opposite value through
 * `input.onChange`, and the thumb moves once the new value comes back in `input.value`. One
 * animated `position`, 0 for off and 1 for on, drives both the thumb's offset and the opacity of
 * the coloured layer over the grey track. The thumb's own colour changes at once, without a
 * transition.
 */
import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import type { FieldBinding } from '@kit/QVBaseInputField'
import { pressWithSpace } from '@kit/QVCheckBox/pressWithSpace'
import { useTheme } from '@kit/theme'
import { NATIVE_DRIVER } from '@kit/utils/platform'
import { verticalScale } from '@kit/utils/scale'

const MOVE_DURATION = 150
/**
 * Widens the touch area on each side without changing the layout.
 */
const TOUCH_MARGIN = 12

type Props = {
  accessibilityLabel?: string
  dataTestId?: string
  disabled?: boolean
  input: Pick<FieldBinding<boolean>, 'onChange' | 'value'>
  style?: StyleProp<ViewStyle>
  thumbSize?: number
  /** A form field's title; its owner draws it, the switch only says it. */
  title?: string
  trackLength?: number
  trackSize?: number
}

/** On or off, at once. */
export function QVSwitch({
  dataTestId,
  disabled = false,
  input,
  style,
  thumbSize = verticalScale(16),
  title,
  trackLength = verticalScale(40),
  trackSize = verticalScale(20),
  accessibilityLabel = title,
}: Props) {
  const theme = useTheme()
  // An empty value, such as undefined or null, counts as off.
  const isOn = !!input.value
  // Starts at the current value, so a switch that is on when first drawn does not slide there.
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0))

  // Stopping the old move before the next lets a quick change of mind turn the thumb around from
  // where it is.
  useEffect(() => {
    const move = Animated.timing(position, {
      toValue: isOn ? 1 : 0,
      duration: MOVE_DURATION,
      useNativeDriver: NATIVE_DRIVER,
    })
    move.start()
    return () => move.stop()
  }, [isOn, position])

  const press = () => {
    // `press` is also handed to `pressWithSpace`, so it checks `disabled` itself instead of
    // relying on the Pressable's prop.
    if (!disabled) input.onChange(!isOn)
  }

  const { container, thumb } = theme.switch
  // The gap around the thumb. Before scaling, the default sizes give (20 - 16) / 2 = 2, and the
  // thumb travels from 2 to 40 - 16 - 2 = 22.
  const rim = (trackSize - thumbSize) / 2
  const track = { width: trackLength, height: trackSize, borderRadius: trackSize / 2 }

  return (
    <Pressable
      {...pressWithSpace(press)}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      aria-checked={isOn}
      disabled={disabled}
      hitSlop={TOUCH_MARGIN}
      onPress={press}
      style={[styles.root, { borderRadius: trackSize }, disabled && styles.disabled, style]}
      testID={dataTestId}
    >
      <View style={[track, { backgroundColor: theme.Palette.gray['02'] }]}>
        <Animated.View
          style={[StyleSheet.absoluteFill, track, { backgroundColor: container.onColor, opacity: position }]}
        />
        <Animated.View
          style={{
            position: 'absolute',
            top: rim,
            width: thumbSize,
            height: thumbSize,
            borderRadius: thumbSize / 2,
            backgroundColor: isOn ? thumb.onColor : thumb.offColor,
            transform: [
              {
                translateX: position.interpolate({
                  inputRange: [0, 1],
                  outputRange: [rim, trackLength - thumbSize - rim],
                }),
              },
            ],
          }}
        />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({ root: { alignSelf: 'flex-start' }, disabled: { opacity: 0.5 } })
