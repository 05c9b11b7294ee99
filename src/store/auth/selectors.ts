import type { RootState } from '../types'

const loadsAccounts = ({ account }: RootState) => Boolean(account.loadingGetAccounts)

/** Signed in counts only with a complete profile and a verified phone; until then the sign-in routes go on. */
export const selectIsAuthenticated = ({ auth }: Pick<RootState, 'auth'>): boolean =>
  auth.currentUser?.updated_profile?.status === true && auth.currentUser.phone_verified === true

/** A request of the sign-in screens runs; the sign-in itself has a view of its own. */
export const selectIsSigningIn = (state: RootState): boolean => {
  const { loading, identityQuestionsLoading, sendingQuestionsResponse } = state.auth
  return loading || identityQuestionsLoading || sendingQuestionsResponse || loadsAccounts(state)
}

export const selectIsSigningUp = (state: RootState): boolean =>
  selectIsSigningIn(state) || Boolean(state.auth.userIdentificationLoading)

/** Any request of the unified flow, whose one button waits for it. */
export const selectIsAuthBusy = ({ auth }: RootState): boolean =>
  Boolean(
    auth.loading ||
    auth.changePasswordLoading ||
    auth.createUserLoading ||
    auth.currentUserLoading ||
    auth.identityQuestionsLoading ||
    auth.recoveryPasswordLoading ||
    auth.sendingQuestionsResponse ||
    auth.signInLoading ||
    auth.userIdentificationLoading ||
    auth.userRecoveryDocumentValidationLoading ||
    auth.userRecoveryEmailValidationLoading ||
    auth.validateEmailLoading ||
    auth.verifyPhoneLoading,
  )
