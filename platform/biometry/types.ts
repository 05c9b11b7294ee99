export type BiometryType = 'FaceID' | 'TouchID' | 'Face' | 'Fingerprint' | 'Iris'

export type Entry = { username: string; password: string }

/** What the system's dialog says. */
export type Prompt = { title: string; cancel: string }

/** One entry that is given out only to whoever passes the device's biometry. */
export type ProtectedEntry = {
  write: (entry: Entry) => Promise<void>
  /** Nothing when there is no entry or the customer closed the dialog; throws when the device refuses. */
  read: (prompt: Prompt) => Promise<Entry | null>
}

export const TOO_MANY_ATTEMPTS = 'Too many attempts. Try again later.'
