import { box, type Paint, type Picture, place, type Shape, type Tone } from './shapes'
import { words } from './words'

/** The distributor's sign: a K whose arm is a spark. 48 by 48, from the top left. */
export const sign = (background: Paint = 'ink', stem: Tone = 'white', spark: Tone = 'mist'): Shape[] => [
  { d: box(0, 0, 48, 48, 14), fill: background },
  { d: 'M11 10h6v28h-6z', fill: stem },
  { d: 'M30 10h8L26.5 23.5h5L38 38h-7.5L25 26h-6.5z', fill: spark },
]

const LOGO = { width: 158, height: 48 }

/** The sign with the distributor's name, for light or dark grounds. */
export const logo = (onDark = false): Picture => ({
  ...LOGO,
  shapes: [
    ...(onDark ? sign('white', 'ink', 'leaf') : sign()),
    ...place([{ d: words.kalvex.d, fill: onDark ? 'white' : 'ink' }], 58, 34.5, 1.75),
  ],
})
