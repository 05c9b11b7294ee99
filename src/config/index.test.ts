/*
 * Tries the layering on small literals first, then reads the configuration that importing
 * `UtilityConfiguration` has already built. The expected values belong to this distributor and
 * this release, so a deliberate change in either layer must be matched here.
 */
import { UtilityConfiguration } from '.'
import { defaults } from './defaults'
import { mergeLayers } from './merge'

describe('tenant configuration', () => {
  it('lays records over each other key by key, and replaces everything else', () => {
    const first = { a: { b: 1, c: [1, 2, 3] }, d: { e: 1 } as { e: number } | null, f: 'x' as string | null }
    // The second layer names only `a.c`, so `b: 1` survives while `[9]` replaces all three items;
    // the third layer's null removes the whole record `d`.
    const merged = mergeLayers(first, { a: { c: [9] } }, { d: null, f: null })
    expect(merged).toEqual({ a: { b: 1, c: [9] }, d: null, f: null })
    expect(first.a.c).toEqual([1, 2, 3])
  })

  // Values are read while the table is built, before its tests run. The first and last rows belong
  // together: a merge that wrote in place would leave `['macro']` in `defaults` too.
  it.each([
    [
      'a list of this build replaces the default one',
      UtilityConfiguration.payment.parameters.paymentMethods,
      ['macro'],
    ],
    [
      'the explainer has the steps of this build',
      UtilityConfiguration.lastBill.parameters.smartBill.stepsOrder,
      [1, 2, 5, 6, 7, 4],
    ],
    ['an empty list stays empty', UtilityConfiguration.consumption.parameters.graph.linearData, []],
    ['null replaces a value', UtilityConfiguration.consumption.parameters.rate.concept.unit_of_measure, null],
    [
      'what this build leaves out keeps the default',
      UtilityConfiguration.auth.maxVisibleFederatedProvidersSignIn,
      2,
    ],
    ['the release switches consumption off', UtilityConfiguration.consumption.enabled, false],
    ['the release switches shortcuts off', UtilityConfiguration.shortcuts.enabled, false],
    ['the release keeps Facebook out', UtilityConfiguration.auth.federatedProviders.facebook.enabled, false],
    [
      'three genders are offered',
      UtilityConfiguration.auth.genderOptions.map(({ name }) => name),
      ['Masculino', 'Femenino', 'No binario'],
    ],
    [
      'the welcome buttons keep their look',
      UtilityConfiguration.auth.signIn.signUp,
      { order: 2, variant: 'filled' },
    ],
    [
      'the defaults are untouched',
      defaults.payment.parameters.paymentMethods,
      ['mercadopago', 'Tarjeta', 'interbanking'],
    ],
  ])('%s', (_, value, expected) => expect(value).toEqual(expected))

  it('tells which account numbers the distributor has', () => {
    const pattern = UtilityConfiguration.accountAssociation.accountRegularExpression as RegExp
    // Blank input passes the pattern. Four and seven digits after the dash are accepted; eight, or
    // no dash, are refused.
    const accepted = ['', '12-3456', '1-1234567', '123-4', '12-12345678', '123456'].filter((n) =>
      pattern.test(n),
    )
    expect(accepted).toEqual(['', '12-3456', '1-1234567'])
  })

  it('hides the bill actions of prepaid accounts only', () => {
    const { digitalBill } = UtilityConfiguration.Dashboard.QuickActions
    // `hide` must return a real false, even without an account: undefined would fail the
    // comparison.
    expect([{ is_prepaid: true }, {}, undefined].map((account) => digitalBill.hide?.(account))).toEqual([
      true,
      false,
      false,
    ])
  })
})
