/*
 * Checks which steps an account gets and in what order, and how the formatters write values. The
 * step tests read the shared tenant configuration, which one of them changes in place, so it is
 * restored after each.
 */
import { UtilityConfiguration } from '@app/config'

import { formatters } from './formatters'
import { stepsByCharType } from './steps'

const idsOf = (...request: Parameters<typeof stepsByCharType>) =>
  stepsByCharType(...request).map(({ id }) => id)

describe('the steps of an explanation', () => {
  const settings = UtilityConfiguration.lastBill.parameters.smartBill
  const held = { ...settings }
  // The copy is shallow, which is enough because the test replaces `stepsOrder` and doesn't alter
  // the array itself.
  afterEach(() => Object.assign(settings, held))

  it.each([
    { chartType: 'T1', ids: [1, 2, 6, 7, 4] },
    { chartType: 'T1', disabled: true, ids: [1, 6, 7, 4] },
    { chartType: 'T3', ids: [1, 6, 7, 4] },
    { chartType: undefined, ids: [] },
  ])('are $ids for $chartType', ({ chartType, disabled, ids }) => {
    expect(idsOf(chartType, disabled)).toEqual(ids)
  })

  it('follow the tenant', () => {
    Object.assign(settings, {
      hasBilledConsumption: true,
      hasRatesDefinitionStep: true,
      stepsOrder: [1, 2, 3, 4, 5, 6, 7],
    })
    expect(idsOf('T1')).toEqual([1, 2, 3, 4, 5, 6, 7])
  })
})

it('writes numbers as the tenant does, and keeps what is no number', () => {
  const { clientNumberFormatter, numberFormatter, percentageFormatter, rateFormatter } = formatters
  expect([numberFormatter(1234.567), numberFormatter(0), numberFormatter(undefined)]).toEqual([
    '1.234,57',
    0,
    undefined,
  ])
  // 0.2934 times 100 is 29.34, and one decimal is kept.
  expect(percentageFormatter(0.2934)).toBe('29,3')
  expect([clientNumberFormatter('1234567890'), clientNumberFormatter('10-1001001')]).toEqual([
    '1 234 567 890',
    '10-1001001',
  ])
  expect(rateFormatter('T1-R1', 'R3')).toBe('T1-R3')
})
