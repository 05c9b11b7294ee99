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
  /** Told of pages that the page wants to open in a window of their own; without it they stay closed. */
  onNewWindow?: (url: string) => void
  onLoadStart?: () => void
  onLoad?: () => void
  onError?: () => void
  /** Texts that a page posts to `ReactNativeWebView`, with the address or the origin of that page. */
  onMessage?: (message: string, from: string) => void
  /** Runs in every page, once it has loaded. */
  script?: string
  scrollEnabled?: boolean
  /** Loads the page afresh each time, and keeps its size under the fingers. */
  isLive?: boolean
  style?: StyleProp<ViewStyle>
  dataTestId?: string
  ref?: Ref<WebViewReference>
}
