/*
 * Checks the written form of numbers for many patterns, first under the configuration as it loads,
 * then under other locales and currency prefixes. The second group loads the formatter afresh for
 * each row, because it reads its configuration only once.
 */
import { numberFormatter } from './numbers'

const written = (value: unknown, pattern?: string) => numberFormatter(value).format(pattern)

describe('numbers in es-AR', () => {
  // 0.285 as '0%' covers floating-point noise: times 100 it is 28.499999999999996, which must
  // still round to 29.
  it.each([
    [1234.5, '0,0', '1.235'],
    [1234.5, '0,00', '1.235'],
    [1234.5, '0', '1235'],
    [1234.5, '0,0.[00]', '1.234,5'],
    [1234, '0,0.[00]', '1.234'],
    [1234567.891, '0,0.[00]', '1.234.567,89'],
    [1234.56, '0,0.[0]', '1.234,6'],
    [1234.56, '0.[0]', '1234,6'],
    [1234.5, '0,0.00', '1.234,50'],
    [1234.5, '0.00', '1234,50'],
    [1234.5, '0,[.]00', '1.234,50'],
    [1234, '0,[.]00', '1.234'],
    [1234.5, '$0,0', '$1.235'],
    [1234.5, '$0,0.[00]', '$1.234,5'],
    [1234.5, '$0,00.00', '$1.234,50'],
    [1234.5, '$ 0,0.00', '$ 1.234,50'],
    [1234.5, '$0.0,[00]', '$1.234,50'],
    [1234.567, '$0.0,[00]', '$1.234,567'],
    [0, '$0.0,[00]', '$0,00'],
    [0.1234, '%0.0', '12,3%'],
    [0.1234, '0.00%', '12,34%'],
    [0.5, '0.[00]%', '50%'],
    [0.285, '0%', '29%'],
    [1234, '0.[00]a', '1,23k'],
    [1500000, '0.[00]a', '1,5m'],
    [999, '0.[00]a', '999'],
    [1234.5, undefined, '1.235'],
    [-1234.5, '$0,0.[00]', '-$1.234,5'],
    [1.005, '0.00', '1,01'],
    [-1.005, '0.00', '-1,01'],
    [1e-9, '0.00', '0,00'],
    ['1500.50', '0,0.00', '1.500,50'],
    ['1.500,50', '0,0.00', '1.500,50'],
    [undefined, '$0,0', '$0'],
    [Number.NaN, '0,0', '0'],
    ['sin datos', '0,0', '0'],
  ])('writes %j with %j as %j', (value, pattern, text) => expect(written(value, pattern)).toBe(text))
})

// es-PE keeps its own 'S/' whatever the prefix, and has no abbreviations, so '0.[00]a' writes
// 1234.5 whole. An unknown locale falls back to es-AR.
describe.each([
  ['es-SV', '$', '0,0.00', '1,234.50'],
  ['es-PE', '$', '$0,0.00', 'S/1,234.50'],
  ['es-PE', '$', '0.[00]a', '1234.5'],
  ['es-AR', 'S/', '$0,0', 'S/1.235'],
  ['no-such-locale', '$', '0,0.00', '1.234,50'],
])('numbers in %s with %s', (locale, prefix, pattern, text) => {
  it(`writes ${pattern} as ${text}`, () => {
    // The isolated registry gives this row its own configuration object, which both requires
    // share. The values must be set before './numbers' is required, or it would load with the old
    // ones.
    jest.isolateModules(() => {
      const { UtilityConfiguration } = require('@app/config') as typeof import('@app/config')
      UtilityConfiguration.base.parameters.locale = locale
      UtilityConfiguration.currency.parameters.prefix = prefix
      const numbers = require('./numbers') as typeof import('./numbers')
      expect(numbers.numberFormatter(1234.5).format(pattern)).toBe(text)
    })
  })
})
