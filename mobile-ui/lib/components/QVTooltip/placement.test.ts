/*
 * Checks the placement arithmetic in a 360 by 640 window with a 200 by 80 box, covering the shift
 * from the edge, the flips and the fallback from the sides. Each case compares the side, the box
 * and the arrow together.
 */
import { placeTooltip } from './placement'

const appWindow = { width: 360, height: 640 }
const tooltip = { width: 200, height: 80 }
/**
 * Takes the anchor as x, y, width and height; the offset is fixed at 5.
 */
const place = (anchor: [number, number, number, number], side = 'bottom', hideArrow = false) => {
  const [x, y, width, height] = anchor
  return placeTooltip({
    anchor: { x, y, width, height },
    tooltip,
    side,
    offset: 5,
    hideArrow,
    appWindow,
  })
}

// The cases at y 101 and 102 pin the limit above: 101 - 80 - 5 - 12 gives 4, less than the margin
// of 5, so the box flips, while 102 gives exactly 5 and stays.
describe('tooltip placement', () => {
  it.each([
    {
      because: 'it is moved back from the right edge',
      at: place([300, 100, 20, 20]),
      expected: { side: 'bottom', box: { top: 137, left: 155 }, arrow: { top: 125, left: 304 } },
    },
    {
      because: 'there is no room below',
      at: place([40, 560, 100, 40]),
      expected: { side: 'top', box: { top: 463, left: 5 }, arrow: { top: 543, left: 84 } },
    },
    {
      because: 'it would start above the margin',
      at: place([100, 101, 20, 20], 'top'),
      expected: { side: 'bottom', box: { top: 138, left: 10 }, arrow: { top: 126, left: 104 } },
    },
    {
      because: 'it just fits above',
      at: place([100, 102, 20, 20], 'top'),
      expected: { side: 'top', box: { top: 5, left: 10 }, arrow: { top: 85, left: 104 } },
    },
    {
      because: 'there is room neither left nor right',
      at: place([170, 100, 20, 20], 'left'),
      expected: { side: 'bottom', box: { top: 137, left: 80 }, arrow: { top: 125, left: 174 } },
    },
    {
      because: 'an unknown side means below, and a hidden arrow takes no room',
      at: place([100, 100, 20, 20], 'middle', true),
      expected: { side: 'bottom', box: { top: 125, left: 10 }, arrow: { top: 125, left: 110 } },
    },
  ])('goes $expected.side: $because', ({ at, expected }) => {
    expect(at).toEqual(expected)
  })
})
