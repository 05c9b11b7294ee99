/** What keeps a flow with money in step with the customer: double presses, and answers that come late. */
import { type RefObject, useEffect, useRef, useState } from 'react'

/** Two taps closer than this are one press. */
const DOUBLE_TAP_TIME = 300

/**
 * Whether the button of a step may be pressed yet. The second tap of a double press lands on the step that the
 * first one opened, where it could pay unseen; on a slow phone it arrives as soon as that step is drawn.
 */
export function useIsArmed(step: number): boolean {
  const [armedStep, setArmedStep] = useState(step)

  useEffect(() => {
    const timer = setTimeout(() => setArmedStep(step), DOUBLE_TAP_TIME)
    return () => clearTimeout(timer)
  }, [step])

  return armedStep === step
}

/** False once the screen has closed: from then on its answers must not move anything. */
export function useIsOpen(): RefObject<boolean> {
  const isOpen = useRef(true)

  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  return isOpen
}
