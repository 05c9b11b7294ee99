/*
 * Checks the rules of the payment plan flow as plain functions, without rendering a screen. The
 * cases follow the customer's way: which debts may be chosen, where the flow starts, which down
 * payments and installments are offered, and what a gateway is handed. Small debts built by one
 * helper serve the debt cases, while the others pass partial plans or offers, so each shows just
 * the fields its rule depends on. Expected labels and amounts are written out, which ties some
 * cases to the language, number format and payment strategy that the tests run with.
 */
import type { SelectedDebt } from '@app/services/payments/types'

import { getFormattedDebts, getInitialDebts, validateConsecutiveDebts } from './DebtSelection/rows'
import { getDownPaymentOptions } from './DownPaymentSelection'
import { getCards, getCustomOptions, getFirstChoice } from './InstallmentsSelection/offers'
import { getBill } from './methods'
import { decideInitialStep, getDownPaymentRange } from './position'
import { PAYMENT_PLAN_WORKFLOW_STEPS } from './types'

/**
 * Client and balance are the same for every debt, so cases differ only in id and in whether the
 * debt is required.
 */
const debt = (debt_id: string, required = false): SelectedDebt => ({
  debt_id,
  client_number: '10-7',
  balance: 100,
  required,
})
const [a, b, c, d] = ['a', 'b', 'c', 'd'].map((id) => debt(id))

describe('the debts of a plan', () => {
  // A selection is an unbroken run that ends at d, and it grows or shrinks only at its front. With
  // c and d chosen, b may be added and c removed, while a is disabled and d is locked.
  it.each([
    { selected: [a, b, c, d], rows: 'a b! c! d!' },
    { selected: [b, c, d], rows: 'a b c! d!' },
    { selected: [c, d], rows: 'a- b c d!' },
    { selected: [], rows: 'a- b- c- d' },
  ])('can only be changed where the older ones begin: $rows', ({ rows, selected }) => {
    const shown = validateConsecutiveDebts(getFormattedDebts([a, b, c, d]), selected)
    // Writes each row as its id, with "!" for required and "-" for disabled; a bare id is a row
    // the customer can change.
    const marks = shown.map(
      ({ disabled, id, required }) => id + (required ? '!' : '') + (disabled ? '-' : ''),
    )
    expect(marks.join(' ')).toBe(rows)
  })

  it('start with those that must be in, and those that were chosen before', () => {
    const rows = getFormattedDebts([a, debt('b', true), c])
    const ids = (saved: SelectedDebt[], byAge: boolean) =>
      getInitialDebts(rows, saved, byAge).map(({ debt_id: id }) => id)
    // b is in because it is required and c because it was saved; "gone" matches no row and is
    // dropped.
    expect(ids([debt('c'), debt('gone')], false)).toEqual(['b', 'c'])
    // With the last argument true, every row is in although nothing was saved.
    expect(ids([], true)).toEqual(['a', 'b', 'c'])
    // With false as second argument a row is both disabled and required, so it stays in and cannot
    // be changed.
    expect(getFormattedDebts([a], false)).toMatchObject([{ disabled: true, required: true }])
  })
})

it.each([
  { plan: {}, step: 'conceptDebt' },
  { plan: { payment_plan_id: 1 }, step: 'paymentPlanDetail' },
  {
    plan: { payment_plan_id: 1, confirmed: true, requires_initial_payment: true, payment_enabled: true },
    step: 'payment_method',
  },
  {
    plan: { payment_plan_id: 1, confirmed: true, requires_initial_payment: true },
    step: 'paymentPlanFinalDetail',
  },
] as const)('goes on with $plan at $step', ({ plan, step }) => {
  // Debt selection cannot be skipped here, so the empty plan starts at the debts even with a
  // single debt. The other cases have a plan id and never look at these values.
  const start = { canSkipDebtSelection: false, hasDownPayment: true, isSingleDebt: true }
  expect(decideInitialStep(plan, start)).toBe(PAYMENT_PLAN_WORKFLOW_STEPS[step])
})

describe('the down payment', () => {
  const labels = (offer: Partial<Parameters<typeof getDownPaymentOptions>[0]>) =>
    getDownPaymentOptions({ options: [], total: 5000, ...offer }).map(({ name }) => name)

  // Steps of five run from the minimum, and the maximum closes the list even off the step, as 33
  // does after 30. A minimum above the maximum leaves just the maximum.
  it.each([
    { min: 10, max: 33, percentages: [10, 15, 20, 25, 30, 33] },
    { min: 20, max: 20, percentages: [20] },
    { min: 30, max: 10, percentages: [10] },
  ])('goes from $min to $max percent', ({ max, min, percentages }) => {
    // parseInt stops at the percent sign, so the amount in the label plays no part here.
    expect(labels({ max, min }).map((label) => Number.parseInt(label, 10))).toEqual(percentages)
  })

  it('is the one that is offered, in whole cents', () => {
    const options = [
      { initial_payment_percentage: 10 },
      { initial_payment_percentage: 20, initial_payment_amount: 1000 },
    ]
    // The first option has no amount, so it is worked out as 10% of 5000; the second brings its
    // own 1000.
    expect(labels({ options })).toEqual(['10% - $500,00', '20% - $1.000,00'])
    // 15% of 120400.55 is 18060.0825, shown as 18.060,08.
    expect(labels({ max: 15, min: 15, total: 120400.55 })).toEqual(['15% - $18.060,08'])
    expect(getDownPaymentRange({ initial_payment_options: options })).toEqual({ min: 10, max: 20 })
    // A minimum of 0 counts as unset, and without options there is no range at all.
    expect(getDownPaymentRange({ min_initial_payment_percentage: 0 })).toBeUndefined()
  })
})

it('offers a few installments as cards, and keeps an earlier choice only under today’s conditions', () => {
  const options = {
    default_installments: [
      { installments: 3, with_interest: false, suggested: true },
      { installments: 9, with_interest: true, suggested: false },
    ],
  }
  // The suggested 3 becomes a card, and the 9 that is not suggested goes to the custom list.
  expect(getCards(options).map(({ label }) => label)).toEqual(['3 Cuotas'])
  expect(getCustomOptions(options).map(({ value }) => value)).toEqual([9])
  expect(getCards({ ...options, maximum_installments: 2 })).toHaveLength(2)
  // A maximum replaces the default installments: the custom list counts from 1 to 2, and the 9 is
  // gone.
  expect(getCustomOptions({ ...options, maximum_installments: 2 }).map(({ value }) => value)).toEqual([1, 2])

  const chosen = { installments: 3, interest: true }
  // The saved choice had interest, but 3 installments are now offered without it, so today's offer
  // wins.
  expect(getFirstChoice(options, { installmentsSelection: chosen }).installmentsSelection).toMatchObject({
    interest: false,
  })
  const custom = { installmentsSelection: { custom: true } as const, customInstallment: { installments: 12 } }
  // 12 is not among the custom installments on offer, so the earlier choice is dropped whole.
  expect(getFirstChoice(options, custom)).toEqual({})
})

it('hands each gateway the down payment as its one item', () => {
  const plan = { initial_payment_amount: 50, payment_reference: 'R', signature: 's' }
  const bill = { id: 'R', client_number: '10-7', amount: 50, signature: 's' }
  expect(getBill('bco_macro', plan, '10-7')).toEqual(bill)
  // The item keeps its id next to the concept, which is the result for a strategy other than
  // balance-forward.
  expect(getBill('mercadopago', plan, '10-7')).toEqual({ ...bill, concept: 'payment_plan' })
})
