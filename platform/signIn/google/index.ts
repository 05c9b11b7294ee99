/*
 * Signs customers in and out through Google's library and hands back an access token. The library
 * must be configured before either, so both ways see to it themselves.
 */
import { GoogleSignin, isCancelledResponse } from '@react-native-google-signin/google-signin'

import { isKey, type SignInClient } from '../types'

let configuredFor: string | undefined

function configure(clientId: string | undefined) {
  // Repeated calls with the same client id don't configure again.
  if (configuredFor === clientId) return
  GoogleSignin.configure({ webClientId: clientId, offlineAccess: false })
  configuredFor = clientId
}

export const google: SignInClient = {
  isConfigured: ({ clientId }) => isKey(clientId),

  signIn: async ({ clientId }) => {
    configure(clientId)
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
    const answer = await GoogleSignin.signIn()
    if (isCancelledResponse(answer)) return null
    // The answer to signIn carries no access token; it takes this second call.
    const { accessToken } = await GoogleSignin.getTokens()
    return { token: accessToken }
  },

  signOut: async ({ clientId }) => {
    if (!GoogleSignin.getCurrentUser()) return
    configure(clientId)
    await GoogleSignin.signOut()
  },
}
