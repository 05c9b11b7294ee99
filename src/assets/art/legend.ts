// The marks that explain a chart: each looks like what it stands for.
import { box, circle, type Paint, type Picture, type Shape, type Tone } from './shapes'

const SIZE = 18

const legend = (...shapes: Shape[]): Picture => ({ width: SIZE, height: SIZE, shapes })
/**
 * Leaves a margin of 1 on each side: 1 + 16 + 1 = 18.
 */
const square = (fill: Paint) => legend({ d: box(1, 1, 16, 16, 3), fill })
/**
 * The dot sits on the curve's peak: the first stroke runs from (1, 13) by (8, -8) to (9, 5).
 * Without a dash the line is solid.
 */
const curve = (tone: Tone, dash?: string) =>
  legend(
    { d: 'M1 13c4 0 4-8 8-8s4 5 8 5', stroke: tone, strokeWidth: 2, dash },
    { d: circle(9, 5, 2.5), fill: tone },
  )
/** Two bars, the way a smart meter tells hours apart. */
const hourly = (first: Paint, second: Paint) =>
  legend({ d: box(2, 2, 6, 15, 2), fill: first }, { d: box(10, 7, 6, 10, 2), fill: second })

/**
 * These paints fill both the squares and the first bars of the smart marks, so a change here
 * reaches both.
 */
export const CURRENT: Paint = ['accent', 'mist']
export const PREVIOUS: Paint = ['ink', 'sand']

/**
 * The two temperature curves share one shape and differ in colour and dashes, so the dashes tell
 * them apart even without colour.
 */
export const marks = {
  current: square(CURRENT),
  previous: square(PREVIOUS),
  solid: square('accent'),
  dot: legend({ d: circle(9, 9, 5), fill: 'accent' }),
  currentSmart: hourly(CURRENT, 'accent'),
  previousSmart: hourly(PREVIOUS, 'ink'),
  day: legend({ d: box(6, 2, 6, 15, 2), fill: 'accent' }),
  power: legend({ d: 'M2 9h5M11 9h5', stroke: 'ember', strokeWidth: 2.5 }),
  holidays: legend(
    { d: box(1, 1, 16, 16, 3), fill: 'cloud' },
    { d: 'M4 14L14 4M3 8l5-5M10 15l5-5', stroke: 'slate', strokeWidth: 1.3 },
  ),
  temperature: curve('amber'),
  temperaturePrevious: curve('ash', '3 3'),
}
