/*
 * Splits the checkbox's look into fixed `styles` and the parts that `getStyles` derives from the
 * theme and state.
 */
import { StyleSheet, type ViewStyle } from 'react-native'

import type { KitTheme } from '@kit/theme'

import type { CheckBoxState } from './types'

export const SPACING = { SMALL: 'small', MEDIUM: 'medium' } as const
export const BUTTON_VARIANT = 'button'

/**
 * Any spacing other than 'small', undefined included, gives 16.
 */
const getGap = (spacing?: string) => (spacing === SPACING.SMALL ? 8 : 16)

/**
 * Refers to `styles`, declared further down, which works because it is called only while drawing,
 * after the module has loaded.
 */
export function getStyles({ Palette }: KitTheme, state: CheckBoxState) {
  const { error, indeterminate, reversed, spacing, value, variant } = state
  const isFilled = value || indeterminate
  const isButton = variant === BUTTON_VARIANT
  // Left undefined for an empty box, so that the border falls back to gray. With an error the
  // border turns to the error colour, while a ticked box keeps its accent fill.
  const mark = isFilled ? Palette.accent['04'] : undefined

  const box: ViewStyle = {
    backgroundColor: mark,
    borderColor: error ? Palette.error['04'] : (mark ?? Palette.gray['04']),
  }

  return {
    target: isButton && [styles.button, error && { backgroundColor: Palette.error['02'] }],
    markArea: [
      styles.markArea,
      reversed ? { marginLeft: getGap(spacing) } : { marginRight: getGap(spacing) },
    ],
    simpleMark: reversed ? styles.markAtEnd : styles.markAtStart,
    box: [styles.box, box],
    titleColorTheme: isButton && value ? 'accent' : 'dark',
  }
}

/**
 * The mark area is 20 + 2 × 6 = 32 high, the same as the row's minimum, so rows with a box and
 * rows with a bare mark line up.
 */
export const styles = StyleSheet.create({
  target: { width: '100%' },
  button: { borderRadius: 8, paddingHorizontal: 16, paddingVertical: 12 },
  column: { width: '100%', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  reversed: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
  disabled: { opacity: 0.5 },
  markArea: { borderRadius: 25, overflow: 'hidden', padding: 6 },
  box: {
    width: 20,
    height: 20,
    borderRadius: 5,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  markAtStart: { marginRight: 8 },
  markAtEnd: { marginLeft: 8 },
  unseen: { opacity: 0 },
  title: { maxWidth: '80%' },
})
