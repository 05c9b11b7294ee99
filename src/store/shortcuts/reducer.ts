/*
 * Starts with an empty list, replaces it when a request succeeds, and keeps it when one fails.
 */
import { primaryActionHandlers, sliceReducer } from '../slices'
import { actions, type ShortcutsState } from './types'

export const initialState: ShortcutsState = { shortcuts: [], shortcutsLoading: false, shortcutsError: null }

export const reducer = sliceReducer<ShortcutsState>(
  initialState,
  primaryActionHandlers({ primaryActions: [actions.GET_SHORTCUTS] }),
)
