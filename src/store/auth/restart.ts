import { UtilityConfiguration } from '@app/config'
import { ROUTES } from '@app/navigation/routes'
import type { SignUpInformation, User } from '@app/services/authTypes'

import type { AppThunk } from '../types'
import { plainActions } from './plain'
import { DEFAULT_VERSION, PERSONAL_INFORMATION, signUpSteps } from './steps'
import { actions } from './types'

export const isClassicVersion = () => UtilityConfiguration.auth.version === DEFAULT_VERSION

/** Where the customer's own data are asked for. */
export const personalDataStep = () => (isClassicVersion() ? signUpSteps.UserData : PERSONAL_INFORMATION)

/** Sends the customer into the sign-up, at the step that is still missing. */
export const restartSignUp =
  (step: string, userData: SignUpInformation = {}): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    dispatch(plainActions.setNextRegistrationStep(step, userData))
    await navigation.waitForNavigationRoot()
    if (isClassicVersion()) navigation.navigate(ROUTES.RegistrationSteps)
    else navigation.navigate(ROUTES.Auth, { screen: ROUTES.AuthSignUp })
  }

export const requireUpdateUserInformation =
  ({ first_name, last_name, gender, updated_profile }: User): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const restarted = dispatch(restartSignUp(personalDataStep(), { first_name, last_name, gender }))
    dispatch({
      type: actions.GET_USER_IDENTIFICATION_SUCCESS,
      target: 'userIdentification',
      payload: updated_profile?.attributes,
    })
    await restarted
  }
