import { NativeModules } from 'react-native'

type NativeClipboard = { setString: (text: string) => void }

/** React Native still brings the module, but no longer a way to it that doesn't warn. */
export function copyText(text?: string | null): void {
  const clipboard: NativeClipboard | undefined = NativeModules.Clipboard
  if (text) clipboard?.setString(text)
}
