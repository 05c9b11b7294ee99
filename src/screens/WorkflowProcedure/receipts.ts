import type { PaymentItem } from '@app/services/payments/types'
import type { WorkflowContext } from '@app/services/workflowsService'

/** The receipts that a workflow hands to a gateway, as gateways take them; none when there is nothing to pay. */
export const getReceiptItems = ({ balance, receipts = [] }: WorkflowContext): PaymentItem[] =>
  balance
    ? receipts.map(({ cuenta_id, id, saldo }) => ({ amount: saldo, client_number: String(cuenta_id), id }))
    : []
