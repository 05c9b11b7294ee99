import { useCallback, useState } from 'react'

/** A flag and the function that flips it. */
export function useTogglableState(initialValue?: unknown): [boolean, () => void] {
  const [value, setValue] = useState(Boolean(initialValue))
  const toggle = useCallback(() => setValue((current) => !current), [])
  return [value, toggle]
}
