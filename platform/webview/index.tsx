/** Web pages inside a screen. */
import { useImperativeHandle, useRef } from 'react'
import { WebView as NativeWebView } from 'react-native-webview'

import type { WebViewProps } from './types'

export type { WebViewReference, WebViewProps } from './types'

export function WebView({
  source,
  shouldOpen,
  onNavigation,
  onNewWindow,
  onLoadStart,
  onLoad,
  onError,
  onMessage,
  script,
  scrollEnabled,
  isLive = false,
  style,
  dataTestId,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null)

  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    runScript: (text) => view.current?.injectJavaScript(`${text};true`),
    postMessage: (message) => view.current?.postMessage(message),
  }))

  return (
    <NativeWebView
      ref={view}
      source={source}
      // Other schemes, such as the app's own, still reach `shouldOpen`, which decides about them.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => shouldOpen?.(url) ?? true}
      onNavigationStateChange={({ url }) => onNavigation?.(url)}
      onOpenWindow={onNewWindow && (({ nativeEvent }) => onNewWindow(nativeEvent.targetUrl))}
      onLoadStart={onLoadStart}
      onLoad={onLoad}
      onError={onError}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url))}
      injectedJavaScript={script && `${script};true`}
      scrollEnabled={scrollEnabled}
      cacheEnabled={!isLive}
      // The customer has allowed the app to know where they are, not the pages in it.
      geolocationEnabled={false}
      setBuiltInZoomControls={!isLive}
      style={style}
      testID={dataTestId}
    />
  )
}
