import { render, screen } from '@testing-library/react-native'

import {
  asLabel,
  compressNumber,
  digitCount,
  formatMoney,
  formatMoneyNoZeros,
  formatNumber,
  formatNumberNoDecimals,
  formatPercentage,
  NumberWithSuperIndex,
} from '.'

describe('amounts', () => {
  it.each([
    { value: 1234.5, shown: '$1.234,50' },
    { value: '12.5', shown: '$12,50' },
    { value: 0.0000001, shown: '$0,00' },
    { value: 98765432100.1, shown: '$98.765.432.100,10' },
    { value: 0, shown: false },
    { value: 0, options: [true], shown: '$0,00' },
    { value: -5, shown: false },
    { value: -5, options: [false, true], shown: '-$5,00' },
    { value: 'doce', options: [true, true], shown: false },
    { value: Infinity, options: [true, true], shown: false },
    { value: 1e21, options: [true, true], shown: false },
    { value: null, options: [true, true], shown: false },
  ])('shows $value as $shown', ({ value, options = [], shown }) => {
    expect(formatMoney(value, ...options)).toBe(shown)
  })

  it('writes quantities, and hands nothing back as nothing', () => {
    expect([formatNumber(1234.567), formatNumberNoDecimals(1234.5), formatPercentage(12.5)]).toEqual([
      '1.234,57',
      '1.235',
      '12.5%',
    ])
    expect([formatMoneyNoZeros(-0.4), formatMoneyNoZeros(-1234), formatPercentage(Infinity)]).toEqual([
      '$0',
      '-$1.234',
      '',
    ])
    expect([formatNumber(0), formatNumber(undefined)]).toEqual([0, undefined])
    expect([asLabel(formatNumber(0)), asLabel(formatNumber(null))]).toEqual(['0', ''])
  })

  it.each([
    [0, 0, false, '0'],
    [0.4, 0, false, 0.4],
    [-0.4, 0, false, -0.4],
    [100, 2, false, '100'],
    [1500, 0, false, '2m'],
    [1500, 3, false, '1,5m'],
    [1234, 3, false, '1,23m'],
    [2500000, 0, false, '3M'],
    [150000, 2, false, '150m'],
    [1200, 0, true, '1m'],
    [-1500, 0, false, '-2m'],
    [1000, 0, false, '1m'],
    [1.5e12, 0, false, '1500MM'],
  ])('shortens %d to %d characters (whole: %s)', (value, maxChars, wholeOnly, shown) => {
    expect(compressNumber(value, maxChars, wholeOnly)).toBe(shown)
  })

  it('counts digits exactly at the powers of ten', () => {
    expect([1, 9, 10, 999, 1000, 1000000, 0.05].map(digitCount)).toEqual([0, 0, 1, 2, 3, 6, -2])
  })
})

describe('amount with raised decimals', () => {
  it.each([
    { amount: 1234.5, texts: ['$', '1.234', '50'] },
    { amount: -1234.5, texts: ['$', '-1.234', '50'] },
    { amount: -0.5, texts: ['$', '-0', '50'] },
    { amount: '99.999', texts: ['$', '100', '00'] },
    { amount: undefined, texts: ['$', '0', '00'] },
    { amount: 'doce', texts: [] },
    { amount: 1e21, texts: [] },
  ])('draws $amount as $texts', ({ amount, texts }) => {
    render(<NumberWithSuperIndex enabled>{amount}</NumberWithSuperIndex>)
    expect(screen.queryAllByText(/./).map((label) => label.props.children)).toEqual(texts)
  })

  it.each([
    { amount: 0, texts: ['$0,00'] },
    { amount: -3, texts: [] },
  ])('draws $amount in one piece when the form is off', ({ amount, texts }) => {
    render(<NumberWithSuperIndex enabled={false}>{amount}</NumberWithSuperIndex>)
    expect(screen.queryAllByText(/./).map((label) => label.props.children)).toEqual(texts)
  })
})
