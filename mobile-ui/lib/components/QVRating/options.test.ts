/*
 * Checks which options look selected and how wide their boxes become.
 */
import { getOptionSize, looksSelected } from './options'

it.each([
  { variant: 'star', selected: [true, true, true, false, false] },
  { variant: 'faces', selected: [false, false, true, false, false] },
])('marks the third of five $variant', ({ selected, variant }) => {
  expect(selected.map((_, position) => looksSelected(variant, position, 2))).toEqual(selected)
  // -1 is what the component passes when nothing is chosen.
  expect(looksSelected(variant, 0, -1)).toBe(false)
})

it('stands in two rows from six options on', () => {
  expect(getOptionSize(5, 360)).toEqual({ flexBasis: 0, flexGrow: 1 })
  // Six per row: (360 - 6 * 4) / 6 = 56.
  expect(getOptionSize(11, 360)).toEqual({ flexBasis: 56, flexGrow: 0 })
})
