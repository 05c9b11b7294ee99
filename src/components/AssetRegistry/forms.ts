// The forms in which the registry shows its pictograms, and the pictures drawn for one place.
import { type PictogramName, pictograms } from '@app/assets/art/pictograms'
import { box, circle, type Picture, type Shape, type Tone } from '@app/assets/art/shapes'

import { drawing } from './drawing'

const GRID = 24
/** As fine as the kit's own icons. */
const STROKE = 1.75

/** A pictogram as an outline. */
export const line = (name: PictogramName, tint: Tone = 'ink', size = GRID) =>
  drawing(() => ({
    width: GRID,
    height: GRID,
    size,
    tint,
    shapes: [{ d: pictograms[name], stroke: 'tint', strokeWidth: STROKE }],
  }))

/** A pictogram as a filled form. */
export const solid = (name: PictogramName, tint: Tone = 'ink', size = GRID) =>
  drawing(() => ({
    width: GRID,
    height: GRID,
    size,
    tint,
    shapes: [{ d: pictograms[name], fill: 'tint' }],
  }))

const RING = 38
const RING_WIDTH = 1.5

/** A quick action: the same ring that the dashboard draws around the kit's icons. */
export const ring = (name: PictogramName, look: 'default' | 'premium' = 'default') =>
  drawing(() => {
    const [start, end] = look === 'premium' ? (['ice', 'royal'] as const) : (['mist', 'ink'] as const)
    const middle = RING / 2
    const scale = middle / GRID
    return {
      width: RING,
      height: RING,
      tint: 'slate',
      shapes: [
        { d: circle(middle, middle, middle), fill: [start, end] },
        { d: circle(middle, middle, middle - RING_WIDTH), fill: 'white' },
        {
          d: pictograms[name],
          stroke: 'tint',
          transform: `translate(${middle / 2} ${middle / 2}) scale(${scale})`,
        },
      ],
    }
  })

const TILE = 48

/** A choice in a list: the pictogram on a soft field. */
export const tile = (name: PictogramName) =>
  drawing(() => ({
    width: TILE,
    height: TILE,
    shapes: [
      { d: box(0, 0, TILE, TILE, 12), fill: 'dew' },
      { d: pictograms[name], stroke: 'tint', strokeWidth: STROKE, transform: 'translate(12 12)' },
    ],
  }))

/** A picture drawn for one place. */
export const art = (load: () => Picture) => drawing(load)

export type { Shape }
