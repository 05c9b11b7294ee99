import type { ComponentType } from 'react'
import type { SvgProps } from 'react-native-svg'

/** `stroke` draws the lines, `color` the filled parts and `fill` the areas between the lines. */
export type Drawing = ComponentType<SvgProps>
