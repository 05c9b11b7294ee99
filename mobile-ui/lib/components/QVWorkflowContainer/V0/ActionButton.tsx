/*
 * Draws the round icon button used for the card's two ways, and picks its spoken label from the
 * glyph's name. The caller's styles and properties for the touchable and the icon are applied
 * last, so they override what is set here.
 */
import { StyleSheet } from 'react-native'

import { Icon } from '../../Icon'
import { useTheme } from '../../theme'
import { Touchable } from '../../Touchable'
import { horizontalScale } from '../../utils/scale'
import type { WorkflowButton } from '../types'

export const ARROW_FOWARD_NAME = 'arrowright'
export const ARROW_BACK_NAME = 'arrowleft'
export const CHECK_NAME = 'check'

/**
 * The button shows no text, so this is what a screen reader says; a glyph not listed here has no
 * label.
 */
const LABELS: Record<string, string | undefined> = {
  [ARROW_FOWARD_NAME]: 'Siguiente',
  [ARROW_BACK_NAME]: 'Anterior',
  [CHECK_NAME]: 'Confirmar',
}

const DEFAULT_ICON_SIZE = horizontalScale(20)
const CIRCLE_SIZE = horizontalScale(45)

/** A round button with a glyph. Hidden, it keeps its place, so that the counter stays in the middle. */
export function ActionButton({
  name = ARROW_FOWARD_NAME,
  onPress,
  disabled = false,
  hidden = false,
  withoutBorder = false,
  color,
  size = DEFAULT_ICON_SIZE,
  TouchableStyle,
  TouchableProps,
  IconStyle,
  IconProps,
}: WorkflowButton) {
  const { colors } = useTheme()
  // Applies only while the button shows: hidden wins over disabled and gives 0.
  const visibleOpacity = disabled ? 0.5 : 1

  // Being invisible is not enough for a hidden button: it is also disabled against presses and
  // taken from the accessibility tree, with one property for iOS and one for Android.
  return (
    <Touchable
      borderless
      accessibilityElementsHidden={hidden}
      accessibilityLabel={LABELS[name]}
      disabled={disabled || hidden}
      importantForAccessibility={hidden ? 'no-hide-descendants' : 'auto'}
      style={[
        styles.circle,
        !withoutBorder && { borderWidth: 1.5, borderColor: colors.primary },
        { opacity: hidden ? 0 : visibleOpacity },
        TouchableStyle,
      ]}
      onPress={() => onPress?.()}
      {...TouchableProps}
    >
      <Icon
        type="antdesign"
        name={name}
        color={color ?? colors.primary}
        size={size}
        style={[styles.glyph, IconStyle]}
        {...IconProps}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE,
    padding: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  glyph: { top: 1.5 },
})
