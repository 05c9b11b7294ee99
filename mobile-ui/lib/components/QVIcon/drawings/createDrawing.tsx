/*
 * Builds icon components from path data on a grid of 24 by 24, which the view box scales to the
 * wanted width and height. Pictograms take their colours from the props, brand marks from their
 * own parts.
 */
import Svg, { Path } from 'react-native-svg'

import type { BrandPart } from './brands'
import type { Shapes } from './pictograms'
import type { Drawing } from './types'

const DEFAULT_SIZE = 24
/** How much of the line's colour tints an area that has no colour of its own. */
const TINT = 0.12

/**
 * Without `color` the solids follow `stroke`, so a transparent stroke hides them too unless
 * `color` is given.
 */
export function createPictogram({ areas = [], lines = [], solids = [] }: Shapes): Drawing {
  return function Pictogram({
    width = DEFAULT_SIZE,
    height = DEFAULT_SIZE,
    stroke = '#000',
    color = stroke,
    fill,
    strokeWidth = 1.75,
    ...rest
  }) {
    // Areas and lines inherit the stroke of the `Svg`, and solids switch it off. The path doubles
    // as the key, so a list must not hold the same path twice.
    return (
      <Svg
        {...rest}
        fill="none"
        height={height}
        stroke={stroke}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={strokeWidth}
        viewBox="0 0 24 24"
        width={width}
      >
        {areas.map((path) => (
          <Path key={path} d={path} fill={fill ?? stroke} fillOpacity={fill ? 1 : TINT} />
        ))}
        {lines.map((path) => (
          <Path key={path} d={path} />
        ))}
        {solids.map((path) => (
          <Path key={path} d={path} fill={color} fillRule="evenodd" stroke="none" />
        ))}
      </Svg>
    )
  }
}

export function createBrandMark(parts: BrandPart[]): Drawing {
  return function BrandMark({ width = DEFAULT_SIZE, height = DEFAULT_SIZE, fill, ...rest }) {
    // The first part lies under the others and is the one that `fill` recolours; the list needs at
    // least that part, as `ground.path` is read unconditionally.
    const [ground, ...marks] = parts
    return (
      <Svg {...rest} height={height} viewBox="0 0 24 24" width={width}>
        <Path d={ground.path} fill={fill ?? ground.color} />
        {marks.map(({ path, color }) => (
          <Path key={path} d={path} fill={color} />
        ))}
      </Svg>
    )
  }
}
