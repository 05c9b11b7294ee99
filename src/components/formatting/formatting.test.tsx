/*
 * Pins down how amounts and quantities become text, first through the plain functions and then
 * through the component that raises the decimals. The component cases read the drawn labels in
 * order, so they check how an amount is split as well as its digits. Expected texts use a point
 * for thousands and a comma for decimals, and so depend on the configured currency and locale.
 */
import { render, screen } from '@testing-library/react-native'

import {
  asLabel,
  formatMoney,
  formatMoneyNoZeros,
  formatNumber,
  formatNumberNoDecimals,
  formatPercentage,
  NumberWithSuperIndex,
} from '.'

describe('amounts', () => {
  // `options` are the arguments after the value: show zero, then show negative. Without them both
  // are off, which is why 0 and -5 give false.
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
    // `toBe` tells false from '', so a hidden amount can't pass as an empty text.
    expect(formatMoney(value, ...options)).toBe(shown)
  })

  it('writes quantities, and hands nothing back as nothing', () => {
    // The percentage keeps its decimal point: the value gets a "%" behind it and doesn't go
    // through the formatter.
    expect([formatNumber(1234.567), formatNumberNoDecimals(1234.5), formatPercentage(12.5)]).toEqual([
      '1.234,57',
      '1.235',
      '12.5%',
    ])
    // -0.4 rounds to zero and must lose its sign.
    expect([formatMoneyNoZeros(-0.4), formatMoneyNoZeros(-1234), formatPercentage(Infinity)]).toEqual([
      '$0',
      '-$1.234',
      '',
    ])
    // A zero comes back as the number 0, not as text; `asLabel` below makes it readable.
    expect([formatNumber(0), formatNumber(undefined)]).toEqual([0, undefined])
    expect([asLabel(formatNumber(0)), asLabel(formatNumber(null))]).toEqual(['0', ''])
  })
})

describe('amount with raised decimals', () => {
  // -0.5 needs the sign on a whole part of 0, and '99.999' has to carry into the whole part: 100
  // and 00, not 99 and 100.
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
    // The query gives an empty list where nothing is drawn, so the same line serves the cases
    // without texts.
    expect(screen.queryAllByText(/./).map((label) => label.props.children)).toEqual(texts)
  })

  // For -3 the label is still there but holds '', which the pattern /./ doesn't match.
  it.each([
    { amount: 0, texts: ['$0,00'] },
    { amount: -3, texts: [] },
  ])('draws $amount in one piece when the form is off', ({ amount, texts }) => {
    render(<NumberWithSuperIndex enabled={false}>{amount}</NumberWithSuperIndex>)
    expect(screen.queryAllByText(/./).map((label) => label.props.children)).toEqual(texts)
  })
})
