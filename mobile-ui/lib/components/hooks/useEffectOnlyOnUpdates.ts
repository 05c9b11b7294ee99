import { useEffect, useEffectEvent, useRef, type DependencyList, type EffectCallback } from 'react'

/** Like `useEffect`, but silent after the first draw. */
export function useEffectOnlyOnUpdates(effect: EffectCallback, dependencies: DependencyList) {
  const drawn = useRef(false)
  const runLatest = useEffectEvent(effect)

  useEffect(() => {
    if (drawn.current) return runLatest()
    drawn.current = true
    return undefined
    // The caller's list is the point of the hook.
    // oxlint-disable-next-line react/exhaustive-deps
  }, dependencies)
}
