/*
 * Checks the chart's arithmetic on plain numbers, without drawing anything, using a small rate
 * whose last stage is open.
 */
import { getIndicatorPosition, getStageWidth, getTextPosition, getTotalRange, holdOverBars } from './geometry'
import type { StageType } from './types'

const stage = (group: number, range: StageType['range'], subStages = 1): StageType => ({
  group,
  range,
  sub_rate_stages: Array.from({ length: subStages }, (_, category) => ({ category, range })),
})

const stages = [stage(1, [0, 150]), stage(2, [150, 325]), stage(3, [325, null])]

describe('rate chart', () => {
  it('counts an open stage as 100 units wide', () => expect(getTotalRange(stages)).toBe(425))

  it.each([
    { counts: [1, 1, 4], widths: [20, 20, 60] },
    { counts: [1, 9], widths: [20, 80] },
    { counts: [3], widths: [100] },
  ])('shares the width among stages of $counts parts', ({ counts, widths }) => {
    // For 1, 1 and 4 parts the small stages would get 16.7% each; both are raised to 20, and the
    // large one takes the 60 that remain.
    const rate = counts.map((count, index) => stage(index, [0, 1], count))
    expect(rate.map((entry) => getStageWidth(entry, rate))).toEqual(widths)
  })

  it.each([
    { value: 0, position: -2.5 },
    { value: 212.5, position: 196.5 },
    { value: 5000, position: 390 },
  ])('points at $value', ({ value, position }) => {
    // 212.5 lies at 200 of 400, less 1 for the passed stage and 2.5 for the start; 5000 is held at
    // 400 - 10.
    expect(holdOverBars(getIndicatorPosition(value, stages, 400, 425), 400)).toBe(position)
  })

  it('stands at the beginning when there is nothing to point at', () => {
    expect(getIndicatorPosition(120, [], 400, 0)).toBe(-2.5)
  })

  it.each([
    [10, -2.5],
    [100, 50],
    [380, 290],
  ])('puts text 100 wide under a pointer at %d', (position, text) => {
    expect(getTextPosition(position, 100)).toBe(text)
  })
})
