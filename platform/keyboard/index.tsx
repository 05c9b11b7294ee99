import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { KeyboardAvoidingView } from 'react-native-keyboard-controller'

/** Stands once around the whole app; without it nothing below makes room for the keyboard. */
export { KeyboardProvider } from 'react-native-keyboard-controller'

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode }

/**
 * Keeps its content above the keyboard. The app draws to the edges of the screen, so the system no longer
 * makes the window smaller by itself.
 */
export function KeyboardAvoider({ style, children }: Props) {
  return (
    <KeyboardAvoidingView automaticOffset behavior="padding" style={style}>
      {children}
    </KeyboardAvoidingView>
  )
}
