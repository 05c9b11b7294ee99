/*
 * Merges the account action creators of five modules into one object, where a later spread wins
 * shared names.
 */
import { associationActions } from './association'
import { changeActions } from './changes'
import { currentActions } from './current'
import { dataActions } from './data'
import { plainActions } from './plain'

export { actions } from './types'

export const actionCreators = {
  ...plainActions,
  ...currentActions,
  ...dataActions,
  ...associationActions,
  ...changeActions,
}
