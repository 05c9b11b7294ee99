/*
 * Keeps the charging locations, the region and position behind the map, and the customer's choice
 * of location, charger and socket. The request actions go to the shared handlers, while a loaded
 * list has its own handler so that the choice is renewed in the same step and never points at the
 * previous list's chargers or sockets.
 */
import type {
  ChargerSocket,
  ChargingLocation,
  GeoPosition,
  LocationCharger,
} from '@app/services/locationsService'
import type { Region } from '@app/services/storage'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { renewSelection } from './selection'
import { actions, type LocationsState } from './types'

export const initialState: LocationsState = {
  ...requestState({ locations: [], startCharge: null }),
  lastRegion: null,
  currentLocation: null,
  activeLocation: null,
  activeCharger: null,
  activeSocket: null,
}

export const reducer = sliceReducer<LocationsState>(
  initialState,
  primaryActionHandlers<LocationsState>({
    primaryActions: [actions.GET_LOCATIONS, actions.START_CHARGE],
    override: {
      // A missing payload counts as an empty list. Charger and socket then become null, since
      // neither is found in it, but the location stays: `renewSelection` keeps the old one where
      // the new list has no match.
      [actions.GET_LOCATIONS_SUCCESS]: (state, { payload = [] }: SliceAction<ChargingLocation[]>) => ({
        ...state,
        ...renewSelection(state, payload),
        locations: payload,
        locationsLoading: false,
        locationsError: null,
      }),
      [actions.LOAD_LAST_REGION]: (state, { payload }: SliceAction<Region>) => ({
        ...state,
        lastRegion: payload ?? null,
      }),
      [actions.SET_ACTIVE_CHARGER]: (state, { payload }: SliceAction<LocationCharger | null>) => ({
        ...state,
        activeCharger: payload ?? null,
      }),
      [actions.SET_ACTIVE_SOCKET]: (state, { payload }: SliceAction<ChargerSocket | null>) => ({
        ...state,
        activeSocket: payload ?? null,
      }),
      // Charger and socket are chosen within a location, so clearing it clears them too. Setting a
      // location leaves both as they are.
      [actions.SET_ACTIVE_LOCATION]: (state, { payload }: SliceAction<ChargingLocation | null>) =>
        payload
          ? { ...state, activeLocation: payload }
          : { ...state, activeLocation: null, activeCharger: null, activeSocket: null },
      [actions.SET_CURRENT_LOCATION]: (state, { payload }: SliceAction<GeoPosition>) => ({
        ...state,
        currentLocation: payload ?? null,
      }),
    },
  }),
)
