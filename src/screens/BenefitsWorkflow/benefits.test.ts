/*
 * Pins down how a press changes the selection and how a benefit's value is written, with plain
 * objects and no rendering.
 */
import type { BenefitProduct } from '@app/services/orderService'

import { getBenefitValue, toggleBenefit } from './benefits'

const product = (benefit_code: string): BenefitProduct => ({
  product_external_id: '10',
  benefit: { benefit_code, benefit_category: 'cupones' },
})

it('chooses one benefit at most, and lets go of the one that is pressed again', () => {
  const chosen = toggleBenefit({}, product('A'))
  expect(chosen).toEqual({ product_external_id: '10', benefit_code: 'A', benefit_category: 'cupones' })
  expect(toggleBenefit(chosen, product('B'))).toMatchObject({ benefit_code: 'B' })
  expect(toggleBenefit(chosen, product('A'))).toEqual({})
})

// Covers each branch of getBenefitValue. The last row shows that a missing value wins over the
// type: the result is an empty text, not a lone percent sign.
it.each([
  { type: 'PERCENT', value: 10, text: '10%' },
  { type: 'FIXED', value: 900, text: '$900' },
  { type: undefined, value: 3, text: '3' },
  { type: 'PERCENT', value: undefined, text: '' },
] as const)('writes $value of type $type as "$text"', ({ text, ...benefit }) => {
  expect(getBenefitValue({ ...product('A').benefit, ...benefit })).toBe(text)
})
