import type { Properties } from '@platform/productAnalytics'

import { buildKeys } from '@app/config/buildKeys'

import { api, type ApiResponse, orvelApi } from '../api'

/** A metric of the backend's own analytics. */
export type InHouseAnalyticsEvent = {
  metric_name: string
  value: number
  dimensions: { event_category: string; event_label?: string }
}

/** Posts one event to the events service, where the build names one. Its key travels in the address, as the service asks. */
export const sendOrvelAnalytics = async (event: Properties): Promise<ApiResponse | undefined> => {
  if (!buildKeys.ORVEL_API_BASE_URL) return undefined
  const query = new URLSearchParams({ api_key: buildKeys.ORVEL_API_KEY ?? '' })
  return orvelApi.post(`v1/events/interactions?${query.toString()}`, event)
}

export const sendInHouseAnalytics = (_category: unknown, event: Properties): Promise<ApiResponse> =>
  api.post('api/v1/analytics/event', event)
