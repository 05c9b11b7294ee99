/*
 * Checks the functions that prepare chart data, without rendering a component. Most cases start
 * from a small record and compare the result with numbers or texts worked out by hand. The
 * palette, the clock and the bill version are shared by the whole run, so the last two are put
 * back after use.
 */
import type { BilledPeriod } from '@app/services/accountTypes'
import { AppColors } from '@app/components/theme/colors'
import { defaultColors } from '@app/components/theme/userTypes/colorSets'
import { getCarbonFootprintValues } from '@app/screens/ConsumptionHistory/carbonFootprint'
import { UtilityConfiguration } from '@app/config'
import { mergeInPlace } from '@common/merge'

import {
  dataTypeOptions,
  getCarbonFootprintAnnualValues,
  processChartData,
  processLinearData,
} from './billedPeriods'
import { getBillRoute } from './billOfPeriod'
import { formatConcept, getConsumptionData, getMetricByType } from './consumptionRecords'
import {
  getPeriodData,
  getPeriodDuration,
  hasPeriodFinished,
  isFuturePeriod,
  isPastPeriod,
} from './functions'
import { getScales, getYMaxValue, GRAPH_HEIGHT } from './StackedBarChart/layout'

// `processChartData` reads its colours from this same object when it runs, so the palette has to
// be filled in place before the tests start.
mergeInPlace(AppColors, defaultColors)

/**
 * The base has neither time bands nor power, so a case adds just what it is about; `more` is
 * spread last and wins.
 */
const period = (more: Partial<BilledPeriod> = {}): BilledPeriod => ({
  period: '202403',
  amount: 1500,
  period_started_on: '2024-03-01',
  period_ended_on: '2024-03-31',
  consumption: 300,
  consumption_unit: 'kWh',
  power_unit: 'KW',
  reactive_energy_unit: 'kVArh',
  ...more,
})
/**
 * The order of the arguments is also that of the segments, from the bottom up.
 */
const bands = (...[onPeak, remainder, valley]: number[]) => ({
  consumption_on_peak: onPeak,
  consumption_remainder: remainder,
  consumption_valley: valley,
})

describe('the bars of the history', () => {
  // Bands count only from a sum of 1: 0.2 + 0.2 + 0.1 = 0.5 falls back to the consumption of 300.
  // The footprint ignores bands and gives one bar of 300 * 0.53 = 159. A missing power still
  // yields a segment of 0, whereas an unknown type yields none.
  it.each([
    { shows: 'energy without time bands', type: 'energy', record: bands(0, 0, 0), values: [300] },
    { shows: 'energy in time bands', type: 'energy', record: bands(120, 100, 80), values: [120, 100, 80] },
    { shows: 'bands that are only noise', type: 'energy', record: bands(0.2, 0.2, 0.1), values: [300] },
    {
      shows: 'the carbon footprint',
      type: 'energy',
      carbon: true,
      record: bands(120, 100, 80),
      values: [159],
    },
    { shows: 'the amount', type: 'amount', record: {}, values: [1500] },
    { shows: 'a missing power', type: 'power', record: {}, values: [0] },
    { shows: 'an unknown type', type: 'temperature', record: {}, values: [] },
  ])('draws $shows', ({ type, record, carbon = false, values }) => {
    const [bar] = processChartData([period(record)], type, carbon)
    expect(bar).toMatchObject({
      key: '202403',
      label: '03/24',
      initialDate: '01/03/24',
      finalDate: '31/03/24',
    })
    // Rounded to two decimals, as the product for the footprint needn't be exact in floating
    // point.
    expect(bar?.values.map(({ value }) => Math.round(value * 100) / 100)).toEqual(values)
  })

  it('tells hired power only where there is some, and sums the newest twelve periods', () => {
    // The indexes are given before the zeros are dropped, so the points stay over bars 1 and 3
    // rather than moving to 0 and 1.
    const hired = [0, 10, 0, 10].map((purchased_power) => period({ purchased_power }))
    expect(processLinearData(hired)).toEqual([
      { value: 10, xValue: 1 },
      { value: 10, xValue: 3 },
    ])
    // Thirteen periods, the oldest first: its 5000 must drop out, leaving 12 * 300 = 3600.
    const year = [period({ consumption: 5000 }), ...Array.from({ length: 12 }, () => period())]
    expect(getCarbonFootprintAnnualValues(year)).toBe(3600)
  })

  it('offers what the tariff measures', () => {
    // Power needs T2 or T3, and the tangent needs T3: T2 goes without it even though `hideTangent`
    // is false.
    const labels = (...args: Parameters<typeof dataTypeOptions>) =>
      dataTypeOptions(...args).map(({ label }) => label)
    expect(labels('T1', false, true)).toEqual(['Energía', 'Importe'])
    expect(labels('T3', false, false)).toEqual(['Energía', 'Huella', 'Importe', 'Potencia', 'Tangente'])
    expect(labels('T2', false, true)).toEqual(['Energía', 'Importe', 'Potencia'])
  })

  it('has a scale for zeros and credits too', () => {
    const bars = (value: number) => [{ key: 'a', label: 'a', values: [{ value, type: 'amount' }] }]
    // A credit has no height, so -500 ends at the same minimum of 1 as zero does.
    expect([0, -500, 80].map((value) => getYMaxValue(bars(value)))).toEqual([1, 1, 80])
    expect(getYMaxValue([])).toBe(1)
    // The width is 12 * 35 * 2 = 840. Outer padding of 0.2 at both ends makes 12.4 steps, so the
    // first bar starts a fifth of a step in, at about 13.5.
    const { width, x, y } = getScales(12, 35, 1000)
    expect([width, y(500)]).toEqual([840, GRAPH_HEIGHT / 2])
    expect(x(0)).toBeCloseTo((840 / 12.4) * 0.2)
  })
})

