import { authorize } from 'react-native-app-auth'

import { isKey, type SignInClient } from '../types'

const ENDPOINTS = {
  authorizationEndpoint: 'https://login.microsoftonline.com/common/oauth2/v2.0/authorize',
  tokenEndpoint: 'https://login.microsoftonline.com/common/oauth2/v2.0/token',
}

// Closing the browser and pressing "Cancel" on Microsoft's page end in different errors.
const isCancellation = (error: unknown) =>
  error instanceof Error &&
  (/user cancell?ed/i.test(error.message) || ('code' in error && error.code === 'access_denied'))

export const microsoft: SignInClient = {
  isConfigured: ({ clientId, redirectAddress }) => isKey(clientId) && isKey(redirectAddress),

  signIn: async ({ clientId = '', redirectAddress = '' }) => {
    try {
      const { accessToken } = await authorize({
        serviceConfiguration: ENDPOINTS,
        clientId,
        redirectUrl: redirectAddress,
        scopes: ['openid', 'profile', 'User.Read'],
      })
      return accessToken ? { token: accessToken } : null
    } catch (error) {
      if (isCancellation(error)) return null
      throw error
    }
  },

  // The session lives in the browser and is the customer's own.
  signOut: async () => {},
}
