/*
 * Draws a title and an optional icon on a Surface that answers to touch. The component fills in
 * the default mode, getLook turns mode, state and theme into a box style and a label colour, and
 * the icon takes the same colour as the label. The caller's styles come after these in each style
 * list, so they can override them.
 */
import { View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'

import { Icon, type IconProps } from '../Icon'
import { Label, type LabelProps } from '../Label'
import { Surface } from '../Surface'
import { useTheme, type KitTheme } from '../theme'
import { Touchable } from '../Touchable'
import { IS_IOS } from '../utils/platform'
import { portraitHorizontalScale } from '../utils/scale'

export const CONTAINED = 'contained'
export const OUTLINED = 'outlined'
export const TEXT = 'text'
export const NO_ELEVATION = 0
export const CONTAINED_ELEVATION = 2
export const ICON_PLACEMENTS = { left: 'left', right: 'right' } as const

export type ButtonProps = {
  title: string
  onPress?: (event: GestureResponderEvent) => void
  mode?: typeof CONTAINED | typeof OUTLINED | typeof TEXT
  disabled?: boolean
  /** The theme's secondary colour in place of the main one. */
  secondary?: boolean
  color?: string
  labelColor?: string
  effectColor?: string
  /**
   * Counts for an enabled, filled button; the others lie flat whatever is passed. Without it the
   * theme's elevation applies.
   */
  elevation?: number
  icon?: Pick<IconProps, 'name' | 'type' | 'size' | 'width' | 'height'>
  iconPlacement?: 'left' | 'right'
  iconStyle?: StyleProp<ViewStyle>
  iconContainerStyle?: StyleProp<ViewStyle>
  labelProps?: LabelProps
  /** Keeps the title's case. */
  lowerCase?: boolean
  containerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  outerContainerStyles?: StyleProp<ViewStyle>
  testID?: string
}

type Look = { box: ViewStyle; labelColor: string }

/**
 * The first colour that applies wins: disabled, then secondary, then the button's own colour, then
 * the theme's main one. A disabled secondary button therefore gets the disabled colour, and a
 * secondary one ignores its own colour.
 */
function getLook({ mode, disabled, secondary, color }: ButtonProps, { colors, button }: KitTheme): Look {
  const main = disabled ? colors.disabled : secondary ? colors.secondary : color || colors.primary
  switch (mode) {
    // Here the chosen colour draws border and label, and the background lets through what lies
    // behind.
    case OUTLINED:
      return {
        box: { backgroundColor: 'transparent', borderWidth: button.borderWidth, borderColor: main },
        labelColor: main,
      }
    case TEXT:
      return { box: { backgroundColor: 'transparent' }, labelColor: main }
    // The filled form, where the colour goes to the background. The label keeps the theme's button
    // label colour even when the button is disabled.
    default:
      return { box: { backgroundColor: main }, labelColor: colors.buttonLabelColor }
  }
}

/** The older button: filled, outlined or bare, with its title in capitals. */
export function Button(props: ButtonProps) {
  const { mode = CONTAINED, disabled = false, icon, title } = props
  const theme = useTheme()
  const look = getLook({ ...props, mode }, theme)
  // A label colour of the caller's own is dropped while the button is disabled, so that it can't
  // hide that state.
  const labelColor = (!disabled && props.labelColor) || look.labelColor
  const isFlat = disabled || mode !== CONTAINED
  const isIconLast = props.iconPlacement === ICON_PLACEMENTS.right
  // Keeps icon and title apart. A button with an empty title needs no gap, and its icon would
  // otherwise sit off centre.
  const gap = title ? portraitHorizontalScale(8) : 0

  // Built once and placed before or after the label, with its margin on the side that faces the
  // label. Without an icon it is undefined and renders nothing.
  const glyph = icon && (
    <View style={[isIconLast ? { marginLeft: gap } : { marginRight: gap }, props.iconContainerStyle]}>
      <Icon
        color={labelColor}
        height={icon.height}
        name={icon.name}
        size={icon.size ?? theme.fonts.fontSizes.base}
        style={props.iconStyle}
        type={icon.type}
        width={icon.width}
      />
    </View>
  )

  // The label's own properties are spread last and can replace its colour. Capitals follow the
  // Spanish rules whatever the language of the device. On iOS the touch effect takes the theme's
  // colour, and effectColor counts on the other platforms.
  return (
    <View style={[{ alignItems: 'center' }, props.outerContainerStyles]}>
      <Surface
        elevation={isFlat ? NO_ELEVATION : (props.elevation ?? theme.button.elevation)}
        style={[styles.surface, look.box, props.containerStyle]}
      >
        <Touchable
          disabled={disabled}
          effectColor={IS_IOS ? theme.colors.effect : (props.effectColor ?? labelColor)}
          style={styles.touchable}
          testID={props.testID}
          onPress={props.onPress}
        >
          <View style={[styles.content, props.contentStyle]}>
            {!isIconLast && glyph}
            <Label base color={labelColor} {...props.labelProps}>
              {props.lowerCase ? title : title?.toLocaleUpperCase('es')}
            </Label>
            {isIconLast && glyph}
          </View>
        </Touchable>
      </Surface>
    </View>
  )
}

/**
 * The const assertion keeps values such as 'row' as literals, and satisfies checks each entry
 * against ViewStyle without widening it. The clipped overflow keeps the content within the rounded
 * corners.
 */
const styles = {
  surface: { borderRadius: 4, minWidth: portraitHorizontalScale(58), overflow: 'hidden' },
  touchable: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    marginHorizontal: portraitHorizontalScale(12),
    marginVertical: portraitHorizontalScale(5),
  },
} as const satisfies Record<string, ViewStyle>
