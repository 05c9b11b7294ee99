/** Addresses that leave the app, and those that lead into it. */
import { Linking } from 'react-native'

/** Hands an address to the system. Rejected when no application can open it. */
export const openAddress = async (url: string): Promise<void> => {
  await Linking.openURL(url)
}

/** Whether some application can open the address. */
export const canOpenAddress = (url: string): Promise<boolean> => Linking.canOpenURL(url)

/** The address that opened the app, if one did. */
export const getInitialAddress = (): Promise<string | null> => Linking.getInitialURL()

/** Reports every address that brings the running app back. Gives the function that ends it. */
export const onIncomingAddress = (listener: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
