/*
 * Checks the sizes offered for short and longer lists, and the page kept after a change of size.
 */
import { clampPage, COMMON_PAGES_SIZE, getPage, getPageSizeOptions } from './pages'

it.each([
  [0, ['0']],
  [3, ['3']],
  [7, ['5', '7']],
  [10, ['5', '10']],
  [12, ['5', '10']],
])('offers sizes for %i items: %j', (length, labels) => {
  expect(getPageSizeOptions(COMMON_PAGES_SIZE, length).map(({ label }) => label)).toEqual(labels)
})

// Twelve items in tens end at page 1, so page 2 is pulled back there.
it('keeps a page with something on it when the pages get larger', () => {
  const items = Array.from({ length: 12 }, (_, index) => index)
  expect(getPage(items, clampPage(2, items.length, 10), 10)).toEqual([10, 11])
  expect(clampPage(4, 0, 5)).toBe(0)
})
