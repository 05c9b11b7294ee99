/*
 * Draws a pressable button from a label, an icon and a count, with a spinner over them while it
 * loads. The colours and measures come from `retrieveStyle`, which turns the variant, colour, size
 * and the caller's own styles into one set for the current theme. Whether there are children
 * decides the icon's size, the padding and where the spoken name comes from.
 */
import type { ComponentType, ReactNode } from 'react'
import {
  Pressable,
  StyleSheet,
  View,
  type AccessibilityProps,
  type GestureResponderEvent,
  type ViewStyle,
} from 'react-native'

import { Loading } from '../Loading'
import { QVBadge } from '../QVBadge'
import { isQVIcon, QVIcon } from '../QVIcon'
import { getIconLabel } from '../QVIcon/accessibility'
import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'
import { getPaletteTheme, ICON_PLACEMENTS, retrieveStyle, VARIANTS_NAMES, type ButtonStyle } from './styles'

export * from './styles'

/**
 * Such a component gets the same number for width and height, and its colour as `fill`, where a
 * named glyph gets a colour theme.
 */
type IconComponent = ComponentType<{
  style?: ViewStyle
  fill?: string
  width?: number
  height?: number
}>

export type QVButtonProps = AccessibilityProps & {
  /** The label; without it the button shows only its icon. */
  children?: ReactNode
  variant?: keyof typeof VARIANTS_NAMES | (string & {})
  colorTheme?: 'primary' | 'secondary' | 'error' | 'negative' | 'success' | (string & {}) | null
  size?: 'small' | 'medium' | 'large' | (string & {})
  /** A glyph's name, or a component that draws an icon. */
  Icon?: string | IconComponent | null
  iconPlacement?: 'left' | 'right' | (string & {})
  /** Shown in a badge before the label. */
  count?: number
  loading?: boolean
  disabled?: boolean
  onPress?: (event: GestureResponderEvent) => void
  style?: ButtonStyle | null
  dataTestId?: string
}

/**
 * These stand in for undefined only. A null `colorTheme` passes through, and `retrieveStyle` then
 * falls back to the neutral palette, the same one that 'secondary' uses.
 */
export const defaultProps = {
  variant: VARIANTS_NAMES.filled,
  colorTheme: 'secondary',
  size: 'medium',
  iconPlacement: ICON_PLACEMENTS.LEFT,
  loading: false,
  disabled: false,
} as const

/** The smallest button shows 30 points of itself, and is as easy to hit as any other. */
const TOUCH_MARGIN = 7

/**
 * The style list depends on its order: the icon-only padding replaces the normal one, and the
 * resting or pressed look comes last. A background in `style.root` therefore shows only where the
 * variant sets none, as in a resting outlined button. The accessibility props are spread first, so
 * the role and busy state set here win over the caller's.
 */
export function QVButton({
  children,
  variant = defaultProps.variant,
  colorTheme = defaultProps.colorTheme,
  size = defaultProps.size,
  Icon,
  iconPlacement = defaultProps.iconPlacement,
  count,
  loading = defaultProps.loading,
  disabled = defaultProps.disabled,
  onPress,
  style,
  dataTestId,
  accessibilityLabel,
  ...accessibility
}: QVButtonProps) {
  const theme = useTheme()
  const look = retrieveStyle({ style, colorTheme, variant, theme, size })
  // Size and colour are taken out because they go to the icon as props; what remains is a plain
  // view style. A medium button gives an icon of 20 beside a label and of 24 alone.
  const { size: iconSize, color: iconColor, ...iconStyle } = look.iconStyles[children ? 'icon' : 'iconOnly']
  // Loading blocks presses and dims the button just as `disabled` does, so a second tap during a
  // request does not call `onPress` again.
  const idle = !disabled && !loading

  // A named glyph takes the label's colour theme, so a colour in `style.icon` reaches only a
  // component icon and the spinner.
  const icon = isQVIcon(Icon) ? (
    <QVIcon
      colorTheme={look.textStyles.colorTheme}
      dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
      name={Icon}
      size={iconSize}
      style={iconStyle}
    />
  ) : (
    Icon && <Icon fill={iconColor} height={iconSize} style={iconStyle} width={iconSize} />
  )

  // On a filled button the badge must stand out from the background, so it does not take the
  // button's own colour; the other variants do use it. A count of 0 shows no badge.
  const filledBadge = colorTheme === 'negative' ? 'dark' : 'negative'
  const isIconFirst = iconPlacement === ICON_PLACEMENTS.LEFT

  return (
    <Pressable
      {...accessibility}
      accessibilityLabel={accessibilityLabel ?? (children ? undefined : getIconLabel(Icon))}
      // One of several that exclude each other.
      accessibilityRole={accessibility['aria-checked'] === undefined ? 'button' : 'radio'}
      aria-busy={loading}
      disabled={!idle}
      hitSlop={TOUCH_MARGIN}
      style={({ pressed }) => [
        look.buttonStyles,
        !children && look.iconOnlyStyles,
        !idle && look.disabledStyles,
        pressed ? look.pressedStyles : look.restingStyles,
      ]}
      testID={dataTestId}
      onPress={onPress}
    >
      {/* The content keeps its place under the spinner, or the button would change its size. */}
      <View style={[look.childrenContainerStyles, loading && styles.hidden]}>
        {!!count && (
          <QVBadge
            colorTheme={variant === VARIANTS_NAMES.filled ? filledBadge : getPaletteTheme(colorTheme)}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.badge)}
          >
            {count}
          </QVBadge>
        )}
        {isIconFirst && icon}
        {!!children && (
          <QVLabel {...look.textStyles} dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.label)}>
            {children}
          </QVLabel>
        )}
        {!isIconFirst && icon}
      </View>
      {loading && (
        <View style={[StyleSheet.absoluteFill, styles.spinner]}>
          <Loading color={iconColor} size={24} thickness={2} />
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  spinner: { alignItems: 'center', justifyContent: 'center' },
})
