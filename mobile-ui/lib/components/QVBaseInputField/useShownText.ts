import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'

export const DEBOUNCE_DELAY = 150

/**
 * What a text box shows. The user's own text stands as it is typed, so that no letter waits for the form;
 * once typing has paused, the box takes what its owner made of it: accepted, reformatted or refused.
 * A value that comes while nobody types shows at once.
 */
export function useShownText(value: string) {
  const [shown, setShown] = useState(value)
  const owned = useRef(value)
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)

  const settle = useCallback(() => {
    clearTimeout(pause.current)
    pause.current = undefined
    setShown(owned.current)
  }, [])

  const settleAfterPause = useCallback(() => {
    clearTimeout(pause.current)
    pause.current = setTimeout(settle, DEBOUNCE_DELAY)
  }, [settle])

  const type = useCallback(
    (text: string) => {
      setShown(text)
      settleAfterPause()
    },
    [settleAfterPause],
  )

  useLayoutEffect(() => {
    owned.current = value
    if (pause.current === undefined) settle()
    else settleAfterPause()
  }, [value, settle, settleAfterPause])

  useEffect(() => () => clearTimeout(pause.current), [])

  return { shown, type, settle }
}
