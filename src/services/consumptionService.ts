/** What smart meters and service points report: one function per endpoint. */
import { api } from './api'
import type { ConsumptionProjectionRecord, Granularity } from './consumptionTypes'
import type { AsyncJobTicket } from './polling'

export type ProjectionVersion = 'v1' | 'v2'

/**
 * Builds the path without a leading slash, unlike the paths written out further down. For 'v1',
 * account 7 and 'history' it gives api/v1/accounts/7/smart_meters/history. The version also
 * decides which generation of the endpoint answers.
 */
const smartMeter = (version: ProjectionVersion, accountId: number, path: string) =>
  `api/${version}/accounts/${accountId}/smart_meters/${path}`

export const consumptionService = {
  // Uses the same path as the update below; only the HTTP method tells removing the target from
  // setting it. The answer is a ticket, so the outcome is known only once the job behind it has
  // been polled.
  deleteConsumptionTarget: (accountId: number) =>
    api.delete<AsyncJobTicket>(smartMeter('v1', accountId, 'target_consumption')),
  updateConsumptionTarget: (accountId: number, target_consumption: number) =>
    api.put<AsyncJobTicket>(smartMeter('v1', accountId, 'target_consumption'), { target_consumption }),

  // Shares its endpoint with getHistoryByYear: this one bounds the history by two dates, in the
  // format of FORMAT_DATE, the other by a year.
  getHistory: (accountId: number, granularity: Granularity, start_date: string, end_date: string) =>
    api.get<AsyncJobTicket>(smartMeter('v1', accountId, 'history'), { granularity, start_date, end_date }),
  getHistoryByYear: (accountId: number, granularity: Granularity, year: number | string) =>
    api.get<AsyncJobTicket>(smartMeter('v1', accountId, 'history'), { year, granularity }),
  getLastPeriods: (accountId: number) => api.get<AsyncJobTicket>(smartMeter('v1', accountId, 'last_periods')),
  getStatistics: (accountId: number) => api.get<AsyncJobTicket>(smartMeter('v1', accountId, 'statistics')),

  // The v2 counterpart of getHistory. It takes no dates: the range is narrowed by a quantity or by
  // a list of periods, both optional, and `projected` is passed on as given.
  getSmartConsumptionInfo: (
    accountId: number,
    granularity: Granularity,
    quantity?: number | null,
    periods?: readonly string[] | null,
    projected?: boolean,
  ) =>
    api.get<AsyncJobTicket>(smartMeter('v2', accountId, 'history'), {
      granularity,
      periods,
      projected,
      quantity,
    }),
  getSmartStatistics: (accountId: number) =>
    api.get<AsyncJobTicket>(smartMeter('v2', accountId, 'statistics')),

  // The backend serves the two projection paths in exactly these spellings.
  getConsumptionProjection: (
    accountId: number,
    last_reading: number,
    last_reading_at: string,
    current_reading: number,
    version: ProjectionVersion,
  ) =>
    api.post<AsyncJobTicket>(`/api/${version}/accounts/${accountId}/service_points/proyected_consumptions`, {
      records_to_read: [{ last_reading, last_reading_at, current_reading }],
    }),
  // The only call here that answers with the records themselves instead of a job ticket, so its
  // result must not go through polling.
  getAccountConsumptionProjectionHistory: (accountId: number, date: string) =>
    api.get<ConsumptionProjectionRecord[]>(
      `/api/v2/accounts/${accountId}/service_points/projected_consumptions`,
      { date },
    ),

  // The meter number is written into the address by hand, so it has to be encoded here: "12/3 A"
  // becomes 12%2F3%20A. Without that, a character such as & would cut the value short.
  getMeterInfo: (accountId: number, meterNumber: string) =>
    api.get<AsyncJobTicket>(
      `/api/v1/accounts/${accountId}/service_point?meter_number=${encodeURIComponent(meterNumber)}`,
    ),
  // Finds the reading by client number alone, for callers that have no account id.
  getAccountLastReadByClientNumber: (client_number: string) =>
    api.get<AsyncJobTicket>('/api/v2/accounts/last_reading', { client_number }),
}
