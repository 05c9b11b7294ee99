import type {
  ChargerSocket,
  ChargingLocation,
  GeoPosition,
  LocationCharger,
} from '@app/services/locationsService'
import type { Region } from '@app/services/storage'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@LOCATIONS',
  ['GET_LOCATIONS', 'START_CHARGE'],
  [
    'LOAD_LAST_REGION',
    'SET_ACTIVE_CHARGER',
    'SET_ACTIVE_LOCATION',
    'SET_ACTIVE_SOCKET',
    'SET_CURRENT_LOCATION',
  ],
)

/** What the backend said when a charge was started. */
export type StartedCharge = { message?: string; alert?: string }

export type LocationsState = RequestState<{
  locations: ChargingLocation[]
  startCharge: StartedCharge | null
}> & {
  /** What the map showed last. */
  lastRegion: Region | null
  /** Where the customer is. */
  currentLocation: GeoPosition | null
  activeLocation: ChargingLocation | null
  activeCharger: LocationCharger | null
  activeSocket: ChargerSocket | null
}
