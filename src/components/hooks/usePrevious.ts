import { useEffect, useRef } from 'react'

type Reaction<Values extends readonly unknown[]> = (previous: Partial<Values>) => void | (() => void)

/** Runs `reaction` with the values from before each change; the first time there are none. */
export function usePrevious<const Values extends readonly unknown[]>(
  reaction: Reaction<Values>,
  values: Values,
): void {
  const previous = useRef<Partial<Values> | []>([])

  useEffect(() => {
    const cleanUp = reaction(previous.current as Partial<Values>)
    previous.current = values
    return cleanUp
    // The caller's list decides when to react, not the identity of its function.
    // oxlint-disable-next-line react/exhaustive-deps
  }, values)
}
