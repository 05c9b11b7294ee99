import type { Middleware } from 'redux'

import { navigationRef } from '@app/navigation/navigationRef'

import { actions as authActions } from '../auth/types'
import type { SliceAction } from '../slices'

/** The session in which an asynchronous action began; one that it dispatches in turn belongs to the same session. */
type Origin = { session: number; parent?: Origin }
type Dispatch = (value: unknown) => unknown
type AsyncAction = (dispatch: Dispatch, getState: () => unknown, navigation: typeof navigationRef) => unknown

// The session's own actions, the start-up checks and the forms outlive a sign-out.
const OUTLIVES_SESSION = /^@@(AUTH|UTILITY|redux-form)[:/]/

const isAsyncAction = (value: unknown): value is AsyncAction => typeof value === 'function'
const isAction = (value: unknown): value is SliceAction =>
  typeof value === 'object' && value !== null && 'type' in value && typeof value.type === 'string'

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
        if (isAsyncAction(value)) return run(value, { session: origin.session, parent: origin })
        if (!isAction(value)) return next(value)
        if (origin.session !== session && !OUTLIVES_SESSION.test(value.type)) return value
        const result = dispatch(value)
        if (value.type === authActions.SIGN_OUT_SUCCESS) renew(origin)
        return result
      }

    const renew = (origin: Origin | undefined): void => {
      for (let one = origin; one; one = one.parent) one.session = session
    }

    const run = (action: AsyncAction, origin: Origin): unknown =>
      action(dispatchFrom(origin), getState, navigationRef)

    return (value) => {
      if (isAsyncAction(value)) return run(value, { session })
      if (isAction(value) && value.type === authActions.SIGN_OUT_SUCCESS) session += 1
      return next(value)
    }
  }
