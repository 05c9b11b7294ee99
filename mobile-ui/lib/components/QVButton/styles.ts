/*
 * Works out how a button looks, without drawing anything. `retrieveStyle` is the entry: it picks
 * the measures by size, asks `getVariantLook` for the colours and lays the caller's styles over
 * both. Names of sizes, variants and colours that it does not know fall back to medium, filled and
 * neutral, so it returns a full set for any strings.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import type { LabelVariant, LabelWeight } from '../QVLabel'
import type { ColorShade, ColorTheme, KitTheme } from '../theme'
import { getShadow } from '../utils/style'

export const VARIANTS_NAMES = {
  filled: 'filled',
  outlined: 'outlined',
  semitransparent: 'semitransparent',
  shadow: 'shadow',
  text: 'text',
} as const
export const SIZES = { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const
export const ICON_PLACEMENTS = { LEFT: 'left', RIGHT: 'right' } as const
export const ELEVATION = 1
export const PRESSED_ELEVATION = 2

/**
 * From the colour names that callers use to the palette's own: 'primary' becomes 'accent' and
 * 'secondary' becomes 'neutral'.
 */
export const COLORS_MAPPER = {
  primary: 'accent',
  secondary: 'neutral',
  error: 'error',
  negative: 'negative',
  success: 'success',
} as const

type ButtonPalette = (typeof COLORS_MAPPER)[keyof typeof COLORS_MAPPER]

export const SHADOW_MAPPER: Record<ButtonPalette, ColorTheme> = {
  accent: 'accent',
  neutral: 'dark',
  error: 'error',
  negative: 'neutral',
  success: 'success',
}
/**
 * Differs from the resting shadows for negative buttons only, which go from 'neutral' to 'dark'
 * when pressed.
 */
export const PRESSED_SHADOW_MAPPER: Record<ButtonPalette, ColorTheme> = { ...SHADOW_MAPPER, negative: 'dark' }

/**
 * Size and color are not view styles; QVButton takes them out before it passes the rest on.
 */
export type IconStyle = ViewStyle & { size?: number; color?: string }
export type ButtonStyle = {
  root?: StyleProp<ViewStyle>
  icon?: StyleProp<IconStyle>
  childrenContainer?: StyleProp<ViewStyle>
}

/**
 * Checks own keys only, so an inherited name such as 'toString' does not pass for a colour.
 */
const isButtonColor = (name?: string | null): name is keyof typeof COLORS_MAPPER =>
  typeof name === 'string' && Object.hasOwn(COLORS_MAPPER, name)

export const getPaletteTheme = (colorTheme?: string | null) =>
  isButtonColor(colorTheme) ? COLORS_MAPPER[colorTheme] : undefined

type SizeLook = {
  padding: ViewStyle
  iconOnlyPadding: ViewStyle
  label: { variant: LabelVariant; weight: LabelWeight }
  icon: number
  iconOnly: number
}

/**
 * `across` and `down` pad a button with a label, `around` pads all sides of one with only an icon.
 * The icon beside a label is 20 in each size.
 */
const look = (across: number, down: number, around: number, variant: LabelVariant, iconOnly: number) => ({
  padding: { paddingHorizontal: across, paddingVertical: down },
  iconOnlyPadding: { paddingHorizontal: around, paddingVertical: around },
  label: { variant, weight: 'medium' },
  icon: 20,
  iconOnly,
})

/**
 * A small button with only an icon measures 20 + 2 × 4 of padding + 2 × 1 of border = 30 points.
 * QVButton's touch margin of 7 on each side brings that to 44, so a change here affects that sum.
 */
const SIZE_LOOKS: Record<string, SizeLook | undefined> = {
  small: look(8, 4, 4, 'small', 20),
  large: look(16, 12, 12, 'body', 24),
}
/**
 * Serves 'medium' and any size that SIZE_LOOKS does not list.
 */
const MEDIUM_LOOK: SizeLook = look(12, 8, 8, 'body', 24)

