import type { PermissionTexts, PositionAnswer, PositionProblem } from './types'

export type { PermissionTexts, PositionAnswer, PositionProblem } from './types'

const LONGEST_WAIT = 15000
/** In the order of the browser's codes, which begin with 1. */
const PROBLEMS: readonly PositionProblem[] = ['refused', 'unavailable', 'timeout']

/** The browser asks by itself, when the position is wanted. */
export const requestLocationPermission = (_texts: PermissionTexts): Promise<boolean> => Promise.resolve(true)

export const getPosition = (): Promise<PositionAnswer> =>
  new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ point: { latitude: coords.latitude, longitude: coords.longitude } }),
      ({ code }) => resolve({ problem: PROBLEMS[code - 1] ?? 'unavailable' }),
      { timeout: LONGEST_WAIT },
    )
  })
