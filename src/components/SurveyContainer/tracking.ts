/*
 * Builds the data of the survey's analytics events, keyed by destination, and hands it to
 * `eventMultitracking`. The start, the rating and the comment go to two destinations through
 * `withFlow`; a cancellation goes to Mixpanel alone, without any flow ids.
 */
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'

export type Flow = { flowId?: string; flowUserId?: string | null; userId?: number }

/**
 * The flow and user ids go into the second entry only. In the first, the dynamic data is spread
 * last, so it wins over an event field of the same name.
 */
const withFlow = ({ flowId, flowUserId, userId }: Flow, data: Record<string, unknown> = {}) => ({
  [MIXPANEL]: { ...data, ...mixpanelDynamicData() },
  [ORVEL]: mergeObjects({ data }, generateDataForOrvelEvent(flowId, userId, flowUserId)),
})

export const trackSurveyFlowStarted = (flow: Flow) =>
  eventMultitracking(analyticsEvents.NPS_FLUJO_INICIADO, withFlow(flow))

export const trackSurveyFlowRankingFinished = (ranking: number, scale: number | undefined, flow: Flow) =>
  eventMultitracking(analyticsEvents.NPS_FLUJO_RANKING_FINALIZADO, withFlow(flow, { ranking, scale }))

export const trackSurveyFlowCommentsExtraFinished = (
  ranking: number,
  scale: number | undefined,
  comment: string,
  flow: Flow,
) =>
  eventMultitracking(
    analyticsEvents.NPS_FLUJO_COMENTARIOS_EXTRA_FINALIZADO,
    withFlow(flow, { ranking, scale, comment }),
  )

export const trackSurveyFlowCancelled = (type = 'button') =>
  eventMultitracking(analyticsEvents.NPS_FLUJO_CANCELADO, { [MIXPANEL]: { type, ...mixpanelDynamicData() } })
