import type { Shortcut } from '@app/services/shortcutsService'
import type { ErrorValue } from '@common/errors'

import { createActions } from '../slices'

export type { Shortcut } from '@app/services/shortcutsService'

export const actions = createActions('@@SHORTCUTS', ['GET_SHORTCUTS'])

/** The quick actions that the backend defines for the current account. */
export type ShortcutsState = {
  shortcuts: Shortcut[]
  shortcutsLoading: boolean
  shortcutsError: ErrorValue | null
}
