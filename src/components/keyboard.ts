import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { IS_ANDROID } from '@kit'

/** Settings of every scroll view that keeps the focused field in sight. */
export const keyboardProps = {
  bounces: false,
  extraHeight: IS_ANDROID ? 30 : 270,
  enableOnAndroid: true,
  keyboardShouldPersistTaps: 'handled',
  enableResetScrollToCoords: false,
} as const

/** Height of the keyboard, 0 while it is hidden. Android moves the screen itself and reports none. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const show = Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) =>
      setHeight(endCoordinates.height),
    )
    const hide = Keyboard.addListener('keyboardWillHide', () => setHeight(0))
    return () => {
      show.remove()
      hide.remove()
    }
  }, [])
  return height
}
