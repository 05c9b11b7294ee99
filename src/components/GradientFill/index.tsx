/*
 * Covers its parent with an SVG rectangle painted in a linear gradient. The stops are spread
 * evenly, so three colours fall at 0%, 50% and 100%; a single one falls at 0%, where Math.max
 * prevents a division by zero.
 */
import { useId } from 'react'
import { StyleSheet } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { getGradientColors, getGradientLine } from './gradient'

type Props = { colors?: readonly string[]; angle: number; radius: number }

/** Fills the box that it stands in with a gradient. */
export function GradientFill({ colors, angle, radius }: Props) {
  // Differs between instances, so that no fill refers to another's gradient.
  const id = `fill${useId()}`
  const stops = getGradientColors(colors)
  return (
    <Svg height="100%" width="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} {...getGradientLine(angle)}>
          {stops.map((color, index) => (
            <Stop
              key={`${color}-${index}`}
              offset={`${(index / Math.max(stops.length - 1, 1)) * 100}%`}
              stopColor={color}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Rect fill={`url(#${id})`} height="100%" rx={radius} width="100%" />
    </Svg>
  )
}
