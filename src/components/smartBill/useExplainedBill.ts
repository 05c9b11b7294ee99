import type { Bill, BillReference } from '@app/services/billTypes'
import { useAppSelector } from '@app/store/hooks'

/**
 * The bill that the customer asked to have explained, else the account's last one. What was asked for another
 * account no longer counts: the store keeps it when the screen is left.
 */
export function useExplainedBill() {
  const account = useAppSelector((state) => state.account.currentAccount)
  const { bills, lastBill: held, lastBillError, smartBillFlow: flow } = useAppSelector(({ bill }) => bill)
  const clientNumber = account?.client_number
  const isLastOfAccount = held?.account_id === undefined || held.account_id === account?.id
  const lastBill = isLastOfAccount && !lastBillError ? held : null
  const isOfAccount = Boolean(flow.externalId) && flow.clientNumber === clientNumber
  const externalId = isOfAccount ? flow.externalId : lastBill?.external_id
  /** As much as is known of it: its period names the file, and some bills have a page. */
  const bill: (BillReference & Partial<Bill>) | undefined = externalId
    ? ([lastBill, ...bills].find((one) => one?.external_id === externalId) ?? { external_id: externalId })
    : undefined
  return {
    bill,
    clientNumber,
    externalId,
    /** Counted from 1. */
    currentStep: (isOfAccount && flow.currentSmartBillStep) || 1,
    /** Whether a bill was asked for, and not just an explanation. */
    isOfAccount,
  }
}
