/*
 * Renders its children unchanged and, on every focus after the first, selects the current account
 * again through a thunk.
 */
import { useFocusEffect } from '@react-navigation/native'
import { type ReactNode, useCallback, useRef } from 'react'

import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'

const reloadAccount = (): AppThunk => (dispatch, getState) => {
  const { currentAccount, loadingGetAccount } = getState().account
  // Reads the state at the moment of dispatch, so a return to the screen during a running load
  // starts no second one, and without an account nothing happens.
  if (currentAccount && !loadingGetAccount) {
    void dispatch(accountActions.changeCurrentAccount(currentAccount.id))
  }
}

/** For tenants that keep no accounts: loads the current one anew whenever the customer comes back. */
export function ReloadAccountWrapper({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch()
  const hasBeenShown = useRef(false)

  useFocusEffect(
    useCallback(() => {
      // The first focus only sets the ref; otherwise opening the screen would trigger a reload as
      // well. A ref is enough, as nothing drawn depends on it.
      if (hasBeenShown.current) dispatch(reloadAccount())
      hasBeenShown.current = true
    }, [dispatch]),
  )
  return children
}
