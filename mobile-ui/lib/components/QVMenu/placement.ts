import type { LayoutMeasures } from '@kit/utils/style'

const MARGIN = 8

type Options = {
  anchor: LayoutMeasures
  avoidOverlappingAnchor?: boolean
  fullWidth?: boolean
  horizontalOffset: number
  /** The measured list; 0 by 0 before its first layout. */
  list: { width: number; height: number }
  verticalOffset: number
  window: { width: number; height: number }
}

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most))

/**
 * Where an open menu stands: under its anchor. Where the room below is short it moves up over the anchor,
 * or above it when the anchor must stay in view.
 */
export function placeMenu({
  anchor,
  avoidOverlappingAnchor,
  fullWidth,
  horizontalOffset,
  list,
  verticalOffset,
  window,
}: Options) {
  const lowest = window.height - list.height - MARGIN
  const below = anchor.bottom + verticalOffset
  const above = anchor.top - list.height - Math.abs(verticalOffset)
  const mustStandAbove = avoidOverlappingAnchor && below > lowest && above >= MARGIN

  return {
    top: mustStandAbove ? above : clamp(below, MARGIN, Math.max(MARGIN, lowest)),
    left: fullWidth
      ? anchor.left + horizontalOffset
      : clamp(anchor.left + horizontalOffset, MARGIN, Math.max(MARGIN, window.width - list.width - MARGIN)),
    width: fullWidth ? anchor.width : undefined,
    maxWidth: window.width - 2 * MARGIN,
  }
}
