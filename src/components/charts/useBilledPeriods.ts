import { UtilityConfiguration } from '@app/config'
import type { BilledPeriod } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { selectShownAccount } from '@app/store/account/selectors'
import { useAppSelector } from '@app/store/hooks'
import type { AppThunk, RootState } from '@app/store/types'

const NO_PERIODS: BilledPeriod[] = []

/** Until the current account's periods have been asked for, the store holds those of the account before. */
const areOfCurrentAccount = (state: RootState) =>
  state.account.periodsAccountId !== undefined &&
  state.account.periodsAccountId === selectShownAccount(state)?.id

/** The billed periods of the current account, the newest first. */
export function useBilledPeriods() {
  const areOwn = useAppSelector(areOfCurrentAccount)
  const { changeAccountAndViewLoading, periods, periodsError, periodsLoading } = useAppSelector(
    (state) => state.account,
  )
  return {
    periods: areOwn ? periods : NO_PERIODS,
    error: areOwn ? periodsError : null,
    loading: Boolean(changeAccountAndViewLoading || (areOwn && periodsLoading)),
    /** Somebody has asked for them, if only just now. */
    isAskedFor: areOwn,
  }
}

/** For a card that needs only the newest period: another one may have asked for it, with more of them. */
export const loadNewestPeriod = (): AppThunk => (dispatch, getState) => {
  const { currentAccount, periods, periodsError, periodsLoading } = getState().account
  const isServed =
    areOfCurrentAccount(getState()) && (periodsLoading || (periods.length > 0 && !periodsError))
  if (!isServed && currentAccount?.can_view_consumptions !== false)
    void dispatch(accountActions.getPeriods(1))
}

/** For a screen that shows so many periods: another one may have asked for as many, or for fewer. */
export const loadPeriods =
  (count: number, asked?: number): AppThunk =>
  (dispatch, getState) => {
    const { periods, periodsError, periodsLoading } = getState().account
    const isServed =
      areOfCurrentAccount(getState()) && !periodsLoading && !periodsError && periods.length >= count
    if (!isServed) void dispatch(accountActions.getPeriods(asked))
  }

/** Loads anew what the cards tell of the account's consumption, as far as one of them has asked for it. */
export const refreshConsumption = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const { account, consumption } = getState()
  const { periodsAmount } = UtilityConfiguration.consumptionIndicators.parameters
  const hasSmartPeriods = consumption.lastPeriods || consumption.lastPeriodsError
  return Promise.all([
    areOfCurrentAccount(getState()) && dispatch(accountActions.getPeriods(periodsAmount)),
    hasSmartPeriods &&
      account.currentAccount &&
      dispatch(consumptionActions.getLastPeriods(account.currentAccount.id)),
  ])
}
