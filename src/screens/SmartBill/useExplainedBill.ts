import { useAppSelector } from '@app/store/hooks'

/**
 * The bill that the customer asked to have explained, else the account's last one. What was asked for another
 * account no longer counts: the flow stays in the store when the screen is left.
 */
export function useExplainedBill() {
  const clientNumber = useAppSelector(({ account }) => account.currentAccount?.client_number)
  const flow = useAppSelector(({ bill }) => bill.smartBillFlow)
  const lastBill = useAppSelector(({ bill }) => bill.lastBill)
  const isOfAccount = Boolean(flow.externalId) && flow.clientNumber === clientNumber
  return {
    clientNumber,
    lastBill,
    externalId: isOfAccount ? flow.externalId : lastBill?.external_id,
    /** Counted from 1. */
    currentStep: (isOfAccount && flow.currentSmartBillStep) || 1,
    /** Whether a bill was asked for, and not just an explanation. */
    isOfAccount,
  }
}
