import JailMonkey from 'jail-monkey'

/** Whether the system's own protections are switched off: a rooted device, or code hooked into the app. */
export const isDeviceCompromised = (): boolean => {
  try {
    return JailMonkey.isJailBroken() || JailMonkey.hookDetected()
  } catch {
    return false
  }
}
