/*
 * Builds the styles of the step row in three layers: a fixed base, what depends on circle size and
 * variant, and the theme's `StepFeedback`. `createStyles` settles the circle size first, feeds it
 * to `getStepVariantStyle` and returns it with the merged styles, since the component needs the
 * same size to place its pointer.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

import type { KitTheme } from '../theme'
import { mergeRecords } from '../utils/merge'
import { verticalScale } from '../utils/scale'
import { mergeMultipleStyles } from '../utils/style'

export type StepState = 'complete' | 'active' | 'future'

export const DEFAULT_VARIANTS_STEP_SIZE: Record<string, number | undefined> = {
  default: verticalScale(25),
  badge: verticalScale(40),
}
export const CHECK_ICON_SIZE = verticalScale(19)
/**
 * Shared by the row of circles, the triangle's container and `getSpacing`, which subtracts it once
 * for each side. A different padding in one of them would move the pointer off the circles.
 */
export const COMMON_CONTAINER_PADDING = verticalScale(20)

/**
 * A hairline is the thinnest line the screen can draw: where that is 0.5, the border is 1.5 before
 * scaling.
 */
const BORDER_WIDTH = verticalScale(2 - StyleSheet.hairlineWidth)

const none: ViewStyle = {}
/**
 * The component reads a colour by state from these records, so they have to exist even when a
 * theme sets none; a missing state simply gives undefined.
 */
const noColors: Partial<Record<StepState, string>> = {}

/**
 * These keys are also the names under which a theme's `StepFeedback` can override a part.
 */
const base = {
  bigContainer: { paddingTop: 10 } as ViewStyle,
  closeButton: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    borderRadius: 40,
    marginBottom: 10,
    marginRight: 20,
    paddingHorizontal: 4,
  } as ViewStyle,
  icon: { minHeight: 30, minWidth: 30, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  containerReverse: { flexDirection: 'column-reverse' } as ViewStyle,
  titlesContainer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    width: '100%',
  } as ViewStyle,
  centerLabelContainer: none,
  title: { alignSelf: 'flex-start', width: 100 } as TextStyle,
  textAlignFirst: { marginLeft: 20 } as TextStyle,
  textAlingLast: { textAlign: 'right', marginRight: 20 } as TextStyle,
  stepsContainer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: COMMON_CONTAINER_PADDING,
    width: '100%',
    marginTop: verticalScale(5),
  } as ViewStyle,
  stepContainer: { alignItems: 'center' } as ViewStyle,
  centerStepContainer: { alignItems: 'center', justifyContent: 'flex-end' } as ViewStyle,
  step: { alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  activeStep: none,
  completedStep: { borderWidth: BORDER_WIDTH, flexDirection: 'row' } as ViewStyle,
  futureStep: { borderWidth: BORDER_WIDTH } as ViewStyle,
  checkContainer: {
    position: 'absolute',
    width: CHECK_ICON_SIZE,
    height: CHECK_ICON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHECK_ICON_SIZE,
  } as ViewStyle,
  stepSeparator: {
    flexGrow: 1,
    borderBottomColor: '#CDCDD2',
    borderBottomWidth: verticalScale(1),
  } as ViewStyle,
  stepSeparatorComplete: { borderBottomColor: 'green' } as ViewStyle,
  triangle: {
    width: 0,
    height: 0,
    borderBottomColor: 'white',
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  } as ViewStyle,
  triangleContainer: {
    width: '100%',
    paddingHorizontal: COMMON_CONTAINER_PADDING,
    marginTop: 1,
  } as ViewStyle,
  triangleInnerContainer: { width: verticalScale(40), alignItems: 'center' } as ViewStyle,
  titleLabel: noColors,
  stepLabel: noColors,
  checkIcon: {} as { color?: string },
}

/**
 * The row aligns its children at the bottom, so a bottom margin of half the circle lifts the line
 * to the circles' middle: a size of 40 gives a margin and a radius of 20. The triangle's holder is
 * as wide as a circle, which centres the triangle under the first one at offset 0.
 */
export function getStepVariantStyle(size: number, triangleSize?: number) {
  // The triangle is made of borders around a box without size: the bottom one is coloured, the
  // transparent side ones cut it slanted. A `triangleSize` of 10 gives a base of 20 and a height
  // of 10.
  const common = {
    step: { borderRadius: size / 2, height: size, width: size },
    stepSeparator: { marginBottom: size / 2 },
    triangle: {
      borderBottomWidth: triangleSize,
      borderLeftWidth: triangleSize,
      borderRightWidth: triangleSize,
    },
    triangleInnerContainer: { width: size },
    triangleContainer: { height: triangleSize },
  }
  // Absolute children are placed from the inner edge of the parent's border, hence the negative
  // offsets by the border's width in the default look.
  return {
    // The check covers the circle, whose border it has to cover too.
    default: {
      ...common,
      checkContainer: { height: size, width: size, top: -BORDER_WIDTH, left: -BORDER_WIDTH },
    },
    // A small check that overlaps the circle's lower right edge.
    badge: { ...common, checkContainer: { right: -CHECK_ICON_SIZE / 4, bottom: -CHECK_ICON_SIZE / 4 } },
  }
}

/**
 * Taken from the base alone, so a key that the component reads has to be listed there, if only
 * with an empty style.
 */
export type StepStyles = typeof base

/**
 * The theme is used twice: first for the two sizes from which other styles are computed, then as
 * the last layer over the finished styles.
 */
export function createStyles({ StepFeedback }: KitTheme, variant: string) {
  const sizes = mergeRecords<{ stepSize?: number; triangleSize?: number }>({}, StepFeedback)
  // A size from the theme holds for both variants. Without one, 'badge' gets the scaled 40, and
  // 'default' or an unknown name the scaled 25.
  const stepSize = sizes.stepSize ?? DEFAULT_VARIANTS_STEP_SIZE[variant] ?? verticalScale(25)
  const variants = getStepVariantStyle(stepSize, sizes.triangleSize)
  const look = variant === 'badge' ? variants.badge : variants.default
  return { stepSize, styles: mergeMultipleStyles(base, look, StepFeedback) }
}
