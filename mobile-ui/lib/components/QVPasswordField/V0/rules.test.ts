/*
 * Checks that an unreadable pattern drops out while its neighbours are still tested in order.
 */
import { testRules } from './rules'

it('skips a rule that is no regular expression', () => {
  const rules = [{ expression: '[' }, { expression: '\\d' }, { expression: '[A-Z]' }]
  expect(testRules(rules, 'clave1').map(({ passes }) => passes)).toEqual([true, false])
})
