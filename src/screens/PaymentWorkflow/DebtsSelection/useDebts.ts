import { useEffect, useRef, useState } from 'react'
import { initialize } from 'redux-form'

import type { Debt } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { DEBTS, PAYMENT_FLOW_FORM } from '../form'
import type { StepProps } from '../types'

/**
 * Loads the current account's debts, again whenever the account changes. Those of an earlier visit don't count.
 * Each list starts the form anew with records of its own: what was ticked in an earlier one may be paid by now, and
 * a way to pay that was chosen for another amount may not take this one.
 */
export function useDebts(
  navigation: StepProps['navigation'],
  getFirstSelection: (debts: readonly Debt[]) => Debt[],
) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const isLoading = useAppSelector((state) => state.account.loadingAccountDebts)
  const debts = useAppSelector((state) => state.account.accountDebts)
  const [askedId, setAskedId] = useState<number>()
  const started = useRef<readonly Debt[]>(undefined)
  const loading = isLoading || askedId === undefined || askedId !== accountId

  useEffect(() => {
    if (accountId === undefined) return
    const load = async () => {
      // Not once they have come: the store tells of that, and a moment later the loader would show again.
      setAskedId(accountId)
      await dispatch(accountActions.getAccountDebts(accountId, navigation))
    }
    void load()
  }, [accountId, dispatch, navigation])

  useEffect(() => {
    if (loading || started.current === debts) return
    started.current = debts
    dispatch(initialize(PAYMENT_FLOW_FORM, { [DEBTS]: getFirstSelection(debts) }))
  }, [debts, dispatch, getFirstSelection, loading])

  return { debts, loading }
}
