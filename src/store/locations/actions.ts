import { UtilityConfiguration } from '@app/config'
import {
  type ChargeLimits,
  type ChargerSocket,
  type ChargingLocation,
  type GeoPosition,
  type LocationCharger,
  locationsService,
} from '@app/services/locationsService'
import { type Region, userConfigStorage } from '@app/services/storage'

import { getAlert, getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

const getLocations = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isNewest = beginRequest('locations/locations')
  const target = 'locations'
  dispatch({ type: actions.GET_LOCATIONS, target })
  const answer = await locationsService.getLocations()
  if (!isNewest()) return

  if (answer.ok) {
    dispatch({ type: actions.GET_LOCATIONS_SUCCESS, target, payload: answer.data?.locations ?? [] })
    return
  }
  const message = getErrorMessage(answer)
  dispatch({ type: actions.GET_LOCATIONS_FAILURE, target, payload: message })
  dispatch(snackbar.displayError(message))
}

const parseRegion = (text: string | null): Region | undefined => {
  const { defaultCoordinates } = UtilityConfiguration.mapConfig
  try {
    return text ? (JSON.parse(text) as Region) : defaultCoordinates
  } catch {
    return defaultCoordinates
  }
}

/** Where the map was left, else the tenant's own region. */
const loadLastRegion = (): AppThunk<Promise<void>> => async (dispatch) => {
  const payload = parseRegion(await userConfigStorage.getLastRegion())
  if (payload) dispatch({ type: actions.LOAD_LAST_REGION, payload })
}

type ChargeOptions = {
  successCallback?: () => void
  /** With true, the charge may have begun all the same: only the answer is missing, or says nothing about it. */
  failureCallback?: (isUncertain: boolean) => void
}

/** Starts a charge, which costs money: never a second one while the first is being answered. */
const startCharge =
  (limits: ChargeLimits, { successCallback, failureCallback }: ChargeOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().locations.startChargeLoading) return
    const target = 'startCharge'
    dispatch({ type: actions.START_CHARGE, target })
    const answer = await locationsService.startCharge(limits)

    if (answer.ok) {
      const { data } = answer
      dispatch(snackbar.display(getSuccessMessage(data), getAlert(data)))
      dispatch({ type: actions.START_CHARGE_SUCCESS, target, payload: data })
      successCallback?.()
      return
    }
    const message = getErrorMessage(answer.error)
    dispatch(snackbar.displayError(message))
    dispatch({ type: actions.START_CHARGE_FAILURE, target, payload: message })
    failureCallback?.(!answer.status || answer.status >= 500)
  }

/** Whether the chosen socket can still be charged from; nothing when the backend couldn't be asked. */
const checkActiveSocket =
  (): AppThunk<Promise<'free' | 'taken' | undefined>> => async (dispatch, getState) => {
    await dispatch(getLocations())
    const { activeSocket, locationsError } = getState().locations
    if (locationsError) return undefined
    return activeSocket ? 'free' : 'taken'
  }

export const actionCreators = {
  checkActiveSocket,
  getLocations,
  loadLastRegion,
  startCharge,
  /** Without a location, the charger and the socket are given up too. */
  setActiveLocation: (location?: ChargingLocation | null) => ({
    type: actions.SET_ACTIVE_LOCATION,
    payload: location,
  }),
  setActiveSocket: (socket?: ChargerSocket | null) => ({ type: actions.SET_ACTIVE_SOCKET, payload: socket }),
  setActiveCharger: (charger?: LocationCharger | null) => ({
    type: actions.SET_ACTIVE_CHARGER,
    payload: charger,
  }),
  setCurrentLocation: (position: GeoPosition) => ({ type: actions.SET_CURRENT_LOCATION, payload: position }),
}
