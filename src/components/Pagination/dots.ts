/** Which dots of many are in view, and how large each is: small ones at the edges tell that there are more. */

type Span = { total: number; quantity: number }

/** How far the window moves at once, and the last dot. */
const limitsOf = ({ total, quantity }: Span) => ({ offset: quantity - 2, last: total - 1 })

/** At an end the window stands still and the current dot moves; nothing in between. */
function getPositionAtEnds(index: number, span: Span): number | undefined {
  const { offset, last } = limitsOf(span)
  if (index <= offset) return index
  return index >= last - offset ? index - last + offset + 1 : undefined
}

/** The current dot's place in the window, counted from the window's first dot. */
export function getFirstPosition(index: number, span: Span): number {
  const { offset } = limitsOf(span)
  return getPositionAtEnds(index, span) ?? (index % offset || offset)
}

export function getNextPosition(position: number, from: number, to: number, span: Span): number {
  const { offset } = limitsOf(span)
  const moved = position + to - from + (to < from ? offset : 0)
  return getPositionAtEnds(to, span) ?? (moved % offset || offset)
}

export type DotSize = 'active' | 'default' | 'medium' | 'small'

export function getDotSize(dot: number, index: number, position: number, span: Span): DotSize {
  if (dot === index) return 'active'
  const { offset, last } = limitsOf(span)
  const first = index - position
  const isAtStart = index <= offset
  const isAtEnd = index >= last - offset
  const hasMoreRight = isAtStart || (position <= offset && index + (isAtEnd ? offset + 1 : 2) <= last - 2)
  const hasMoreLeft = position >= 1 && index - (isAtStart ? offset + 1 : 2) >= 0

  if ((dot > first + offset && hasMoreRight) || (dot < first + 1 && hasMoreLeft)) return 'small'
  return (dot === first + offset && hasMoreRight) || (dot === first + 1 && hasMoreLeft) ? 'medium' : 'default'
}
