/** The colour themes of the help card and its parts. */
import type { ColorShade, ColorTheme } from '../theme'

export const VARIANTS = { dark: 'dark', information: 'information', light: 'light' } as const
export const DEFAULT_PROPS = { variant: 'dark' } as const
export const COLOR_THEMES = {
  ACCENT: 'accent',
  NEGATIVE: 'negative',
  NEUTRAL: 'neutral',
  DARK: 'dark',
} as const

type Variant = keyof typeof VARIANTS

/**
 * An own key is required, so that inherited names such as 'toString' don't pass as variants.
 */
const isVariant = (name: unknown): name is Variant =>
  typeof name === 'string' && Object.hasOwn(VARIANTS, name)

/**
 * A missing or unknown name ends up as 'dark': getVariant('blue') gives 'dark',
 * getVariant('light') gives 'light'. The three getters below rely on this to index their table
 * without a check.
 */
export const getVariant = (variant?: string): Variant =>
  VARIANTS[isVariant(variant) ? variant : DEFAULT_PROPS.variant]

const THEMES = {
  dark: { label: 'light', button: 'negative', minimized: 'secondary' },
  information: { label: 'light', button: 'negative', minimized: 'secondary' },
  light: { label: 'dark', button: 'dark', minimized: 'negative' },
} as const

export const getLabelTheme = (variant?: string) => THEMES[getVariant(variant)].label
export const getButtonTheme = (variant?: string) => THEMES[getVariant(variant)].button
export const getButtonMinimizedTheme = (variant?: string) => THEMES[getVariant(variant)].minimized

/**
 * Keyed by the values of COLOR_THEMES; the type admits undefined because a reader may come with
 * some other string.
 */
export const BACKGROUNDS: Record<string, [ColorTheme, ColorShade] | undefined> = {
  accent: ['accent', '01'],
  neutral: ['neutral', '01'],
  negative: ['negative', '01'],
  dark: ['dark', '04'],
}
