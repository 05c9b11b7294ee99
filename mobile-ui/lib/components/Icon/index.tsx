import { createElement } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { OUTLINE_ICONS } from '../QVIcon/registry'
import { findGlyphName } from './glyphs'
import { RadioMark } from './RadioMark'

export const DEFAULT_ICON_SIZE = 24
export const DEFAULT_ICON_TYPE = 'material'

export type IconProps = {
  name: string
  /** The family that the glyph's name belongs to. */
  type?: string
  color?: string
  /** Wins over `width` and `height`. */
  size?: number
  width?: number
  height?: number
  fill?: string
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/** A glyph by its name in one of the older icon families; an unknown one draws nothing. */
export function Icon({
  name,
  type = DEFAULT_ICON_TYPE,
  color,
  size,
  width,
  height,
  fill,
  style,
  dataTestId,
}: IconProps) {
  const glyphName = findGlyphName(name, type)
  if (!glyphName) return null
  const glyph = name === 'radio-button-checked' ? RadioMark : OUTLINE_ICONS[glyphName]()
  return (
    <View style={style} testID={dataTestId}>
      {createElement(glyph, {
        color,
        width: size ?? width ?? DEFAULT_ICON_SIZE,
        height: size ?? height ?? DEFAULT_ICON_SIZE,
        ...(fill && { fill }),
      })}
    </View>
  )
}
