/*
 * Checks the chosen origin together with the offset that follows from it, for a menu of 200 by 200
 * and an anchor 40 high.
 */
import { generateLayoutMeasuresObject } from '../utils/style'
import { calculateOrigin, getMenuOffset } from './placement'

const boundary = { height: 800, additionalHeight: 0 }
const menu = generateLayoutMeasuresObject(0, 0, 200, 200)
/**
 * Anchor and menu are equally wide, so left- and right-hand origins both give a left of 20.
 */
const anchorAt = (top: number) => generateLayoutMeasuresObject(20, top, 200, 40)

describe('where a menu opens', () => {
  it.each([
    { wanted: 'top_left', at: 300, origin: 'top_left', top: 300, because: 'there is room' },
    { wanted: 'top_left', at: 700, origin: 'bottom_left', top: 500, because: 'it would leave at the bottom' },
    { wanted: 'bottom_right', at: 10, origin: 'top_right', top: 50, because: 'it would leave at the top' },
    { wanted: 'left', at: 740, origin: 'bottom_left', top: 540, because: 'the middle leaves at the bottom' },
  ] as const)('from $wanted at $at: $origin, as $because', ({ wanted, at, origin, top }) => {
    const layouts = { anchor: anchorAt(at), menu }
    // The wanted origin is also the one in use, as on a first opening.
    const choice = calculateOrigin(layouts, wanted, wanted, boundary)
    expect(choice.origin).toBe(origin)
    expect(getMenuOffset(layouts, choice)).toEqual({ top, left: 20 })
  })
})
