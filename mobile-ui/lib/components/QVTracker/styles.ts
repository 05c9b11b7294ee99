/*
 * Supplies the tracker's own base styles and the background that goes with each mode. The tracker
 * merges both with the theme's and the caller's styles, so the keys here match the parts of
 * `TrackerStyles`, apart from `roundedBorders`.
 */
import type { TextStyle, ViewStyle } from 'react-native'

import type { KitTheme } from '../theme'
import { CARD, FLAT, type StepOverrides } from './types'

/**
 * Empty but typed as a text style, for labels that have no base look and exist to be overridden.
 */
const text: TextStyle = {}

/**
 * The container rounds just its top corners. The lower ones are rounded either by `roundedBorders`
 * or by the details tab, which closes the card when it is there.
 */
export const getQVTrackerStyles = ({ Palette }: KitTheme) => ({
  outerContainer: { borderRadius: 8 } as ViewStyle,
  container: { borderTopLeftRadius: 8, borderTopRightRadius: 8, padding: 16 } as ViewStyle,
  roundedBorders: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 } as ViewStyle,
  titleTouchable: { marginBottom: 8 } as ViewStyle,
  titleContainer: { flexDirection: 'row', justifyContent: 'space-between' } as ViewStyle,
  title: text,
  subtitleAndDescription: {} as ViewStyle,
  errorBanner: { backgroundColor: Palette.error['01'], borderRadius: 4, padding: 8 } as ViewStyle,
  subtitle: { marginBottom: 4 } as TextStyle,
  description: text,
  stepsContainer: { marginTop: 24 } as ViewStyle,
  step: {} as StepOverrides,
  subStep: {} as { container?: ViewStyle },
  detailsTab: {
    backgroundColor: Palette.light['01'],
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    borderTopWidth: 1,
    borderTopColor: Palette.light['04'],
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 12,
  } as ViewStyle,
})

/**
 * Yields `undefined` for a mode that is neither card nor flat, so such a mode adds no background
 * of its own.
 */
export function getModeStyles(mode: string, { Palette }: KitTheme) {
  if (mode === CARD) return { outerContainer: { backgroundColor: Palette.light['01'] } }
  return mode === FLAT ? { outerContainer: { backgroundColor: 'transparent' } } : undefined
}
