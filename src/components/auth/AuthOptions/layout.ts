/** How many providers stand in the row, in which look, and whether the rest hides behind "Más". */
import { AppTheme } from '@app/components/theme'
import { UtilityConfiguration } from '@app/config'

import type { Variant } from './FedButton'

const MOST_IN_ROW = 3
/**
 * With fewer than this, round shortcuts give way to wide buttons.
 */
const FEWEST_SHORTCUTS = 3
const MOST_IN_NEW_EXPERIENCE = 2

/**
 * In the new experience with no maximum configured, four providers give two wide buttons and
 * "more", as 4 > 2. Outside it, two providers at sign-up also become wide buttons, but without
 * "more", as 2 > 3 fails.
 */
export function optionsLayout(count: number, isSignIn: boolean) {
  const { maxVisibleFederatedProvidersSignIn, newExperience, showMoreIcon } = UtilityConfiguration.auth
  const isNew = newExperience.enabled
  const mostNew = newExperience.maxVisibleFederatedProviders || MOST_IN_NEW_EXPERIENCE
  const preferred: Variant = AppTheme.auth.authOptions.variant
  const variant: Variant = isNew || count < FEWEST_SHORTCUTS ? 'button' : preferred
  return {
    visible: isNew ? mostNew : isSignIn ? maxVisibleFederatedProvidersSignIn : MOST_IN_ROW,
    hasMore: count > (isNew || (isSignIn && showMoreIcon) ? mostNew : MOST_IN_ROW),
    variant,
  }
}
