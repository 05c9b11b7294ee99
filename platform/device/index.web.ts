/** Browsers know little of the device; these answers stand for a plain phone. */
import Constants from 'expo-constants'

export const appVersion = Constants.expoConfig?.version ?? '0.0.0'
export const buildNumber = '0'

export const isTablet = false
export const isTelevision = false

/**
 * Keeps the keys of the native description, so that reports have the same shape.
 */
export const deviceDescription = { manufacturer: null, model: null, system: 'web', systemVersion: null }

/**
 * An empty record where the browser has no storage manager; the callers put in their own zeros.
 */
const estimate = async (): Promise<StorageEstimate> => (await navigator.storage?.estimate?.()) ?? {}

export const getFreeDiskStorage = async (): Promise<number> => {
  // A quota of 1000 with 300 used gives 700; with neither known it gives 0.
  const { quota = 0, usage = 0 } = await estimate()
  return quota - usage
}
export const getTotalDiskCapacity = async (): Promise<number> => (await estimate()).quota ?? 0

export const isPinOrFingerprintSet = async (): Promise<boolean> => false

export const getSystemFeatures = async (): Promise<string[]> => []
