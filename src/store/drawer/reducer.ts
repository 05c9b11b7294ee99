/*
 * Keeps whether the drawer and the about dialog are open.
 */
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type DrawerState } from './types'

export const initialState: DrawerState = { present: false, aboutModalVisible: false }

export const reducer = sliceReducer(initialState, {
  // `??` turns to the toggle just for a missing value, so an explicit `false` closes the drawer
  // and never reverses it.
  [actions.DRAWER_TOGGLED]: (state, { payload }: SliceAction<{ present?: boolean }>) =>
    merge(state, { present: payload?.present ?? !state.present }),
  [actions.OPEN_ABOUT_MODAL]: (state) => merge(state, { aboutModalVisible: true }),
  [actions.CLOSE_ABOUT_MODAL]: (state) => merge(state, { aboutModalVisible: false }),
})
