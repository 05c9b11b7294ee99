import { useEffect, useState } from 'react'
import { Keyboard, type DimensionValue } from 'react-native'

import { IS_IOS } from '@kit/utils/platform'
import { WINDOW_HEIGHT } from '@kit/utils/scale'

const BASE_HEIGHT = '70%'

/** A fixed share of the screen, and all that the keyboard leaves while it is open. */
export function useSheetHeight(adjustableHeight: boolean) {
  const [height, setHeight] = useState<DimensionValue>(BASE_HEIGHT)

  useEffect(() => {
    if (adjustableHeight) return undefined
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      setHeight(IS_IOS ? WINDOW_HEIGHT : WINDOW_HEIGHT - endCoordinates.height),
    )
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(BASE_HEIGHT))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [adjustableHeight])

  // An adjustable sheet is as high as its content.
  return adjustableHeight ? undefined : height
}
