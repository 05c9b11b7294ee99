/*
 * Scales content along one axis out of a fixed point, following an animated value that the caller
 * owns and runs. A table built once at load gives each origin name its transform origin string and
 * the names of related points in the same column. The component reads only the string; the related
 * names let a caller move to another origin by lookup.
 */
import type { ReactNode } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'

type OriginFacts<Name extends string> = {
  transformOrigin: string
  /** The same column in the other outer row. */
  mirror: Name
  toTop: Name
  toBottom: Name
}

type Column = 'left' | 'center' | 'right'
const NAMES = {
  left: { top: 'top_left', middle: 'left', bottom: 'bottom_left' },
  center: { top: 'top', middle: 'center', bottom: 'bottom' },
  right: { top: 'top_right', middle: 'right', bottom: 'bottom_right' },
} as const

export type TransformOrigin = (typeof NAMES)[Column]['top' | 'middle' | 'bottom']

/**
 * Builds one column's three entries, keyed by origin name. For "left", `top_left` gets "left top"
 * and mirrors to `bottom_left`, while the middle entry `left` gets "left center" and is its own
 * mirror.
 */
const inColumn = (column: Column) => {
  const { top, middle, bottom } = NAMES[column]
  const facts = (row: string, mirror: TransformOrigin): OriginFacts<TransformOrigin> => ({
    transformOrigin: `${column} ${row}`,
    mirror,
    toTop: top,
    toBottom: bottom,
  })
  return { [top]: facts('top', bottom), [middle]: facts('center', middle), [bottom]: facts('bottom', top) }
}

/** The nine points that content can grow out of. */
export const TransformOrigins: Record<string, OriginFacts<TransformOrigin>> = {
  ...inColumn('left'),
  ...inColumn('center'),
  ...inColumn('right'),
}

type Props = {
  transform: 'scaleX' | 'scaleY'
  startValue: number
  endValue: number
  /** Runs from 0 to 1. */
  animation: Animated.Value
  origin: TransformOrigin
  pointerEvents?: 'auto' | 'none' | 'box-none' | 'box-only'
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Scales its content along one axis, out of one of its corners or edges. */
export function TransformView({
  transform,
  startValue,
  endValue,
  animation,
  origin,
  pointerEvents,
  style,
  children,
}: Props) {
  // Linear, and not clamped: from 0.5 to 1, a progress of 0.5 gives 0.75 and an overshoot to 1.2
  // gives 1.1.
  const scale = animation.interpolate({ inputRange: [0, 1], outputRange: [startValue, endValue] })
  return (
    <Animated.View
      pointerEvents={pointerEvents}
      style={[
        style,
        {
          transformOrigin: TransformOrigins[origin].transformOrigin,
          transform: transform === 'scaleX' ? [{ scaleX: scale }] : [{ scaleY: scale }],
        },
      ]}
    >
      {children}
    </Animated.View>
  )
}
