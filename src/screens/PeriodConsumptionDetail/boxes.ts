/*
 * Turns a consumption record into labelled boxes for the screen. The granularity picks the set,
 * each figure is looked up by metric and type, and boxes without a value are dropped at the end,
 * except the one that carries the selector of days. A value of 0 is a figure and stays.
 */
import dayjs from 'dayjs'

import {
  type ConsumptionMetric,
  HISTORY_GRAPHIC_GRANULARITY,
  METRICS,
  type MetricValue,
} from '@app/services/consumptionTypes'

export type Box = {
  label: string
  value?: MetricValue['value']
  unit?: string
  bottomDetail?: string
  /** The customer chooses between all days, working days and the others. */
  dayTypeSelector?: boolean
}

/**
 * The literal values make up DaysToConsider, so a new option also needs its entry in AVERAGES to
 * compile.
 */
export const daysToConsiderOptions = [
  { id: '0', label: 'Todos', value: 'all' },
  { id: '1', label: 'Hábil', value: 'workdays' },
  { id: '2', label: 'No Hábil', value: 'non_workdays' },
] as const
export type DaysToConsider = (typeof daysToConsiderOptions)[number]['value']

const AVERAGES: Record<DaysToConsider, string> = {
  all: 'daily_avg',
  workdays: 'workdays_avg',
  non_workdays: 'non_workdays_avg',
}

type Options = {
  record?: { current_consumption?: ConsumptionMetric[] }
  metric: string
  granularity?: string
  daysToConsider?: DaysToConsider
  withTotal?: boolean
}

/** The figures of a period or of a day, without those that the meter doesn't tell. */
export function getBoxesDetails({
  record,
  metric,
  granularity = HISTORY_GRAPHIC_GRANULARITY.PERIOD,
  daysToConsider = 'all',
  withTotal = false,
}: Options): Box[] {
  if (!record) return []
  // A missing metric or type gives undefined instead of an error, and the final filter then drops
  // the box.
  const find = (name: string, type: string) =>
    record.current_consumption?.find((one) => one.metric === name)?.values?.find((one) => one.type === type)
  const read = (type: string) => {
    const found = find(metric, type)
    return { value: found?.value, unit: found?.unit }
  }
  // Reads the temperature metric whichever metric was asked for; without a unit it shows °C.
  const temperature = (type: string): Box => {
    const found = find('temperature', type)
    return {
      label: 'Temperatura',
      value: found?.value,
      unit: `°${found?.unit ?? 'C'}`,
      bottomDetail: '(Promedio)',
    }
  }
  // An empty list spreads to nothing, so both sets below can include it unconditionally.
  const total = withTotal && metric === METRICS.ENERGY ? [{ label: 'Energía', ...read('total') }] : []

  // Functions, so that just the set asked for is computed; an unknown granularity gives no boxes.
  const boxes: Record<string, () => Box[]> = {
    [HISTORY_GRAPHIC_GRANULARITY.PERIOD]: () => {
      const day = find(metric, 'daily_argmax')?.value
      return [
        ...total,
        { label: 'Promedio diario', ...read(AVERAGES[daysToConsider]), dayTypeSelector: true },
        {
          label: 'Máximo diario',
          ...read('daily_max'),
          bottomDetail: day ? dayjs(String(day)).format('DD-MMM-YY') : undefined,
        },
        temperature('daily_avg'),
      ]
    },
    [HISTORY_GRAPHIC_GRANULARITY.DAY]: () => {
      // Checked by type below, not by truthiness, because hour 0 is valid and must show as (Hora:
      // 0).
      const hour = find(metric, 'hourly_argmax')?.value
      return [
        ...total,
        { label: 'Promedio horario', ...read('hourly_avg') },
        {
          label: 'Máximo diario',
          ...read('hourly_max'),
          bottomDetail: typeof hour === 'number' ? `(Hora: ${hour})` : undefined,
        },
        temperature('hourly_avg'),
      ]
    },
  }
  // The choice of days stays where it is, also when there is nothing for it.
  return (boxes[granularity]?.() ?? []).filter(
    ({ value, dayTypeSelector }) => dayTypeSelector || (value !== undefined && value !== null),
  )
}
