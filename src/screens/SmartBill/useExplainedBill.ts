import { t } from '@app/i18n'
import { type AskingScreen, leaveScreen } from '@app/store/askingScreen'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

/**
 * The bill that the customer asked to have explained, else the account's last one. What was asked for another
 * account no longer counts: the store keeps it when the screen is left.
 */
export function useExplainedBill() {
  const account = useAppSelector((state) => state.account.currentAccount)
  const flow = useAppSelector(({ bill }) => bill.smartBillFlow)
  const held = useAppSelector(({ bill }) => bill.lastBill)
  const clientNumber = account?.client_number
  const lastBill = held?.account_id === undefined || held.account_id === account?.id ? held : null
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

/** For an explanation that was opened without naming a bill, before the dashboard had the last one. */
export const askForLastBill =
  (clientNumber: string | undefined, screen: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (clientNumber) await dispatch(billActions.getLastBill(clientNumber))
    const { lastBill, lastBillError } = getState().bill
    if (clientNumber && lastBill?.external_id && !lastBillError) return
    dispatch(snackbar.displayError(lastBillError || t('AccountOptions:billError')))
    leaveScreen(screen)
  }
