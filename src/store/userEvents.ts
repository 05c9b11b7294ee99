import {
  type analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'

import type { AppThunk } from './types'

type Event = (typeof analyticsEvents)[keyof typeof analyticsEvents]
type Properties = Record<string, unknown>

/**
 * Tells what the signed-in user does: `data` to the events service, `properties` to the product analytics.
 * A vendor for whom nothing is given hears nothing.
 */
export const trackUserEvent =
  (event: Event, { data, properties }: { data?: Properties; properties?: Properties }): AppThunk =>
  (_dispatch, getState) => {
    const { currentUser, flowId, flowUserId } = getState().auth
    const session = () => generateDataForOrvelEvent(flowId, currentUser?.id, flowUserId)
    eventMultitracking(event, {
      ...(properties && { [MIXPANEL]: properties }),
      ...(data && { [ORVEL]: mergeObjects({ data }, session()) }),
    })
  }
