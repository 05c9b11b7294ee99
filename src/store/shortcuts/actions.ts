import { shortcutsService } from '@app/services/shortcutsService'

import { beginRequest } from '../newest'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

/** Quick actions that can't be loaded are not worth a message: those of before stay. */
const getShortcuts =
  (clientNumber?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'shortcuts'
    const isNewest = beginRequest('shortcuts/shortcuts')
    dispatch({ type: actions.GET_SHORTCUTS, target })
    const answer = await shortcutsService.getShortcutsList(clientNumber)
    if (!isNewest()) return

    dispatch(
      answer.ok
        ? { type: actions.GET_SHORTCUTS_SUCCESS, target, payload: answer.data ?? [] }
        : { type: actions.GET_SHORTCUTS_FAILURE, target, payload: answer.error },
    )
  }

export const actionCreators = { getShortcuts }
