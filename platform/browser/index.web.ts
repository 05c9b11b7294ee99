/**
 * Opens an address in a new tab and looks twice a second whether that tab has been closed, by the
 * customer or through closeInAppBrowser.
 */
const CHECK_INTERVAL = 500

let page: Window | null = null

type Options = { returnAddress?: string }

/** A tab of its own; resolves when the customer closes it. */
export const openInAppBrowser = async (url: string, _options: Options = {}): Promise<void> => {
  page = window.open(url, '_blank')
  if (!page) throw new Error('The browser did not let the page open')
  // The timer needs its own reference, because closeInAppBrowser sets the shared one to null.
  const opened = page
  await new Promise<void>((resolve) => {
    const timer = setInterval(() => {
      if (!opened.closed) return
      clearInterval(timer)
      resolve()
    }, CHECK_INTERVAL)
  })
}

export const closeInAppBrowser = async (): Promise<void> => {
  page?.close()
  page = null
}
