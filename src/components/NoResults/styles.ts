/*
 * Holds the sizes and colours for NoResults. The colours are looked up when getStyles runs, not
 * when the module loads, so a new call picks up the values that AppColors has by then.
 */
import { StyleSheet } from 'react-native'
import type { LabelColorTheme } from '@kit/QVLabel'

import { AppColors } from '@app/components/theme/colors'

export const DEFAULT_COLOR_THEME = 'accent'
/**
 * The circle is 1.75 times as wide, 112, and takes this number as its radius: 64 is more than the
 * half, 56, so it comes out round.
 */
export const DEFAULT_ICON_SIZE = 64

/** The colour themes that have a circle behind the icon. */
export const COLORS_MAPPER = {
  accent: 'accent',
  error: 'error',
  neutral: 'neutral',
  success: 'success',
  gray: 'gray',
} as const

/**
 * A function, so that AppColors is read at each call.
 */
export const BACKGROUND_COLOR = () => ({
  [COLORS_MAPPER.accent]: AppColors.actionAccent01,
  [COLORS_MAPPER.error]: AppColors.semanticError01,
  [COLORS_MAPPER.neutral]: AppColors.actionNeutral01,
  [COLORS_MAPPER.success]: AppColors.semanticSuccess01,
  [COLORS_MAPPER.gray]: AppColors.light03,
})

type AppUpdateTheme = { headerContainer?: { backgroundColor?: string } }

/**
 * Without appUpdate, or without its headerContainer, the header simply has no background colour.
 */
export const getStyles = (colorTheme: LabelColorTheme, appUpdate: AppUpdateTheme = {}) => {
  // The wider type allows a lookup by a theme outside COLORS_MAPPER; that gives undefined, and the
  // icon then stands without a coloured circle.
  const circles: Partial<Record<string, string>> = BACKGROUND_COLOR()
  const background = { backgroundColor: AppColors.background.appBackgroundColor }
  return StyleSheet.create({
    scroll: { ...background, flexGrow: 1, paddingVertical: 24 },
    container: {
      ...background,
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      padding: 24,
    },
    image: { width: '100%', height: 200 },
    circle: {
      width: DEFAULT_ICON_SIZE * 1.75,
      height: DEFAULT_ICON_SIZE * 1.75,
      borderRadius: DEFAULT_ICON_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: circles[colorTheme],
    },
    text: { textAlign: 'center' },
    button: { alignSelf: 'stretch' },
    header: {
      height: 96,
      alignItems: 'flex-end',
      justifyContent: 'flex-end',
      backgroundColor: appUpdate.headerContainer?.backgroundColor,
    },
    trademark: { width: 120, height: 40, margin: 12 },
  })
}
