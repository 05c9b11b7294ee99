import { useEffect, useState } from 'react'

export const MAX_RESENDS = 5
const WAIT_SECONDS = 60

export type Resend = { attempts: number; isBlocked: boolean; secondsLeft: number; send: () => void }

/** Every code costs the distributor a message: five more at most, each but the last followed by a wait. */
export function useLimitedResend(request: () => void): Resend {
  const [attempts, setAttempts] = useState(0)
  const [secondsLeft, setSecondsLeft] = useState(0)

  useEffect(() => {
    if (secondsLeft === 0) return undefined
    const timer = setTimeout(() => setSecondsLeft(secondsLeft - 1), 1000)
    return () => clearTimeout(timer)
  }, [secondsLeft])

  const isBlocked = attempts >= MAX_RESENDS || secondsLeft > 0
  const send = () => {
    if (isBlocked) return
    setAttempts(attempts + 1)
    request()
    if (attempts + 1 < MAX_RESENDS) setSecondsLeft(WAIT_SECONDS)
  }
  return { attempts, isBlocked, secondsLeft, send }
}
