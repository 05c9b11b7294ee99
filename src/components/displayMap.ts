import { Platform } from 'react-native'

import { openAddress } from '@platform/links'

/** Opens the device's maps application at a position. Rejected when there is none, or nothing that can show it. */
export async function displayMap(latitude?: number | null, longitude?: number | null): Promise<void> {
  if (!latitude) throw new Error('No latitude provided')
  if (!longitude) throw new Error('No longitude provided')
  const maps = Platform.OS === 'ios' ? 'https://maps.apple.com/' : 'https://www.google.com/maps'
  await openAddress(`${maps}?q=${latitude},${longitude}`)
}
