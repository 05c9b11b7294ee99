/** Where the bars end and the pointers stand. Positions are points from the left end of the bars. */
import type { RateStagesTypes, StageType, SubStageType } from './types'

export const MIN_VALUE = 0
export const MAX_VALUE = 1
export const MIN_STAGE_WIDTH = 20
export const SUB_STAGE_MARGIN = 0.3

const DEFAULT_INFINITE_SUB_STAGE_RANGE_WIDTH = 200
const INFINITE_STAGE_RANGE_WIDTH = 100
const STAGE_MARGIN = 1
const POINTER_WIDTH = 10

/** The pointer's place for a consumption of 0. */
export const START = -2.5

export const getTotalRange = (stages: RateStagesTypes): number =>
  stages.reduce(
    (total, { range }) =>
      total + (range[MAX_VALUE] ? range[MAX_VALUE] - range[MIN_VALUE] : INFINITE_STAGE_RANGE_WIDTH),
    0,
  )

export function getSubStageWidth({ range }: SubStageType, totalRange?: number): number {
  if (range[MAX_VALUE]) return range[MAX_VALUE] - range[MIN_VALUE]
  return totalRange ? totalRange - range[MIN_VALUE] : DEFAULT_INFINITE_SUB_STAGE_RANGE_WIDTH
}

export function getIndicatorPosition(
  value: number,
  stages: RateStagesTypes,
  barWidth: number,
  totalRange: number,
): number {
  if (!totalRange) return START
  const passed = stages.filter(({ range }) => range[MAX_VALUE] !== null && range[MAX_VALUE] < value)
  return (barWidth * value) / totalRange - passed.length * STAGE_MARGIN + START
}

/** Keeps a pointer over the bars. */
export const holdOverBars = (position: number, barWidth: number): number =>
  Math.max(START, Math.min(position, barWidth - POINTER_WIDTH))

/** Text of the given width under its pointer: centred, or flush with it near the ends. */
export function getTextPosition(position: number, width: number): number {
  if (position < width / 2) return START
  if (position > width * 1.5) return position - width + POINTER_WIDTH
  return position - width / 2
}

/** Text that is wide for the bars would leave the screen at their end. */
export const holdTextOverBars = (position: number, width: number, barWidth: number): number =>
  Math.max(START, Math.min(position, barWidth - width))

/** The share of the width, in percent, that a stage takes beside others: by its sub-stages, but never too narrow to read. */
export function getStageWidth(stage: StageType, stages: RateStagesTypes): number {
  if (stages.length === 1) return 100
  const subStages = stages.reduce((total, { sub_rate_stages }) => total + sub_rate_stages.length, 0)
  const getShare = ({ sub_rate_stages }: StageType) => (100 * sub_rate_stages.length) / subStages

  const ordered = stages.toSorted((a, b) => a.sub_rate_stages.length - b.sub_rate_stages.length)
  const taken = ordered
    .slice(0, ordered.indexOf(stage))
    .reduce(
      (total, other) =>
        total + Math.min(Math.max(getShare(other), MIN_STAGE_WIDTH), MIN_STAGE_WIDTH * stages.length),
      0,
    )
  return Math.min(Math.max(getShare(stage), MIN_STAGE_WIDTH), 100 - taken)
}
