import { useState } from 'react'

import { useAppDispatch } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'

/** Sends what this screen holds, and tells whether it is still on its way. */
export function useSending() {
  const dispatch = useAppDispatch()
  const [isSending, setIsSending] = useState(false)
  const send = (submission: AppThunk<Promise<void>>) => {
    setIsSending(true)
    void dispatch(submission).finally(() => setIsSending(false))
  }
  return { isSending, send }
}
