/** Where a menu opens: out of the wanted corner of itself, or above or below its anchor when that fails. */
import { TransformOrigins, type TransformOrigin } from '../TransformView'
import type { LayoutMeasures } from '../utils/style'

export const TOP_ORIGINS: TransformOrigin[] = ['top', 'top_left', 'top_right']
export const BOTTOM_ORIGINS: TransformOrigin[] = ['bottom', 'bottom_left', 'bottom_right']

type Row = 'top' | 'middle' | 'bottom'
/**
 * Origins in neither list, such as 'left', belong to the middle row.
 */
export const getRow = (origin: TransformOrigin): Row => {
  if (TOP_ORIGINS.includes(origin)) return 'top'
  return BOTTOM_ORIGINS.includes(origin) ? 'bottom' : 'middle'
}

type Layouts = { anchor: LayoutMeasures; menu: LayoutMeasures }
type Choice = { origin: TransformOrigin; outbound: boolean }

/** `outbound`: the menu lies wholly above or below the anchor instead of over it. */
export function getMenuOffset({ anchor, menu }: Layouts, { origin, outbound }: Choice) {
  const row = getRow(origin)
  // With an anchor from 300 to 340 and a menu 200 high, the top row starts at 340 when outbound
  // and at 300 otherwise; the bottom row starts at 100 or at 140.
  const tops: Record<Row, number> = {
    top: outbound ? anchor.bottom : anchor.top,
    middle: anchor.top + (anchor.height - menu.height) / 2,
    bottom: (outbound ? anchor.top : anchor.bottom) - menu.height,
  }
  // An origin that names no side, such as 'top', is centred on the anchor.
  if (origin.endsWith('left')) return { top: tops[row], left: anchor.left }
  if (origin.endsWith('right')) return { top: tops[row], left: anchor.right - menu.width }
  return { top: tops[row], left: anchor.left + (anchor.width - menu.width) / 2 }
}

type Boundary = { height: number; additionalHeight: number }
type Relationship = { top: boolean; bottom: boolean }

export function getBoundaryRelationship(
  { anchor, menu }: Layouts,
  origin: TransformOrigin,
  { height, additionalHeight }: Boundary,
): Relationship {
  const below = anchor.top + anchor.height / 2
  const extents: Record<Row, [number, number]> = {
    top: [anchor.top, below + menu.height],
    middle: [anchor.top + (anchor.height - menu.height) / 2, below + menu.height],
    bottom: [anchor.bottom - menu.height, anchor.bottom + anchor.height / 2],
  }
  const [start, end] = extents[getRow(origin)]
  // The addition shifts both limits: 50 asks for a start of at least 50 and lets the end reach
  // `height` + 50.
  return { top: start - additionalHeight >= 0, bottom: end - additionalHeight <= height }
}

/**
 * `fits` belongs to the origin in use and is not worked out again for the retry. A top origin that
 * already fails at the top stays, since its mirror would reach higher still; the same holds for
 * the bottom. An anchor at 700 in a height of 800 fails only at the bottom: 'top_left' turns into
 * 'bottom_left', which then stays, outbound.
 */
function reposition(origin: TransformOrigin, fits: Relationship, canRetry: boolean): Choice {
  const row = getRow(origin)
  const staysOutside = row === 'middle' ? !fits.top && !fits.bottom : row === 'top' ? !fits.top : !fits.bottom
  if (staysOutside) return { origin, outbound: true }

  const { mirror, toTop, toBottom } = TransformOrigins[origin]
  const next = row === 'middle' ? (fits.bottom ? toTop : toBottom) : mirror
  return canRetry ? reposition(next, fits, false) : { origin: next, outbound: false }
}

/** The wanted origin when it fits, else the one in use, else a better one. */
export function calculateOrigin(
  layouts: Layouts,
  wanted: TransformOrigin,
  inUse: TransformOrigin,
  boundary: Boundary,
): Choice {
  // The wanted origin comes first, so a menu that had to move returns once there is room.
  for (const origin of [wanted, inUse]) {
    const { top, bottom } = getBoundaryRelationship(layouts, origin, boundary)
    if (top && bottom) return { origin, outbound: false }
  }
  return reposition(inUse, getBoundaryRelationship(layouts, inUse, boundary), true)
}
