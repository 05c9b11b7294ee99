/**
 * Runs a guided tour over the steps that the screens in front have on offer. A step is there only while its
 * screen is, so leaving the screen ends the tour.
 */
import { useSyncExternalStore } from 'react'

export type WalkthroughSpot = { order: number }

let spots: readonly WalkthroughSpot[] = []
let current: WalkthroughSpot | undefined
const listeners = new Set<() => void>()

function show(spot: WalkthroughSpot | undefined): void {
  current = spot
  for (const listener of listeners) listener()
}

/** Gives the function that takes the step away again. */
export function registerSpot(spot: WalkthroughSpot): () => void {
  spots = [...spots, spot].toSorted((one, other) => one.order - other.order)
  return () => {
    spots = spots.filter((other) => other !== spot)
    if (current === spot) show(undefined)
  }
}

export const walkthrough = {
  /** Begins with the first step; does nothing where there is none. */
  start: () => show(spots[0]),
  stop: () => show(undefined),
  next: () => show(spots.find(({ order }) => current && order > current.order)),
  previous: () => show(spots.findLast(({ order }) => current && order < current.order) ?? current),
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** The step that is shown now. */
export const useCurrentSpot = () =>
  useSyncExternalStore(
    subscribe,
    () => current,
    () => undefined,
  )
