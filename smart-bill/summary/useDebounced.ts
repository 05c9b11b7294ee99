import { useEffect, useEffectEvent, useRef } from 'react'

const DELAY = 300

/** Tells only the last of several values that follow each other quickly, and nothing once the screen is gone. */
export function useDebounced<Value>(tell: (value: Value) => void): (value: Value) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const report = useRef<(value: Value) => void>(() => undefined)
  const tellNow = useEffectEvent(tell)
  useEffect(() => {
    report.current = (value) => tellNow(value)
    return () => clearTimeout(timer.current)
  }, [])
  return (value) => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => report.current(value), DELAY)
  }
}
