/** The events of the unified sign-up: what was asked for, and how it ended. */
import type { AuthFlowIds } from '@app/components/auth/useFlowIds'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  mixpanelDynamicData,
} from '@app/services/analytics'
import type { TrackCallback } from '@app/store/auth/request'

const VERSION = '1.0'

/**
 * The union of the values in analyticsEvents, not of its keys.
 */
type EventName = (typeof analyticsEvents)[keyof typeof analyticsEvents]
type Data = Record<string, string | number | boolean | null | undefined>

export function signUpTracker({ flowId, flowUserId, userId }: AuthFlowIds) {
  // A function rather than a constant, so that the flow's data is generated anew for each event.
  const flow = () => generateDataForOrvelEvent(flowId, userId, flowUserId)

  // Without data, orvel gets the flow's data alone and mixpanel gets undefined. With data, orvel
  // gets it nested under a data key and merged with the flow's, while mixpanel takes it flat.
  const track = (event: EventName, data?: Data) =>
    eventMultitracking(event, { mixpanel: data, orvel: data ? mergeObjects({ data }, flow()) : flow() })

  return {
    track,
    // Unlike track, this sends mixpanelDynamicData() to mixpanel, and takes nothing from the
    // caller.
    finished: () =>
      eventMultitracking(analyticsEvents.FLUJO_REGISTRACION_FINALIZADO, {
        mixpanel: mixpanelDynamicData(),
        orvel: flow(),
      }),
    /** For a request, which tells its outcome. */
    completion:
      (event: EventName): TrackCallback =>
      (success, { message, meta } = {}) =>
        eventMultitracking(event, {
          mixpanel: { message, meta, Success: success, Version: VERSION },
          orvel: mergeObjects({ data: { message, meta, success, version: VERSION } }, flow()),
        }),
  }
}
