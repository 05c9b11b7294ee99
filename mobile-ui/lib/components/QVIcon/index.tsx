import { createElement, type ComponentType } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { useTheme, type KitTheme } from '../theme'
import { ENERGY_ICONS } from './drawings'
import type { DrawingProps } from './drawings/types'
import { OUTLINE_ICONS } from './registry'
import { getAreaStyle, getVariantStyle, retrieveColor } from './styles'

export { ENERGY_ICONS, getVariantStyle, retrieveColor }

export const DEFAULT_PROPS = { color: 'dark' } as const
export const DEFAULT_INTERNAL_SHADE = '02'

export type GlyphProps = DrawingProps & { size?: number | string }
type Glyph = ComponentType<GlyphProps>

export type QVIconProps = {
  /** A glyph's name; one that no set has draws nothing. */
  name?: string | null
  colorTheme?: string
  /** A colour theme for the glyph alone, in place of `colorTheme`. */
  color?: string
  shade?: string
  size?: number | string
  fillTheme?: string
  fillShade?: string
  iconStyles?: GlyphProps
  area?: boolean
  variant?: 'default' | 'outlined' | (string & {})
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/** Whether an icon is a glyph's name, rather than a component that draws itself. */
export const isQVIcon = (icon: unknown): icon is string => typeof icon === 'string'

const outlineIcons: Record<string, (() => Glyph) | undefined> = OUTLINE_ICONS

const findGlyph = (name?: string | null): Glyph | undefined => {
  if (!name) return undefined
  if (Object.hasOwn(ENERGY_ICONS, name)) return ENERGY_ICONS[name]
  return Object.hasOwn(outlineIcons, name) ? outlineIcons[name]?.() : undefined
}

type GlyphOptions = Pick<
  QVIconProps,
  'color' | 'colorTheme' | 'fillShade' | 'fillTheme' | 'iconStyles' | 'shade' | 'size'
> & { name: string; theme: KitTheme }

export function getIconProps({
  color,
  colorTheme,
  fillShade,
  fillTheme,
  iconStyles,
  name,
  shade,
  size,
  theme,
}: GlyphOptions): GlyphProps {
  const glyphColor = retrieveColor({ colorTheme: color || colorTheme, shade, theme })
  const isFilled = name.endsWith('Filled')
  const sides = size ? { width: size, height: size } : {}

  const byKind = (): GlyphProps => {
    if (name.startsWith('Brand')) return sides
    if (name.startsWith('Energy')) return { ...sides, stroke: isFilled ? 'transparent' : glyphColor }
    return { color: glyphColor, size, strokeWidth: isFilled ? undefined : 1.75 }
  }

  return {
    ...byKind(),
    ...(isFilled && { color: glyphColor }),
    ...(fillTheme && {
      fill: retrieveColor({ colorTheme: fillTheme, shade: fillShade ?? DEFAULT_INTERNAL_SHADE, theme }),
    }),
    ...iconStyles,
  }
}

/** A glyph of the kit's own drawings or of the outline icons, in a colour of the theme. */
export function QVIcon({
  name,
  colorTheme = DEFAULT_PROPS.color,
  color,
  shade,
  size,
  fillTheme,
  fillShade,
  iconStyles,
  area = false,
  variant = 'default',
  style,
  dataTestId,
}: QVIconProps) {
  const theme = useTheme()
  const glyph = findGlyph(name)
  if (!name || !glyph) return null

  const glyphProps = getIconProps({
    color,
    colorTheme,
    fillShade,
    fillTheme,
    iconStyles,
    name,
    shade,
    size,
    theme,
  })
  const areaStyle = area && [
    getAreaStyle(size),
    getVariantStyle({ color: colorTheme || color, shade, theme, variant }),
  ]
  return (
    // The outline icons repeat their properties on every path, so the test id stands on the box.
    <View style={[areaStyle, style]} testID={dataTestId}>
      {createElement(glyph, glyphProps)}
    </View>
  )
}
