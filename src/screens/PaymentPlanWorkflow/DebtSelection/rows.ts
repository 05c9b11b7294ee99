/** Which debts a plan takes, and which of them the customer may change. */
import { UtilityConfiguration } from '@app/config'
import { addUp } from '@app/services/payments/payload'
import type { SelectedDebt } from '@app/services/payments/types'

export type PlanDebtRow = {
  id: string
  /** Ticked for good. */
  required: boolean
  /** Takes no press. */
  disabled: boolean
  value: SelectedDebt
}

export const getFormattedDebts = (
  debts: readonly SelectedDebt[] = [],
  canSelect: boolean | undefined = undefined,
): PlanDebtRow[] =>
  debts.map((debt) => ({
    id: debt.debt_id,
    required: debt.required === true || canSelect === false,
    disabled: canSelect === false,
    value: debt,
  }))

/** Every debt where they go in by age or aren't shown, else those that must and those that were chosen before. */
export function getInitialDebts(
  rows: readonly PlanDebtRow[],
  saved: readonly SelectedDebt[] | null | undefined,
  byAge: boolean = UtilityConfiguration.paymentPlan.validateConsecutiveDebts,
): SelectedDebt[] {
  const ids = new Set(saved?.map(({ debt_id: id }) => id))
  const chosen = rows.filter(({ id, required }) => byAge || required || ids.has(id))
  const isHidden = !UtilityConfiguration.paymentPlan.showAllDebts
  return (isHidden && chosen.length === 0 ? rows : chosen).map(({ value }) => value)
}

export const getTotalDebtsSelected = (debts: readonly SelectedDebt[] | null | undefined): number =>
  addUp((debts ?? []).map(({ balance }) => balance))

/**
 * The selection is always the end of the list, where the oldest debts are: only its first row can be taken out, and
 * only the row before it put in. Rows that are out stand above the others.
 */
export function validateConsecutiveDebts(
  rows: readonly PlanDebtRow[] = [],
  selected: readonly SelectedDebt[] = [],
): PlanDebtRow[] {
  if (rows.length === 1) return [...rows]
  const ids = new Set(selected.map(({ debt_id: id }) => id))
  const out = rows.filter(({ id }) => !ids.has(id))
  const chosen = rows.filter(({ id }) => ids.has(id))
  return [
    ...out.map((row, index) => (index < out.length - 1 ? { ...row, disabled: true } : row)),
    ...chosen.map((row, index) => (index > 0 ? { ...row, required: true } : row)),
  ]
}