it('tells the carbon footprint in trees and kilometres, when the backend knows how', () => {
  const [bar] = processChartData([period()], 'energy', true)
  const coefficients = {
    carbon_dioxide_per_kilowatt_hour: 0.4,
    trees_per_kilowatt_hour: 0.02,
    km_per_kilowatt_hour: 4,
  }
  // The bar's `value` is 159, yet the texts follow from its `consumption` of 300 and the given
  // coefficients: 300 * 0.4 = 120, 300 * 0.02 = 6 and 300 * 4 = 1200. The annual ones use 3600 the
  // same way.
  expect(getCarbonFootprintValues(bar ?? { values: [] }, coefficients, 3600, 'kgCO2')).toEqual([
    {
      co2Footprint: '120 kgCO2',
      treeCompensation: '6',
      kmTraveled: '1.200',
      co2FootprintAnnual: '1.440 kgCO2',
      treeCompensationAnnual: '72',
      kmTraveledAnnual: '14.400',
    },
  ])
  // Without coefficients the list is empty, rather than holding zeros.
  expect(getCarbonFootprintValues(bar ?? { values: [] }, undefined, 3600, 'kgCO2')).toEqual([])
})

describe('reading a value of a record', () => {
  const kWh = { unit_of_measure: 'kWh' }
  const record = {
    concepts: [{ service_quantity_identifier: '', unit_of_measure: 'KWH', value: 1234.5 }],
    concepts_before: [{ unit_of_measure: 'kWh', value: 900 }],
  }

  it('finds concepts whatever their letter case, and writes them', () => {
    // The whole-number text is only the default: a `format` keeps the decimals, and so does
    // `formatConcept`.
    expect(getConsumptionData(record, kWh)).toMatchObject({ value: 1234.5, formatedValue: '1.235 kWh' })
    // With both flags set, the value comes from `concepts_before`.
    expect(getConsumptionData(record, { ...kWh, before: true, projected: true }).value).toBe(900)
    expect(getConsumptionData(undefined, kWh)).toMatchObject({ value: undefined, formatedValue: '0 kWh' })
    expect(getConsumptionData(record, { ...kWh, format: '$0,0.00' }).formatedValue).toBe('$1.234,50')
    // Text isn't taken as a number, so '12' is written as 0.
    expect([formatConcept(1234.5, kWh), formatConcept('12', kWh)]).toEqual(['1.234,5 kWh', '0 kWh'])
  })

  it('finds metrics', () => {
    const metrics = [
      { metric: 'target_consumption', values: [] },
      { metric: 'energy', values: [{ type: 'total', value: 0 }] },
    ]
    const smart = { current_consumption: metrics }
    // An empty `values` and an absent list both give an empty text, while an entry whose value is
    // 0 is still returned whole.
    expect(getMetricByType(smart, 'current_consumption', 'target_consumption', 'total')).toBe('')
    expect(getMetricByType(smart, 'last_consumption', 'energy', 'total')).toBe('')
    expect(getMetricByType(smart, 'current_consumption', 'energy', 'total')).toEqual({
      type: 'total',
      value: 0,
    })
    // A measured 0 stays 0, a type that the metric lacks gives undefined, and absent metrics give
    // 0.
    expect(getPeriodData(metrics, 'energy', 'total', true, 0.5)).toBe(0)
    expect(getPeriodData(metrics, 'energy', 'daily_avg')).toBeUndefined()
    expect(getPeriodData(undefined, 'energy', 'total')).toBe(0)
  })
})

it('counts the days of a period, and knows when it is over', () => {
  // The clock stands on the last day of `ending`, where the two checks differ: the period is past
  // already but hasn't finished.
  jest.useFakeTimers({ now: new Date('2023-09-19T15:00:00-03:00') })
  // Both ends count, so the 18th to the 19th makes 2 days; equal dates give 0.
  expect(getPeriodDuration('2023-09-18', '2023-09-19')).toBe(2)
  expect(getPeriodDuration('2023-09-19', '2023-09-19')).toBe(0)
  const ending = { start_date: '2023-08-20', end_date: '2023-09-19' }
  expect([isPastPeriod(ending), hasPeriodFinished(ending)]).toEqual([true, false])
  expect([
    isFuturePeriod({ start_date: '2023-09-19' }),
    isFuturePeriod({ start_date: '2023-09-20' }),
  ]).toEqual([false, true])
  // Otherwise the fixed date would stay in force for the tests below.
  jest.useRealTimers()
})

// A numeric period is padded and joined to its year, 2026 and 3 becoming "202603"; a text period
// already has that form. Both are then cut into the year "2026" and the number 3.
it.each([
  ['first', { year: 2026, period: 3, bill_external_id: 'B-1' }],
  ['second', { period: '202603', bill_external_id: 'B-1' }],
])("leads from the %s generation's periods to their bills, where there is one", (_, record) => {
  expect(getBillRoute(record)).toEqual({ period: { ...record, year: '2026', period: 3 } })
  expect(getBillRoute({ ...record, bill_external_id: undefined })).toBeUndefined()
  // V1 takes the bill's id and the six-digit code instead of the record. The config object is
  // shared, so the version is restored for the next case.
  const version = jest.replaceProperty(UtilityConfiguration.billDetails, 'version', 'V1')
  expect(getBillRoute(record)).toEqual({ externalId: 'B-1', period: '202603' })
  version.restore()
})
