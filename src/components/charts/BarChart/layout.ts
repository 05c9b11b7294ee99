/** Where the parts of the smart meter's bar chart stand, in points. */
import { scaleLinear } from 'd3-scale'

import type { ChartItem, LinePoint } from '../smartHistory'

export const MARGIN_TOP = 16
export const GRAPH_HEIGHT = 210
export const BASELINE = MARGIN_TOP + GRAPH_HEIGHT
/** Below the baseline: two lines of labels, and the names of the time bands. */
const LABELS_HEIGHT = 44
const BANDS_HEIGHT = 24

export const AXIS_WIDTH = 44
const BAR_WIDTH = 18
const BAR_PADDING = 14
const PAIR_GAP = 3
/** Of a slot whose label is a month with its year. */
const MONTH_WIDTH = 44
const DAY_LABEL_LENGTH = 2

export type Level = { value: number; color: string; label: string }

/** Slots with last year's bars are wider. */
export function getSlots(items: readonly ChartItem[], withLastValue: boolean) {
  const bars = withLastValue ? 2 * BAR_WIDTH + PAIR_GAP : BAR_WIDTH
  const isMonthly = (items[0]?.mainLabel.length ?? 0) > DAY_LABEL_LENGTH
  const slot = Math.max(bars + BAR_PADDING, isMonthly ? MONTH_WIDTH : 0)
  const margin = (slot - bars) / 2
  return {
    width: items.length * slot,
    slot,
    barWidth: BAR_WIDTH,
    /** Left edge of the slot's main bar, which stands right of last year's. */
    mainX: (index: number) => index * slot + margin + (bars - BAR_WIDTH),
    lastX: (index: number) => index * slot + margin,
    center: (index: number) => (index + 0.5) * slot,
  }
}

export const getDrawingHeight = (withBands: boolean): number =>
  BASELINE + LABELS_HEIGHT + (withBands ? BANDS_HEIGHT : 0)

export const getMaxValue = (items: readonly { value?: number; lastValue?: number }[], floor = 0): number =>
  Math.max(floor, ...items.flatMap(({ value = 0, lastValue = 0 }) => [value, lastValue]))

/** At least 1 for zeros, so that an empty chart has an axis too. Credits have no height. */
export function getScale(max: number) {
  const scale = scaleLinear([0, max > 0 ? max : 1], [0, GRAPH_HEIGHT]).nice(5)
  return { ticks: scale.ticks(5), toHeight: (value: number) => Math.max(0, scale(value)) }
}

/** Temperatures have an axis of their own, over the same height. */
export const getLineScale = (points: readonly LinePoint[]) => getScale(getMaxValue(points))

/** The time bands of a day, by the hour at which each begins. */
export const HOURLY_INDICATORS = [
  { hour: 0, label: 'En valle' },
  { hour: 6, label: 'En resto' },
  { hour: 18, label: 'En punta' },
  { hour: 23, label: 'En valle' },
]
/** For the name of the band that begins with the last hour. */
export const LAST_BAND_WIDTH = 40
