/**
 * Computes where a tooltip and its arrow go, as plain arithmetic on window coordinates.
 * `placeTooltip` tries the preferred side through the position table, lets `getFinalPosition` keep
 * or flip it, and then reads the final spots for box and arrow from the two tables. Both tables
 * must use the same offset and arrow size, or the arrow would come apart from the box.
 */
export const ARROW_SIZE = 12
export const BOTTOM = 'bottom'
export const TOP = 'top'
export const LEFT = 'left'
export const RIGHT = 'right'

export type Side = typeof BOTTOM | typeof TOP | typeof LEFT | typeof RIGHT
export type Size = { width: number; height: number }
export type Box = Size & { x: number; y: number }
export type Spot = { top: number; left: number }

/**
 * Smallest distance kept from the window's left and right edges when centring, and the threshold
 * for changing sides.
 */
const MARGIN = 5

type Place = (anchor: Box, tooltip: Size, arrow: number, offset: number, windowWidth: number) => Spot

/** Centred on the anchor, but kept inside the window. */
const centredLeft = ({ x, width }: Box, tooltip: Size, windowWidth: number) => {
  // With an anchor at x 300 and 20 wide, a 200 wide box in a 360 wide window is centred at 210. It
  // would end at 410, which is 55 past the limit of 355, so it moves back to 155. The left margin
  // is applied last, so a box wider than the window starts at 5 and runs over on the right.
  const centred = x + width / 2 - tooltip.width / 2
  const overflow = Math.max(0, centred + tooltip.width - windowWidth + MARGIN)
  return Math.max(MARGIN, centred - overflow)
}

/**
 * The arrow lies between anchor and box, so its size is added to the offset. Only above and below
 * is the box shifted to fit the width; beside the anchor it is centred vertically without a limit.
 */
export const TOOLTIP_POSITIONS: Record<Side, Place> = {
  bottom: (anchor, tooltip, arrow, offset, windowWidth) => ({
    top: anchor.y + anchor.height + offset + arrow,
    left: centredLeft(anchor, tooltip, windowWidth),
  }),
  top: (anchor, tooltip, arrow, offset, windowWidth) => ({
    top: anchor.y - tooltip.height - offset - arrow,
    left: centredLeft(anchor, tooltip, windowWidth),
  }),
  left: (anchor, tooltip, arrow, offset) => ({
    top: anchor.y + anchor.height / 2 - tooltip.height / 2,
    left: anchor.x - tooltip.width - offset - arrow,
  }),
  right: (anchor, tooltip, arrow, offset) => ({
    top: anchor.y + anchor.height / 2 - tooltip.height / 2,
    left: anchor.x + anchor.width + offset + arrow,
  }),
}

/**
 * Centred on the anchor even when the box has been shifted, so the arrow keeps pointing at it.
 */
export const ARROW_POSITIONS: Record<Side, (anchor: Box, arrow: number, offset: number) => Spot> = {
  bottom: ({ x, y, width, height }, arrow, offset) => ({
    top: y + height + offset,
    left: x + width / 2 - arrow / 2,
  }),
  top: ({ x, y, width }, arrow, offset) => ({ top: y - arrow - offset, left: x + width / 2 - arrow / 2 }),
  left: ({ x, y, height }, arrow, offset) => ({ top: y + height / 2 - arrow / 2, left: x - arrow - offset }),
  right: ({ x, y, width, height }, arrow, offset) => ({
    top: y + height / 2 - arrow / 2,
    left: x + width + offset,
  }),
}

/** The preferred side, or the opposite one when the box would leave the window there. */
export function getFinalPosition(
  { top, left }: Spot,
  side: Side,
  tooltip: Size,
  appWindow: Size,
  anchorHeight: number,
): Side {
  switch (side) {
    case BOTTOM:
      // The anchor's height counts twice on top of the box's own. With top 617, box height 80,
      // anchor height 40 and window height 640, the sum is 617 + 80 + 80 - 640 = 137, so the box
      // goes above.
      return top + tooltip.height + 2 * anchorHeight - appWindow.height > MARGIN ? TOP : BOTTOM
    case TOP:
      return top < MARGIN ? BOTTOM : TOP
    case RIGHT:
      return left + tooltip.width - appWindow.width > MARGIN ? LEFT : RIGHT
    case LEFT:
      return left < MARGIN ? RIGHT : LEFT
  }
}

type Options = {
  anchor: Box
  tooltip: Size
  side: string
  offset: number
  hideArrow: boolean
  appWindow: Size
}

/**
 * Tests own keys only, so a string such as 'toString' is not taken for a side.
 */
const isSide = (side: string): side is Side => Object.hasOwn(TOOLTIP_POSITIONS, side)

export function placeTooltip({ anchor, tooltip, side, offset, hideArrow, appWindow }: Options) {
  // A hidden arrow takes no room, so the box moves 12 closer to the anchor.
  const arrowSize = hideArrow ? 0 : ARROW_SIZE
  const preferred = isSide(side) ? side : BOTTOM
  const place = (at: Side) => TOOLTIP_POSITIONS[at](anchor, tooltip, arrowSize, offset, appWindow.width)
  const choose = (at: Side) => getFinalPosition(place(at), at, tooltip, appWindow, anchor.height)
  const chosen = choose(preferred)
  // A small window may have no room at either side, where the text would be cut.
  const isBeside = chosen === LEFT || chosen === RIGHT
  // Checking the chosen side again shows whether a flip helped. An anchor at x 170 and 20 wide has
  // no room for a 200 wide box on the left (-47), and on the right it would span 207 to 407 of
  // 360; the second check disagrees, so the box goes below, or above if needed.
  const final = isBeside && choose(chosen) !== chosen ? choose(BOTTOM) : chosen
  return { side: final, box: place(final), arrow: ARROW_POSITIONS[final](anchor, arrowSize, offset) }
}
