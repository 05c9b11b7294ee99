import { overrides, premiumPictures } from '@app/components/AssetRegistry/overrides'
import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import { type User } from '@app/services/authTypes'
import { userConfigStorage } from '@app/services/storage'
import { isEmpty } from '@common/collections'

import { UTILITIES } from '../fonts'
import { defaultColors, premiumColors, premiumSections } from './colorSets'

export { paletteMapper } from './paletteMapper'
export { trackSessionStarted } from './tracking'

export const DEFAULT_TYPE = 'default'
export const PREMIUM = 'premium'

type UserType = typeof DEFAULT_TYPE | typeof PREMIUM

const charts = {
  barChart: {
    variableGranularityHistory: { useAccessiblePalette: false, showGrid: true },
    simpleGranularityHistory: { showGrid: true },
  },
  stackedBarChart: { chartDetails: { withSubtitle: true }, useAccessiblePalette: false },
  pieChart: { useAccessiblePalette: false },
}

/** What a user type brings along: each part is merged into the configuration, the pictures and the theme. */
export type UserTypeConfig = {
  config: { userType: UserType; charts: typeof charts }
  assets: typeof overrides
  theme: { colors: typeof defaultColors | typeof premiumColors } & Partial<typeof premiumSections>
}

export const USER_CONFIGURATIONS: Record<UserType, UserTypeConfig> = {
  [DEFAULT_TYPE]: {
    config: { userType: DEFAULT_TYPE, charts },
    assets: overrides,
    theme: { colors: defaultColors },
  },
  [PREMIUM]: {
    config: { userType: PREMIUM, charts },
    assets: premiumPictures,
    theme: { colors: premiumColors, ...premiumSections },
  },
}

const UTILITIES_WITH_PREMIUM: readonly string[] = [
  UTILITIES.IVRA,
  UTILITIES.PRAMOL,
  UTILITIES.LUMBRA,
  UTILITIES.KALVEX,
  UTILITIES.VARNOT,
  UTILITIES.QUINTEL,
  UTILITIES.BORIX,
  UTILITIES.PELVANOCL,
  UTILITIES.NIVOST,
]

/** Somebody who is signed in counts by the own record; the stored type speaks for a user not yet known. */
const isPremium = (user?: Partial<User> | null, storedType?: string | null) =>
  Boolean(UtilityConfiguration.base.parameters.premium?.enabled) &&
  (isEmpty(user) ? storedType === PREMIUM : Boolean(user?.premium))

/** The look for a user, kept on the device so that the next start begins with it. */
export const getUserConfigs = (user?: Partial<User> | null, storedType?: string | null): UserTypeConfig => {
  if (!UTILITIES_WITH_PREMIUM.includes(buildKeys.UTILITY_NAME)) return USER_CONFIGURATIONS[DEFAULT_TYPE]

  const premium = isPremium(user, storedType)
  // A failed write only means that the next start begins with the usual look.
  userConfigStorage.setUserType(premium ? PREMIUM : '').catch(() => undefined)
  return USER_CONFIGURATIONS[premium ? PREMIUM : DEFAULT_TYPE]
}

/** The look of the start, before anybody is known. */
export const getInitialConfigs = async (): Promise<UserTypeConfig> => {
  const storedType = await userConfigStorage.getUserType().catch(() => null)
  return storedType ? getUserConfigs(null, storedType) : USER_CONFIGURATIONS[DEFAULT_TYPE]
}
