/** The projections of a period as lines over its days. */
import dayjs from 'dayjs'

import type { ChartLine } from '@app/components/charts/ConceptChart'
import type { ProjectionSeries } from '@app/config/types'
import { type ConsumptionProjectionRecord, FORMAT_DATE } from '@app/services/consumptionTypes'

/** Between the first and the last one, days without a projection stand on the axis only every so often. */
const INTERVAL = 10

type History = readonly ConsumptionProjectionRecord[]

const dayOf = ({ created_at }: ConsumptionProjectionRecord) => created_at.slice(0, FORMAT_DATE.length)

/** The days that the axis shows, from the period's first one on. */
export function getAxis(history: History): string[] {
  const { start_date, end_date } = history[0]?.periods?.[0] ?? {}
  if (!start_date || !end_date) return []
  const readings = new Set(history.map(dayOf))
  const length = dayjs(end_date).diff(dayjs(start_date), 'day') + 1
  return Array.from({ length: Math.max(0, length) }, (_, index) =>
    dayjs(start_date).add(index, 'day').format(FORMAT_DATE),
  ).filter((day, index) => index % INTERVAL === 0 || index === length - 1 || readings.has(day))
}

/** Metrics aren't told apart: a series names its values by their type and unit. */
const readValue = ({ periods = [] }: ConsumptionProjectionRecord, { type, unit }: ProjectionSeries) =>
  periods[0]?.projected_consumption
    ?.flatMap(({ values = [] }) => values)
    .find((value) => value.type === type && value.unit === unit)?.value

export type ProjectionLine = ChartLine & { label: string; points: { x: number; value: number }[] }

/** From nothing on the first day to what the newest projection expects of the last one. */
export function getLines(
  history: History,
  axis: readonly string[],
  definitions: readonly ProjectionSeries[],
): ProjectionLine[] {
  return definitions.flatMap((definition) => {
    const projected = history.flatMap((record) => {
      const value = readValue(record, definition)
      return typeof value === 'number' ? [{ x: axis.indexOf(dayOf(record)), value }] : []
    })
    const newest = projected.at(-1)
    if (!definition.line_type || !newest) return []
    const { color, detailLabel, label, linear, unit } = definition
    const byPosition = new Map([[0, 0]])
    // Of two readings on one day, the later one counts.
    if (linear) for (const { x, value } of projected) if (x >= 0) byPosition.set(x, value)
    byPosition.set(axis.length - 1, newest.value)
    const points = [...byPosition]
      .map(([x, value]) => ({ x, value }))
      .toSorted((one, other) => one.x - other.x)
    return [{ key: label, label: detailLabel ?? label, color, unit, points }]
  })
}
