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

import { type Callbacks, load, submit } from '../requests'
import type { AppThunk } from '../types'
import { actions, type StartedCharge } from './types'

export { actions } from './types'

const getLocations = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(
    load<{ locations?: ChargingLocation[] } | null>({
      type: actions.GET_LOCATIONS,
      target: 'locations',
      // Where the list would stand its screen tells of the failure.
      isQuiet: getState().locations.locations.length === 0,
      ask: locationsService.getLocations,
      toPayload: (answer) => answer?.locations ?? [],
    }),
  )

async function readLastRegion(): Promise<Region | null> {
  try {
    return JSON.parse((await userConfigStorage.getLastRegion()) ?? 'null') as Region | null
  } catch {
    return null // Nothing that the map could begin with.
  }
}

/** Where the map was left, else the tenant's own region. */
const loadLastRegion = (): AppThunk<Promise<void>> => async (dispatch) => {
  const payload = (await readLastRegion()) ?? UtilityConfiguration.mapConfig.defaultCoordinates
  if (payload) dispatch({ type: actions.LOAD_LAST_REGION, payload })
}

/** Starts a charge, which costs money. Whoever hears no answer asks for the socket's state before the next attempt. */
const startCharge = (limits: ChargeLimits, { onAnswer }: Pick<Callbacks<StartedCharge>, 'onAnswer'> = {}) =>
  submit<StartedCharge>({
    type: actions.START_CHARGE,
    target: 'startCharge',
    send: () => locationsService.startCharge(limits),
    findDone: 'unknown',
    done: 'FallbackCommonSuccess:default',
    onAnswer,
  })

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
