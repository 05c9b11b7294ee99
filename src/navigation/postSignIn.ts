/** Where a customer lands once the session is restored, or found missing. */
import { UtilityConfiguration } from '@app/config'
import type { User } from '@app/services/authTypes'
import { plainActions } from '@app/store/auth/plain'
import { isClassicVersion, requireUpdateUserInformation, restartSignUp } from '@app/store/auth/restart'
import { EMAIL_VALIDATION, PHONE_VALIDATION } from '@app/store/auth/steps'
import type { AppDispatch, RootState } from '@app/store/types'

import type { NavigationReference } from './navigationRef'
import { findRoute, ROUTES } from './routes'

const { secondaryDocumentValidationWorkflow } = UtilityConfiguration
const validatesSecondaryDocument = secondaryDocumentValidationWorkflow.enabled

/**
 * Both switches must be on. A user without custom_attributes counts as not validated.
 */
export const shouldValidateSecondaryDocument = (user: User): boolean =>
  validatesSecondaryDocument &&
  secondaryDocumentValidationWorkflow.parameters.signUp.enabled &&
  !user.custom_attributes?.secondary_document_validated

export async function navigateToDefaultRoute(
  _dispatch: AppDispatch,
  getState: () => RootState,
  navigation: NavigationReference | undefined,
): Promise<void> {
  if (!navigation?.navigate) return
  // The state is read after this wait, so that the choice rests on the session as it is once
  // navigation is possible.
  await navigation.waitForNavigationRoot()

  const { account, auth, utility } = getState()
  if (!auth.currentUser) {
    navigation.navigate(isClassicVersion() ? ROUTES.Auth : ROUTES.AuthWelcome)
    return
  }
  const threshold = utility.configuration?.accounts_count_to_renavigate
  const count = account.accounts.length
  // With a threshold of 3, two accounts lead to the landing route and three to the list. The check
  // for count > 0 keeps a threshold of 0 from sending a customer without accounts to an empty
  // list.
  const chooses = count > 0 && typeof threshold === 'number' && count >= threshold
  // A configured name for which findRoute returns nothing falls back to the dashboard.
  const landing = findRoute(UtilityConfiguration.base.parameters.dashboardRouteName) ?? ROUTES.Dashboard
  navigation.navigate(chooses ? ROUTES.AccountSelectionList : landing)
}

/**
 * Sends the customer to the first step still open, and to the default route when none is. The
 * order matters: each branch relies on the ones before it having failed.
 */
export async function initialNavigation(
  dispatch: AppDispatch,
  getState: () => RootState,
  navigation: NavigationReference | undefined,
): Promise<void> {
  if (!navigation?.navigate) return
  await navigation.waitForNavigationRoot()

  const user = getState().auth.currentUser
  if (!user) return navigateToDefaultRoute(dispatch, getState, navigation)

  const userData = { email: user.email, provider: user.provider, uid: user.uid }
  // Only a literal true counts, so a user without updated_profile is asked for the personal data
  // first.
  const updated = user.updated_profile?.status === true

  // Compared with false on purpose of the branch: a user whose confirmed is missing is not held up
  // here.
  if (updated && user.confirmed === false) {
    dispatch(plainActions.setEmailValidationRequired())
    await dispatch(restartSignUp(EMAIL_VALIDATION, userData))
  } else if (!updated || (!user.phone_verified && !user.phones?.length)) {
    // Without a telephone there is none to confirm either: the personal data ask for it.
    await dispatch(requireUpdateUserInformation(user))
  } else if (!user.phone_verified) {
    dispatch(plainActions.setPhoneValidationRequired())
    await dispatch(restartSignUp(PHONE_VALIDATION, userData))
  } else if (shouldValidateSecondaryDocument(user)) {
    navigation.navigate(ROUTES.SecondaryDocumentValidationWorkflow, { hideArrow: true })
  } else {
    await navigateToDefaultRoute(dispatch, getState, navigation)
  }
}
