/** Signing in at a provider: its own page first, then its token at the backend. */
import { t } from '@app/i18n'
import { authService } from '@app/services/authService'
import type { SignInProvider } from '@app/services/authTypes'
import { sendErrorReport } from '@app/services/utilityService'

import { submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { providers } from './clients'
import type { RequestOptions } from './request'
import { sessionActions } from './session'
import { actions } from './types'

/**
 * The outer call fixes the provider and gives back an action creator without arguments. The client
 * and its keys are looked up when the thunk runs.
 */
const signInWith = (provider: SignInProvider) => (): AppThunk<Promise<void>> => async (dispatch) => {
  const { client, keys, error, reports } = providers[provider]
  try {
    const credentials = await client.signIn(keys)
    // Without credentials there is nothing to send, so the attempt ends with neither a message nor
    // a report.
    if (!credentials) return
    const { token, profile } = credentials
    // Awaited so that a rejection here reaches the catch below, just like a failure at the
    // provider.
    await dispatch(sessionActions.federatedSignIn({ provider, access_token: token }, profile))
  } catch {
    // The report is not waited for, so the message appears at once.
    if (reports) void sendErrorReport(t(error))
    dispatch(snackbar.displayError(t(error)))
  }
}

/** Twitter's flow runs at the backend and ends in a session token of its own. */
const handleTwitterSignIn = ({ access_token }: { access_token: string }) =>
  sessionActions.federatedSignIn({ access_token })

/**
 * Does what the catch in signInWith does, but always reports, as this flow has no entry in
 * providers.
 */
const handleTwitterSignInFailure = (): AppThunk => (dispatch) => {
  void sendErrorReport(t('AuthActions:twitterError'))
  dispatch(snackbar.displayError(t('AuthActions:twitterError')))
}

const updateLinkedPlatforms = (platforms: unknown[], { successCallback }: RequestOptions = {}) =>
  submit({
    type: actions.UPDATE_LINKED_PLATFORMS,
    target: 'updateLinkedPlatforms',
    send: () => authService.updateLinkedPlatforms(platforms),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
    // The callback is optional and gets no arguments; the backend's answer is not handed to it.
    onDone: () => successCallback?.(),
  })

export const federatedActions = {
  handleGoogleSignIn: signInWith('google'),
  handleFacebookSignIn: signInWith('facebook'),
  handleAppleSigIn: signInWith('apple'),
  handleOutlookSignIn: signInWith('microsoft'),
  handleTwitterSignIn,
  handleTwitterSignInFailure,
  updateLinkedPlatforms,
}
