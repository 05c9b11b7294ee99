import { useLayoutEffect, useRef, type RefObject } from 'react'

import { IS_WEB } from '@kit/utils/platform'

const isDomInput = (box: unknown): box is HTMLInputElement | HTMLTextAreaElement =>
  box instanceof HTMLInputElement || box instanceof HTMLTextAreaElement

/**
 * The browser sends the caret to the end when another text than the typed one is put into the box. It
 * stays where it was, counted from the end, as what is refused or reformatted mostly stands before it.
 */
export function useKeptCaret(box: RefObject<unknown>, shown: string) {
  const typed = useRef<{ fromEnd: number; text: string }>(undefined)

  useLayoutEffect(() => {
    const { current } = box
    const before = typed.current
    if (!IS_WEB || !before || before.text === shown || !isDomInput(current)) return
    typed.current = undefined
    const caret = Math.max(0, shown.length - before.fromEnd)
    if (document.activeElement === current) current.setSelectionRange(caret, caret)
  }, [box, shown])

  /** To be called with each text as it is typed. */
  return (text: string) => {
    const { current } = box
    // Some kinds of text box, such as that of an e-mail address, don't tell.
    const caret = IS_WEB && isDomInput(current) ? current.selectionEnd : null
    typed.current = caret === null ? undefined : { fromEnd: text.length - caret, text }
  }
}
