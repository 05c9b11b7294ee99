/*
 * Turns one action with a `service` into two plain ones: its own type at the start, then the same
 * type with `_SUCCESS` or `_FAILURE` once the service has answered. The caller's promise resolves
 * to the result of that second dispatch, and rejects if the service does.
 */
import type { Middleware } from 'redux'

import type { ApiResponse } from '@app/services/api'

/** An action that names the request it stands for; the store makes it and dispatches its outcome. */
export type FetchAction = {
  type: string
  target?: string
  payload?: unknown
  service: (payload: unknown) => Promise<ApiResponse<unknown>>
}

const isFetchAction = (value: unknown): value is FetchAction =>
  typeof value === 'object' && value !== null && 'service' in value && typeof value.service === 'function'

export const fetchActions: Middleware =
  ({ dispatch }) =>
  (next) =>
  (value) => {
    if (!isFetchAction(value)) return next(value)

    const { type, target, payload, service } = value
    // Sent without `service`: the action passes through this middleware again and would otherwise
    // start the request anew.
    dispatch({ type, target })
    return service(payload).then((response) =>
      response.ok
        ? dispatch({ type: `${type}_SUCCESS`, target, payload: response.data })
        : dispatch({ type: `${type}_FAILURE`, target, payload: response.problem }),
    )
  }
