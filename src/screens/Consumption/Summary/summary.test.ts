/*
 * Checks the calculations behind the summary without rendering anything: the comparison in words,
 * the choice of a tab, the place among the rates and the widths of the bars. The expected
 * sentences are Spanish, so they also depend on the translations that t finds.
 */
import type { ConsumptionLevel, ConsumptionRate } from '@app/services/smartConsumptionService'

import { getTabFromParams } from '../tabs'
import { getDimensions } from './bars'
import { describeComparison } from './comparison'
import { placeAmongRates } from './rates'

// A change of 0.4% rounds to 0 and counts as equal. A previous value of 0 can't be divided by and
// reads as no earlier records.
it.each([
  { current: 120, previous: 100, text: 'Tu consumo aumentó un 20%' },
  { current: 80, previous: 100, text: 'Tu consumo disminuyó un 20%' },
  { current: 100.4, previous: 100, text: 'es igual al del año anterior' },
  { current: 120, previous: 0, text: 'no tiene registros anteriores' },
  { current: undefined, previous: 100, text: 'No es posible generar la comparación' },
])('compares $current with $previous', ({ current, previous, text }) => {
  expect(describeComparison(current, previous)).toContain(text)
})

it('shows the tab that a link names, else the first one', () => {
  const tabs = [{ value: 'SUMMARY' }, { value: 'PROJECTION' }]
  // Number and numeric string pick the same index, while a missing, too large or unreadable one
  // falls back to the first tab.
  const selected = [undefined, '1', 1, 7, 'x'].map((tab) => getTabFromParams({ tab }, tabs))
  expect(selected).toEqual(['SUMMARY', 'PROJECTION', 'PROJECTION', 'SUMMARY', 'SUMMARY'])
  expect(getTabFromParams(undefined, [])).toBe('SUMMARY')
})

describe('the place of a consumption among the rates', () => {
  // The ranges join without overlap: R1 is 1 to 150, R2 151 to 300, and R5 runs from 601 without
  // an end.
  const rates = ['R1', 'R2', 'R3', 'R4', 'R5'].map((name, index): ConsumptionRate => ({
    name,
    range: [index * 150 + 1, index === 4 ? 'Infinity' : (index + 1) * 150],
  }))
  // Only the medium level of T1R holds all five rates. The expected R1 at 150 would fail if the
  // account were matched to the high level, which starts at R2.
  const table: ConsumptionLevel[] = [
    { rate: 'T1G', levels: [{ name: 'high_subsidies', rates: rates.slice(0, 1) }] },
    {
      rate: 'T1R',
      levels: [
        { name: 'high_subsidies', rates: rates.slice(1) },
        { name: 'medium_subsidies', rates },
      ],
    },
  ]
  const account = { normalized_rate: 'T1R', subsidy_level: 'nivel_3' }

  // The upper end belongs to its rate, so 150 is still R1. Three rates show in each case: at
  // either end of the list the window stops there instead of centring on the current one.
  it.each([
    { value: 150, current: 'R1', next: 'R2', shown: 'R1 R2 R3' },
    { value: 400, current: 'R3', next: 'R4', shown: 'R2 R3 R4' },
    { value: 9000, current: 'R5', next: undefined, shown: 'R3 R4 R5' },
  ])('is $current for $value kWh', ({ value, current, next, shown }) => {
    const place = placeAmongRates(table, account, value)
    expect(place?.current.name).toBe(current)
    expect(place?.next?.name).toBe(next)
    expect(place?.shown.map(({ name }) => name).join(' ')).toBe(shown)
  })

  it('is unknown without a consumption or without rates', () => {
    expect(placeAmongRates(table, account)).toBeUndefined()
    expect(placeAmongRates([], account, 100)).toBeUndefined()
  })
})

// Half the row is 200. A value of 40 against 10 is beyond 300 / 200, so the bars scale to the
// area: 300 * 30 / 40 is 225, cut to 220 to leave 80 for the main bar, whose own 75 is raised to
// 80. With a reference of 0 the ratio is infinite and ends at the same widths.
it.each([
  { reference: 10, value: 5, widths: [100, 0, 200], because: 'the reference takes half the row' },
  { reference: 10, value: 12, widths: [200, 40, 200], because: 'the excess goes on after it' },
  { reference: 10, value: 40, widths: [80, 220, 80], because: 'more would not fit' },
  { reference: 0, value: 5, widths: [80, 220, 80], because: 'everything is too much' },
  { reference: 10, value: 0, widths: [80, 0, 200], because: 'the label needs its room' },
])('draws $value against $reference: $because', ({ reference, value, widths }) => {
  const { mainWidth, excessWidth, contrastWidth } = getDimensions(reference, 300, value, 400)
  expect([mainWidth, excessWidth, contrastWidth]).toEqual(widths)
})
