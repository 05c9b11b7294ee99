/** Which debts can be ticked, and what a press makes of the selection. Debts are the same when their id is. */
import type { Debt } from '@app/services/accountTypes'
import { owedTotal } from '@app/services/payments/payload'

export const isSameDebt = (a: Debt, b: Debt) => String(a.external_id) === String(b.external_id)

const holds = (selection: readonly Debt[], debt: Debt) => selection.some((held) => isSameDebt(held, debt))

/** What is owed of all selected debts. */
export const calculateSelectedBalance = (selection: readonly Debt[] | null | undefined): number =>
  owedTotal(selection ?? [])

/**
 * The selection's edge in the list, told by its size alone: it grows from the first debt on with descending
 * priority, else from the last one up.
 */
export const getSelectedIndex = (
  selection: readonly Debt[] | null | undefined,
  debts: readonly Debt[],
  descending: boolean,
): number => (descending ? (selection?.length ?? 0) - 1 : debts.length - (selection?.length ?? 0))

/** With the consecutive rule only the edge and its neighbour take a press. */
export function canItemBeSelected(
  validateConsecutive: boolean,
  position: number,
  selectedIndex: number,
  descending: boolean,
): boolean {
  if (!validateConsecutive) return true
  return position === selectedIndex || position === selectedIndex + (descending ? 1 : -1)
}

export const multipleSelectionMethod = (
  selection: readonly Debt[] | null | undefined,
  debt: Debt,
): Debt[] => {
  const held = selection ?? []
  return holds(held, debt) ? held.filter((other) => !isSameDebt(other, debt)) : [...held, debt]
}

export const singleSelectionMethod = (_selection: readonly Debt[] | null | undefined, debt: Debt): Debt[] => [
  debt,
]

/** Whether a refused press was on a debt inside the selection, whose newer neighbours would have to go first. */
export const isInsideSelection = (position: number, selectedIndex: number, descending: boolean) =>
  descending ? position <= selectedIndex : position > selectedIndex

export const positionsOf = (selection: readonly Debt[], debts: readonly Debt[]): number[] =>
  selection.map((debt) => debts.findIndex((other) => isSameDebt(other, debt)))

/**
 * Where a selection starts: the debts that the flow already holds, as the reloaded list has them now, else those
 * that must be paid, or all payable ones.
 */
export function getInitialDebts(
  debts: readonly Debt[],
  held: readonly Debt[] | undefined,
  selectsPayable: boolean,
): Debt[] {
  if (held && held.length > 0) return debts.filter((debt) => holds(held, debt))
  return debts.filter((debt) => (selectsPayable ? debt.payable : debt.required))
}
