/*
 * Checks that keys resolve to finished Spanish texts, with plurals and inserted values, and that a
 * missing key still gives something to show. The last test pins the size of the main table, so an
 * accidental loss or addition there fails.
 */
import { t, translate } from '.'
import { texts } from './texts'

describe('text lookup', () => {
  it.each([
    [t('Base:units', { count: 1 }), '1 unidad'],
    [t('Base:units', { count: 0 }), '0 unidades'],
    [t('Orders:subproductQuantity', { quantity: 2, name: 'Kit' }), '2 unidades de Kit'],
    [t('Orders:subproductQuantity', { quantity: 1, name: 'Kit' }), '1 unidad de Kit'],
    [t('UserDataForm:AccountCard:address'), 'Dirección'],
    [t('Base:stepWorkflow'), ''],
    [t('AccountAssociation:address', { accountAddress: 'A & <b>' }), 'Dirección: A & <b>'],
    [t('TechnicalStatus:claimNumber', { claimNumber: 123 }), 'Número de reclamo: 123'],
  ])('writes %j', (text, expected) => expect(text).toBe(expected))

  it('never reads an inserted value as a reference or a placeholder', () => {
    const name = '$t(Base:units) {{quantity}}'
    expect(t('Orders:subproductQuantity', { quantity: 1, name })).toBe(`1 unidad de ${name}`)
  })

  // 'constructor' exists on every plain object, so a lookup that didn't check for own keys would
  // return a function here. `auth:tokenError` must find a real text and not fall back to its key.
  it('answers a key without a text with the default text, else with its last part', () => {
    expect(translate('PaymentsHistory:unknown_card', 'unknown_card')).toBe('unknown_card')
    expect(translate('App:NoSuchRoute')).toBe('NoSuchRoute')
    expect(translate('App:constructor')).toBe('constructor')
    expect(translate('auth:tokenError')).not.toBe('tokenError')
  })

  it('holds the whole table', () => {
    const count = (value: unknown): number =>
      typeof value === 'string'
        ? 1
        : Object.values(value as object).reduce((sum, held) => sum + count(held), 0)
    expect(Object.keys(texts)).toHaveLength(163)
    expect(count(texts)).toBe(3480)
  })
})
