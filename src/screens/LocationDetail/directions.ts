import { Platform } from 'react-native'

import { displayMap } from '@app/components/displayMap'
import type { ChargingLocation } from '@app/services/locationsService'
import { openAddress } from '@platform/links'

/** Leaves nothing in a place's name that could end it early, or be read as a part of the address. */
const encode = (text: string) => encodeURIComponent(text).replace(/\(/g, '%28').replace(/\)/g, '%29')

/** What the device's maps application takes; nothing where there is none, as in a browser. */
function getMapAddress({ address, latitude, longitude }: ChargingLocation): string | undefined {
  const position = `${latitude},${longitude}`
  if (Platform.OS === 'android') return `geo:${position}?q=${position}(${encode(address)})`
  return Platform.OS === 'ios' ? `maps://?q=${encode(address)}&ll=${position}` : undefined
}

/** Rejected when nothing on the device can show the place. */
export async function openDirections(location: ChargingLocation): Promise<void> {
  const address = getMapAddress(location)
  const { latitude, longitude } = location
  try {
    if (address) return await openAddress(address)
  } catch {
    // No maps application: the map's page will do.
  }
  return displayMap(latitude, longitude)
}
