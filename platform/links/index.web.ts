/** In a browser the page's own address stands for the address that opened the app. */
export const openAddress = async (url: string): Promise<void> => {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener,noreferrer')
  else if (await canOpenAddress(url)) window.location.assign(url)
  else throw new Error('No application opens this address')
}

export const canOpenAddress = async (url: string): Promise<boolean> => /^(https?|mailto|tel):/i.test(url)

/** Taken from the address bar once, so that reloading the page does not bring it back. */
const takeAddress = (): string | null => {
  const { hash, href, pathname } = window.location
  if (pathname.length < 2 && hash.length < 2) return null
  window.history.replaceState(null, '', '/')
  return href
}

export const getInitialAddress = async (): Promise<string | null> => takeAddress()

export const onIncomingAddress = (listener: (url: string) => void): (() => void) => {
  const handleChange = () => {
    const address = takeAddress()
    if (address) listener(address)
  }
  window.addEventListener('hashchange', handleChange)
  return () => window.removeEventListener('hashchange', handleChange)
}
