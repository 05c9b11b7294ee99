/*
 * Sends a code again through the caller's function and, when the configuration enables it, blocks
 * further presses during a countdown. The remaining seconds live in the store: a press sets them,
 * the interval lowers them, and the block and the text both follow from that number.
 */
import { useEffect } from 'react'

import { UtilityConfiguration } from '@app/config'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/** The press shows before a loader takes its place. */
const PRESS_TIME = 100

/** "3:00" */
const countdownText = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

/** Sending a code again; where the configuration says so, only after a while. */
export function useResendCode(send: () => void) {
  const { enabled = true, seconds = 180 } = UtilityConfiguration.auth.signUp.resendCodeTimer
  const left = useAppSelector((state) => state.auth.resendCodeTimer)
  const dispatch = useAppDispatch()
  const isCounting = left > 0

  useEffect(() => {
    // The effect depends on whether the count runs, not on the number, so one interval serves the
    // entire countdown and is cleared at zero.
    if (!isCounting) return undefined
    const timer = setInterval(() => dispatch(auth.decreaseResendCodeTimer()), 1000)
    return () => clearInterval(timer)
  }, [dispatch, isCounting])

  const isBlocked = enabled && isCounting
  const resend = () => {
    if (isBlocked) return
    if (enabled) dispatch(auth.setResendCodeTimer(seconds))
    setTimeout(send, PRESS_TIME)
  }
  return { resend, isBlocked, countdown: isBlocked ? ` (${countdownText(left)})` : '' }
}
