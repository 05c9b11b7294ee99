/** What a session leaves on the device outside of the app's own stores. */
import { Paths } from 'expo-file-system'
import * as ReactNative from 'react-native'

// React Native exports it, and its types leave it out.
const { Networking } = ReactNative as unknown as {
  Networking: { clearCookies: (done: (result: boolean) => void) => void }
}

/** Cookies of the backend, the gateways and the chat, and copies of bills and photos that were opened. */
export async function clearTraces(): Promise<void> {
  await new Promise<void>((resolve) => Networking.clearCookies(() => resolve()))
  for (const entry of Paths.cache.list()) entry.delete()
}
