import { useEffect, useRef } from 'react'

/** Time for the focus to reach the neighbouring field. */
const BLUR_WAIT = 150

/** Several fields that their owner sees as one: it hears of the first focus and of the last blur. */
export function useGroupFocus(onFocus: () => void, onBlur: () => void) {
  const isFocused = useRef(false)
  const wait = useRef<ReturnType<typeof setTimeout>>(undefined)
  const blur = useRef(onBlur)
  useEffect(() => {
    blur.current = onBlur
  })

  useEffect(() => () => clearTimeout(wait.current), [])

  return {
    onFocus: () => {
      clearTimeout(wait.current)
      if (!isFocused.current) onFocus()
      isFocused.current = true
    },
    onBlur: () => {
      clearTimeout(wait.current)
      wait.current = setTimeout(() => {
        if (!isFocused.current) return
        isFocused.current = false
        blur.current()
      }, BLUR_WAIT)
    },
  }
}
