import { IS_WEB } from '@kit/utils/platform'

type KeyPress = { key: string; preventDefault: () => void }

/** In the browser the space bar presses buttons only; boxes and switches answer to it as well. */
export const pressWithSpace = (press: () => void) =>
  IS_WEB
    ? {
        onKeyDown: (event: KeyPress) => {
          if (event.key !== ' ') return
          event.preventDefault()
          press()
        },
      }
    : undefined
