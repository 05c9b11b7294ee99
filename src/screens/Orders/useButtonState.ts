/*
 * Runs an action after a short wait and drops further presses until it has finished.
 */
import { useRef, useState } from 'react'

import { delay } from '@common/collections'

const REST = 500

/** Takes the presses of a double tap as one. */
export function useButtonState() {
  const [isDisabled, setDisabled] = useState(false)
  // The state changes only with the next render; the ref already stops a second press in the same
  // tick.
  const isBusy = useRef(false)

  const handleClick = async (action: () => unknown) => {
    if (isBusy.current) return
    isBusy.current = true
    setDisabled(true)
    try {
      await delay(REST)
      await action()
    } finally {
      // In `finally`, so that an action that throws doesn't leave the button disabled for good.
      isBusy.current = false
      setDisabled(false)
    }
  }
  return { isDisabled, handleClick }
}
