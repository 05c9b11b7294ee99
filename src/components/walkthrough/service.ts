/**
 * Runs a guided tour over the steps that the screens in front have on offer. A step is there only while its
 * screen is, so leaving the screen ends the tour, unless the tour itself led to the next one.
 */
import { useSyncExternalStore } from 'react'

export type WalkthroughSpot = { order: number; tour: string }

let spots: readonly WalkthroughSpot[] = []
let current: WalkthroughSpot | undefined
/** The step that was left for one on a screen that is still to open. */
let left: WalkthroughSpot | undefined
const listeners = new Set<() => void>()

function show(spot: WalkthroughSpot | undefined): void {
  current = spot
  left = undefined
  for (const listener of listeners) listener()
}

const follows = (spot: WalkthroughSpot, other: WalkthroughSpot) =>
  spot.tour === other.tour && spot.order > other.order

/** Gives the function that takes the step away again. */
export function registerSpot(spot: WalkthroughSpot): () => void {
  spots = [...spots, spot].toSorted((one, other) => one.order - other.order)
  if (left && follows(spot, left)) show(spot)
  return () => {
    spots = spots.filter((other) => other !== spot)
    if (current === spot) show(undefined)
  }
}

function goToNext(): void {
  const from = current
  if (!from) return
  const next = spots.find((spot) => follows(spot, from))
  show(next)
  if (!next) left = from
}

export const walkthrough = {
  isRunning: () => current !== undefined,
  /** Begins with the first step; does nothing where there is none. */
  start: (tour: string) => show(spots.find((spot) => spot.tour === tour)),
  stop: () => show(undefined),
  next: goToNext,
  previous: () => show(spots.findLast((spot) => current && follows(current, spot)) ?? current),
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
