import { owedTotal } from '@app/services/payments/payload'
import type { WorkflowContext } from '@app/services/workflowsService'

type WorkflowDebt = NonNullable<WorkflowContext['debts']>[number]

/**
 * What is paid of a debt. A workflow names the part that the customer has chosen as its amount and the whole debt as
 * its balance; of a debt that was paid in part before, the balance is what is left.
 */
export const amountToPay = ({ amount, balance }: Pick<WorkflowDebt, 'amount' | 'balance'>): number =>
  Math.min(Number(amount) || 0, Number(balance) || Infinity)

/** The debts as every step of a workflow shows, sums and pays them. */
export const toItems = (debts: readonly WorkflowDebt[] = []) =>
  debts.map((debt) => ({ ...debt, id: debt.external_id, amount: amountToPay(debt), balance: undefined }))

export const totalToPay = (debts?: readonly WorkflowDebt[]): number => owedTotal(toItems(debts))
