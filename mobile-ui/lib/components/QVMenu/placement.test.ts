/*
 * Checks where `placeMenu` puts a list of one size in one window as the anchor changes.
 */
import { generateLayoutMeasuresObject } from '@kit/utils/style'

import { placeMenu } from './placement'

const window = { width: 400, height: 800 }
const list = { width: 200, height: 300 }

describe('place of an open menu', () => {
  // The lowest top is 800 - 300 - 8 = 492. An anchor ending at 748 would put the list at 753, so
  // it moves up to 492, or to 700 - 300 - 5 = 395 when it must not cover the anchor. Near the
  // right edge, left stops at 400 - 200 - 8 = 192.
  it.each([
    { because: 'there is room below', anchor: [20, 100, 360, 48], place: { top: 153, left: 20 } },
    { because: 'the right edge is near', anchor: [370, 100, 24, 24], place: { top: 129, left: 192 } },
    { because: 'the room below is short', anchor: [20, 700, 360, 48], place: { top: 492, left: 20 } },
    {
      because: 'it may not cover the anchor',
      anchor: [20, 700, 360, 48],
      avoidOverlappingAnchor: true,
      place: { top: 395, left: 20 },
    },
  ])('is $place.top from the top when $because', ({ anchor, avoidOverlappingAnchor, place }) => {
    const [x = 0, y = 0, width = 0, height = 0] = anchor
    expect(
      placeMenu({
        anchor: generateLayoutMeasuresObject(x, y, width, height),
        avoidOverlappingAnchor,
        horizontalOffset: 0,
        list,
        verticalOffset: 5,
        window,
      }),
    ).toMatchObject(place)
  })
})
