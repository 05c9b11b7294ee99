import { UtilityConfiguration } from '@app/config'

import { buildColorMap } from './colorMap'

/** The names of the kit's colour themes. */
export const COLOR_THEMES = {
  accent: 'accent',
  dark: 'dark',
  error: 'error',
  gray: 'gray',
  information: 'information',
  light: 'light',
  negative: 'negative',
  neutral: 'neutral',
  success: 'success',
  warning: 'warning',
} as const

/**
 * The app's colours by name. Built once and only ever changed in place, when a user type brings its own look:
 * read a colour while drawing, not while a module loads.
 */
export const AppColors = buildColorMap({
  baseColorPalette: UtilityConfiguration.base.parameters.baseColorPalette,
  identityColors: UtilityConfiguration.identityColors,
  designTokens: UtilityConfiguration.designTokens,
})
