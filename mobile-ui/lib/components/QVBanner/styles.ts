/*
 * Works out how a banner looks from its theme, variant and size. The colour theme and the variant
 * together pick the background from a table and the colour of the text, while the size picks
 * spacing, icon size and text variants. `retrieveStyle` joins these with the caller's overrides
 * into one object whose entries are meant for the separate parts of the banner.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import type { ColorShade, ColorTheme, KitTheme } from '../theme'

export const COLOR_THEMES = {
  negative: 'negative',
  primary: 'primary',
  gray: 'gray',
  white: 'white',
  error: 'error',
  warning: 'warning',
  success: 'success',
  information: 'information',
} as const
export const SIZES = { small: 'small', medium: 'medium', large: 'large' } as const
export const VARIANTS = { light: 'light', dark: 'dark' } as const

/**
 * Overrides for the box and the two texts; the icon and the button can't be restyled through it.
 */
export type BannerStyle = {
  banner?: StyleProp<ViewStyle>
  title?: StyleProp<TextStyle>
  description?: StyleProp<TextStyle>
}

type Tone = [theme: ColorTheme, shade: ColorShade]

/**
 * Background tone by colour theme, then by variant. The names are the banner's own and needn't
 * match the palette: 'primary' uses the accent colours, and 'white' goes from the light palette to
 * the dark one.
 */
const BACKGROUNDS: Record<string, Record<string, Tone>> = {
  negative: { light: ['negative', '02'], dark: ['negative', '04'] },
  primary: { light: ['accent', '01'], dark: ['accent', '04'] },
  gray: { light: ['light', '02'], dark: ['gray', '05'] },
  white: { light: ['light', '01'], dark: ['dark', '04'] },
  error: { light: ['error', '01'], dark: ['error', '04'] },
  warning: { light: ['warning', '01'], dark: ['warning', '04'] },
  success: { light: ['success', '01'], dark: ['success', '04'] },
  information: { light: ['information', '01'], dark: ['information', '04'] },
}

export function getBannerBackgroundColor({ Palette }: KitTheme, colorTheme: string, variant: string) {
  // `Object.hasOwn` keeps inherited names such as 'constructor' from passing as entries. An
  // unknown theme gives an empty table, so the next check returns undefined and the banner has no
  // background colour.
  const variants = Object.hasOwn(BACKGROUNDS, colorTheme) ? BACKGROUNDS[colorTheme] : {}
  if (!Object.hasOwn(variants, variant)) return undefined
  const [theme, shade] = variants[variant]
  return Palette[theme][shade]
}

/** Dark on light; the other way round on the negative theme, which lies over a coloured ground. */
export const getLabelColorTheme = (colorTheme: string, variant: string) =>
  (colorTheme === COLOR_THEMES.negative) === (variant === VARIANTS.light) ? 'light' : 'dark'

type SizeLook = {
  box: ViewStyle
  iconSize: number
  title: { variant: string; weight: string }
  description: { variant: string }
}

/**
 * Stands apart from the table because it is also the fallback for unknown sizes and the base for
 * 'small'.
 */
const medium: SizeLook = {
  box: { padding: 16, gap: 16 },
  iconSize: 24,
  title: { variant: 'subtitle1', weight: 'medium' },
  description: { variant: 'small' },
}

/**
 * 'small' overrides only the box and the title, so it keeps medium's icon size of 24 and its
 * description variant.
 */
const sizeBannerTheme: Record<string, SizeLook | undefined> = {
  large: {
    box: { padding: 24, gap: 24 },
    iconSize: 32,
    title: { variant: 'title3', weight: 'medium' },
    description: { variant: 'body' },
  },
  medium,
  small: {
    ...medium,
    box: { gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
    title: { variant: 'small', weight: 'medium' },
  },
}

type Options = { style?: BannerStyle; size: string; theme: KitTheme; colorTheme: string; variant: string }

/** Everything that the banner is drawn with. */
export function retrieveStyle({ style, size, theme, colorTheme, variant }: Options) {
  // A size missing from the table, such as 'huge', is drawn as medium.
  const look = sizeBannerTheme[size] ?? medium
  // Title and description share this colour. For 'white' with 'light' the two comparisons give
  // false and true, which differ, so the text is 'dark'; for 'negative' with 'light' both are
  // true, so it is 'light'.
  const label = { colorTheme: getLabelColorTheme(colorTheme, variant) }

  // In a React Native style array later entries win, so the caller's `banner` style comes last and
  // can override the background and the spacing.
  return {
    bannerStyles: [
      styles.banner,
      { backgroundColor: getBannerBackgroundColor(theme, colorTheme, variant) },
      look.box,
      style?.banner,
    ],
    iconStyles: { size: look.iconSize },
    titleStyles: { ...label, ...look.title, style: style?.title },
    descriptionStyles: { ...label, ...look.description, style: style?.description },
    textContainerStyles: styles.texts,
    buttonStyles: { root: styles.button },
  }
}

/**
 * The texts take the width that the icon and the button leave, and the button stays at the top of
 * the row instead of stretching to its height.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', borderRadius: 8 },
  texts: { flex: 1, gap: 8 },
  button: { alignSelf: 'flex-start' },
})
