/** The places of the favourites while they are dragged. All of it also runs on the interface thread. */
import { SHORTCUTS_PER_ROW } from '@app/store/shortcuts/destinations'
import { WINDOW_WIDTH } from '@kit/utils/scale'

import { BUTTON_SIZE } from '../sizes'
import type { Order } from './favorites'

/** Of the drawer, on both sides. */
const DRAWER_PADDING = 10

export const COLUMNS = SHORTCUTS_PER_ROW
export const CELL_WIDTH = (WINDOW_WIDTH - 2 * DRAWER_PADDING) / COLUMNS
/** The button, two lines of text and the room between the rows. */
export const CELL_HEIGHT = BUTTON_SIZE + 56

export const getPosition = (place: number): { x: number; y: number } => {
  'worklet'
  return { x: (place % COLUMNS) * CELL_WIDTH, y: Math.floor(place / COLUMNS) * CELL_HEIGHT }
}

/** The place under a button that was moved by so much; none beside the grid. */
export const getOrder = (x: number, y: number): number => {
  'worklet'
  const column = Math.round(x / CELL_WIDTH)
  const row = Math.round(y / CELL_HEIGHT)
  return column < 0 || column >= COLUMNS || row < 0 ? -1 : row * COLUMNS + column
}

/** Exchanges a favourite with the one that holds a place; the same order when nobody does. */
export const swap = (order: Order, id: string, place: number): Order => {
  'worklet'
  const other = Object.keys(order).find((key) => order[key] === place)
  return other === undefined || other === id ? order : { ...order, [id]: place, [other]: order[id] }
}
