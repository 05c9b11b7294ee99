/*
 * Shows a message strip whose visibility belongs to the owner: both the timer and the close button
 * only call `onDismiss`. The strip fades in first and its text follows, and only then does the
 * time of the message begin to run. A new message, a new duration or a change of `visible` cancels
 * the running time and starts over where needed.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useTransition } from '../hooks/useTransition'
import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'
import { isLightColor, useTheme, type KitTheme } from '../theme'
import { NATIVE_DRIVER } from '../utils/platform'
import { moderateHorizontalScale, moderateVerticalScale, verticalScale } from '../utils/scale'
import { getShadow } from '../utils/style'

export const ERROR = 'error'
export const INFO = 'info'
export const WARNING = 'warning'
export const SUCCESS = 'success'
/**
 * Used for the strip's transition, the text's delay and the text's own fade, so a message is fully
 * there after about 200 ms.
 */
export const DURATION = 100

export type AlertKind = typeof ERROR | typeof INFO | typeof WARNING | typeof SUCCESS

export type SnackbarProps = {
  visible?: boolean
  message?: string
  alert?: AlertKind
  /** After this time, in milliseconds, it asks to be dismissed. */
  duration?: number
  /** The owner then clears `visible`. */
  onDismiss?: () => void
  textStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

export const alertStyleMapper = (alert: AlertKind, theme: KitTheme): ViewStyle => ({
  backgroundColor: theme.alert[alert],
})

/** A coloured strip with a message at the bottom of the screen. */
export function Snackbar({
  visible = false,
  message,
  alert = INFO,
  duration,
  onDismiss,
  textStyle,
  style,
}: SnackbarProps) {
  const theme = useTheme()
  const insets = useSafeAreaInsets()
  const [textOpacity] = useState(() => new Animated.Value(0))
  const { progress, shown } = useTransition({ visible, duration: DURATION })
  // Calls the latest `onDismiss` without being a dependency of the effect, so an owner that passes
  // a new function on each drawing doesn't restart the time.
  const dismiss = useEffectEvent(() => onDismiss?.())

  // Each message stays its full time, counted from when it has finished appearing.
  useEffect(() => {
    if (!visible) return undefined
    let timer: ReturnType<typeof setTimeout>
    // The text may still be opaque from the message before, so it starts from nothing again.
    textOpacity.setValue(0)
    const appearance = Animated.timing(textOpacity, {
      toValue: 1,
      delay: DURATION,
      duration: DURATION,
      useNativeDriver: NATIVE_DRIVER,
    })
    appearance.start(({ finished }) => {
      // A stopped animation also ends up here, with `finished` false, and must not start a timer.
      // Without a duration, or with 0, the message stays until its owner removes it.
      if (finished && duration) timer = setTimeout(dismiss, duration)
    })
    // Covers both phases: stopping prevents a timer that isn't set yet, clearing cancels one that
    // is. `clearTimeout` accepts the undefined of a timer never set.
    return () => {
      appearance.stop()
      clearTimeout(timer)
    }
  }, [duration, message, textOpacity, visible])

  // Follows the transition rather than `visible`, as the two can differ while it runs.
  if (!shown) return null
  const hasDarkText = isLightColor(theme.alert[alert] ?? '')
  // The outer area lets touches through to the screen beneath, but the strip and its button still
  // receive them. The opacity comes after `style`, so a caller can change the background but not
  // break the fade.
  return (
    <View pointerEvents="box-none" style={[styles.area, { paddingBottom: insets.bottom }]}>
      <Animated.View
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        style={[
          styles.bar,
          getShadow({ level: 2 }),
          alertStyleMapper(alert, theme),
          style,
          { opacity: progress },
        ]}
      >
        <Animated.View style={[styles.message, { opacity: textOpacity }]}>
          <QVLabel colorTheme={hasDarkText ? 'dark' : 'light'} style={textStyle}>
            {message}
          </QVLabel>
        </Animated.View>
        <QVButton
          Icon="IconX"
          colorTheme={hasDarkText ? 'secondary' : 'negative'}
          size="small"
          style={{ root: styles.close, icon: styles.closeIcon }}
          variant="text"
          onPress={onDismiss}
        />
      </Animated.View>
    </View>
  )
}

/**
 * `message` takes the free width and keeps the close button at the end of the strip.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', bottom: 0, left: 0, right: 0, alignItems: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: '95%',
    maxWidth: 600,
    marginBottom: verticalScale(20),
    paddingHorizontal: moderateHorizontalScale(10),
    paddingVertical: moderateVerticalScale(10),
    borderRadius: 5,
  },
  message: { flex: 1, alignItems: 'flex-start' },
  close: { alignItems: 'center', justifyContent: 'center', borderRadius: 32, maxWidth: 32 },
  closeIcon: { maxHeight: 20, maxWidth: 20 },
})