type VariantLook = {
  resting: ViewStyle
  pressed: ViewStyle
  borderColor: string
  label: ColorTheme
  icon: string
}

/**
 * `own` must already be a palette name, not a caller's colour name. The cases spread `plain`
 * first, so that a variant can replace parts of it, as outlined does with the border.
 */
function getVariantLook(theme: KitTheme, variant: string | undefined, own: ButtonPalette): VariantLook {
  const { Palette } = theme
  const shade = (number: ColorShade) => Palette[own][number]
  const isNegative = own === 'negative'
  const pressedShadow = getShadow({ color: PRESSED_SHADOW_MAPPER[own], level: PRESSED_ELEVATION, theme })
  const plain = { borderColor: 'transparent', label: own, icon: shade('05') }
  // The opposite of the button's own colour: a negative button gets the neutral shade, any other
  // the negative one. It colours the icon on a filled button and the resting background of the
  // shadow variant.
  const contrast = Palette[isNegative ? 'neutral' : 'negative']['05']

  switch (variant) {
    case VARIANTS_NAMES.semitransparent:
      return {
        ...plain,
        resting: { backgroundColor: shade('01') },
        pressed: { backgroundColor: shade('03') },
      }
    case VARIANTS_NAMES.outlined:
      return {
        ...plain,
        borderColor: shade('05'),
        resting: {},
        pressed: { backgroundColor: shade('02') },
      }
    case VARIANTS_NAMES.text:
      return { ...plain, resting: {}, pressed: { backgroundColor: shade('02') } }
    // Spreading false adds nothing, so a negative button loses its shadow while it is pressed.
    case VARIANTS_NAMES.shadow:
      return {
        ...plain,
        resting: {
          backgroundColor: contrast,
          ...getShadow({ color: SHADOW_MAPPER[own], level: ELEVATION, theme }),
        },
        pressed: { backgroundColor: shade('02'), ...(!isNegative && pressedShadow) },
      }
    // Covers 'filled' and also unknown names, which the type of QVButton's `variant` allows.
    default:
      return {
        borderColor: 'transparent',
        label: isNegative ? 'neutral' : 'negative',
        icon: contrast,
        resting: { backgroundColor: shade('04') },
        pressed: { backgroundColor: shade('05'), ...pressedShadow },
      }
  }
}

type Options = {
  style?: ButtonStyle | null
  colorTheme?: string | null
  variant?: string
  theme: KitTheme
  size?: string
}

export function retrieveStyle({ style, colorTheme, variant, theme, size }: Options) {
  const sized = SIZE_LOOKS[size ?? ''] ?? MEDIUM_LOOK
  const varied = getVariantLook(theme, variant, getPaletteTheme(colorTheme) ?? COLORS_MAPPER.secondary)
  // The caller's icon style comes last and so can change the size and colour too.
  const icon = (iconSize: number): IconStyle => ({
    size: iconSize,
    color: varied.icon,
    ...StyleSheet.flatten(style?.icon),
  })

  // The border is 1 wide in all variants and transparent where it should not show, so outlined
  // buttons are as large as the others.
  const buttonStyles: ViewStyle = {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1,
    minWidth: 'auto',
    borderColor: varied.borderColor,
    ...sized.padding,
    ...StyleSheet.flatten(style?.root),
  }
  const childrenContainerStyles: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    gap: 8,
    ...StyleSheet.flatten(style?.childrenContainer),
  }
  // React Native does not shrink items by default; without this a long label could push the icon
  // out of the row.
  const labelStyle: TextStyle = { flexShrink: 1 }

  return {
    buttonStyles,
    iconOnlyStyles: sized.iconOnlyPadding,
    restingStyles: varied.resting,
    pressedStyles: varied.pressed,
    disabledStyles: { opacity: 0.5 },
    textStyles: { colorTheme: varied.label, style: labelStyle, ...sized.label },
    iconStyles: { icon: icon(sized.icon), iconOnly: icon(sized.iconOnly) },
    childrenContainerStyles,
  }
}
