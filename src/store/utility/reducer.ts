/*
 * Keeps the answers to the start's questions, each with its loading flag. The shared handlers of
 * primaryActionHandlers serve most outcomes; the overrides cover a failed health check and both
 * ends of the configuration request, where more than the bare payload is stored.
 */
import { UtilityConfiguration } from '@app/config'
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type BackendConfiguration, type HealthCheckFailure, type UtilityState } from './types'

export const initialState: UtilityState = {
  initLoading: true,
  healthCheck: {},
  healthCheckLoading: false,
  configuration: {},
  configurationLoading: false,
  surveyEvents: undefined,
  surveyEventsLoading: false,
  surveyEventsError: undefined,
  appVersionStatus: { forceUpdate: false, recommendUpdate: false },
  appVersionStatusLoading: false,
}

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<UtilityState>({
    primaryActions: [
      actions.INIT,
      actions.GET_CONFIGURATION,
      actions.GET_SURVEY_EVENTS_CONFIGURATION,
      actions.GET_HEALTH_CHECK,
      actions.GET_APP_VERSION_STATUS,
    ],
    override: {
      [actions.GET_HEALTH_CHECK_FAILURE]: (state, { payload }: SliceAction<HealthCheckFailure>) =>
        merge(state, { healthCheck: { healthy: false, ...payload }, healthCheckLoading: false }),
      // The order of the spreads decides: a backend value replaces the built-in one of the same
      // name, a parameter it leaves out keeps the built-in, and failed: false comes last.
      [actions.GET_CONFIGURATION_SUCCESS]: (state, { payload }: SliceAction<BackendConfiguration>) =>
        merge(state, {
          configuration: { ...UtilityConfiguration.base.parameters.general, ...payload, failed: false },
          configurationLoading: false,
        }),
      // The built-in parameters aren't added here, so after a failed first load readers need their
      // own defaults.
      [actions.GET_CONFIGURATION_FAILURE]: (state, { payload }: SliceAction<{ unreachable: boolean }>) =>
        merge(state, { configuration: { failed: true, ...payload }, configurationLoading: false }),
    },
  }),
)
