import { useState } from 'react'

/**
 * One text that is typed in several fields. The fields follow the owner's text whenever it is another than
 * the one last read or reported; an owner that gives none keeps what is typed.
 */
export function useComposedValue<Parts>(
  value: string | null | undefined,
  read: (text: string, before?: Parts) => Parts,
) {
  const given = value ?? undefined
  const [state, setState] = useState(() => ({ given, known: given, parts: read(given ?? '') }))

  const isForeign = given !== state.known && (given !== undefined || state.given !== undefined)
  const current = isForeign ? { given, known: given, parts: read(given ?? '', state.parts) } : state
  if (isForeign) setState(current)

  /** Keeps the parts as they were typed, under the text that they are reported as. */
  const keep = (parts: Parts, text: string) => setState({ given, known: text, parts })

  return [current.parts, keep] as const
}
