/*
 * Signs customers in and out through Facebook's SDK and hands back its access token. Both ways set
 * the SDK up first, which happens once per run of the app.
 */
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next'

import { isKey, type SignInClient } from '../types'

let started = false

function start(appId = '', clientToken = '') {
  // The first keys stay in force; later calls with other keys change nothing.
  if (started) return
  Settings.setAppID(appId)
  Settings.setClientToken(clientToken)
  Settings.initializeSDK()
  // Set last, so that a setup that throws is tried again.
  started = true
}

export const facebook: SignInClient = {
  isConfigured: ({ clientId, clientToken }) => isKey(clientId) && isKey(clientToken),

  signIn: async ({ clientId, clientToken }) => {
    start(clientId, clientToken)
    // The web page works the same whether or not Facebook's own app is installed.
    LoginManager.setLoginBehavior('web_only')
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email'])
    if (isCancelled) return null
    const session = await AccessToken.getCurrentAccessToken()
    if (!session) throw new Error('Facebook gave no access token')
    return { token: session.accessToken }
  },

  signOut: async ({ clientId, clientToken }) => {
    // After a restart this may be the first call to reach the SDK.
    start(clientId, clientToken)
    LoginManager.logOut()
  },
}
