/** What the customer has chosen on the way to a charge, and how it stays true. */
import {
  type ChargerSocket,
  type ChargingLocation,
  type LocationCharger,
  SOCKET_STATUS,
} from '@app/services/locationsService'

import type { LocationsState } from './types'

/** The chargers that have sockets in that state, with these alone. */
export const filterChargers = (
  chargers: readonly LocationCharger[] | null | undefined,
  status: string,
): LocationCharger[] =>
  (chargers ?? [])
    .map((charger) => ({ ...charger, sockets: charger.sockets.filter((socket) => socket.status === status) }))
    .filter(({ sockets }) => sockets.length > 0)

export const countSockets = (chargers: readonly LocationCharger[]) =>
  chargers.reduce((sum, { sockets }) => sum + sockets.length, 0)

/** Places have no id. */
const isSamePlace = (one: ChargingLocation, other: ChargingLocation) =>
  one.address === other.address && one.latitude === other.latitude && one.longitude === other.longitude

const isFree = ({ status }: ChargerSocket) => status === SOCKET_STATUS.AVAILABLE

/**
 * The choice as the new list has it. A socket that was taken meanwhile is no longer chosen: the customer would
 * be led through a charge that can't begin, or that has begun already.
 */
export function renewSelection(
  { activeCharger, activeLocation, activeSocket }: LocationsState,
  locations: readonly ChargingLocation[],
): Partial<LocationsState> {
  const chargers = locations.flatMap((location) => location.chargers ?? [])
  const sockets = chargers.flatMap((charger) => charger.sockets)
  const place = activeLocation && locations.find((location) => isSamePlace(location, activeLocation))
  return {
    activeLocation: place ?? activeLocation,
    activeCharger: chargers.find(({ id }) => id === activeCharger?.id) ?? null,
    activeSocket: sockets.find((socket) => socket.id === activeSocket?.id && isFree(socket)) ?? null,
  }
}
