/*
 * Reports the maintenance view with a single reason: the health check if that failed, even when
 * the configuration did too, and the configuration otherwise. Call it only after a failure, since
 * it doesn't check for one.
 */
import {
  analyticsEvents,
  CONFIGURATION,
  eventMultitracking,
  FAILURE_REASON,
  HEALTH_CHECK,
  MIXPANEL,
  mixpanelDynamicData,
} from '@app/services/analytics'

type Failures = { configFailed?: boolean; notHealthy: boolean }

/** Tells why customers see the maintenance view. */
export const trackMaintenanceSectionViewEvent = ({ notHealthy }: Failures) =>
  eventMultitracking(analyticsEvents.SECCION_MANTENIMIENTO, {
    [MIXPANEL]: {
      [FAILURE_REASON]: notHealthy ? HEALTH_CHECK : CONFIGURATION,
      ...mixpanelDynamicData(),
    },
  })
