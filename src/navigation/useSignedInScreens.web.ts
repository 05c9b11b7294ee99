import { useEffect, useState } from 'react'

import { delay } from '@common/collections'

import type { Screens } from './stack'

const RETRY_AFTER = 2000

let screens: Screens | undefined

const load = async (): Promise<Screens> => {
  try {
    return (await import('./signedInScreens')).signedInScreens
  } catch {
    // The connection is gone for a moment: without these screens nobody gets any further.
    await delay(RETRY_AFTER)
    return load()
  }
}

/**
 * What a signed-in user can open. A browser reads a script whole before it runs any of it, so these screens
 * come in a file of their own, once the first screen stands.
 */
export function useSignedInScreens(): Screens | undefined {
  const [loaded, setLoaded] = useState(screens)

  useEffect(() => {
    if (screens) return
    void load().then((all) => {
      screens = all
      setLoaded(all)
    })
  }, [])

  return loaded
}
