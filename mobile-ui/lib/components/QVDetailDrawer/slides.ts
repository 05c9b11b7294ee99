import { IS_WEB } from '../utils/platform'
import { WIDEST_COLUMN } from '../utils/scale'

export type Size = { width: number; height: number }
type Vector = { x: number; y: number }

export type SwipeDirection = 'right' | 'left' | 'up' | 'down'

/** Where each animation comes from or leaves to, in screens. */
const PLACES: Record<string, Vector | undefined> = {
  slideInRight: { x: 1, y: 0 },
  slideOutRight: { x: 1, y: 0 },
  slideInLeft: { x: -1, y: 0 },
  slideOutLeft: { x: -1, y: 0 },
  slideInUp: { x: 0, y: 1 },
  slideOutDown: { x: 0, y: 1 },
  slideInDown: { x: 0, y: -1 },
  slideOutUp: { x: 0, y: -1 },
}

export const DIRECTIONS: Record<SwipeDirection, Vector> = {
  right: { x: 1, y: 0 },
  left: { x: -1, y: 0 },
  down: { x: 0, y: 1 },
  up: { x: 0, y: -1 },
}

/** An animation without a place of its own only fades. */
export function getPlace(animation: string, { width, height }: Size): Vector {
  const { x, y } = (Object.hasOwn(PLACES, animation) && PLACES[animation]) || { x: 0, y: 0 }
  return { x: x * width, y: y * height }
}

const DEFAULT_SHARE = 0.7

/** A share of the window ("80%") or points; 70 % of the window without a usable width. */
export function getWidth(width: string | number | undefined, windowWidth: number): number {
  const column = IS_WEB ? Math.min(windowWidth, WIDEST_COLUMN) : windowWidth
  const whole = Number.parseInt(String(width), 10)
  if (!whole) return column * DEFAULT_SHARE
  return String(width).includes('%') ? (column * whole) / 100 : whole
}
