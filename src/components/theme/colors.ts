import { UtilityConfiguration } from '@app/config'

import { buildColorMap } from './colorMap'

/**
 * The app's colours by name. Built once and only ever changed in place, when a user type brings its own look:
 * read a colour while drawing, not while a module loads.
 */
export const AppColors = buildColorMap({
  baseColorPalette: UtilityConfiguration.base.parameters.baseColorPalette,
  identityColors: UtilityConfiguration.identityColors,
  designTokens: UtilityConfiguration.designTokens,
})
