import { BackHandler } from 'react-native'

/**
 * Calls `handler` on a press of the hardware back button until the returned function is called. The newest
 * handler is asked first; the press is over as soon as one returns true.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}
