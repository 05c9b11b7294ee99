import { useEffect } from 'react'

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

/** Reads what the account owes again when the screen closes, however the payment ended. */
export function useAccountRefresh(): void {
  const dispatch = useAppDispatch()

  useEffect(
    () => () => {
      dispatch(refreshAccount())
    },
    [dispatch],
  )
}
