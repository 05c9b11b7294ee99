/*
 * Asks the backend what the app needs at its start and puts the outcomes in the utility state. The
 * health check dispatches its own start, success and failure, while the other three questions go
 * through load. Each action carries a target that names its part of the state. init runs them in
 * order and ends the loading phase; the single questions are exported too, so they can be repeated
 * alone.
 */
import { DEFAULT_POLLING_TIMEOUT, DEFAULT_RETRIES } from '@app/services/api'
import { writeToConsole } from '@app/services/console'
import { askAhead } from '@app/services/headStart'
import { logException } from '@app/services/logger'
import { Polling } from '@app/services/polling'
import { type SurveyEventsConfiguration, utilityService } from '@app/services/utilityService'
import { delay } from '@common/collections'
import { initializePlaceSearch } from '@platform/placeSearch'

import { getErrorMessage, isConnectionLost } from '../messages'
import { load } from '../requests'
import type { AppThunk } from '../types'
import { actions, type AppVersionStatus, type BackendConfiguration, type HealthCheckFailure } from './types'

export { actions } from './types'

/** A late "force_update" still takes the screen over; nobody waits longer to learn that there is none. */
const VERSION_TIME = 3000

/** What the app asks the backend before its first screen. None of the questions stops another. */
const init = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch({ type: actions.INIT, target: 'init' })
  await dispatch(getHealthCheck())
  // Read after the health check has ended; before it, healthCheck would still hold the state from
  // before this answer.
  const { auth, utility } = getState()
  if (utility.healthCheck.healthy) void askAhead({ flowId: auth.flowId, flowUserId: auth.flowUserId })
  // Started before the configuration is awaited, so both run side by side. The time limit begins
  // only after the configuration: if that takes 4 seconds and the version 9, init goes on after 7.
  const version = dispatch(getAppVersionStatus())
  await dispatch(getConfiguration())
  // Not awaited, so surveyEvents may still be loading when INIT_SUCCESS arrives.
  void dispatch(getSurveyEventsConfiguration())
  await Promise.race([version, delay(VERSION_TIME)])
  // Reached after a failed health check or configuration as well, so the end of loading says
  // nothing about success; those parts of the state do.
  dispatch({ type: actions.INIT_SUCCESS, target: 'init' })
}

const getHealthCheck = (): AppThunk<Promise<void>> => async (dispatch) => {
  const target = 'healthCheck'
  dispatch({ type: actions.GET_HEALTH_CHECK, target })
  const answer = await utilityService.getHealthCheck()

  // An answer that arrives in order but says healthy: false goes on to the failure below.
  if (answer.ok && answer.data?.healthy) {
    dispatch({ type: actions.GET_HEALTH_CHECK_SUCCESS, target, payload: answer.data })
    return
  }
  const body = answer.data as { display_message?: string } | null | undefined
  const payload: HealthCheckFailure = {
    message: answer.problem ?? undefined,
    display_message: body?.display_message,
    unreachable: isConnectionLost(answer),
  }
  dispatch({ type: actions.GET_HEALTH_CHECK_FAILURE, target, payload })
}

/** Maps do without a search for places when the key is missing or refused. */
function startPlaceSearch(configuration: BackendConfiguration | undefined): void {
  const key = configuration?.google_maps_api_key_by_channel?.mobile || configuration?.google_maps_api_key
  if (!key) {
    writeToConsole('❌ Google Maps API key not found in configuration')
    return
  }
  // An exception here would otherwise pass into the onAnswer callback of the configuration
  // request.
  try {
    initializePlaceSearch(key)
  } catch (failure) {
    writeToConsole('❌ SDK Initialization Error:', failure)
  }
}

const getConfiguration = () =>
  load<BackendConfiguration>({
    type: actions.GET_CONFIGURATION,
    target: 'configuration',
    ask: () =>
      Polling.handle<BackendConfiguration>(utilityService.getConfiguration(), DEFAULT_POLLING_TIMEOUT, {
        retries: DEFAULT_RETRIES,
      }),
    toFailure: (error) => ({ unreachable: isConnectionLost(error) }),
    // After a failure there is no key to read, so startPlaceSearch only writes to the console.
    onAnswer: (answer) => startPlaceSearch(answer.error ? undefined : answer.data),
    isQuiet: true,
  })

const getSurveyEventsConfiguration = () =>
  load<SurveyEventsConfiguration>({
    type: actions.GET_SURVEY_EVENTS_CONFIGURATION,
    target: 'surveyEvents',
    ask: () => utilityService.getSurveyEventsConfiguration(),
    onAnswer: ({ error }) => void (error && logException(getErrorMessage(error), { error })),
    isQuiet: true,
  })

const getAppVersionStatus = () =>
  load<AppVersionStatus>({
    type: actions.GET_APP_VERSION_STATUS,
    target: 'appVersionStatus',
    // A dismissal silences only the recommendation: with it, "recommend_update" gives false for
    // both flags, while "force_update" still gives forceUpdate: true. A missing status also gives
    // false for both.
    ask: async () => {
      const { data, error } = await utilityService.getAppVersion()
      if (error) return { error }
      const status = data?.app_status
      const dismissed = await utilityService.checkRecommendedUpdatesDismissed()
      return {
        data: {
          forceUpdate: status === 'force_update',
          recommendUpdate: status === 'recommend_update' && !dismissed,
        },
      }
    },
    isQuiet: true,
  })

/** The update screen goes away at once; when the dismissal can't be stored, the next start asks again. */
const dismissAppUpdate = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Sent as if the backend had answered that no update is needed, so the same handler clears both
  // flags.
  const payload: AppVersionStatus = { recommendUpdate: false, forceUpdate: false }
  dispatch({ type: actions.GET_APP_VERSION_STATUS_SUCCESS, target: 'appVersionStatus', payload })
  await utilityService.dismissRecommendedUpdates().catch(() => undefined)
}

export const actionCreators = {
  init,
  getHealthCheck,
  getConfiguration,
  getSurveyEventsConfiguration,
  getAppVersionStatus,
  dismissAppUpdate,
}
