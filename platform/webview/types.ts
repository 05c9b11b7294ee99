import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewReference = {
  reload: () => void
  /** Runs a script in the page. */
  runScript: (script: string) => void
  /** Hands a text to the page as a "message" event. */
  postMessage: (message: string) => void
}

export type WebViewProps = {
  /** A page by its address, or a page given as text. */
  source: { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string }
  /** Asked before every address that the page leads to; false keeps the page where it is. */
  shouldOpen?: (url: string) => boolean
  /** Told every address that the page has reached. */
  onNavigation?: (url: string) => void
  onLoad?: () => void
  onError?: () => void
  /** Texts that the page posts to `ReactNativeWebView`. */
  onMessage?: (message: string) => void
  /** Runs in every page, once it has loaded. */
  script?: string
  scrollEnabled?: boolean
  style?: StyleProp<ViewStyle>
  dataTestId?: string
  ref?: Ref<WebViewReference>
}
