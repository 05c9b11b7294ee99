// The mouths of charging connectors, as a driver sees them: what is drawn large carries the current.
import { box, circle, type Picture } from './shapes'

/**
 * Spread straight into circle, so the order of the three numbers matters.
 */
type Pin = [x: number, y: number, radius: number]

const SIZE = 48

const ROUND = circle(24, 24, 19)
/**
 * The top edge runs from x 10.5 to 37.5, and the large arc of radius 19 leads back to its start.
 * Its centre lies near (24, 24.4), so pins laid out for the round shell fit here too.
 */
const FLAT_TOP = 'M10.5 11h27a19 19 0 1 1-27 0z'

/**
 * Later shapes cover earlier ones, so the pins come last. They are joined into one path and share
 * one fill.
 */
const connector = (shell: string, pins: Pin[], pod?: string): Picture => ({
  width: SIZE,
  height: SIZE,
  shapes: [
    ...(pod ? [{ d: pod, fill: 'haze', stroke: 'tint', strokeWidth: 2 } as const] : []),
    { d: shell, fill: 'haze', stroke: 'tint', strokeWidth: 2 },
    { d: pins.map((pin) => circle(...pin)).join(''), fill: 'tint' },
  ],
})

const TYPE_1: Pin[] = [
  [18, 18, 3.5],
  [30, 18, 3.5],
  [24, 32, 3.5],
  [14.5, 27, 2],
  [33.5, 27, 2],
]

const TYPE_2: Pin[] = [
  [19.5, 16.5, 1.9],
  [28.5, 16.5, 1.9],
  [14, 24.5, 3],
  [24, 24.5, 3],
  [34, 24.5, 3],
  [19, 33.5, 3],
  [29, 33.5, 3],
]

/** A vehicle's usual inlet, smaller, above the two pins for direct current. */
const combined = (shell: string, pins: Pin[]): Picture => {
  // Shrinking about the origin would move the inlet left; the shift of 24 × 0.38 = 9.12 keeps x 24
  // at 9.12 + 14.88 = 24. Its outline is thickened to 2 / 0.62, about 3.2, so that it is drawn 2
  // wide again. A round shell then ends near y 27.7, just above the box that starts at 28.
  const scale = 0.62
  const { shapes } = connector(shell, pins)
  return {
    width: SIZE,
    height: SIZE,
    shapes: [
      { d: box(9, 28, 30, 17, 8.5), fill: 'haze', stroke: 'tint', strokeWidth: 2 },
      { d: `${circle(17, 37, 4)}${circle(31, 37, 4)}`, fill: 'tint' },
      ...shapes.map((shape) => ({
        ...shape,
        strokeWidth: 2 / scale,
        transform: `translate(${24 * (1 - scale)} 1) scale(${scale})`,
      })),
    ],
  }
}

/**
 * Where a key is appended to the shell's path, both share one fill and outline. On the flat top it
 * spans y 6.5 to 11 and meets the edge exactly; on the round one it reaches 6.5, past the rim at
 * 5.
 */
export const charging = {
  type1: connector(ROUND, TYPE_1),
  type2: connector(FLAT_TOP, TYPE_2),
  ccs1: combined(ROUND, TYPE_1),
  ccs2: combined(FLAT_TOP, TYPE_2),
  chademo: connector(ROUND, [
    [14, 24, 4.5],
    [34, 24, 4.5],
    [24, 14.5, 2.2],
    [19.5, 19, 1.5],
    [28.5, 19, 1.5],
    [24, 33.5, 2.2],
    [19.5, 29, 1.5],
    [28.5, 29, 1.5],
  ]),
  acGbt: connector(`${FLAT_TOP}M20 6.5h8v4.5h-8z`, [
    [16, 18, 1.9],
    [24, 18, 1.9],
    [32, 18, 1.9],
    [16.5, 26, 3],
    [31.5, 26, 3],
    [24, 34, 3],
  ]),
  dcGbt: connector(`${ROUND}M20 2.5h8v4h-8z`, [
    [14.5, 22, 4.5],
    [33.5, 22, 4.5],
    [24, 34.5, 3],
    [24, 14, 1.7],
    [20, 26, 1.5],
    [28, 26, 1.5],
    [16, 32, 1.7],
    [32, 32, 1.7],
  ]),
  tesla: connector('M12 9h24a5 5 0 0 1 5 5c0 14-5 27-17 27S7 28 7 14a5 5 0 0 1 5-5z', [
    [17, 17.5, 4.5],
    [31, 17.5, 4.5],
    [24, 28.5, 3],
    [17, 27, 1.7],
    [31, 27, 1.7],
  ]),
}
