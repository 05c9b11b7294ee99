/*
 * Dispatches the requests behind the dashboard's cards: one hook does it when the account changes,
 * the other when the customer asks for a refresh. Neither returns the data, which the cards read
 * from the store. Both use the same test to decide whether a balance has to be asked for apart
 * from the bill.
 */
import { useCallback, useEffect, useLayoutEffect, useState } from 'react'

import { refreshConsumption } from '@app/components/charts/useBilledPeriods'
import { UtilityConfiguration } from '@app/config'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { selectShownAccount } from '@app/store/account/selectors'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as shortcutActions } from '@app/store/shortcuts/actions'

/**
 * Read from the configuration at each call; under any other strategy no balance is requested at
 * all.
 */
const hasSeparateBalance = () =>
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD

/** Loads what the cards show whenever the customer chooses another account. */
export function useAccountData(): void {
  const dispatch = useAppDispatch()
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)
  const { id, client_number: clientNumber } = useAppSelector(selectShownAccount) ?? {}

  // Asked for before anything is drawn: the store still holds the bill of the account before.
  useLayoutEffect(() => {
    // Until an account is shown there is nothing to ask for. Once it is, the bill is requested
    // whatever the alerts setting says.
    if (!clientNumber) return
    if (UtilityConfiguration.alerts.useAccountAlerts && id !== undefined) {
      void dispatch(accountActions.getAccountAlerts(id))
    }
    void dispatch(billActions.getLastBill(clientNumber))
  }, [clientNumber, dispatch, id])

  // Kept apart from the effect above because it follows the current account's id, not the shown
  // account; a change in one doesn't repeat the requests of the other.
  useLayoutEffect(() => {
    if (hasSeparateBalance() && currentId !== undefined) void dispatch(accountActions.getBalance())
  }, [currentId, dispatch])

  // Has no guard: without a client number the shortcuts are still requested, with undefined. It
  // may run after drawing, unlike the layout effects above.
  useEffect(() => {
    void dispatch(shortcutActions.getShortcuts(clientNumber))
  }, [clientNumber, dispatch])
}

/** Loads the account and its cards once more, for who pulls the dashboard down. */
export function useRefresh() {
  const dispatch = useAppDispatch()
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  const [refreshing, setRefreshing] = useState(false)

  const refresh = useCallback(async () => {
    setRefreshing(true)
    // With an account the requests run side by side, and the spinner stays until the slowest has
    // finished. Where there is no separate balance the entry is false, which Promise.all takes as
    // already done. Without an account only the list of accounts is loaded.
    await (clientNumber
      ? Promise.all([
          dispatch(accountActions.getCurrentAccount()),
          dispatch(billActions.getLastBill(clientNumber)),
          hasSeparateBalance() && dispatch(accountActions.getBalance(true)),
          dispatch(refreshConsumption()),
        ])
      : dispatch(accountActions.getAccounts(true)))
    setRefreshing(false)
  }, [clientNumber, dispatch])

  return { refresh, refreshing }
}
