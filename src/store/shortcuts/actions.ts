import { type Shortcut, shortcutsService } from '@app/services/shortcutsService'

import { asList, load } from '../requests'
import { actions } from './types'

export { actions } from './types'

/** Quick actions that can't be loaded are not worth a message: those of before stay. */
const getShortcuts = (clientNumber?: string) =>
  load<Shortcut[] | undefined>({
    type: actions.GET_SHORTCUTS,
    target: 'shortcuts',
    ask: () => shortcutsService.getShortcutsList(clientNumber),
    toPayload: asList,
    isQuiet: true,
  })

export const actionCreators = { getShortcuts }
