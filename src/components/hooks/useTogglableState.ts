/*
 * Holds a boolean whose toggle negates the value last rendered.
 */
import { useState } from 'react'

export function useTogglableState(initial = false): [value: boolean, toggle: () => void] {
  const [value, setValue] = useState(initial)
  return [value, () => setValue(!value)]
}
