/*
 * Keeps the consumption figures of one account, with a loading flag and an error beside the
 * results. The listed requests get their handling from `primaryActionHandlers`, and the overrides
 * replace it where a result has to be merged with what is held or a field emptied early. A change
 * of account starts again from the initial state, so no figures of the previous account stay
 * behind.
 */
import type { SmartHistoryPeriod, YearlyConsumptionHistory } from '@app/services/consumptionTypes'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type ConsumptionState } from './types'

/**
 * The order matters: the fields written out last overwrite those that `requestState` supplies
 * under the same names. The target is built apart because its error is a boolean, not a message.
 */
export const initialState: ConsumptionState = {
  ...requestState({
    statistics: null,
    lastPeriods: null,
    history: null,
    accountHistory: {},
    accountPeriodHistory: {},
    meterInfo: {},
    consumptionProjection: {},
    consumptionProjectionHistory: [],
    smartConsumptionHistory: [],
    smartPeriodDetail: [],
    deleteConsumptionTarget: null,
  }),
  ...requestState<{ consumptionTarget: unknown }, boolean>({ consumptionTarget: null }),
  // Their screens wait from the first drawing on.
  statisticsLoading: true,
  lastPeriodsLoading: true,
  statisticsError: '',
  lastPeriodsError: '',
  historyError: '',
}

/** Later records of a period take the place of earlier ones. */
function mergeByPeriod(held: SmartHistoryPeriod[], loaded: SmartHistoryPeriod[]): SmartHistoryPeriod[] {
  // A `Map` keeps a key where it was first inserted, so a newer record takes the position of the
  // one it replaces, and unknown periods go to the end. With 202601 and 202602 held, loading
  // 202602 and 202603 gives 202601, the new 202602 and 202603. Nothing is sorted here.
  const byPeriod = new Map(held.map((record) => [record.period, record]))
  for (const record of loaded) byPeriod.set(record.period, record)
  return [...byPeriod.values()]
}

type State = ConsumptionState

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<State>({
    primaryActions: [
      actions.GET_STATISTICS,
      actions.GET_LAST_PERIODS,
      actions.GET_HISTORY,
      actions.GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY,
      actions.GET_ACCOUNT_PERIOD_CONSUMPTION_HISTORY,
      actions.GET_METER_INFO,
      actions.GET_CONSUMPTION_PROJECTION,
      actions.GET_CONSUMPTION_PROJECTION_HISTORY,
      actions.GET_SMART_CONSUMPTION_HISTORY,
      actions.GET_SMART_PERIOD_DETAIL,
      actions.UPDATE_CONSUMPTION_TARGET,
      actions.DELETE_CONSUMPTION_TARGET,
    ],
    override: {
      // Empties the list as soon as the request starts, so the previous periods are not shown
      // while new ones load.
      [actions.GET_LAST_PERIODS]: (state) => ({
        ...state,
        lastPeriods: null,
        lastPeriodsLoading: true,
        lastPeriodsError: null,
      }),
      // Adds one year to those held, or replaces it if it was loaded before. Without a payload the
      // spread adds nothing and just the flags change.
      [actions.GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY_SUCCESS]: (
        state,
        { payload }: SliceAction<{ data: YearlyConsumptionHistory; year: number | string }>,
      ) => ({
        ...state,
        accountHistory: { ...state.accountHistory, ...(payload && { [payload.year]: payload.data }) },
        accountHistoryLoading: false,
        accountHistoryError: null,
      }),
      // The default covers a missing payload, which leaves the held records as they are.
      [actions.GET_SMART_CONSUMPTION_HISTORY_SUCCESS]: (
        state,
        { payload = [] }: SliceAction<SmartHistoryPeriod[]>,
      ) => ({
        ...state,
        smartConsumptionHistory: mergeByPeriod(state.smartConsumptionHistory, payload),
        smartConsumptionHistoryLoading: false,
        smartConsumptionHistoryError: null,
      }),
      // The old state is ignored altogether, so the loading flags also go back to their first
      // values, `true` for statistics and last periods.
      [actions.CHANGE_ACCOUNT]: (_, { payload }: SliceAction<number>) => ({
        ...initialState,
        accountId: payload,
      }),
      [actions.CLEAN_CONSUMPTION_PROJECTION_CONTEXT]: (state) => ({
        ...state,
        meterInfo: {},
        meterInfoLoading: false,
        meterInfoError: null,
        consumptionProjection: {},
        consumptionProjectionLoading: false,
        consumptionProjectionError: null,
      }),
      // Unlike the action above, this one empties the data alone and leaves the loading flag and
      // the error untouched.
      [actions.CLEAN_CONSUMPTION_PROJECTION_HISTORY]: (state) => ({
        ...state,
        consumptionProjectionHistory: [],
      }),
    },
  }),
)
