/** Where the device is. */
import { getCurrentPositionAsync, getForegroundPermissionsAsync, PermissionStatus } from 'expo-location'
import { PermissionsAndroid } from 'react-native'

import type { PermissionTexts, PositionAnswer } from './types'

export type { PermissionTexts, PositionAnswer, PositionProblem } from './types'

/**
 * In milliseconds; after this getPosition answers "timeout", even if the search is still running.
 */
const LONGEST_WAIT = 15000

/** Rejected when the system can't even ask. */
export async function requestLocationPermission({
  accept,
  message,
  refuse,
  title,
}: PermissionTexts): Promise<boolean> {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION, {
    title,
    message,
    buttonPositive: accept,
    buttonNegative: refuse,
  })
  // A plain refusal and "never ask again" both come out as false.
  return answer === PermissionsAndroid.RESULTS.GRANTED
}

/** Indoors a device may look for its position for minutes. */
const giveUp = () =>
  new Promise<PositionAnswer>((resolve) => setTimeout(() => resolve({ problem: 'timeout' }), LONGEST_WAIT))

/**
 * Turns each outcome into an answer. A rejection here would pass through the race in getPosition
 * and reach its caller.
 */
async function locate(): Promise<PositionAnswer> {
  try {
    const { status } = await getForegroundPermissionsAsync()
    // This only reads the permission and shows no question. A caller that wants the customer asked
    // has to await requestLocationPermission first, or the answer is "refused".
    if (status !== PermissionStatus.GRANTED) return { problem: 'refused' }
    const { coords } = await getCurrentPositionAsync()
    return { point: { latitude: coords.latitude, longitude: coords.longitude } }
  } catch {
    return { problem: 'unavailable' }
  }
}

/** Never rejected. */
export const getPosition = (): Promise<PositionAnswer> => Promise.race([locate(), giveUp()])
