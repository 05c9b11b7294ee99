import { hideAsync } from 'expo-splash-screen'

/** Takes the system's splash screen away; may be called again. */
export const hideSplash = (): void => {
  hideAsync().catch(() => undefined)
}
