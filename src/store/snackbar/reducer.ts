/*
 * Holds one message at a time: a new one overwrites text and kind, whether or not another is still
 * visible.
 */
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions } from './actions'
import type { SnackbarState } from './types'

export const initialState: SnackbarState = { alert: undefined, message: undefined, visible: false }

export const reducer = sliceReducer(initialState, {
  [actions.DISPLAY]: (state, { payload }: SliceAction<{ message: string; alert: string }>) =>
    merge(state, { alert: payload?.alert, message: payload?.message, visible: true }),
  // Text and kind stay, so a bar that is closing isn't emptied.
  [actions.HIDE]: (state) => merge(state, { visible: false }),
})
