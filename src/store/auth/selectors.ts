import type { RootState } from '../types'

const loadsAccounts = ({ account }: RootState) => Boolean(account.loadingGetAccounts)

/** A request of the sign-in screens runs; the sign-in itself has a view of its own. */
export const selectIsSigningIn = (state: RootState): boolean => {
  const { loading, identityQuestionsLoading, sendingQuestionsResponse } = state.auth
  return loading || identityQuestionsLoading || sendingQuestionsResponse || loadsAccounts(state)
}

export const selectIsSigningUp = (state: RootState): boolean =>
  selectIsSigningIn(state) || Boolean(state.auth.userIdentificationLoading)
