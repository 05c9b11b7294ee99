/*
 * Turns picture data into an SVG component. A drawing loads its data when rendered, resolves each
 * shape's paint to a colour or a gradient reference, and declares the gradients it met on the way.
 */
import { type ReactElement, useId } from 'react'
import Svg, { Defs, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg'

import { colorOf, type Paint, type Picture, TONES } from '@app/assets/art/shapes'

export type DrawingProps = SvgProps & { alt?: string }
export type Drawing = (props: DrawingProps) => ReactElement

const isGradient = (paint?: Paint): paint is Extract<Paint, readonly unknown[]> => Array.isArray(paint)

/**
 * A picture as a component. Its data is asked for when it is first drawn, so that the registry can name
 * hundreds of pictures without loading them.
 */
export const drawing = (load: () => Picture): Drawing =>
  function PictureDrawing({ color, fill, stroke, ...rest }) {
    // Keeps the gradient names of two drawings apart when both are on the screen.
    const id = useId()
    // Size is the drawn width and the height follows the canvas: a 24 by 12 canvas at size 48 is
    // 24 high.
    const { width, height, size = width, tint = 'ink', shapes } = load()
    // The first string among the three props replaces the picture's tint; a colour given in
    // another form is passed over.
    const given = [color, fill, stroke].find((value) => typeof value === 'string') ?? TONES[tint]

    const gradients = new Map<string, readonly [string, string]>()
    const paintOf = (paint?: Paint) => {
      if (!paint) return 'none'
      if (!isGradient(paint)) return colorOf(paint, given)
      const name = `${id}-${paint.join('-')}`
      // Shapes with the same pair of tones share one name, and so one gradient.
      gradients.set(name, [TONES[paint[0]], TONES[paint[1]]])
      return `url(#${name})`
    }

    // Built before the returned tree, because paintOf fills the map that the gradient definitions
    // below are read from.
    const paths = shapes.map((shape, index) => (
      <Path
        key={index}
        d={shape.d}
        fill={paintOf(shape.fill)}
        fillRule="evenodd"
        stroke={paintOf(shape.stroke)}
        strokeWidth={shape.strokeWidth ?? 2}
        strokeDasharray={shape.dash}
        strokeLinecap="round"
        strokeLinejoin="round"
        opacity={shape.opacity}
        transform={shape.transform}
      />
    ))

    return (
      <Svg
        width={size}
        height={(size * height) / width}
        viewBox={`0 0 ${width} ${height}`}
        fill="none"
        {...rest}
      >
        {gradients.size > 0 && (
          <Defs>
            {[...gradients].map(([name, [from, to]]) => (
              <LinearGradient key={name} id={name} x1="0" y1="0" x2="1" y2="1">
                <Stop offset="0" stopColor={from} />
                <Stop offset="1" stopColor={to} />
              </LinearGradient>
            ))}
          </Defs>
        )}
        {paths}
      </Svg>
    )
  }
