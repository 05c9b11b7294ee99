/** What a person may do with an account that isn't theirs alone. */
import { t } from '@app/i18n'
import type { ProfileCode } from '@app/services/delegationService'

const descriptions = new Map([
  ['0', t('UserDelegation:profileRestricted')],
  ['1', t('UserDelegation:profileOne')],
  ['2', t('UserDelegation:profileTwo')],
  ['3', t('UserDelegation:profileThree')],
  ['4', t('UserDelegation:profileFour')],
  ['M', t('UserDelegation:profileTwo')],
])

const codes = new Map<string, ProfileCode>([
  ['0', 0],
  ['1', 1],
  ['2', 2],
  ['3', 3],
  ['M', 'M'],
])

type Profile = string | number | null | undefined

/** Empty for a profile that nobody has described. */
export const describeProfile = (profile: Profile): string => descriptions.get(String(profile)) ?? ''

/** None for profiles that can't be given to anybody. */
export const getProfileCode = (profile: Profile): ProfileCode | undefined => codes.get(String(profile))

/** The profiles that a customer can give to others. */
export const profileOptions = ['2', '3'].map((profile) => ({
  id: profile,
  value: profile,
  label: t('UserDelegation:profiles', { profile }),
}))
