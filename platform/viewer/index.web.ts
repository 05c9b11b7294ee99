/** In the browser a saved document opens in a tab of its own. */
import { getSavedAddress } from '../files/browserFiles'

export async function openDocument(path: string): Promise<void> {
  const address = getSavedAddress(path)
  if (!address) throw new Error(`"${path}" was not saved`)
  window.open(address, '_blank')
}

export const shareDocument = openDocument
