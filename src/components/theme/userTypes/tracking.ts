import { analyticsEvents, eventMultitracking, generateDataForOrvelEvent } from '@app/services/analytics'

/** Handed to the session's start, which knows when there is one. */
export const trackSessionStarted = (flowId?: string, flowUserId?: string | null, userId?: number): void => {
  eventMultitracking(analyticsEvents.SESION_COMENZADA, {
    orvel: generateDataForOrvelEvent(flowId, userId, flowUserId),
  })
}
