import { getProfileCode } from '@app/components/accounts/profiles'
import { UtilityConfiguration } from '@app/config'
import type { Account } from '@app/services/accountTypes'
import type { DelegatedAccount, DelegationRequest } from '@app/services/delegationService'

/** Some tenants give the person the customer's own profile on each account; others ask for one. */
export const usesAccountData: boolean = UtilityConfiguration.accountConfiguration.useAccountDataForDelegation

export type PersonValues = {
  first_name: string
  email: string
  document_number: string
  phone?: string
  gender?: string
  relationship?: string
  profile?: string
}

export type DelegableAccount = Pick<Account, 'id' | 'relationship' | 'profile'>

/** What the person is to an account was asked once, or else for each account in its own record. */
const given = (account: DelegableAccount, { profile, relationship }: PersonValues): DelegatedAccount => ({
  account_id: account.id,
  relationship: relationship ?? account.relationship,
  profile: usesAccountData ? account.profile : getProfileCode(profile),
})

export const formatValues = (
  values: PersonValues,
  accounts: readonly DelegableAccount[],
): DelegationRequest => ({
  document_type: 'dni',
  document_number: values.document_number,
  first_name: values.first_name.toUpperCase(),
  gender: values.gender,
  phone: values.phone ? { number: values.phone } : undefined,
  email: values.email.toLowerCase(),
  accounts: accounts.map((account) => given(account, values)),
})

/** Only an exact refusal keeps an account from being delegated. */
export const isDelegable = ({ can_delegate: flag }: Pick<Account, 'can_delegate'>): boolean => flag !== false
