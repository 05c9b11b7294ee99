/*
 * Checks that card methods keep the order in which they were asked for, and which of them may pay
 * 500 under different limits. The second group changes the shared configuration, so it puts the
 * original values back after each case.
 */
import { UtilityConfiguration } from '@app/config'

import { CARD_PAYMENT_METHODS, getValidCardTypes } from './cardMethods'

// An unknown value still yields an entry, with its order but no name.
it.each([
  {
    promo: false,
    values: ['amex_credito', 'visa_debito'],
    names: ['Tarjeta de crédito AMEX', 'Tarjeta de débito VISA'],
  },
  {
    promo: true,
    values: ['visa_debito', 'visa_credito'],
    names: ['Tarjeta de débito VISA\n¡Promo!', 'Tarjeta de crédito VISA'],
  },
  { promo: true, values: ['nativa_credito', 'unknown'], names: ['Nativa', undefined] },
])('offers $values in their order, promotion $promo', ({ names, promo, values }) => {
  const methods = CARD_PAYMENT_METHODS(promo, values)
  expect(methods.map(({ name }) => name)).toEqual(names)
  expect(methods.map(({ order }) => order)).toEqual([0, 1])
})

describe('cards that may pay an amount', () => {
  const { parameters } = UtilityConfiguration.payment
  const { cardPaymentMethods, paymentGateways } = parameters
  beforeEach(() => {
    parameters.cardPaymentMethods = ['visa_credito', 'visa_debito']
    parameters.paymentGateways = { ...paymentGateways, bills: 'decidir' }
  })
  afterEach(() => Object.assign(parameters, { cardPaymentMethods, paymentGateways }))

  // Once one limit exists, a kind without its own is refused: a credit limit of 1000 alone leaves
  // out visa_debito. Limits of 499 both fall short of 500 by one.
  it.each([
    { caps: {}, offered: ['visa_credito', 'visa_debito'] },
    { caps: { maxCreditPaymentAmount: 500, maxDebitPaymentAmount: 300 }, offered: ['visa_credito'] },
    { caps: { maxCreditPaymentAmount: 1000 }, offered: ['visa_credito'] },
    { caps: { maxCreditPaymentAmount: 499, maxDebitPaymentAmount: 499 }, offered: [] },
  ])('with $caps are $offered', ({ caps, offered }) => {
    const types = getValidCardTypes({ amount: 500, originFlow: 'bills', ...caps })
    expect(types.map(({ value }) => value)).toEqual(offered)
  })

  // The setup changes the gateway of bills alone, so advanceDeposit keeps its configured one.
  it('are none where the gateway asks for the card itself', () => {
    expect(getValidCardTypes({ amount: 500, originFlow: 'advanceDeposit' })).toEqual([])
  })
})
