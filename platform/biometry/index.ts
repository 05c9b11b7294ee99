/*
 * Tells which biometry the device offers and keeps one entry in the secure store. Writing asks the
 * customer nothing; reading shows the system's dialog first and fetches the entry after it
 * succeeds.
 */
import * as LocalAuthentication from 'expo-local-authentication'
import * as SecureStore from 'expo-secure-store'

import { type BiometryType, type Entry, type ProtectedEntry, TOO_MANY_ATTEMPTS } from './types'

export type { BiometryType } from './types'

const KEY = 'biometricEntry'
const { FACIAL_RECOGNITION, FINGERPRINT, IRIS } = LocalAuthentication.AuthenticationType

/** The biometry that the customer has set up on this device; fingerprints win where there are several. */
export async function getBiometryType(): Promise<BiometryType | undefined> {
  // Asked first because the supported types tell what the hardware can do, even when nothing is
  // enrolled.
  if (!(await LocalAuthentication.isEnrolledAsync())) return undefined
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync()
  if (types.includes(FINGERPRINT)) return 'Fingerprint'
  if (types.includes(FACIAL_RECOGNITION)) return 'Face'
  return types.includes(IRIS) ? 'Iris' : undefined
}

export const protectedEntry: ProtectedEntry = {
  // A single key, so each write replaces the entry before it.
  write: (entry) =>
    SecureStore.setItemAsync(KEY, JSON.stringify(entry), {
      keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
    }),

  read: async ({ title, cancel }) => {
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage: title,
      cancelLabel: cancel,
      disableDeviceFallback: true,
      biometricsSecurityLevel: 'strong',
    })
    if (!result.success) {
      // Only a lockout throws; any other failure, such as a cancelled dialog, gives null, just
      // like a missing entry.
      if (result.error === 'lockout') throw new Error(TOO_MANY_ATTEMPTS)
      return null
    }
    const text = await SecureStore.getItemAsync(KEY)
    return text ? (JSON.parse(text) as Entry) : null
  },
}
