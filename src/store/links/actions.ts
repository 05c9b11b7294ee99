/*
 * Builds the plain actions that queue links, drop them and mark the session loaded.
 */
import { actions, type Link } from './types'

export { actions } from './types'

export const actionCreators = {
  push: (link: Link) => ({ type: actions.PUSH_LINK, payload: link }),
  pop: () => ({ type: actions.POP_LINK }),
  setSessionLoaded: () => ({ type: actions.SET_SESSION_LOADED }),
}
