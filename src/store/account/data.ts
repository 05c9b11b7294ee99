/** What belongs to one account besides its record: balance, alerts, periods, debts, executive, technical status. */
import { UtilityConfiguration } from '@app/config'
import { getMockedData, SmartCustomer } from '@app/demo'
import { t } from '@app/i18n'
import { AccountsService } from '@app/services/accountService'
import { Polling } from '@app/services/polling'

import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import {
  type AccountAlert,
  type AccountDebtsAnswer,
  type AccountExecutive,
  actions,
  type BalanceEntry,
  type BilledPeriod,
  type DebtWithSubconcepts,
  type PlainBalance,
  type TechnicalStatus,
} from './types'

const toEntries = (balance: BalanceEntry[] | PlainBalance): BalanceEntry[] =>
  Array.isArray(balance)
    ? balance
    : [
        {
          ...balance,
          concept: 'total_balance',
          is_visible: true,
          is_payable: balance.balance > 0,
          amount: balance.balance,
          payable_by_interbanking: false,
          order: 1,
          expirations: null,
        },
      ]

const getBalanceSuccess = (balance: BalanceEntry[] | PlainBalance, accountId: number) => ({
  type: actions.GET_BALANCE_SUCCESS,
  payload: { balanceFormat: toEntries(balance), accountId },
})

const getBalanceFailure = (error: string) => ({ type: actions.GET_BALANCE_FAILURE, payload: { error } })

const getCurrentBalance =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('account/balance')
    dispatch({ type: actions.GET_BALANCE, target: 'balance' })
    const answer = await Polling.handle<BalanceEntry[] | PlainBalance>(AccountsService.getBalance(accountId))
    if (!answer.error) dispatch(getBalanceSuccess(answer.data, accountId))
    else if (isNewest()) dispatch(getBalanceFailure(getErrorMessage(answer.error)))
  }

/** The current account's balance: asked for once, then served from the store unless `force` is set. */
const getBalance =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { balance, currentAccount } = getState().account
    if (!currentAccount) return
    const { id } = currentAccount
    dispatch({ type: actions.GET_BALANCE, target: 'balance' })
    const held = balance[id]
    if (!held || force) void dispatch(getCurrentBalance(id))
    else dispatch(getBalanceSuccess(held, id))
  }

const getPeriodsSuccess = (periods: BilledPeriod[]) => ({
  type: actions.GET_PERIODS_SUCCESS,
  payload: { periods },
})

const getPeriodsFailure = (error: string) => ({ type: actions.GET_PERIODS_FAILURE, payload: { error } })

/** The billed periods of the current account, or of one of its service points. */
const getPeriods =
  (count?: number, { servicePoint = null }: { servicePoint?: string | null } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const accountId = getState().account.currentAccount?.id
    if (accountId === undefined) return
    const isNewest = beginRequest('account/periods')
    const version = UtilityConfiguration.consumptionHistory.version === 'V1' ? 'v1' : 'v2'
    dispatch({ type: actions.GET_PERIODS, payload: { accountId } })
    const answer = await Polling.handle<BilledPeriod[]>(
      AccountsService.getPeriods(accountId, count, version, servicePoint),
    )
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(getPeriodsFailure(message))
      // The dashboard asks by itself, also right after a payment, whose outcome must stay readable.
      if (!getState().snackbar.visible) dispatch(snackbar.displayError(message))
      return
    }
    dispatch(getPeriodsSuccess(answer.data))
  }

const getAccountAlertSuccess = (accountAlerts: AccountAlert[], accountId: number) => ({
  type: actions.GET_ACCOUNT_ALERT_SUCCESS,
  payload: { accountAlerts, accountId },
})

const getAccountAlertsFailure = (error: string, accountId: number) => ({
  type: actions.GET_ACCOUNT_ALERT_FAILURE,
  payload: { error, accountId },
})

/** Asked for once in a session. */
const getAccountAlerts =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const held = getState().account.alerts[accountId]
    if (held) {
      dispatch(getAccountAlertSuccess(held, accountId))
      return
    }
    dispatch({ type: actions.GET_ACCOUNT_ALERT, payload: { accountId } })
    const answer =
      getMockedData(accountId, true, SmartCustomer.ACCOUNT_ALERTS) ??
      (await Polling.handle<AccountAlert[]>(AccountsService.getAccountAlert(accountId)))
    dispatch(
      answer.error
        ? getAccountAlertsFailure(getErrorMessage(answer.error), accountId)
        : getAccountAlertSuccess(answer.data, accountId),
    )
  }

/** Only the newest answer counts: nobody may pay the debts of an account that is no longer on the screen. */
const getAccountDebts =
  (accountId: number, screen?: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('account/debts')
    dispatch({ type: actions.GET_ACCOUNT_DEBTS })
    const answer = await Polling.handle<AccountDebtsAnswer>(AccountsService.getAccountDebts(accountId))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_ACCOUNT_DEBTS_FAILURE, payload: { error: message } })
      leaveScreen(screen)
      return
    }
    dispatch({ type: actions.GET_ACCOUNT_DEBTS_SUCCESS, payload: answer.data })
  }

const getDebtSubconcepts =
  (accountId: number, debtExternalId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginRequest('account/debtSubconcepts')
    dispatch({ type: actions.GET_DEBT_SUBCONCEPTS })
    const answer = await Polling.handle<{ debt?: DebtWithSubconcepts }>(
      AccountsService.getDebtSubconcepts(accountId, debtExternalId),
    )
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_DEBT_SUBCONCEPTS_FAILURE, payload: message })
      return
    }
    dispatch({ type: actions.GET_DEBT_SUBCONCEPTS_SUCCESS, payload: answer.data.debt })
  }

const getAccountExecutive =
  (screen?: AskingScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const accountId = getState().account.currentAccount?.id
    if (accountId === undefined) return
    const isNewest = beginRequest('account/executive')
    dispatch({ type: actions.GET_ACCOUNT_EXECUTIVE })
    const answer = await Polling.handle<AccountExecutive>(AccountsService.getAccountExecutive(accountId))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_ACCOUNT_EXECUTIVE_FAILURE, payload: { error: message } })
      leaveScreen(screen)
      return
    }
    dispatch({ type: actions.GET_ACCOUNT_EXECUTIVE_SUCCESS, payload: { accountExecutive: answer.data } })
  }

const getTechnicalStatus =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'technicalStatus'
    const isNewest = beginRequest('account/technicalStatus')
    dispatch({ type: actions.GET_TECHNICAL_STATUS, target })
    const answer = await Polling.handle<TechnicalStatus>(
      AccountsService.getTechnicalStatusInformation(accountId),
    )
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error, t('TechnicalStatus:getAccountsTechnicalStatus'))
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_TECHNICAL_STATUS_FAILURE, target, payload: message })
      return
    }
    dispatch({ type: actions.GET_TECHNICAL_STATUS_SUCCESS, target, payload: answer.data })
  }

export const dataActions = {
  getCurrentBalance,
  getBalance,
  getBalanceSuccess,
  getBalanceFailure,
  getPeriods,
  getPeriodsSuccess,
  getPeriodsFailure,
  getAccountAlerts,
  getAccountAlertSuccess,
  getAccountAlertsFailure,
  getAccountDebts,
  getDebtSubconcepts,
  getAccountExecutive,
  getTechnicalStatus,
}
