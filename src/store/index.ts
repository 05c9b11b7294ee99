import { applyMiddleware, legacy_createStore as createStore } from 'redux'

import { asyncActions } from './middleware/asyncActions'
import { fetchActions } from './middleware/fetchActions'
import { rootReducer } from './rootReducer'
import type { AppDispatch, RootState } from './types'

export type { AppDispatch, RootState } from './types'

const create = (initial?: RootState) =>
  createStore(rootReducer, initial, applyMiddleware<AppDispatch>(asyncActions, fetchActions))

/** A store of its own, for tests: the initial state with some slices replaced. */
export const createAppStore = (slices: Partial<RootState> = {}) =>
  create({ ...rootReducer(undefined, { type: '@@INIT' }), ...slices })

export const store = create()
