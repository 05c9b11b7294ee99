/*
 * Checks the rules for ticking debts: which positions take a press, what a press makes of the
 * selection, where a selection starts and what it sums to. The functions work on plain arrays, so
 * no store or screen is needed. Several cases hand in a different object with the same id, since
 * the id alone tells whether two debts are the same.
 */
import type { Debt } from '@app/services/accountTypes'

import {
  calculateSelectedBalance,
  canItemBeSelected,
  getInitialDebts,
  getSelectedIndex,
  isInsideSelection,
  multipleSelectionMethod,
} from './selection'

const debt = (id: number, more: Partial<Debt> = {}): Debt => ({
  external_id: String(id),
  client_number: '10-1',
  amount: 100,
  payable: true,
  ...more,
})
/**
 * Ids run from 1 to 5, so a debt's position is its id less one.
 */
const debts = [1, 2, 3, 4, 5].map((id) => debt(id))

describe('debts in a row', () => {
  it.each([
    { descending: false, chosen: 0, permitted: [4] },
    { descending: false, chosen: 2, permitted: [2, 3] },
    { descending: false, chosen: 5, permitted: [0] },
    { descending: true, chosen: 0, permitted: [0] },
    { descending: true, chosen: 3, permitted: [2, 3] },
    { descending: true, chosen: 5, permitted: [4] },
  ])(
    'permits $permitted with $chosen chosen (descending: $descending)',
    ({ descending, chosen, permitted }) => {
      // Without descending priority the selection sits at the end of the list. Two chosen are
      // positions 3 and 4, the edge is 5 - 2 = 3, and presses at 3 and 2 are permitted.
      const selection = descending ? debts.slice(0, chosen) : debts.slice(debts.length - chosen)
      const edge = getSelectedIndex(selection, debts, descending)
      const positions = debts.map((_, position) => position)
      expect(positions.filter((position) => canItemBeSelected(true, position, edge, descending))).toEqual(
        permitted,
      )
    },
  )

  it('tells a press inside the selection from one beyond it', () => {
    const edge = getSelectedIndex(debts.slice(3), debts, false)
    expect([4, 1].map((position) => isInsideSelection(position, edge, false))).toEqual([true, false])
  })
})

it('unticks a debt that was loaded again since it was ticked', () => {
  const reloaded = debt(2, { timestamp: 'later', signature: 'other' })
  expect(multipleSelectionMethod([debts[0], debts[1]], reloaded)).toEqual([debts[0]])
})

it('starts from the list as it is now, without debts that are paid meanwhile', () => {
  // Debt 9 is gone from the new list and is dropped; debt 2 comes back as the new object with 40
  // left, not as the held one with 100.
  const held = [debt(2, { balance: 100 }), debt(9)]
  const now = [debt(1), debt(2, { balance: 40 })]
  expect(getInitialDebts(now, held, false)).toEqual([now[1]])
})

it.each([
  { selection: [debt(1, { balance: 100.5 }), debt(2, { balance: 200.25 })], total: 300.75 },
  { selection: [debt(1, { balance: 0, amount: 1500 })], total: 1500 },
  { selection: [debt(1, { amount: '120.5' }), debt(2, { balance: null })], total: 220.5 },
  { selection: undefined, total: 0 },
])('sums to $total', ({ selection, total }) => {
  // A balance of 0 or null falls back to the amount: '120.5' and the default 100 give 220.5.
  expect(calculateSelectedBalance(selection)).toBe(total)
})
