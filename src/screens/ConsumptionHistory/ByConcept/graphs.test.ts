/*
 * Checks the text that writeValue makes of a period's value and the bar colours that getPositions
 * chooses. Both run on hand-made periods with just the fields that are read, while the configured
 * version is held at V2 for the length of each test.
 */
import { UtilityConfiguration } from '@app/config'
import type { ConceptSelector, ConsumptionGraphConfig } from '@app/config/types'
import type { BilledPeriod } from '@app/services/accountTypes'

import { getNewestYear, getPositions, writeValue } from './graphs'

beforeEach(() => jest.replaceProperty(UtilityConfiguration.consumptionHistory, 'version', 'V2'))
afterEach(() => jest.restoreAllMocks())

const selector = (fields: Partial<ConceptSelector>): ConceptSelector => ({
  label: null,
  service_quantity_identifier: null,
  time_of_use: null,
  unit_of_measure: 'kWh',
  ...fields,
})
const periodOf = (period: string, concepts: object[]) => ({ period, concepts }) as unknown as BilledPeriod

// The value 1234.5 is rounded to 1.235 by the default format. A format with "$" or a sentence in
// text drops the unit, and a unit that the period doesn't have gives undefined rather than a zero.
it.each([
  [{}, '1.235 kWh'],
  [{ format: '$0,0.00' }, '$1.234,50'],
  [{ showUnit: false }, '1.235'],
  [{ text: 'Son {{value}} kWh.' }, '1.235'],
  [{ unit_of_measure: 'km' }, undefined],
])('writes the value of %j as %s', (fields, text) => {
  const period = periodOf('202601', [{ unit_of_measure: 'kWh', value: '1234.5' }])
  expect(writeValue(period, selector(fields))).toBe(text)
})

it('colours bars by year, and those of several concepts by concept', () => {
  const periods = ['202512', '202601'].map((period) =>
    periodOf(period, [
      { unit_of_measure: 'kWh', time_of_use: 'punta', value: 3 },
      { unit_of_measure: 'kWh', time_of_use: 'valle', value: 4 },
    ]),
  )
  // getNewestYear takes the first period that it finds, so it needs the list with the newest
  // first, whereas the positions keep the order of periods.
  const fillsOf = (bars: ConsumptionGraphConfig['bars']) =>
    getPositions(
      periods,
      { label: 'Energía', unit_of_measure: 'kWh', bars },
      getNewestYear(periods.toReversed()),
    ).map(({ stacks = [] }) => stacks.flat().map(({ fill, value }) => [value, fill]))

  const [peak, valley] = [selector({ time_of_use: 'punta' }), selector({ time_of_use: 'valle' })]
  // A single concept leaves the colour free to tell the year: 2025 gets the fill of the last year
  // and 2026 that of the current one.
  expect(fillsOf([[peak]])).toEqual([[[3, 'url(#last)']], [[3, 'url(#current)']]])
  // With two concepts in a bar the colour follows the position in the group, so both years look
  // alike and each bar has two colours.
  const [first, second] = fillsOf([[peak, valley]])
  expect(first).toEqual(second)
  expect(new Set(first?.map(([, fill]) => fill)).size).toBe(2)
})
