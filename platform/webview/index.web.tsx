import { useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'

import type { WebViewProps } from './types'

export type { WebViewReference, WebViewProps } from './types'

const runIn = (frame: HTMLIFrameElement | null, script: string) => {
  const page = frame?.contentDocument
  if (!page) return
  const element = page.createElement('script')
  element.textContent = script
  page.body.append(element)
  element.remove()
}

/**
 * A frame with the contract of the device's web view. Of pages from elsewhere the browser tells neither the
 * address nor a message; those of the local backend, on the app's own address, behave as on a device.
 */
export function WebView({
  source,
  shouldOpen,
  onNavigation,
  onLoad,
  onError,
  onMessage,
  script,
  scrollEnabled = true,
  style,
  dataTestId,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)

  useImperativeHandle(ref, () => ({
    reload: () => frame.current?.contentWindow?.location.reload(),
    runScript: (text) => runIn(frame.current, text),
    postMessage: (message) => frame.current?.contentWindow?.postMessage(message, '*'),
  }))

  useEffect(() => {
    const handleMessage = ({ data, origin, source: sender }: MessageEvent) => {
      if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data, origin)
    }
    window.addEventListener('message', handleMessage)
    return () => window.removeEventListener('message', handleMessage)
  }, [onMessage])

  const handleLoad = () => {
    const element = frame.current
    // Offline, the frame holds the browser's own error page, of which no event tells.
    if (element && !element.contentDocument && !navigator.onLine) return onError?.()
    // Absent for a page from another address.
    const url = element?.contentDocument?.location.href
    if (url && url !== 'about:srcdoc' && url !== 'about:blank') {
      if (shouldOpen?.(url) === false) {
        element?.setAttribute('src', 'about:blank')
        return
      }
      onNavigation?.(url)
    }
    runIn(element, 'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") }')
    if (script) runIn(element, script)
    onLoad?.()
  }

  const page = 'html' in source ? { srcDoc: source.html } : { src: source.uri }
  const { borderRadius, flex, height, width } = StyleSheet.flatten(style) ?? {}
  return (
    <iframe
      ref={frame}
      title="web"
      {...page}
      onLoad={handleLoad}
      onError={onError}
      scrolling={scrollEnabled ? 'auto' : 'no'}
      style={{
        border: 0,
        borderRadius: Number(borderRadius) || 0,
        flex: flex ?? (height === undefined ? 1 : undefined),
        width: typeof width === 'number' || typeof width === 'string' ? width : '100%',
        height: typeof height === 'number' || typeof height === 'string' ? height : undefined,
      }}
      data-testid={dataTestId}
    />
  )
}
