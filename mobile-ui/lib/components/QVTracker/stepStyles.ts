/*
 * Builds the styles of a single step in three layers: the neutral look, the colours of the variant
 * and the caller's overrides. `createStepStyles` joins them in that order, and `getStepColor` is
 * also used alone by the ring's mask, so that ring and mask match in colour.
 */
import type { ViewStyle } from 'react-native'

import type { KitTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { ERROR, type StepOverrides } from './types'

/**
 * The other measures follow from this diameter: a ring 2 thick with radius 10, and an inner dot 10
 * wide with radius 5. The mask and the sub-steps' indent use it too.
 */
export const OVAL_SIZE = 20

/**
 * Placeholder for parts without a look of their own, so that the base object still names them.
 */
const none: ViewStyle = {}

const getStepStyles = ({ Palette }: KitTheme) => ({
  outerContainer: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  completedOuterContainer: none,
  activeOuterContainer: none,
  container: {
    width: OVAL_SIZE,
    height: OVAL_SIZE,
    borderRadius: OVAL_SIZE / 2,
    borderWidth: OVAL_SIZE / 10,
    borderColor: Palette.gray['04'],
    backgroundColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 16,
  } as ViewStyle,
  completedContainer: none,
  activeContainer: none,
  innerContainer: {
    width: OVAL_SIZE / 2,
    height: OVAL_SIZE / 2,
    borderRadius: OVAL_SIZE / 4,
    backgroundColor: 'transparent',
  } as ViewStyle,
  completedInnerContainer: none,
  activeInnerContainer: none,
  icon: { position: 'absolute', top: -3, right: -3 } as ViewStyle,
  textContainer: { width: '90%', flexShrink: 1, gap: 8 } as ViewStyle,
  stepBanner: {
    backgroundColor: Palette.warning['01'],
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
  } as ViewStyle,
})

/** The colour of finished and current steps. */
export const getStepColor = ({ Palette }: KitTheme, variant: string) =>
  variant === ERROR ? Palette.error['04'] : Palette.accent['04']

/**
 * In the error variant the current step's container is filled with the same colour as its dot, so
 * it shows as one solid disc; otherwise the dot stands inside an open ring.
 */
function getVariantStyles(theme: KitTheme, variant: string) {
  const color = getStepColor(theme, variant)
  const dot = { backgroundColor: color, borderRadius: OVAL_SIZE / 4 }
  return {
    completedContainer: { borderColor: color },
    completedInnerContainer: dot,
    activeContainer: { borderColor: color, ...(variant === ERROR && { backgroundColor: color }) },
    activeInnerContainer: dot,
  }
}

/**
 * Only the exact error variant picks `overrides.error`; any other string gets the standard
 * overrides. The default `{}` makes both lookups work without overrides.
 */
export const createStepStyles = (theme: KitTheme, variant: string, overrides: StepOverrides = {}) =>
  mergeMultipleStyles(
    getStepStyles(theme),
    getVariantStyles(theme, variant),
    variant === ERROR ? overrides.error : overrides.standard,
  )
