/*
 * Turns the names of a colour theme, a shade, a variant and a size into the colour of an icon and
 * the style of the box behind it. The theme comes in as an argument, so these are plain functions
 * that can run outside a component.
 */
import { StyleSheet, type ViewStyle } from 'react-native'

import { getDefaultColorShade, isColorTheme, type ColorTheme, type KitTheme } from '../theme'

type ColorOptions = { colorTheme?: string; shade?: string; theme: KitTheme }

/**
 * An unknown theme falls back to the dark palette and a missing shade to the default one for the
 * given name. A shade that the palette lacks ends in '#000', so the result is never empty.
 */
export function retrieveColor({ colorTheme, shade, theme }: ColorOptions): string {
  const colors = (isColorTheme(colorTheme) && theme.Palette[colorTheme]) || theme.Palette.dark
  const found: Record<string, string | undefined> = colors ?? {}
  return found[shade || getDefaultColorShade(colorTheme)] || '#000'
}

const AREA_BACKGROUNDS: Record<ColorTheme, [ColorTheme, '01' | '03']> = {
  accent: ['accent', '01'],
  dark: ['light', '03'],
  error: ['error', '01'],
  gray: ['light', '03'],
  information: ['information', '01'],
  light: ['light', '03'],
  negative: ['negative', '01'],
  neutral: ['neutral', '01'],
  success: ['success', '01'],
  warning: ['warning', '01'],
}

const isAction = (colorTheme: ColorTheme): colorTheme is 'accent' | 'negative' | 'neutral' =>
  colorTheme === 'accent' || colorTheme === 'negative' || colorTheme === 'neutral'

/**
 * With action colours in the palette, accent, negative and neutral are read from there alone, even
 * if that gives undefined. An error background is not an action and comes from the plain palette.
 */
function areaBackground(colorTheme: string | undefined, { Palette }: KitTheme): string | undefined {
  if (!isColorTheme(colorTheme)) return undefined
  const [background, shade] = AREA_BACKGROUNDS[colorTheme]
  if (Palette.actions && isAction(background)) return Palette.actions[background]?.['01']
  return Palette[background]?.[shade]
}

type VariantOptions = { color?: string; shade?: string; theme: KitTheme; variant?: string }

/**
 * The default variant ignores `shade`, as its background has a fixed one; an unknown variant adds
 * no style.
 */
export function getVariantStyle({ color, shade, theme, variant }: VariantOptions): ViewStyle {
  if (variant === 'default') return { backgroundColor: areaBackground(color, theme) }
  if (variant === 'outlined') {
    return { borderWidth: 2, borderColor: retrieveColor({ colorTheme: color, shade, theme }) }
  }
  return {}
}

/**
 * Half the side as radius makes a circle: 40 gives a radius of 20.
 */
const area = (side: number): ViewStyle => ({ width: side, height: side, borderRadius: side / 2 })

const areaStyles = StyleSheet.create({
  withArea: { alignItems: 'center', justifyContent: 'center', alignSelf: 'flex-start' },
  size12: area(20),
  size14: area(24),
  size16: area(28),
  size18: area(32),
  size20: area(36),
  size24: area(40),
  size28: area(48),
  size32: area(56),
  size36: area(60),
  size40: area(64),
  size48: area(80),
  size56: area(88),
  size64: area(96),
})

/**
 * The wider type allows a lookup by any size: 24 and '24' both find `size24`, while 30 finds
 * nothing and takes the padding.
 */
const sizeStyles: Record<string, ViewStyle | undefined> = areaStyles

/** The box behind an icon; a size without an entry gets a ring of 8 around it. */
export const getAreaStyle = (size?: number | string): ViewStyle[] => [
  areaStyles.withArea,
  sizeStyles[`size${size ?? 24}`] ?? { padding: 8, borderRadius: 999 },
]
