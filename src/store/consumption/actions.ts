import { UtilityConfiguration } from '@app/config'
import { getMockedData, SmartCustomer, updateMockedConsumptionTarget } from '@app/demo'
import { t } from '@app/i18n'
import { consumptionService, type ProjectionVersion } from '@app/services/consumptionService'
import {
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  type PeriodConsumption,
  type SmartHistoryPeriod,
  type YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'
import { Polling } from '@app/services/polling'

import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { actions } from './types'

export { actions } from './types'

type Job = Parameters<typeof Polling.handle>[0]

type Load<Answer> = {
  name:
    | 'GET_ACCOUNT_PERIOD_CONSUMPTION_HISTORY'
    | 'GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY'
    | 'GET_CONSUMPTION_PROJECTION'
    | 'GET_HISTORY'
    | 'GET_LAST_PERIODS'
    | 'GET_METER_INFO'
    | 'GET_STATISTICS'
    | 'GET_SMART_CONSUMPTION_HISTORY'
    | 'GET_SMART_PERIOD_DETAIL'
  target: string
  /** Requests of one target whose answers don't replace each other. */
  part?: number | string
  request: (accountId: number) => Job
  /** What the demo account shows instead. */
  demo?: (accountId: number) => { data: Answer; error?: undefined } | null
  toPayload?: (answer: Answer) => unknown
  fallback?: string
}

const currentAccountId = (state: RootState) => state.account.currentAccount?.id

/**
 * Loads one thing about an account. Figures of an account that the customer has left meanwhile, or that a newer
 * request has asked for again, are not kept: they would stand under the wrong address.
 */
const load =
  <Answer>(
    { name, target, part = '', request, demo, toPayload, fallback }: Load<Answer>,
    accountId?: number,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const current = currentAccountId(getState())
    const id = accountId ?? current
    if (id === undefined) return
    const isNewest = beginRequest(`consumption/${target}${part}`)
    // Another account's figures would stay on the screen if this load failed.
    if (getState().consumption.accountId !== id) dispatch({ type: actions.CHANGE_ACCOUNT, payload: id })
    dispatch({ type: actions[name], target })
    const answer = demo?.(id) ?? (await Polling.handle<Answer>(request(id)))
    if (!isNewest()) return
    if (currentAccountId(getState()) !== current) {
      // Whoever shows this target waits no longer, and asks for the new account.
      dispatch({ type: actions[`${name}_FAILURE`], target, payload: null })
      return
    }

    if (answer.error) {
      const message = getErrorMessage(answer.error, fallback ?? t('Graphics:errorMessage'))
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions[`${name}_FAILURE`], target, payload: message })
      return
    }
    const payload = toPayload ? toPayload(answer.data) : answer.data
    dispatch({ type: actions[`${name}_SUCCESS`], target, payload })
  }

const getLastPeriods = (accountId: number) =>
  load<{ periods: PeriodConsumption[] }>(
    {
      name: 'GET_LAST_PERIODS',
      target: 'lastPeriods',
      request: consumptionService.getLastPeriods,
      demo: (id) => getMockedData(id, true, SmartCustomer.ACCOUNT_CONSUMPTION_INFO),
      toPayload: ({ periods }) => periods,
    },
    accountId,
  )

const getHistory = (accountId: number, granularity: Granularity, startDate: string, endDate: string) =>
  load(
    {
      name: 'GET_HISTORY',
      target: 'history',
      request: (id) => consumptionService.getHistory(id, granularity, startDate, endDate),
      demo: (id) => getMockedData(id, true, SmartCustomer.PERIOD_CONSUMPTION_HISTORY),
    },
    accountId,
  )

const getAccountPeriodConsumptionHistory = (accountId: number, startDate: string, endDate: string) =>
  load(
    {
      name: 'GET_ACCOUNT_PERIOD_CONSUMPTION_HISTORY',
      target: 'accountPeriodHistory',
      request: (id) =>
        consumptionService.getHistory(id, HISTORY_GRAPHIC_GRANULARITY.HOUR, startDate, endDate),
      demo: (id) => getMockedData(id, true, SmartCustomer.PERIOD_CONSUMPTION_HISTORY),
    },
    accountId,
  )

const getAccountYearlyConsumptionHistory = (
  accountId: number,
  granularity: Granularity,
  year: number | string,
) =>
  load<YearlyConsumptionHistory>(
    {
      name: 'GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY',
      target: 'accountHistory',
      part: year,
      request: (id) => consumptionService.getHistoryByYear(id, granularity, year),
      demo: (id) => getMockedData(id, true, SmartCustomer.YEARLY_CONSUMPTION_HISTORY),
      toPayload: (data) => ({ data, year }),
      fallback: 'Se produjo un error.',
    },
    accountId,
  )

const getStatistics = (accountId: number) =>
  load<object>(
    {
      name: 'GET_STATISTICS',
      target: 'statistics',
      request: consumptionService.getStatistics,
      demo: (id) => getMockedData(id, true, SmartCustomer.ACCOUNT_STATISTICS),
    },
    accountId,
  )

const getSmartStatistics = () =>
  load({ name: 'GET_STATISTICS', target: 'statistics', request: consumptionService.getSmartStatistics })

