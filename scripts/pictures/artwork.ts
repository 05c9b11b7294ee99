import { type Picture, type Shape, type Tone } from '../../src/assets/art/shapes'

export type Text = {
  text: string
  x: number
  y: number
  size: number
  weight?: 'Regular' | 'Medium' | 'SemiBold' | 'Bold'
  tone?: Tone
}

/** A picture that becomes a file. */
export type Artwork = Picture & {
  texts?: Text[]
  /** Pixels per point; 3 when absent. */
  scale?: number
  /** Cut to the round frame that it fills. */
  round?: boolean
}

/** Turns into an animated file; the frames are spread over its seconds. */
export type Animation = {
  width: number
  height: number
  scale: number
  seconds: number
  frames: number
  /** The drawing at a moment between 0 and 1. */
  at: (moment: number) => Shape[]
}

export const artwork = (
  width: number,
  height: number,
  shapes: Shape[],
  more: Pick<Artwork, 'texts' | 'scale' | 'round'> = {},
): Artwork => ({ width, height, shapes, ...more })
