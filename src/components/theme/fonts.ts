/*
 * Settles the font names and text sizes once, when the module loads, from the utility that the
 * build was made for.
 */
import { buildKeys } from '@app/config/buildKeys'
import { moderateHorizontalScale } from '@kit/utils/scale'

import { freeFamilyOf, fontsOfUtility, INSTALLED_FACES } from './fontFaces'

export * from './fontFaces'

/**
 * Tests for a free font as `getFontFiles` does, so a style never names a licensed face whose file
 * the build lacks.
 */
const faces = freeFamilyOf(buildKeys.UTILITY_NAME) ? fontsOfUtility(buildKeys.UTILITY_NAME) : INSTALLED_FACES

// On Android every weight is a font family of its own.
export const FONT_FAMILY = faces.regular
export const ITALIC_FONT_FAMILY = faces.italic
export const MEDIUM_FONT_FAMILY = faces.medium
export const MEDIUM_BOLD_FONT_FAMILY = faces.medium
export const SEMI_BOLD_FONT_FAMILY = faces.semibold
export const BOLD_FONT_FAMILY = faces.bold
export const LIGHT_FONT_FAMILY = faces.light

export const HEADER_FONT_SIZE = moderateHorizontalScale(18)
export const BASE_FONT_SIZE = moderateHorizontalScale(16)
export const MEDIUM_FONT_SIZE = moderateHorizontalScale(14)
export const SMALL_FONT_SIZE = moderateHorizontalScale(13)
