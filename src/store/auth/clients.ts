/** The providers' clients on this device, with this build's keys. */
import { buildKeys } from '@app/config/buildKeys'
import type { TextKey } from '@app/i18n'
import type { SignInProvider } from '@app/services/authTypes'
import { apple } from '@platform/signIn/apple'
import { facebook } from '@platform/signIn/facebook'
import { google } from '@platform/signIn/google'
import { microsoft } from '@platform/signIn/microsoft'
import type { ProviderKeys, SignInClient } from '@platform/signIn/types'

/**
 * `error` is the key of the text shown when signing in fails; `reports` decides whether signInWith
 * also sends that text as an error report.
 */
type Provider = { client: SignInClient; keys: ProviderKeys; error: TextKey; reports: boolean }

/**
 * Read once as the module loads: the scheme goes into Outlook's redirect address, the host into
 * Apple's.
 */
const { URL_SCHEME_OUTLOOK: outlookScheme, URL_HOST: host } = buildKeys

export const providers: Record<SignInProvider, Provider> = {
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

/** Else the next attempt, perhaps of another customer, would take the same account without asking. */
export const signOutAt = ({ client, keys }: Provider): Promise<void> => client.signOut(keys)
