/** The device's biometry as a lock before a restored session. Nothing of it reaches the backend. */
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { type BiometryType, getBiometryType, protectedEntry } from '@platform/biometry'

/** How error messages say that the device takes no more attempts for now. */
export const BIOMETRY_LIMIT_ERROR_PATTERNS = [
  'attempts exceeded',
  'demasiados intentos',
  'intentos fallidos',
  'intentos superados',
  'limit exceeded',
  'many attempts',
  'too many failed attempts',
]

export const wasBiometryLimitExceeded = (message?: string): boolean => {
  const lower = message?.toLowerCase() ?? ''
  return BIOMETRY_LIMIT_ERROR_PATTERNS.some((pattern) => lower.includes(pattern))
}

const FINGERPRINT = { icon: 'IconFingerprint', label: t('Auth:biometricTypeFingerprint') } as const

/** Icon and name of each kind of biometry; fingerprints, irises and unknown kinds take "DEFAULT". */
export const BIOMETRY_DATA_MAPPER = {
  FaceID: { icon: 'IconFaceId', label: t('Auth:biometricTypeFaceId') },
  TouchID: { icon: 'IconFingerprint', label: t('Auth:biometricTypeTouchId') },
  Face: { icon: 'IconFaceId', label: t('Auth:biometricTypeFace') },
  Fingerprint: FINGERPRINT,
  Iris: FINGERPRINT,
  DEFAULT: FINGERPRINT,
} as const satisfies Record<BiometryType | 'DEFAULT', { icon: string; label: string }>

/** What the device offers: its kind, or only whether there is one. Any failure counts as none. */
export async function isBiometrySupported(returnType: true): Promise<BiometryType | undefined | false>
export async function isBiometrySupported(returnType?: false): Promise<boolean>
export async function isBiometrySupported(returnType = false) {
  try {
    const type = await getBiometryType()
    return returnType ? type : Boolean(type)
  } catch {
    return false
  }
}

type Unlocked = { username: string; password: string }
type LimitExceeded = { errorMessage: string; limitExceededError: true }

/** Only passing the device's dialog counts; what the entry holds is never compared. */
export const storeBiometryMarker = (): Promise<void> =>
  protectedEntry.write({ username: buildKeys.UTILITY_NAME, password: buildKeys.UTILITY_ID })

export async function getCredentialsWithBiometry(): Promise<Unlocked | LimitExceeded | null> {
  try {
    return await protectedEntry.read({
      title: t('Auth:biometricAuthPromptTitle'),
      cancel: t('Auth:biometricAuthCancelButton'),
    })
  } catch (error) {
    return error instanceof Error && wasBiometryLimitExceeded(error.message)
      ? { errorMessage: t('Auth:biometricAuthLimitExceeded'), limitExceededError: true }
      : null
  }
}
