/*
 * Names the actions of the consumption slice and describes its state. `createActions` takes the
 * requests in one list and the plain actions in another; for requests the reducer also uses types
 * ending in `_SUCCESS`. The state joins two groups of request fields, since the consumption target
 * keeps a boolean as its error.
 */
import type {
  ConsumptionProjection,
  ConsumptionProjectionRecord,
  MeterInfo,
  PeriodConsumption,
  SmartHistoryPeriod,
  YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@CONSUMPTION',
  [
    'DELETE_CONSUMPTION_TARGET',
    'GET_ACCOUNT_PERIOD_CONSUMPTION_HISTORY',
    'GET_ACCOUNT_YEARLY_CONSUMPTION_HISTORY',
    'GET_CONSUMPTION_PROJECTION',
    'GET_CONSUMPTION_PROJECTION_HISTORY',
    'GET_HISTORY',
    'GET_LAST_PERIODS',
    'GET_METER_INFO',
    'GET_STATISTICS',
    'GET_SMART_CONSUMPTION_HISTORY',
    'GET_SMART_PERIOD_DETAIL',
    'UPDATE_CONSUMPTION_TARGET',
  ],
  ['CHANGE_ACCOUNT', 'CLEAN_CONSUMPTION_PROJECTION_HISTORY', 'CLEAN_CONSUMPTION_PROJECTION_CONTEXT'],
)

type Loaded = RequestState<{
  statistics: object | null
  /** The newest first; the first one has not begun. */
  lastPeriods: PeriodConsumption[] | null
  history: PeriodConsumption | null
  /**
   * Keyed by year. A year that was not loaded reads as `undefined`, so check before use.
   */
  accountHistory: Record<string, YearlyConsumptionHistory | undefined>
  accountPeriodHistory: PeriodConsumption
  meterInfo: MeterInfo
  consumptionProjection: ConsumptionProjection
  /** The last entry is the current projection. */
  consumptionProjectionHistory: ConsumptionProjectionRecord[]
  /**
   * Holds at most one record for a period, as the reducer merges by `period`.
   */
  smartConsumptionHistory: SmartHistoryPeriod[]
  smartPeriodDetail: SmartHistoryPeriod[]
  deleteConsumptionTarget: unknown
}>

export type ConsumptionState = Loaded &
  RequestState<{ consumptionTarget: unknown }, boolean> & {
    /** Whose figures these are. */
    accountId?: number
  }
