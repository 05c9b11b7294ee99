/*
 * Builds the React Native text style of a label from a variant, a weight, a colour theme and a
 * shade. `retrieveStyle` is the full path: it lets a field's configuration win over the caller's
 * values, takes family, size and weight from `getFontStyles`, then adds colour and line height.
 * Sizes and line heights pass through `factorScale` after they are looked up, so the tables hold
 * unscaled numbers.
 */
import type { TextStyle } from 'react-native'

import {
  getDefaultColorShade,
  isColorShade,
  isColorTheme,
  type ColorShade,
  type ColorTheme,
  type KitTheme,
} from '../theme'
import { IS_IOS } from '../utils/platform'
import { factorScale } from '../utils/scale'

export const VARIANTS_SIZES = {
  title1: 24,
  title2: 22,
  title3: 18,
  subtitle1: 16,
  subtitle2: 14,
  body: 16,
  small: 14,
  xsmall: 11,
  th: 16,
  td: 16,
  number1: 30,
  number2: 24,
  number3: 22,
  number4: 18,
  number5: 16,
  number6: 14,
  number7: 13,
} as const

/**
 * Variants not listed here get no `lineHeight` at all, which leaves the spacing to the platform.
 */
export const LINE_HEIGHTS = { body: 22, small: 20, xsmall: 16 } as const

export const WEIGHTS = {
  thin: 100,
  extralight: 200,
  light: 300,
  regular: 400,
  medium: 500,
  semibold: 600,
  bold: 700,
  extrabold: 800,
  black: 900,
} as const

/** Names arrive from configuration and forms too, so any text is taken and an unknown one falls back. */
type OrText<Name extends string> = Name | (string & {})
export type LabelVariant = OrText<keyof typeof VARIANTS_SIZES>
export type LabelWeight = OrText<keyof typeof WEIGHTS>
export type LabelColorTheme = OrText<ColorTheme>
export type LabelShade = OrText<ColorShade>

export type LabelField = {
  configuration?: { colorTheme?: string; shade?: string; variant?: string; weight?: string } | null
}

/**
 * Only own keys count: with a plain `table[name]`, a text such as `constructor` would return an
 * inherited function instead of `undefined`.
 */
const lookUp = <Value>(table: Record<string, Value>, name?: string): Value | undefined =>
  name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined

/**
 * On iOS one family serves all weights and `fontWeight` picks the cut; elsewhere a weight other
 * than regular has its own family in `customVariants`.
 */
export function getFontFamily(theme: KitTheme, weight: LabelWeight = 'regular') {
  const { fontFamily, customVariants } = theme.fonts
  return IS_IOS || weight === 'regular' ? fontFamily : customVariants[weight]?.fontFamily
}

export const getFontSize = (variant?: LabelVariant) =>
  factorScale(lookUp<number>(VARIANTS_SIZES, variant) ?? VARIANTS_SIZES.body)

/** Elsewhere than on iOS the family itself carries the weight. */
export const getFontWeight = (weight?: LabelWeight) =>
  IS_IOS ? (lookUp<(typeof WEIGHTS)[keyof typeof WEIGHTS]>(WEIGHTS, weight) ?? WEIGHTS.regular) : undefined

type FontOptions = { theme: KitTheme; variant?: LabelVariant; weight?: LabelWeight }

export function getFontStyles({ theme, variant, weight }: FontOptions): TextStyle {
  const fontWeight = getFontWeight(weight)
  return {
    fontFamily: getFontFamily(theme, weight),
    fontSize: getFontSize(variant),
    ...(fontWeight && { fontWeight }),
  }
}

type StyleOptions = FontOptions & { colorTheme?: LabelColorTheme; field?: LabelField; shade?: LabelShade }

export function retrieveStyle({ colorTheme, field, shade, theme, variant, weight }: StyleOptions): TextStyle {
  const configured = field?.configuration
  // `||` rather than `??`, so an empty string in the configuration also gives way to the caller's
  // value.
  const shownTheme = configured?.colorTheme || colorTheme
  const shownShade = configured?.shade || shade
  // An unknown theme, or one the palette lacks, uses `dark`. An unknown shade becomes the default
  // one for the theme asked for, and `#000` covers a shade these colours lack.
  const colors = (isColorTheme(shownTheme) && theme.Palette[shownTheme]) || theme.Palette.dark
  const lineHeight = lookUp<number>(LINE_HEIGHTS, variant)

  return {
    ...getFontStyles({
      theme,
      variant: configured?.variant || variant,
      weight: configured?.weight || weight,
    }),
    color: colors?.[isColorShade(shownShade) ? shownShade : getDefaultColorShade(shownTheme)] || '#000',
    includeFontPadding: false,
    textAlignVertical: 'center',
    ...(lineHeight && { lineHeight: factorScale(lineHeight) }),
  }
}
