/*
 * Checks which parts are chosen at the start, running them through toDebts and getInitialDebts in
 * the same order as the selection screen.
 */
import { getInitialDebts, toDebts } from './form'

/**
 * Without `more` a part has no payable flag, which toDebts turns into false; the third case relies
 * on this.
 */
const part = (external_id: string, more = {}) => ({ external_id, name: external_id, amount: 10, ...more })
const idsOf = (list: readonly { external_id: string }[]) => list.map(({ external_id }) => external_id)

it.each([
  {
    because: 'some must be paid',
    parts: [part('a', { required: true, payable: true }), part('b', { payable: true })],
    chosen: ['a'],
  },
  { because: 'there is only one', parts: [part('a', { payable: true })], chosen: ['a'] },
  { because: 'the only one can’t be paid', parts: [part('a')], chosen: [] },
])('starts with $chosen chosen when $because', ({ chosen, parts }) => {
  expect(idsOf(getInitialDebts(toDebts(parts, '10-7')))).toEqual(chosen)
})
