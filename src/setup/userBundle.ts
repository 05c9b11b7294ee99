import { AssetRegistry } from '@app/components/AssetRegistry'
import { COMPONENTS_PROPS } from '@app/components/links'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { paletteMapper, type UserTypeConfig } from '@app/components/theme/userTypes'
import { UtilityConfiguration } from '@app/config'
import { mergeInPlace } from '@common/merge'

/** What kit components need of the theme before the first of them is drawn. */
export const completeTheme = () =>
  mergeInPlace(AppTheme, { Palette: paletteMapper(AppColors), componentsProps: COMPONENTS_PROPS })

/**
 * Lays a user type's look over the app's. Modules hold parts of these records, so they change in place. Gives a
 * new theme record, by which the theme's readers notice.
 */
export const applyUserBundle = ({ config, assets, theme }: UserTypeConfig) => {
  mergeInPlace(UtilityConfiguration, config)
  mergeInPlace(AssetRegistry, assets)
  mergeInPlace(AppColors, theme.colors)
  mergeInPlace(AppTheme, theme)
  completeTheme()
  return { ...AppTheme }
}
