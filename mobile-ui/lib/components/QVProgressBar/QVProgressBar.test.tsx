/*
 * Checks the drawn share and the percentage text together, for values below, within and beyond the
 * track.
 */
import { render, screen } from '@testing-library/react-native'

import { QVProgressBar } from '.'
import { displayedShare } from './share'

describe('progress bar', () => {
  it.each([
    { value: 0.5, share: 0.5, text: ' 50%' },
    { value: 0, share: 0, text: '  0%' },
    { value: -1, share: 0, text: '  0%' },
    { value: Number.NaN, share: 0, text: '  0%' },
    { value: 2, share: 0.5, text: '200%' },
    { value: Infinity, share: 0, text: null },
  ])('draws $value as a share of $share', ({ value, share, text }) => {
    render(<QVProgressBar value={value} showPercentage />)
    expect(displayedShare(value)).toBe(share)
    // The identity normalizer keeps the padding blanks; the default one trims them, and ' 50%'
    // would not be found.
    if (text) expect(screen.getByText(text, { normalizer: (shown) => shown })).toBeOnTheScreen()
    else expect(screen.queryByText(/%/)).toBeNull()
  })
})
