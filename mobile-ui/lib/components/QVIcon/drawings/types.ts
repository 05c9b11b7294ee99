import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type DrawingProps = {
  width?: number | string
  height?: number | string
  /** Colour of the lines. */
  stroke?: string
  /** Colour of the filled parts. */
  color?: string
  /** Colour of the areas between the lines. */
  fill?: string
  strokeWidth?: number | string
  opacity?: number
  style?: StyleProp<ViewStyle>
}

export type Drawing = ComponentType<DrawingProps>
