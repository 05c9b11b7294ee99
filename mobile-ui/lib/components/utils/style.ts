import { StyleSheet, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { getDefaultColorShade, withOpacity, type ColorTheme, type Palette } from '../theme/colors'

type PartStyle = StyleProp<ViewStyle> | StyleProp<TextStyle> | StyleProp<ImageStyle>
/** The style of one part; a function when the component computes it from a value. */
export type PartStyleEntry = PartStyle | ((...values: never[]) => PartStyle)
/** Styles by part name, such as `container`, `label` or `icon`. */
export type StyleParts = { [part: string]: PartStyleEntry }

type Computed = (...values: unknown[]) => object

const isComputed = (entry: unknown): entry is Computed => typeof entry === 'function'

const flatten = (entry: unknown): object => StyleSheet.flatten(entry as StyleProp<ViewStyle>) ?? {}

function layStyle(under: unknown, over: unknown): unknown {
  if (under === undefined) return isComputed(over) ? over : flatten(over)
  if (!isComputed(under) && !isComputed(over)) return { ...flatten(under), ...flatten(over) }
  const resolve = (entry: unknown, values: unknown[]) => flatten(isComputed(entry) ? entry(...values) : entry)
  return (...values: unknown[]) => ({ ...resolve(under, values), ...resolve(over, values) })
}

/** Lays style maps over each other, part by part; later maps win, absent ones count as empty. */
export function mergeMultipleStyles<Own extends object>(
  own: Own,
  ...overrides: (object | null | undefined)[]
): Own
export function mergeMultipleStyles(...maps: (object | null | undefined)[]): object {
  const merged: Record<string, unknown> = {}
  for (const map of maps) {
    for (const [part, style] of Object.entries(map ?? {})) {
      merged[part] = layStyle(merged[part], style)
    }
  }
  return merged
}

export const SHADOW_COLOR = '#182C49'
export const SHADOW_OPACITY = 0.12

type ShadowOptions = { color?: string; level: number; theme?: { Palette: Palette } }

/**
 * A drop shadow that deepens with its level. `color` is a colour, or, with a theme, a colour theme whose
 * shade "04" is taken. Drawn as a box shadow, which looks the same on all platforms.
 */
export function getShadow({ color = SHADOW_COLOR, level, theme }: ShadowOptions): ViewStyle {
  if (level <= 0) return {}
  const tint = theme?.Palette[color as ColorTheme]?.['04'] ?? color
  return {
    boxShadow: `0px ${level}px ${level * 2 + 1}px ${withOpacity(tint, 0.22)}, 0px ${level * 2}px ${level * 6}px ${withOpacity(tint, 0.14)}`,
  }
}

export type LayoutMeasures = {
  left: number
  top: number
  width: number
  height: number
  right: number
  bottom: number
}

export const generateLayoutMeasuresObject = (
  x: number,
  y: number,
  width: number,
  height: number,
): LayoutMeasures => ({ left: x, top: y, width, height, right: x + width, bottom: y + height })

export const styleUtils = {
  SHADOW_COLOR,
  SHADOW_OPACITY,
  generateLayoutMeasuresObject,
  getDefaultColorShade,
  getShadow,
  mergeMultipleStyles,
}
