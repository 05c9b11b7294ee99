/** What a person may do with an account that isn't theirs alone. */
import { t } from '@app/i18n'

const descriptions = new Map([
  ['0', t('UserDelegation:profileRestricted')],
  ['1', t('UserDelegation:profileOne')],
  ['2', t('UserDelegation:profileTwo')],
  ['3', t('UserDelegation:profileThree')],
  ['4', t('UserDelegation:profileFour')],
  ['M', t('UserDelegation:profileTwo')],
])

type Profile = string | number | null | undefined

/** Empty for a profile that nobody has described. */
export const describeProfile = (profile: Profile): string => descriptions.get(String(profile)) ?? ''
