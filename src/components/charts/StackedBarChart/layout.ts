/** Where the parts of a bar chart stand, in points; charts of other granularities share them. */
import { scaleBand, scaleLinear } from 'd3-scale'

import type { ChartBar, HiredPowerPoint } from '../billedPeriods'

/** The value domain maps onto this height. */
export const GRAPH_HEIGHT = 240
const TOP_MARGIN = 32
const LABELS_HEIGHT = 40

/** The foot of the bars, from the top of the drawing. */
export const BASELINE = TOP_MARGIN + GRAPH_HEIGHT
export const DRAWING_HEIGHT = BASELINE + LABELS_HEIGHT

/** Credits and missing values have no height. */
export const heightOf = (value?: number | null): number => Math.max(0, value ?? 0)

/** The tallest stack; at least 1, so that a chart of zeros has a scale too. */
export const getYMaxValue = (bars: readonly ChartBar[]): number =>
  Math.max(1, ...bars.map(({ values }) => values.reduce((sum, { value }) => sum + heightOf(value), 0)))

export const getLinearMaxValue = (points: readonly HiredPowerPoint[] = []): number =>
  Math.max(0, ...points.map(({ value }) => value))

/** `x` gives a bar's left edge by its index, `y` the height of a value. */
export function getScales(count: number, barWidth: number, maxY: number) {
  const width = count * barWidth * 2
  const x = scaleBand<number>()
    .domain(Array.from({ length: count }, (_, index) => index))
    .range([0, width])
    .paddingOuter(0.2)
  return {
    width,
    x: (index: number) => x(index) ?? 0,
    y: scaleLinear([0, maxY], [0, GRAPH_HEIGHT]).nice(),
  }
}
