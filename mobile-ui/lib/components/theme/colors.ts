export const COLOR_THEMES = {
  accent: 'accent',
  dark: 'dark',
  error: 'error',
  gray: 'gray',
  information: 'information',
  light: 'light',
  negative: 'negative',
  neutral: 'neutral',
  success: 'success',
  warning: 'warning',
} as const

export const COLOR_SHADES = {
  shade01: '01',
  shade02: '02',
  shade03: '03',
  shade04: '04',
  shade05: '05',
} as const

export type ColorTheme = keyof typeof COLOR_THEMES
export type ColorShade = (typeof COLOR_SHADES)[keyof typeof COLOR_SHADES]
export type Shades = Record<ColorShade, string>
export type Palette = Record<ColorTheme, Shades> & {
  actions?: Partial<Record<'accent' | 'negative' | 'neutral', Partial<Shades>>>
  identityGradient?: Partial<Record<'01' | '02', string>>
  identitySolid?: Partial<Record<'01' | '02' | '03' | '04', string>>
}

export const isColorTheme = (name: unknown): name is ColorTheme =>
  typeof name === 'string' && Object.hasOwn(COLOR_THEMES, name)

export const isColorShade = (shade: unknown): shade is ColorShade =>
  typeof shade === 'string' && Object.values<string>(COLOR_SHADES).includes(shade)

/**
 * The shade that stands for a colour theme: readable as text on white, and strong enough to carry
 * white text. `light` is the exception, a background that still shows on a white card.
 */
const DEFAULT_SHADES: Record<ColorTheme, ColorShade> = {
  accent: '04',
  dark: '05',
  error: '04',
  gray: '05',
  information: '04',
  light: '03',
  negative: '05',
  neutral: '04',
  success: '04',
  warning: '04',
}

export const getDefaultColorShade = (colorTheme?: string | null): ColorShade =>
  isColorTheme(colorTheme) ? DEFAULT_SHADES[colorTheme] : '04'

const HEX_COLOR = /^#[\da-f]{6}$/i

/** Black and white stand out equally on a colour of this luminance. */
const EQUAL_CONTRAST = 0.179

const toLinear = (channel: number) => {
  const share = channel / 255
  return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
}

/** Whether dark text reads better than white on a colour of the form "#rrggbb". */
export const isLightColor = (color: string) => {
  if (!HEX_COLOR.test(color)) return false
  const [red, green, blue] = [1, 3, 5].map((start) => toLinear(parseInt(color.slice(start, start + 2), 16)))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > EQUAL_CONTRAST
}

/** Other forms than "#rrggbb" are given back as they are. */
export const withOpacity = (color: string, opacity: number) =>
  HEX_COLOR.test(color)
    ? `${color}${Math.round(opacity * 255)
        .toString(16)
        .padStart(2, '0')}`
    : color
