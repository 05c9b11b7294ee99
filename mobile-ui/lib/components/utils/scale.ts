/**
 * Sizes are written for a screen of 350 by 680 points and scaled to the device once, at start:
 * style sheets are built while modules load, so a rotated or resized window changes nothing.
 */
import { Dimensions } from 'react-native'

import { IS_WEB } from './platform'

export const GUIDELINES_BASE_WIDTH = 350
export const GUIDELINES_BASE_HEIGHT = 680
export const SCALING_FACTOR = 0.7

/** On a computer the browser version is drawn in a column no wider than a large phone. */
export const WIDEST_COLUMN = 480

const appWindow = Dimensions.get('window')

export const WINDOW_WIDTH = IS_WEB ? Math.min(appWindow.width, WIDEST_COLUMN) : appWindow.width
export const WINDOW_HEIGHT = appWindow.height

/** A tall monitor shows more of a screen instead of larger gaps. */
const scaledHeight = IS_WEB ? Math.min(WINDOW_HEIGHT, 2 * WIDEST_COLUMN) : WINDOW_HEIGHT

const screen = IS_WEB ? { width: WINDOW_WIDTH, height: scaledHeight } : Dimensions.get('screen')

export const ORIENTATION_IS_PORTRAIT = screen.height > screen.width
export const PORTRAIT_SCREEN_HEIGHT = ORIENTATION_IS_PORTRAIT ? screen.height : screen.width
export const PORTRAIT_SCREEN_WIDTH = ORIENTATION_IS_PORTRAIT ? screen.width : screen.height

const moderate = (size: number, scaled: number, factor: number) => size + (scaled - size) * factor

export const horizontalScale = (size: number) => (WINDOW_WIDTH / GUIDELINES_BASE_WIDTH) * size
export const verticalScale = (size: number) => (scaledHeight / GUIDELINES_BASE_HEIGHT) * size
export const moderateHorizontalScale = (size: number, factor = 0.5) =>
  moderate(size, horizontalScale(size), factor)
export const moderateVerticalScale = (size: number, factor = 0.5) =>
  moderate(size, verticalScale(size), factor)

export const portraitHorizontalScale = (size: number) =>
  (PORTRAIT_SCREEN_WIDTH / GUIDELINES_BASE_WIDTH) * size
export const portraitVerticalScale = (size: number) =>
  (PORTRAIT_SCREEN_HEIGHT / GUIDELINES_BASE_HEIGHT) * size
export const portraitModerateHorizontalScale = (size: number, factor = 0.5) =>
  moderate(size, portraitHorizontalScale(size), factor)
export const portraitModerateVerticalScale = (size: number, factor = 0.5) =>
  moderate(size, portraitVerticalScale(size), factor)

/**
 * Text sizes. A wider screen should show more text rather than larger text, so the scaling factor is the
 * part of the stretching that is held back. Rounded to half points, which all densities draw sharply.
 */
export const factorScale = (size: number) =>
  Math.round(moderate(size, portraitHorizontalScale(size), 1 - SCALING_FACTOR) * 2) / 2

export const portraitScaleUtils = {
  ORIENTATION_IS_PORTRAIT,
  PORTRAIT_SCREEN_HEIGHT,
  PORTRAIT_SCREEN_WIDTH,
  portraitHorizontalScale,
  portraitVerticalScale,
  portraitModerateHorizontalScale,
  portraitModerateVerticalScale,
}

export const scaleUtils = {
  WINDOW_WIDTH,
  WINDOW_HEIGHT,
  factorScale,
  horizontalScale,
  verticalScale,
  moderateHorizontalScale,
  moderateVerticalScale,
}
