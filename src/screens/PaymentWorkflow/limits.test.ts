/*
 * Checks which limit stops an amount and which figure the message names, then the search for a
 * method's limit by itself. Cases without "says" expect no restriction.
 */
import { getAmountRestriction, getMaxPaymentAmount } from './limits'

const capped = (maxLimit: number) => ({ maxLimitAmount: { enabled: true, maxLimit } })

describe('amounts that can be paid at once', () => {
  it.each([
    { amount: 500, limits: { max_payment_amount: 300 }, general: true, says: '$300' },
    { amount: 500, limits: { max_payment_amount: 300 }, general: false, says: undefined },
    {
      amount: 900,
      limits: { max_payment_amount: 2000 },
      general: true,
      methods: [capped(800)],
      says: '$800',
    },
    {
      amount: 900,
      limits: { max_payment_amount: 2000 },
      general: true,
      methods: [capped(800), {}],
      says: undefined,
    },
    {
      amount: 900,
      limits: { max_credit_payment_amount: 800, max_debit_payment_amount: 700 },
      general: false,
      says: '$700',
    },
    {
      amount: 750,
      limits: { max_credit_payment_amount: 800, max_debit_payment_amount: 700 },
      general: false,
    },
  ])('$amount within $limits', ({ amount, limits, general, methods = [{}], says }) => {
    // With caps of 800 and none, 900 passes because one method can still take it. 750 is above the
    // debit limit of 700 but within the credit limit of 800, so it passes too.
    const restriction = getAmountRestriction(amount, limits, methods, general)
    if (says) expect(restriction).toContain(says)
    else expect(restriction).toBeUndefined()
  })

  it('finds the first method whose limit the amount reaches', () => {
    // 25000 skips the cap of 50000 and meets the second one exactly; a cent less reaches neither.
    const methods = [capped(50000), capped(25000)]
    expect(getMaxPaymentAmount(25000, methods)).toBe(methods[1])
    expect(getMaxPaymentAmount(24999.99, methods)).toBeUndefined()
  })
})
