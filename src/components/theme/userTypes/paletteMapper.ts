/*
 * Regroups the app's flat colour names into the kit's table of families with five shades each,
 * dropping the semantic and action prefixes on the way. The result is a copy, so it has to be
 * mapped again after the colours change.
 */
import { type Palette, type Shades } from '@kit/theme/colors'

import { type ColorMap } from '../colorMap'

/**
 * Prefixes as the colour map spells them; each needs all five shades there, or shadesOf does not
 * compile.
 */
type Family =
  | 'dark'
  | 'gray'
  | 'light'
  | 'semanticWarning'
  | 'semanticInformation'
  | 'semanticSuccess'
  | 'actionAccent'
  | 'actionNeutral'
  | 'actionError'
  | 'actionNegative'

/**
 * For dark, shade 01 reads dark01. The "as const" keeps the built name a literal type, so the
 * compiler can check it against ColorMap.
 */
const shadesOf = (colors: ColorMap, family: Family): Shades => ({
  '01': colors[`${family}01` as const],
  '02': colors[`${family}02` as const],
  '03': colors[`${family}03` as const],
  '04': colors[`${family}04` as const],
  '05': colors[`${family}05` as const],
})

/** The kit's colour table, from the app's colours by name. */
export const paletteMapper = (colors: ColorMap): Palette => ({
  dark: shadesOf(colors, 'dark'),
  gray: shadesOf(colors, 'gray'),
  light: shadesOf(colors, 'light'),
  warning: shadesOf(colors, 'semanticWarning'),
  information: shadesOf(colors, 'semanticInformation'),
  accent: shadesOf(colors, 'actionAccent'),
  neutral: shadesOf(colors, 'actionNeutral'),
  error: shadesOf(colors, 'actionError'),
  success: shadesOf(colors, 'semanticSuccess'),
  negative: shadesOf(colors, 'actionNegative'),
})
