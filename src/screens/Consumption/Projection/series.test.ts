/*
 * Checks which days the axis holds and where the lines put their points on it. Points are compared
 * as "index:value", so each expectation depends on the axis as well as on the line.
 */
import type { ProjectionSeries } from '@app/config/types'
import type { ConsumptionProjectionRecord } from '@app/services/consumptionTypes'

import { getAxis, getLines } from './series'

/**
 * The bill amount shares the type "total" with the energy and comes first, so 9 would turn up if
 * the unit were ignored. Noon keeps the date the same in UTC.
 */
const project = (day: string, value: number): ConsumptionProjectionRecord => ({
  created_at: `${day}T12:00:00.000-03:00`,
  periods: [
    {
      start_date: '2024-04-01',
      end_date: '2024-04-30',
      projected_consumption: [
        { metric: 'bill_amount', values: [{ type: 'total', unit: 'ars', value: 9 }] },
        { metric: 'energy', values: [{ type: 'total', unit: 'kWh', value }] },
      ],
    },
  ],
})

const series: ProjectionSeries = {
  label: 'Proyectado',
  type: 'total',
  unit: 'kWh',
  color: 'red',
  line_type: 'line',
}
const history = [project('2024-04-05', 280), project('2024-04-13', 310)]
/**
 * Undefined when no line is drawn.
 */
const pointsOf = (definition: ProjectionSeries, records = history) =>
  getLines(records, getAxis(records), [definition])[0]?.points.map(({ x, value }) => `${x}:${value}`)

it('shows the days of readings among every tenth one', () => {
  const days = getAxis(history).map((day) => day.slice(-2))
  // 01, 11 and 21 are the tenth days, 05 and 13 the readings, and 30 the end of the period.
  expect(days).toEqual(['01', '05', '11', '13', '21', '30'])
  expect(getAxis([{ created_at: '2024-04-05' }])).toEqual([])
})

it('draws a line through the readings, or straight to the newest projection', () => {
  // The line starts at zero, passes 280 and 310 at the readings, and keeps 310 to the last day.
  expect(pointsOf({ ...series, linear: true })).toEqual(['0:0', '1:280', '3:310', '5:310'])
  expect(pointsOf(series)).toEqual(['0:0', '5:310'])
  // A reading on the first day takes the place of the zero. The axis is then 01, 11, 21 and 30,
  // which puts the end at index 3.
  expect(pointsOf({ ...series, linear: true }, [project('2024-04-01', 300)])).toEqual(['0:300', '3:300'])
})

it('leaves out what has no value or no place in the legend', () => {
  expect(pointsOf({ ...series, unit: 'm3' })).toBeUndefined()
  expect(pointsOf({ ...series, line_type: undefined })).toBeUndefined()
})
