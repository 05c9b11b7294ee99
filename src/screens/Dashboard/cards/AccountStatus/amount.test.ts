/*
 * Checks, row by row, when an amount is withheld and which text describes the account. The rules
 * read their flags from the shared configuration object, so the first table changes that object in
 * place and every test ends by putting the copied values back.
 */
import { UtilityConfiguration } from '@app/config'

import { getDescription, isAmountWithheld } from './amount'

const { general } = UtilityConfiguration.base.parameters
/**
 * A shallow copy taken before any test runs; keeping only the reference would restore the changed
 * object onto itself.
 */
const own = { ...general }
afterEach(() => Object.assign(general, own))

describe('the amount of the account', () => {
  it.each([
    { balance: 120, withheld: false, because: 'it is owed' },
    { balance: 0, withheld: false, because: 'a zero is shown' },
    { balance: 0, show_zero_balance: false, withheld: true, because: 'a zero is not shown' },
    { balance: -5, withheld: true, because: 'a credit is not shown' },
    { balance: -5, show_negative_balance: true, withheld: false, because: 'a credit is shown' },
    { balance: null, withheld: true, because: 'nobody knows it' },
    { balance: 120, balanceError: 'No disponible', withheld: true, because: 'it could not be loaded' },
  ])('$balance is withheld: $withheld, since $because', ({ balance, balanceError, withheld, ...shown }) => {
    // The row's flags come last and override the two defaults: -5 is withheld by default, and
    // shown once its row sets show_negative_balance.
    Object.assign(general, { show_negative_balance: false, show_zero_balance: true }, shown)
    expect(isAmountWithheld({ balance, balanceError })).toBe(withheld)
  })

  it.each([
    { shown: { balance: 120, message: ' Vence pronto ' }, text: 'Vence pronto' },
    { shown: { balance: 120 }, text: '' },
    { shown: { balance: 0 }, text: 'Estás al día' },
    {
      shown: { balance: null, balanceError: 'No disponible', message: 'Vence pronto' },
      text: 'No disponible',
    },
    { shown: { balance: null, message: 'Sin movimientos' }, text: 'Sin movimientos' },
    { shown: { balance: null }, text: 'No se registra información del estado de cuenta.' },
    {
      shown: { balance: null, balanceError: 'No disponible', isPrepaid: true },
      text: 'Las recargas pueden ser de un importe mínimo de $50 y un máximo de $500',
    },
  ])('is described by "$text"', ({ shown, text }) => {
    // No flags are set here, so the row with balance 0 relies on the configuration showing zeros;
    // otherwise it would get the text for missing information. The row's values are spread last
    // and may replace the defaults of 50 and 500.
    expect(getDescription({ isPrepaid: false, minimumAmount: 50, maximumAmount: 500, ...shown })).toBe(text)
  })
})
