/** Geometry of the dials: one sector for each day of a period, or for each hour of a day. */
import { arc, type DefaultArcObject } from 'd3-shape'

/** Half the side of the drawing, whose origin is the centre. */
export const EXTENT = 172
export const DATA_INNER_RADIUS = 90
export const DATA_OUTER_MAX_RADIUS = 140
export const TEXT_INNER_RADIUS = 146
export const TEXT_OUTER_RADIUS = 170
export const TEXT_RADIUS = (TEXT_INNER_RADIUS + TEXT_OUTER_RADIUS) / 2
const PAD_RADIUS = 300
const PAD_ANGLE = 0.01

export type Sector = { startAngle: number; endAngle: number }

const toPath = arc<DefaultArcObject>()

export const drawSector = ({ startAngle, endAngle }: Sector, inner: number, outer: number, isPadded = true) =>
  toPath.padRadius(PAD_RADIUS)({
    startAngle,
    endAngle,
    padAngle: isPadded ? PAD_ANGLE : 0,
    innerRadius: inner,
    outerRadius: Math.max(inner, outer),
  }) ?? ''

/** Of a point on a circle; angles grow clockwise from twelve o'clock. */
export const pointAt = (angle: number, radius: number) => ({
  x: Math.sin(angle) * radius,
  y: -Math.cos(angle) * radius,
})

export const middleOf = ({ startAngle, endAngle }: Sector): number => (startAngle + endAngle) / 2

const TURN = 2 * Math.PI
/** An hour's sector has the hour at its middle, as on a clock. */
export const getHourSector = (hour: number, count: number): Sector => ({
  startAngle: ((hour - 0.5) / count) * TURN,
  endAngle: ((hour + 0.5) / count) * TURN,
})

/** Where the sector of a value ends. */
export const getRadius = (value: number, highest: number): number =>
  highest > 0
    ? DATA_INNER_RADIUS + ((DATA_OUTER_MAX_RADIUS - DATA_INNER_RADIUS) * Math.max(0, value)) / highest
    : DATA_INNER_RADIUS
