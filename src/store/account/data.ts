/** What belongs to one account besides its record: balance, alerts, periods, debts, executive, technical status. */
import { UtilityConfiguration } from '@app/config'
import { getMockedData, SmartCustomer } from '@app/demo'
import { AccountsService } from '@app/services/accountService'
import { Polling } from '@app/services/polling'
import { t } from '@app/i18n'
import type { ErrorValue } from '@common/errors'

import { getErrorMessage, isConnectionLost } from '../messages'
import { load } from '../requests'
import type { AppThunk } from '../types'
import { selectShownAccount } from './selectors'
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

/**
 * A list passes through as the same array, so it makes no difference if entries that are already
 * converted come here again, as they do from getBalance. A single record becomes a list of one
 * entry: a `balance` of 150 gives `amount` 150 and `is_payable` true, while 0 or a credit of -20
 * gives false.
 */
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

/**
 * The reducer files the entries under `accountId`, so an answer that comes after a change of
 * account still lands on the account it belongs to.
 */
const balancePayload = (balance: BalanceEntry[] | PlainBalance, accountId: number) => ({
  balanceFormat: toEntries(balance),
  accountId,
})

/**
 * The balance and alert cases of the reducer read `payload.error`, so the message needs this
 * object around it.
 */
const toError = (error: ErrorValue) => ({ error: getErrorMessage(error) })

/**
 * Asks the backend without a look at the store; getBalance is the one that looks first.
 */
const getCurrentBalance = (accountId: number) =>
  load<BalanceEntry[] | PlainBalance>({
    type: actions.GET_BALANCE,
    target: 'balance',
    part: accountId,
    job: () => AccountsService.getBalance(accountId),
    toPayload: (balance) => balancePayload(balance, accountId),
    toFailure: toError,
    isQuiet: true,
  })

/** The current account's balance: asked for once, then served from the store unless `force` is set. */
const getBalance =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { balance, currentAccount } = getState().account
    if (!currentAccount) return
    const { id } = currentAccount
    // An empty list is truthy, so a balance without entries counts as held and isn't asked for
    // again.
    const held = balance[id]
    // The load isn't awaited: the promise of getBalance resolves before the answer is there, and
    // `balanceLoading` tells when it has come.
    if (!held || force) void dispatch(getCurrentBalance(id))
    else dispatch({ type: actions.GET_BALANCE_SUCCESS, payload: balancePayload(held, id) })
  }

/** The billed periods of the account that is shown, or of one of its service points. */
const getPeriods =
  (count?: number, { servicePoint = null }: { servicePoint?: string | null } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read once, so that the request and the payload name the same account even if the screen
    // changes meanwhile.
    const accountId = selectShownAccount(getState())?.id
    if (accountId === undefined) return
    // Any setting other than exactly 'V1' means v2, a missing one included.
    const version = UtilityConfiguration.consumptionHistory.version === 'V1' ? 'v1' : 'v2'
    await dispatch(
      load<BilledPeriod[]>({
        type: actions.GET_PERIODS,
        payload: { accountId },
        job: () => AccountsService.getPeriods(accountId, count, version, servicePoint),
        toPayload: (periods) => ({ periods }),
        // Only when the connection is lost does the chart's own text stay out, so that the message
        // can name that cause.
        toFailure: (error) => ({
          error: getErrorMessage(error, isConnectionLost(error) ? undefined : t('Graphics:errorMessage')),
        }),
        isQuiet: true,
      }),
    )
  }

/** Asked for once in a session. */
const getAccountAlerts =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The reducer writes an empty list here when a load begins, and that counts as held too, so a
    // second call meanwhile sends no second request. A failure removes the entry, and the next
    // call asks again.
    const accountAlerts = getState().account.alerts[accountId]
    if (accountAlerts) {
      dispatch({ type: actions.GET_ACCOUNT_ALERT_SUCCESS, payload: { accountAlerts, accountId } })
      return
    }
    await dispatch(
      load<AccountAlert[]>({
        type: actions.GET_ACCOUNT_ALERT,
        part: accountId,
        payload: { accountId },
        // Demo data wins if there is any; only null or undefined leads on to the backend.
        ask: async () =>
          getMockedData(accountId, true, SmartCustomer.ACCOUNT_ALERTS) ??
          Polling.handle<AccountAlert[]>(AccountsService.getAccountAlert(accountId)),
        toPayload: (alerts) => ({ accountAlerts: alerts, accountId }),
        // The failure needs the id as well, for the reducer has to know whose entry to remove.
        toFailure: (error) => ({ ...toError(error), accountId }),
        isQuiet: true,
      }),
    )
  }

/** Nobody may pay the debts of an account that is no longer on the screen. */
const getAccountDebts = (accountId: number, screen?: { goBack: () => void }) =>
  load<AccountDebtsAnswer>({
    type: actions.GET_ACCOUNT_DEBTS,
    job: () => AccountsService.getAccountDebts(accountId),
    toFailure: toError,
    // Without a screen there is nowhere to go back to, and the failure only reaches the store.
    onFailure: () => screen?.goBack(),
  })

const getDebtSubconcepts = (accountId: number, debtExternalId: string) =>
  load<{ debt?: DebtWithSubconcepts }>({
    type: actions.GET_DEBT_SUBCONCEPTS,
    job: () => AccountsService.getDebtSubconcepts(accountId, debtExternalId),
    // The payload is the debt itself, not its wrapper; if the answer has none, the reducer falls
    // back to an empty record.
    toPayload: ({ debt }) => debt,
  })

/** Its screen tells a failure itself. */
const getAccountExecutive = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // With no current account nothing is dispatched, so the loading flag stays as it was.
  const accountId = getState().account.currentAccount?.id
  if (accountId === undefined) return
  await dispatch(
    load<AccountExecutive>({
      type: actions.GET_ACCOUNT_EXECUTIVE,
      job: () => AccountsService.getAccountExecutive(accountId),
      toPayload: (accountExecutive) => ({ accountExecutive }),
      isQuiet: true,
    }),
  )
}

/**
 * There is no `toFailure` here, since the reducer takes this failure as plain text and not as an
 * object with `error`.
 */
const getTechnicalStatus = (accountId: number) =>
  load<TechnicalStatus>({
    type: actions.GET_TECHNICAL_STATUS,
    target: 'technicalStatus',
    job: () => AccountsService.getTechnicalStatusInformation(accountId),
    fallback: 'TechnicalStatus:getAccountsTechnicalStatus',
    isQuiet: true,
  })

export const dataActions = {
  getCurrentBalance,
  getBalance,
  getPeriods,
  getAccountAlerts,
  getAccountDebts,
  getDebtSubconcepts,
  getAccountExecutive,
  getTechnicalStatus,
}
