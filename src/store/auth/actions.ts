/*
 * Joins the action creators of the auth modules into one object; if two modules used the same
 * name, the one spread later would win.
 */
import { federatedActions } from './federated'
import { plainActions } from './plain'
import { recoveryActions } from './recovery'
import { requireUpdateUserInformation, restartSignUp } from './restart'
import { sessionActions } from './session'
import { signUpActions } from './signUp'

export { actions } from './types'

export const actionCreators = {
  ...plainActions,
  ...sessionActions,
  ...federatedActions,
  ...signUpActions,
  ...recoveryActions,
  restartSignUp,
  requireUpdateUserInformation,
}
