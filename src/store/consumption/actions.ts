/*
 * Loads an account's consumption, statistics, projections and meter data, and sets or deletes its
 * consumption target. The loads go through loadFigures, which settles the account, drops figures
 * of another one and lets demo data stand in for a request. resultOf turns a polled service call
 * into the kind of question loadFigures asks. The two changes to the target use submit directly
 * and name the last periods as what to load again.
 */
import { UtilityConfiguration } from '@app/config'
import { getMockedData, SmartCustomer, updateMockedConsumptionTarget } from '@app/demo'
import { consumptionService, type ProjectionVersion } from '@app/services/consumptionService'
import {
  type ConsumptionProjection,
  type ConsumptionProjectionRecord,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  type MeterInfo,
  type PeriodConsumption,
  type SmartHistoryPeriod,
  type YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'
import { Polling } from '@app/services/polling'

import { selectShownAccount } from '../account/selectors'
import { type Answer, asList, load, submit } from '../requests'
import type { AppThunk, RootState } from '../types'
import { actions } from './types'

export { actions } from './types'

/**
 * Undefined while no account is shown. It serves both as the default account of a load and as the
 * load's about option.
 */
const currentAccountId = (state: RootState) => selectShownAccount(state)?.id

/**
 * The options of load, except that ask receives an account id instead of the state. job is left
 * out, so a polled call has to be wrapped in resultOf.
 */
type Figures<Data> = Omit<Parameters<typeof load<Data>>[0], 'ask' | 'job'> & {
  ask: (accountId: number) => Promise<Answer<Data>>
  /** What the demo account shows instead. */
  demo?: (accountId: number) => { data: Data } | null
}

/**
 * The service is called only once the id arrives, so wrapping a call sends nothing by itself. Data
 * is what the caller declares; the answer isn't checked against it here.
 */
const resultOf =
  <Data>(job: (accountId: number) => Parameters<typeof Polling.handle>[0]) =>
  (accountId: number): Promise<Answer<Data>> =>
    Polling.handle<Data>(job(accountId))

/** Loads something about an account, the current one if none is named; what is held of another one goes. */
const loadFigures =
  <Data>({ ask, demo, ...request }: Figures<Data>, accountId?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // An account named by the caller wins over the one shown. Only a missing id falls back, so an
    // id of 0 would be used as it is.
    const id = accountId ?? currentAccountId(getState())
    // Without an account nothing is dispatched and the promise resolves, so a caller can't take
    // its end as a sign that figures were loaded.
    if (id === undefined) return
    // Another account's figures would stay on the screen if this load failed.
    if (getState().consumption.accountId !== id) dispatch({ type: actions.CHANGE_ACCOUNT, payload: id })
    // The defaults stand before the spread so that a request can bring its own, as the yearly
    // history does with its fallback. ask comes last, tied to the id settled above, so a change of
    // account in between can't redirect the request.
    await dispatch(
      load<Data>({
        fallback: 'Graphics:errorMessage',
        about: currentAccountId,
        ...request,
        // Demo data ends the matter without a request. A load without demo, or one whose demo
        // gives null for this account, goes on to the service.
        ask: async () => demo?.(id) ?? ask(id),
      }),
    )
  }

const getLastPeriods = (accountId: number) =>
  loadFigures<{ periods?: PeriodConsumption[] } | null>(
    {
      type: actions.GET_LAST_PERIODS,
      target: 'lastPeriods',
      ask: resultOf((id) => consumptionService.getLastPeriods(id)),
      demo: (id) => getMockedData(id, true, SmartCustomer.ACCOUNT_CONSUMPTION_INFO),
      // The state takes the bare list of periods, and an answer of null is passed on to asList as
      // undefined.
      toPayload: (answer) => asList(answer?.periods),
    },
    accountId,
  )

const getHistory = (accountId: number, granularity: Granularity, startDate: string, endDate: string) =>
  loadFigures<PeriodConsumption>(
    {
      type: actions.GET_HISTORY,
      target: 'history',
      ask: resultOf((id) => consumptionService.getHistory(id, granularity, startDate, endDate)),
      demo: (id) => getMockedData(id, true, SmartCustomer.PERIOD_CONSUMPTION_HISTORY),
    },
    accountId,
  )

/**
 * The same service call as getHistory, fixed to hours and kept under a target of its own, so the
 * two don't overwrite each other.
 */
const getAccountPeriodConsumptionHistory = (accountId: number, startDate: string, endDate: string) =>
  loadFigures<PeriodConsumption>(
    {
      type: actions.GET_ACCOUNT_PERIOD_CONSUMPTION_HISTORY,
      target: 'accountPeriodHistory',
      ask: resultOf((id) =>
        consumptionService.getHistory(id, HISTORY_GRAPHIC_GRANULARITY.HOUR, startDate, endDate),
      ),
      demo: (id) => getMockedData(id, true, SmartCustomer.PERIOD_CONSUMPTION_HISTORY),
    },
    accountId,
  )

/**
 * The year is the part of the request, which keeps the loads of different years apart under one
 * target.
 */
const getAccountYearlyConsumptionHistory = (
  accountId: number,
  granularity: Granularity,
  year: number | string,
) =>
  loadFigures<YearlyConsumptionHistory>(
    {
      type: actions.GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY,
      target: 'accountHistory',
      part: year,
      ask: resultOf((id) => consumptionService.getHistoryByYear(id, granularity, year)),
      demo: (id) => getMockedData(id, true, SmartCustomer.YEARLY_CONSUMPTION_HISTORY),
      // The year goes with the data so that the payload itself says where it belongs: a load for
      // 2023 gives { data, year: 2023 }.
      toPayload: (data) => ({ data, year }),
      fallback: 'ConsumptionHistory:yearFailure',
    },
    accountId,
  )

const getStatistics = (accountId: number) =>
  loadFigures<object>(
    {
      type: actions.GET_STATISTICS,
      target: 'statistics',
      ask: resultOf((id) => consumptionService.getStatistics(id)),
      demo: (id) => getMockedData(id, true, SmartCustomer.ACCOUNT_STATISTICS),
    },
    accountId,
  )

/**
 * Works on the shown account and has no demo data. It shares type and target with getStatistics,
 * so whichever answers fills the same place in the state.
 */
const getSmartStatistics = () =>
  loadFigures<object>({
    type: actions.GET_STATISTICS,
    target: 'statistics',
    ask: resultOf((id) => consumptionService.getSmartStatistics(id)),
  })

/** Answers are merged by period, so one doesn't make another outdated. */
const getSmartConsumptionHistory = (
  granularity: Granularity,
  quantity?: number | null,
  periods?: readonly string[] | null,
  projected?: boolean,
) =>
  loadFigures<SmartHistoryPeriod[]>({
    type: actions.GET_SMART_CONSUMPTION_HISTORY,
    target: 'smartConsumptionHistory',
    part: JSON.stringify([granularity, quantity, periods, projected]),
    ask: resultOf((id) =>
      consumptionService.getSmartConsumptionInfo(id, granularity, quantity, periods, projected),
    ),
    toPayload: asList,
  })

/**
 * Asks the same service as getSmartConsumptionHistory, but with fixed arguments and a target of
 * its own, so the detail doesn't mix with the merged history.
 */
const getSmartPeriodDetail = () =>
  loadFigures<SmartHistoryPeriod[]>({
    type: actions.GET_SMART_PERIOD_DETAIL,
    target: 'smartPeriodDetail',
    ask: resultOf((id) =>
      consumptionService.getSmartConsumptionInfo(id, HISTORY_GRAPHIC_GRANULARITY.HOUR, 3, null, true),
    ),
    toPayload: asList,
  })

/**
 * Any version but 'V1' counts as the later generation. It decides both the default projection
 * version and the way a meter is looked up.
 */
const isFirstGeneration = () => UtilityConfiguration.consumptionProjection.version === 'V1'

/**
 * The default is worked out at each call that leaves the version out: a configured 'V1' gives
 * 'v1', anything else 'v2'. A version passed in overrides the configuration.
 */
const getConsumptionProjection = (
  accountId: number,
  lastReading: number,
  lastReadingAt: string,
  currentReading: number,
  version: ProjectionVersion = isFirstGeneration() ? 'v1' : 'v2',
) =>
  loadFigures<ConsumptionProjection>(
    {
      type: actions.GET_CONSUMPTION_PROJECTION,
      target: 'consumptionProjection',
      ask: resultOf((id) =>
        consumptionService.getConsumptionProjection(id, lastReading, lastReadingAt, currentReading, version),
      ),
    },
    accountId,
  )

/**
 * The generations identify a meter differently, the first by account id and meter number, the
 * later one by client number alone. That is why the account comes in whole; its id still decides
 * whose figures the state holds.
 */
const getMeterInfo = (account: { id: number; meter_number?: string | null; client_number: string }) =>
  loadFigures<MeterInfo>(
    {
      type: actions.GET_METER_INFO,
      target: 'meterInfo',
      ask: resultOf((id) =>
        isFirstGeneration()
          ? consumptionService.getMeterInfo(id, account.meter_number ?? '')
          : consumptionService.getAccountLastReadByClientNumber(account.client_number),
      ),
    },
    account.id,
  )

const getAccountConsumptionProjectionHistory = (accountId: number, date: string) =>
  loadFigures<ConsumptionProjectionRecord[] | null>(
    {
      type: actions.GET_CONSUMPTION_PROJECTION_HISTORY,
      target: 'consumptionProjectionHistory',
      // Not wrapped in resultOf, because this service call already gives the data or error that
      // load expects, with no job to poll.
      ask: (id) => consumptionService.getAccountConsumptionProjectionHistory(id, date),
      toPayload: asList,
      fallback: 'DefaultMessages:getAccountConsumptionProjection',
    },
    accountId,
  )

/**
 * Goes past loadFigures, so the account must be named; the shown one is never used instead.
 * Deleting a target twice ends the same way as once, which fits its being marked repeatable.
 */
const deleteConsumptionTarget = (accountId: number) =>
  submit({
    type: actions.DELETE_CONSUMPTION_TARGET,
    target: 'deleteConsumptionTarget',
    job: () => consumptionService.deleteConsumptionTarget(accountId),
    findDone: 'repeatable',
    fallback: 'ConsumptionIndicators:deleteConsumptionTargetFailure',
    done: 'ConsumptionIndicators:deleteConsumptionTargetSuccess',
    // The periods are loaded for the account whose target was deleted, even if another one is on
    // screen by then; loadFigures would then switch the held figures to it.
    reload: () => getLastPeriods(accountId),
  })

/** A failure is shown by the screen that sets the target. */
const updateConsumptionTarget = (accountId: number, targetConsumption: number) =>
  submit({
    type: actions.UPDATE_CONSUMPTION_TARGET,
    target: 'consumptionTarget',
    // A truthy result means that the demo data took the new target. The empty answer carries no
    // error and so passes for a success, and the backend is never asked.
    send: async () =>
      updateMockedConsumptionTarget(accountId, targetConsumption)
        ? {}
        : Polling.handle(consumptionService.updateConsumptionTarget(accountId, targetConsumption)),
    findDone: 'repeatable',
    // The failure's payload is a bare true, so the state learns that it failed but not why.
    toFailure: () => true,
    isQuiet: true,
    // Follows a demo update too, where getLastPeriods can answer from the demo data.
    reload: () => getLastPeriods(accountId),
  })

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
