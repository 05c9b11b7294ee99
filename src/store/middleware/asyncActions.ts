import type { Middleware } from 'redux'

import {
  type BoundNavigation,
  getPlace,
  isAt,
  navigationRef,
  type Place,
} from '@app/navigation/navigationRef'

import { actions as authActions } from '../auth/types'
import type { SliceAction } from '../slices'

/** The session and the screen in which an asynchronous action began; those that it dispatches in turn began there too. */
type Origin = { session: number; place: Place; parent?: Origin }
type Dispatch = (value: unknown) => unknown
type AsyncAction = (dispatch: Dispatch, getState: () => unknown, navigation: BoundNavigation) => unknown

// The session's own actions, the start-up checks and the forms outlive a sign-out.
const OUTLIVES_SESSION = /^@@(AUTH|UTILITY|redux-form)[:/]/

const isAsyncAction = (value: unknown): value is AsyncAction => typeof value === 'function'
const isAction = (value: unknown): value is SliceAction =>
  typeof value === 'object' && value !== null && 'type' in value && typeof value.type === 'string'

/** This action, and those that wait for it, go on from here. */
const renew = (origin: Origin | undefined, changes: Partial<Omit<Origin, 'parent'>>): void => {
  for (let one = origin; one; one = one.parent) Object.assign(one, changes)
}

/** Moves only customers who are still where they asked; whoever is led on by the action itself hasn't left. */
function navigationFrom(origin: Origin): BoundNavigation {
  const isHere = () => isAt(origin.place)
  const ifHere =
    <Target extends unknown[]>(move: (...target: Target) => void) =>
    (...target: Target) => {
      if (!isHere()) return
      move(...target)
      renew(origin, { place: getPlace() })
    }
  return {
    ...navigationRef,
    isHere,
    navigate: ifHere(navigationRef.navigate as (...target: unknown[]) => void),
    goBack: ifHere(navigationRef.goBack),
    dispatch: ifHere(navigationRef.dispatch),
  }
}

/**
 * Runs asynchronous actions, and keeps the answers of one session out of the next: what an asynchronous
 * action dispatches after a sign-out that came in between is dropped, unless that action signed out itself.
 * Listeners that live longer than a session therefore take the store's dispatch, not an asynchronous action's.
 */
export const asyncActions: Middleware =
  ({ dispatch, getState }) =>
  (next) => {
    let session = 0

    const dispatchFrom =
      (origin: Origin): Dispatch =>
      (value) => {
        if (isAsyncAction(value)) return run(value, { ...origin, parent: origin })
        if (!isAction(value)) return next(value)
        if (origin.session !== session && !OUTLIVES_SESSION.test(value.type)) return value
        const result = dispatch(value)
        if (value.type === authActions.SIGN_OUT_SUCCESS) renew(origin, { session })
        return result
      }

    const run = (action: AsyncAction, origin: Origin): unknown =>
      action(dispatchFrom(origin), getState, navigationFrom(origin))

    return (value) => {
      if (isAsyncAction(value)) return run(value, { session, place: getPlace() })
      if (isAction(value) && value.type === authActions.SIGN_OUT_SUCCESS) session += 1
      return next(value)
    }
  }
