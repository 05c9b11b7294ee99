/** What a provider's own page gives back about the customer who signed in there. */
export type Credentials = {
  /** The provider's access token; Apple gives an authorization code in its place. */
  token: string
  profile?: { name?: { firstName?: string | null; lastName?: string | null } }
}

/** The build's keys at the provider. */
export type ProviderKeys = { clientId?: string; clientToken?: string; redirectAddress?: string }

export type SignInClient = {
  /** Without its keys a provider has nothing to offer. */
  isConfigured: (keys: ProviderKeys) => boolean
  /** Nothing when the customer left the provider's page; throws when the provider failed. */
  signIn: (keys: ProviderKeys) => Promise<Credentials | null>
  /** Also on a device that was started anew since the sign-in, so the provider needs its keys here too. */
  signOut: (keys: ProviderKeys) => Promise<void>
}

/** Keys that nobody has applied for yet stand as "TBD" in some builds. */
export const isKey = (key: string | undefined): key is string => Boolean(key) && key !== 'TBD'
