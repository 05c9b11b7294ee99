/*
 * Checks the helpers for sizes, style maps and records by worked values. The sizes need a freshly
 * loaded module for each case; the merges are plain calls.
 */
import { Dimensions } from 'react-native'

import { mergeRecords } from './merge'
import { mergeMultipleStyles } from './style'

describe('sizes for the device', () => {
  it.each([
    { because: 'upright', screen: { width: 700, height: 1360 } },
    { because: 'held sideways at start', screen: { width: 1360, height: 700 } },
  ])('are the same when it is $because', ({ screen }) => {
    jest.isolateModules(() => {
      // Must come before the require: scale.ts measures the device while it loads, and a copy
      // loaded earlier would keep its old numbers.
      jest.spyOn(Dimensions, 'get').mockReturnValue({ ...screen, scale: 1, fontScale: 1 })
      const scale: typeof import('./scale') = require('./scale')
      // The shorter side counts as width either way: 700 / 350 doubles 10 to 20. Half of that
      // stretch gives 15, and factorScale keeps 0.3 of it, 13.
      expect(scale.portraitHorizontalScale(10)).toBe(20)
      expect(scale.portraitVerticalScale(-10)).toBe(-20)
      expect(scale.portraitModerateHorizontalScale(10)).toBe(15)
      expect(scale.portraitModerateVerticalScale(10, 0.2)).toBe(12)
      expect(scale.factorScale(10)).toBe(13)
    })
  })
})

describe('style maps', () => {
  it('are laid over each other part by part, the later values winning', () => {
    const merged = mergeMultipleStyles(
      { box: { margin: 1, padding: 1 }, text: { color: 'red' } },
      undefined,
      { box: [{ margin: 2 }, null, { top: 3 }], icon: { width: 4 } },
    )
    expect(merged).toEqual({
      box: { margin: 2, padding: 1, top: 3 },
      text: { color: 'red' },
      icon: { width: 4 },
    })
  })

  it('compute what either map computes, for the same values', () => {
    // One function is enough to make the merged part a function; both get the 5.
    const { column } = mergeMultipleStyles(
      { column: (width: number) => ({ width, flex: 0 }) },
      { column: () => ({ flex: 1 }) },
    )
    expect(column(5)).toEqual({ width: 5, flex: 1 })
  })
})

it('lays a theme over another without changing either', () => {
  const under = { colors: { primary: 'blue', error: 'red' }, sizes: [1, 2] }
  // The undefined error keeps 'red', and arrays are replaced whole, not joined.
  const over = { colors: { primary: 'green', error: undefined }, sizes: [3] }
  expect(mergeRecords(under, over)).toEqual({ colors: { primary: 'green', error: 'red' }, sizes: [3] })
  expect(under.colors.primary).toBe('blue')
})
