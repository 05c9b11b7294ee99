import { Dimensions } from 'react-native'

/** The size of the whole screen, such as "411x914", or nothing when it can't be read. */
export function getScreenResolution(): string | undefined {
  const { width, height } = Dimensions.get('screen')
  return width && height ? `${Math.round(width)}x${Math.round(height)}` : undefined
}