/** Answers are merged by period, so one doesn't make another outdated. */
const getSmartConsumptionHistory = (
  granularity: Granularity,
  quantity?: number | null,
  periods?: readonly string[] | null,
  projected?: boolean,
) =>
  load<SmartHistoryPeriod[]>({
    name: 'GET_SMART_CONSUMPTION_HISTORY',
    target: 'smartConsumptionHistory',
    part: JSON.stringify([granularity, quantity, periods, projected]),
    request: (id) =>
      consumptionService.getSmartConsumptionInfo(id, granularity, quantity, periods, projected),
  })

const getSmartPeriodDetail = () =>
  load<SmartHistoryPeriod[]>({
    name: 'GET_SMART_PERIOD_DETAIL',
    target: 'smartPeriodDetail',
    request: (id) =>
      consumptionService.getSmartConsumptionInfo(id, HISTORY_GRAPHIC_GRANULARITY.HOUR, 3, null, true),
  })

const isFirstGeneration = () => UtilityConfiguration.consumptionProjection.version === 'V1'

const getConsumptionProjection = (
  accountId: number,
  lastReading: number,
  lastReadingAt: string,
  currentReading: number,
  version: ProjectionVersion = isFirstGeneration() ? 'v1' : 'v2',
) =>
  load(
    {
      name: 'GET_CONSUMPTION_PROJECTION',
      target: 'consumptionProjection',
      request: (id) =>
        consumptionService.getConsumptionProjection(id, lastReading, lastReadingAt, currentReading, version),
    },
    accountId,
  )

const getMeterInfo = (account: { id: number; meter_number?: string | null; client_number: string }) =>
  load(
    {
      name: 'GET_METER_INFO',
      target: 'meterInfo',
      request: (id) =>
        isFirstGeneration()
          ? consumptionService.getMeterInfo(id, account.meter_number ?? '')
          : consumptionService.getAccountLastReadByClientNumber(account.client_number),
    },
    account.id,
  )

const getAccountConsumptionProjectionHistory =
  (accountId: number, date: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'consumptionProjectionHistory'
    const current = currentAccountId(getState())
    const isNewest = beginRequest(`consumption/${target}`)
    if (getState().consumption.accountId !== accountId)
      dispatch({ type: actions.CHANGE_ACCOUNT, payload: accountId })
    dispatch({ type: actions.GET_CONSUMPTION_PROJECTION_HISTORY, target })
    const answer = await consumptionService.getAccountConsumptionProjectionHistory(accountId, date)
    if (!isNewest()) return
    if (currentAccountId(getState()) !== current) {
      dispatch({ type: actions.GET_CONSUMPTION_PROJECTION_HISTORY_FAILURE, target, payload: null })
      return
    }

    if (answer.ok) {
      dispatch({
        type: actions.GET_CONSUMPTION_PROJECTION_HISTORY_SUCCESS,
        target,
        payload: answer.data ?? [],
      })
      return
    }
    const message = getErrorMessage(answer.data, t('Graphics:errorMessage'))
    dispatch(snackbar.displayError(message))
    dispatch({ type: actions.GET_CONSUMPTION_PROJECTION_HISTORY_FAILURE, target, payload: message })
  }

const deleteConsumptionTarget =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.DELETE_CONSUMPTION_TARGET })
    const answer = await Polling.handle(consumptionService.deleteConsumptionTarget(accountId))
    if (answer.error) {
      dispatch({ type: actions.DELETE_CONSUMPTION_TARGET_FAILURE })
      dispatch(
        snackbar.displayError(
          getErrorMessage(answer.error, t('ConsumptionIndicators:deleteConsumptionTargetFailure')),
        ),
      )
      return
    }
    dispatch({ type: actions.DELETE_CONSUMPTION_TARGET_SUCCESS })
    void dispatch(getLastPeriods(accountId))
    dispatch(snackbar.display(t('ConsumptionIndicators:deleteConsumptionTargetSuccess')))
  }

/** A failure is shown by the screen that sets the target. */
const updateConsumptionTarget =
  (accountId: number, targetConsumption: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.UPDATE_CONSUMPTION_TARGET })
    const isSaved =
      updateMockedConsumptionTarget(accountId, targetConsumption) ||
      !(await Polling.handle(consumptionService.updateConsumptionTarget(accountId, targetConsumption))).error
    if (!isSaved) {
      dispatch({ type: actions.UPDATE_CONSUMPTION_TARGET_FAILURE })
      return
    }
    dispatch({ type: actions.UPDATE_CONSUMPTION_TARGET_SUCCESS })
    void dispatch(getLastPeriods(accountId))
  }

export const actionCreators = {
  getLastPeriods,
  getHistory,
  getAccountPeriodConsumptionHistory,
  getAccountYearlyConsumptionHistory,
  getStatistics,
  getSmartStatistics,
  getSmartConsumptionHistory,
  getSmartPeriodDetail,
  getConsumptionProjection,
  getMeterInfo,
  getAccountConsumptionProjectionHistory,
  updateConsumptionTarget,
  deleteConsumptionTarget,
  cleanConsumptionProjectionContext: () => ({ type: actions.CLEAN_CONSUMPTION_PROJECTION_CONTEXT }),
  cleanConsumptionProjectionHistory: () => ({ type: actions.CLEAN_CONSUMPTION_PROJECTION_HISTORY }),
}
