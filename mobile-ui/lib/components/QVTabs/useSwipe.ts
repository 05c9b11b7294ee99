import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

export type Travel = { dx: number; dy: number; milliseconds: number }

type Options = {
  /** Whether the finger has gone far enough to be a swipe of ours. */
  isSwipe: (travel: Travel) => boolean
  onMove?: (travel: Travel) => void
  onRelease: (travel: Travel) => void
  /** Something else, such as a scroll view, took the finger over. */
  onTerminate?: () => void
}

const NOWHERE = { x: 0, y: 0, time: 0 }

/** Responder properties of a view that answers to swipes. Native scrolling inside it goes first. */
export function useSwipe({ isSwipe, onMove, onRelease, onTerminate }: Options) {
  const start = useRef(NOWHERE)

  const getTravel = ({ nativeEvent }: GestureResponderEvent): Travel => ({
    dx: nativeEvent.pageX - start.current.x,
    dy: nativeEvent.pageY - start.current.y,
    milliseconds: Date.now() - start.current.time,
  })

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, time: Date.now() }
      return false
    },
    onMoveShouldSetResponder: (event: GestureResponderEvent) => isSwipe(getTravel(event)),
    onResponderMove: (event: GestureResponderEvent) => onMove?.(getTravel(event)),
    onResponderRelease: (event: GestureResponderEvent) => onRelease(getTravel(event)),
    onResponderTerminate: onTerminate,
  }
}
