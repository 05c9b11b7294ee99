import { useRef } from 'react'
import type { ScrollView, View } from 'react-native'

/** A part's title doesn't touch the header. */
const MARGIN = 16

/** The parts of a long page: each comes into view when it appears, and can be gone back to. */
export function useParts<Part extends string>() {
  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  const parts = useRef<Partial<Record<Part, View | null>>>({})

  // Measured at the moment of moving: a part also shifts when one above it grows.
  const moveTo = (part: Part) => {
    if (!content.current) return
    parts.current[part]?.measureLayout(content.current, (_left, top) =>
      scroll.current?.scrollTo({ y: top - MARGIN, animated: true }),
    )
  }

  const register = (part: Part, isFollowed = true) => ({
    ref: (view: View | null) => {
      parts.current[part] = view
    },
    onLayout: isFollowed ? () => moveTo(part) : undefined,
  })

  return { content, moveTo, register, scroll }
}
