import { appleAuthAndroid } from '@invertase/react-native-apple-authentication'

import { isKey, type SignInClient } from '../types'

// The native module rejects with this text alone: it arrives as the message or as the code.
const isCancellation = (error: unknown) =>
  typeof error === 'object' &&
  error !== null &&
  [Reflect.get(error, 'code'), Reflect.get(error, 'message')].includes(
    appleAuthAndroid.Error.SIGNIN_CANCELLED,
  )

export const apple: SignInClient = {
  isConfigured: ({ clientId, redirectAddress }) =>
    isKey(clientId) && isKey(redirectAddress) && appleAuthAndroid.isSupported,

  signIn: async ({ clientId = '', redirectAddress = '' }) => {
    appleAuthAndroid.configure({
      clientId,
      redirectUri: redirectAddress,
      responseType: appleAuthAndroid.ResponseType.ALL,
      scope: appleAuthAndroid.Scope.ALL,
    })
    try {
      const { code, user } = await appleAuthAndroid.signIn()
      if (!code) throw new Error('Apple gave no authorization code')
      return { token: code, profile: user }
    } catch (error) {
      if (isCancellation(error)) return null
      throw error
    }
  },

  // Apple keeps no session on the device.
  signOut: async () => {},
}
