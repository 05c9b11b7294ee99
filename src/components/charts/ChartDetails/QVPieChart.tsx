/*
 * Draws the shares of a whole as two concentric rings, or a message when there is no data. One d3
 * pie layout turns the values into angles and two arc generators read the same angles, so the
 * plain inner ring lies along the coloured one. Colours go through the fills hook, whose
 * definitions are placed in the same drawing.
 */
import { type PieArcDatum, arc, pie } from 'd3-shape'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'

import { NoResultsWrapper } from '@app/components/NoResultsWrapper'

import { type FillDefinitions, useOwnFills } from '../useOwnFills'

type Slice = { value: number; color?: string }

type Props = {
  data?: readonly Slice[]
  /** Stands in the hole of the ring. */
  InnerComponent?: ComponentType
  /** Side of the square drawing, in points. */
  svgSize: number
  sizes?: {
    dataInnerRadius?: number
    dataOuterRadius?: number
    decorativeInnerRadius?: number
    decorativeOuterRadius?: number
  }
  /** Definitions of the patterns with which slices are filled. */
  generateGradients?: FillDefinitions
}

const DECORATION = '#F6F6F6'
/**
 * A fixed pad radius makes the gap equally wide at the inner and the outer edge: 0.015 × 100 = 1.5
 * points.
 */
const GAP = { angle: 0.015, radius: 100 }
const TURN = 5.5

const toSlices = pie<Slice>()
  .value(({ value }) => value)
  .sort((one, other) => one.value - other.value)

/** Shares of a whole as a ring, the smallest one first. */
export function QVPieChart({ data = [], InnerComponent, svgSize, sizes = {}, generateGradients }: Props) {
  // Stands before the early return, because hooks have to run in the same order on each render.
  const { definitions, toOwn } = useOwnFills(generateGradients)
  const { dataInnerRadius = 115, dataOuterRadius = 155, decorativeInnerRadius = 100 } = sizes
  // Unless given, the plain ring ends where the coloured one begins: by default 100 to 115, then
  // 115 to 155.
  const { decorativeOuterRadius = dataInnerRadius } = sizes
  if (data.length === 0) return <NoResultsWrapper error message="No hay datos para el período." />

  const dataArc = arc<PieArcDatum<Slice>>()
    .innerRadius(dataInnerRadius)
    .outerRadius(dataOuterRadius)
    .padAngle(GAP.angle)
    .padRadius(GAP.radius)
  const decorativeArc = arc<PieArcDatum<Slice>>()
    .innerRadius(decorativeInnerRadius)
    .outerRadius(decorativeOuterRadius)
  const square = { width: svgSize, height: svgSize }

  // Arcs are drawn around the origin, so the view box centres it: a size of 240 spans -120 to 120.
  // One unit is one point, and an outer radius fits up to half the size.
  return (
    <View style={[styles.chart, square]}>
      <Svg {...square} viewBox={`${-svgSize / 2} ${-svgSize / 2} ${svgSize} ${svgSize}`}>
        {definitions}
        <G rotation={TURN}>
          {toSlices([...data]).map((slice) => (
            <G key={slice.index}>
              <Path d={dataArc(slice) ?? ''} fill={toOwn(slice.data.color) ?? '#000'} />
              <Path d={decorativeArc(slice) ?? ''} fill={DECORATION} />
            </G>
          ))}
        </G>
      </Svg>
      {InnerComponent ? (
        <View style={[styles.center, square]}>
          <InnerComponent />
        </View>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center', marginBottom: -10 },
  center: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
})
