import type { ReactNode, Ref } from 'react'
import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { IS_WEB, SUPPORTS_RIPPLE } from '../utils/platform'

export type TouchableProps = Omit<PressableProps, 'children' | 'style' | 'disabled'> & {
  disabled?: boolean
  /** The ripple may leave the touchable's own box, as around an icon. */
  borderless?: boolean
  rippleColor?: string
  /** The older controls' name for `rippleColor`. */
  effectColor?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
  children?: ReactNode
}

const RIPPLE_COLOR = 'rgba(24, 44, 73, 0.12)'

type KeyPress = {
  key: string
  preventDefault: () => void
  target: unknown
  currentTarget: { click: () => void }
}

/** In the browser the space bar presses only buttons by itself. */
const spaceBar = {
  onKeyDown: (event: KeyPress) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return
    event.preventDefault()
    event.currentTarget.click()
  },
}

/** A touchable with ripple feedback; where there are no ripples it is shaded while pressed. */
export function Touchable({
  disabled = false,
  borderless = false,
  rippleColor,
  effectColor,
  style,
  children,
  accessibilityRole = 'button',
  ...rest
}: TouchableProps) {
  const color = rippleColor ?? effectColor ?? RIPPLE_COLOR
  return (
    <Pressable
      {...(IS_WEB && accessibilityRole !== 'button' && spaceBar)}
      {...rest}
      accessibilityRole={accessibilityRole}
      android_ripple={{ color, borderless }}
      disabled={disabled}
      // A ripple is square unless it is cut; nothing else is, such as a raised content's shadow.
      style={[SUPPORTS_RIPPLE && !borderless && styles.clipped, style]}
    >
      {({ pressed }) => (
        <>
          {children}
          {pressed && !SUPPORTS_RIPPLE && (
            <View
              pointerEvents="none"
              style={[
                StyleSheet.absoluteFill,
                styles.shade,
                { backgroundColor: color, borderRadius: StyleSheet.flatten(style)?.borderRadius },
              ]}
            />
          )}
        </>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  shade: { opacity: 0.4 },
})
