/*
 * Joins three groups of form actions into one object; should a name repeat, the later group wins.
 */
import { loadActions } from './loads'
import { responseActions } from './responses'
import { submitActions } from './submits'

export { actions } from './types'

export const actionCreators = { ...loadActions, ...responseActions, ...submitActions }
