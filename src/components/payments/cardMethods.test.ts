import { CARD_PAYMENT_METHODS } from './cardMethods'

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
