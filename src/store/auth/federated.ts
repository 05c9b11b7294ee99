/** Signing in at a provider: its own page first, then its token at the backend. */
import { buildKeys } from '@app/config/buildKeys'
import { t, type TextKey } from '@app/i18n'
import { authService } from '@app/services/authService'
import type { SignInProvider } from '@app/services/authTypes'
import { sendErrorReport } from '@app/services/utilityService'
import { apple } from '@platform/signIn/apple'
import { facebook } from '@platform/signIn/facebook'
import { google } from '@platform/signIn/google'
import { microsoft } from '@platform/signIn/microsoft'
import type { ProviderKeys, SignInClient } from '@platform/signIn/types'

import { getAlert, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { type RequestOptions, settle, showFailure } from './request'
import { sessionActions } from './session'
import { actions } from './types'

type Provider = { client: SignInClient; keys: ProviderKeys; error: TextKey; reports: boolean }

const { URL_SCHEME_OUTLOOK: outlookScheme, URL_HOST: host } = buildKeys

const providers: Record<SignInProvider, Provider> = {
  google: {
    client: google,
    keys: { clientId: buildKeys.GOOGLE_WEB_CLIENT_ID },
    error: 'AuthActions:googleError',
    reports: true,
  },
  facebook: {
    client: facebook,
    keys: { clientId: buildKeys.FACEBOOK_APP_ID, clientToken: buildKeys.FACEBOOK_CLIENT_TOKEN },
    error: 'AuthActions:fbError',
    reports: true,
  },
  apple: {
    client: apple,
    keys: { clientId: buildKeys.ANDROID_APPLE_LOGIN_APP_IDENTIFIER, redirectAddress: `https://${host}` },
    error: 'AuthActions:appleError',
    reports: false,
  },
  microsoft: {
    client: microsoft,
    keys: {
      clientId: buildKeys.OUTLOOK_CLIENT_ID,
      redirectAddress: outlookScheme && `${outlookScheme}://${outlookScheme}/android/callback`,
    },
    error: 'AuthActions:outlookError',
    reports: true,
  },
}

/** Whether this build may offer a provider at all. */
export const isProviderConfigured = (provider: SignInProvider): boolean =>
  providers[provider].client.isConfigured(providers[provider].keys)

const signInWith = (provider: SignInProvider) => (): AppThunk<Promise<void>> => async (dispatch) => {
  const { client, keys, error, reports } = providers[provider]
  try {
    const credentials = await client.signIn(keys)
    if (!credentials) return
    const { token, profile } = credentials
    await dispatch(sessionActions.federatedSignIn({ provider, access_token: token }, profile))
  } catch {
    if (reports) void sendErrorReport(t(error))
    dispatch(snackbar.displayError(t(error)))
  }
}

/** Twitter's flow runs at the backend and ends in a session token of its own. */
const handleTwitterSignIn = ({ access_token }: { access_token: string }) =>
  sessionActions.federatedSignIn({ access_token })

const handleTwitterSignInFailure = (): AppThunk => (dispatch) => {
  void sendErrorReport(t('AuthActions:twitterError'))
  dispatch(snackbar.displayError(t('AuthActions:twitterError')))
}

const updateLinkedPlatforms =
  (platforms: unknown[], { successCallback }: RequestOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'updateLinkedPlatforms'
    dispatch({ type: actions.UPDATE_LINKED_PLATFORMS, target })
    const outcome = await settle(authService.updateLinkedPlatforms(platforms))
    if (!outcome.ok) {
      const payload = showFailure(dispatch, outcome.error)
      dispatch({ type: actions.UPDATE_LINKED_PLATFORMS_FAILURE, target, payload })
      return
    }
    dispatch({ type: actions.UPDATE_LINKED_PLATFORMS_SUCCESS, target })
    dispatch(snackbar.display(getSuccessMessage(outcome.data), getAlert(outcome.data)))
    successCallback?.()
  }

export const federatedActions = {
  handleGoogleSignIn: signInWith('google'),
  handleFacebookSignIn: signInWith('facebook'),
  handleAppleSigIn: signInWith('apple'),
  handleOutlookSignIn: signInWith('microsoft'),
  handleTwitterSignIn,
  handleTwitterSignInFailure,
  updateLinkedPlatforms,
}
