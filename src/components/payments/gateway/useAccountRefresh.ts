import { useEffect } from 'react'
import { AppState } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'

const refreshAccount = (): AppThunk => (dispatch, getState) => {
  const id = getState().account.currentAccount?.id
  if (id === undefined) return
  const { strategy } = UtilityConfiguration.payment.parameters.balances
  void dispatch(
    strategy === PAYMENT_STRATEGIES.OPEN_ITEM
      ? accountActions.getCurrentAccount(id, { afterPayment: true })
      : accountActions.getCurrentBalance(id),
  )
}

/**
 * Reads what the account owes again when the screen closes, however the payment ended, and once more for whoever
 * pays in another app and comes back with less to pay.
 */
export function useAccountRefresh(): void {
  const dispatch = useAppDispatch()

  useEffect(
    () => () => {
      dispatch(refreshAccount())
      const waiting = AppState.addEventListener('change', (state) => {
        if (state !== 'active') return
        waiting.remove()
        dispatch(refreshAccount())
      })
    },
    [dispatch],
  )
}
