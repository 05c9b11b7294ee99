/** The accounts of other services with which a customer can sign in. */
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { ProviderCode } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { isProviderConfigured } from '@app/store/auth/clients'

export const PROVIDERS = {
  APPLE: 'apple_id',
  FACEBOOK: 'facebook',
  GOOGLE: 'google_oauth2',
  OUTLOOK: 'microsoft_graph',
  TWITTER: 'twitter',
} as const satisfies Record<string, ProviderCode>

type Section = keyof typeof UtilityConfiguration.auth.federatedProviders

export type Provider = {
  /** Nothing stands for a customer who signs in with e-mail and password. */
  code?: ProviderCode
  name: string
  /** What customers call the account. */
  accountName: string
  /** The provider's name in analytics and in lists. */
  label: string
  logo: string
  /** Starts the provider's sign-in; e-mail has none. */
  signIn?: (typeof auth)['handleGoogleSignIn']
  isSupported: () => boolean
  /** The place in the unified flow, unless the configuration gives another. */
  order: number
}

const offered = (section: Section, configured: () => boolean) => () =>
  UtilityConfiguration.auth.federatedProviders[section].enabled && configured()

/** In the order of the classic row of buttons. */
export const providers: Provider[] = [
  {
    code: PROVIDERS.FACEBOOK,
    name: 'facebook',
    accountName: 'Facebook',
    label: t('FedAuth:Facebook'),
    logo: 'asset-Auth-FedAuth-facebook',
    signIn: auth.handleFacebookSignIn,
    isSupported: offered('facebook', () => isProviderConfigured('facebook')),
    order: 1,
  },
  {
    code: PROVIDERS.GOOGLE,
    name: 'google',
    accountName: 'Gmail',
    label: t('FedAuth:Google'),
    logo: 'asset-Auth-FedAuth-google',
    signIn: auth.handleGoogleSignIn,
    isSupported: offered('google', () => isProviderConfigured('google')),
    order: 0,
  },
  {
    // Its sign-in runs at the backend, for which the app has no button yet.
    code: PROVIDERS.TWITTER,
    name: 'twitter',
    accountName: 'Twitter',
    label: t('FedAuth:Twitter'),
    logo: 'asset-Auth-FedAuth-twitter',
    isSupported: () => false,
    order: 3,
  },
  {
    code: PROVIDERS.APPLE,
    name: 'apple',
    accountName: 'Apple',
    label: t('FedAuth:Apple'),
    logo: 'asset-Auth-FedAuth-apple',
    signIn: auth.handleAppleSigIn,
    isSupported: offered('apple', () => isProviderConfigured('apple')),
    order: 5,
  },
  {
    code: PROVIDERS.OUTLOOK,
    name: 'outlook',
    accountName: 'Outlook',
    label: t('FedAuth:Outlook'),
    logo: 'asset-Auth-FedAuth-outlook',
    signIn: auth.handleOutlookSignIn,
    isSupported: offered('outlook', () => isProviderConfigured('microsoft')),
    order: 4,
  },
]

const byEmail: Provider = {
  name: 'email',
  accountName: 'tu email',
  label: t('Auth:email'),
  logo: 'IconMail',
  isSupported: () => true,
  order: 2,
}

/** The provider of a code as the backend writes it; a code that nobody knows counts as e-mail. */
export const findProvider = (code: string | null | undefined): Provider =>
  providers.find((provider) => provider.code === code) ?? byEmail

export const isKnownProvider = (code: string | null | undefined): boolean => findProvider(code) !== byEmail

const lastLogin: TextKey = 'UnifiedAuth:lastLoginWith'

/** "Ingresaste con Gmail" */
export const lastLoginText = ({ code, accountName }: Provider): string =>
  code ? t(lastLogin, { socialMedia: accountName }) : t('UnifiedAuth:lastLoginWithEmail')
