import { applyMiddleware, legacy_createStore as createStore } from 'redux'

import { connectErrorReports } from '@app/services/utilityService'

import { analyticsMiddlewares } from './middleware/analytics'
import { asyncActions } from './middleware/asyncActions'
import { fetchActions } from './middleware/fetchActions'
import { rootReducer } from './rootReducer'
import type { AppDispatch, RootState } from './types'

export type { AppDispatch, RootState } from './types'

const create = (initial?: RootState) =>
  createStore(
    rootReducer,
    initial,
    applyMiddleware<AppDispatch>(asyncActions, fetchActions, ...analyticsMiddlewares),
  )

/** A store of its own, for tests: the initial state with some slices replaced. */
export const createAppStore = (slices: Partial<RootState> = {}) =>
  create({ ...rootReducer(undefined, { type: '@@INIT' }), ...slices })

export const store = create()

// Services never import the store; what they need of it they get here.
connectErrorReports(() => store.getState().utility.configuration.error_reporting_enabled === true)
