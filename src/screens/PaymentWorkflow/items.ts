import { owedAmount } from '@app/services/payments/payload'
import type { PaymentItem } from '@app/services/payments/types'
import type { PaymentFlowData } from '@app/store/payment/types'

type Signed = { signature?: string | null; timestamp?: string | null }

const signatureOf = ({ signature, timestamp }: Signed) => ({
  ...(signature && { signature }),
  ...(timestamp && { timestamp }),
})

/** What a gateway is asked to take: what is still owed of each debt, or the chosen balance as one item. */
export function getPaymentItems(flow: PaymentFlowData): PaymentItem[] {
  const { amount = 0, clientNumber = '', concept, debts } = flow
  if (!debts) return [{ amount, client_number: clientNumber, concept, ...signatureOf(flow) }]
  return debts.map((debt) => ({
    amount: owedAmount(debt),
    client_number: debt.client_number,
    id: debt.external_id,
    ...signatureOf(debt),
  }))
}

/** The same for a gateway that also names the bill and its holder. */
export const getNamedItems = (flow: PaymentFlowData): PaymentItem[] =>
  getPaymentItems(flow).map((item, index) => {
    const { document_number, document_type, period } = flow.debts?.[index] ?? {}
    return { ...item, document_number, document_type, period }
  })
