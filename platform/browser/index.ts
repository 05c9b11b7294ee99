/** A browser that opens over the app and gives the customer back to it. */
import { Platform } from 'react-native'
import {
  dismissAuthSession,
  dismissBrowser,
  openAuthSessionAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser'

type Options = {
  /** Addresses that begin like this lead back to the app, and close the browser. */
  returnAddress?: string
}

const FULL_SCREEN = { presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN }

/** Resolves when the browser has closed. On Android only its authentication mode comes back by itself. */
export const openInAppBrowser = async (url: string, { returnAddress }: Options = {}): Promise<void> => {
  if (Platform.OS === 'android') await openAuthSessionAsync(url, returnAddress, FULL_SCREEN)
  else await openBrowserAsync(url, FULL_SCREEN)
}

/** Does nothing when none is open. */
export const closeInAppBrowser = async (): Promise<void> => {
  try {
    if (Platform.OS === 'android') dismissAuthSession()
    else await dismissBrowser()
  } catch {
    // A browser that is already closed is what the caller wants.
  }
}
