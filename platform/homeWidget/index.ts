import { NativeModules } from 'react-native'

type ClaimWidget = { reload: () => void }

/** Draws the home screen's widget anew. Builds without the widget have nothing to draw. */
export function reloadHomeWidget(): void {
  const widget: ClaimWidget | undefined = NativeModules.ClaimWidget
  widget?.reload()
}
