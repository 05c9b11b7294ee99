/*
 * Computes the look of the box and its text from the theme and the state of the field. getBoxStyle
 * and getTextStyle give the parts that change with state, getMinHeight the height that goes with
 * them, and the style sheet the fixed layout. The heights rest on the same paddings, border and
 * line height as the styles, so a change to one of these constants moves them together.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

import { getFontStyles } from '@kit/QVLabel'
import type { KitTheme } from '@kit/theme'
import { IS_WEB } from '@kit/utils/platform'

import type { InputSize } from './types'

/**
 * Serves the height of the text as well as that of the box; a font style with taller lines would
 * no longer fit the rows.
 */
export const LINE_HEIGHT = 22
export const CONTAINER = { borderRadius: 4, rowGap: 16, borderWidth: 1, focusedBorderWidth: 2 }
const PADDINGS = {
  large: { horizontal: 16, vertical: 12 },
  small: { horizontal: 12, vertical: 8 },
}

const NARROW_MARGIN = 8

type BoxState = {
  disabled: boolean
  error: boolean
  focused: boolean
  inputSize: InputSize
  isNarrow: boolean
  readOnly: boolean
  variant: string
}

/** A focused box has a thicker border and as much less padding, so it keeps its outer size. */
export function getBoxStyle({ Palette }: KitTheme, state: BoxState): ViewStyle {
  const { disabled, error, focused, inputSize, isNarrow, readOnly, variant } = state
  // A size other than "small" is treated as large, here and in getMinHeight.
  const size = inputSize === 'small' ? 'small' : 'large'
  const borderWidth = focused ? CONTAINER.focusedBorderWidth : CONTAINER.borderWidth
  // 1 with focus and 0 without. For a large box the side then measures 2 + 15 with focus and 1 +
  // 16 without, 17 both times, so the text doesn't jump.
  const thicker = borderWidth - CONTAINER.borderWidth
  const isGray = variant === 'gray'

  const box: ViewStyle = {
    backgroundColor: isGray ? Palette.light['04'] : Palette.light['01'],
    borderColor: isGray ? 'transparent' : Palette.light['05'],
    borderRadius: CONTAINER.borderRadius,
    borderWidth,
    paddingHorizontal: (isNarrow ? NARROW_MARGIN : PADDINGS[size].horizontal) - thicker,
    paddingVertical: PADDINGS[size].vertical - thicker,
  }
  // From here on later rules overwrite earlier ones: an error replaces the accent border, and
  // read-only or disabled hides the border altogether, even that of an error.
  if (focused) {
    box.backgroundColor = Palette.light['01']
    box.borderColor = Palette.accent['04']
  }
  if (error) box.borderColor = Palette.error['04']
  if (readOnly) {
    box.backgroundColor = 'transparent'
    box.borderColor = 'transparent'
    // Without a visible box the text lines up with its surroundings; this also drops the smaller
    // margin of a narrow field.
    if (size === 'large') box.paddingHorizontal = 0
  } else if (disabled) {
    box.backgroundColor = Palette.light['03']
    box.borderColor = 'transparent'
  }
  return box
}

/**
 * Counts the unfocused border, as focus leaves the sum unchanged. A large box with one row needs 2
 * + 24 + 22 = 48, a small one 40, and a counter adds 22 + 16 = 38.
 */
export const getMinHeight = (inputSize: InputSize, rows: number, withCounter: boolean) =>
  2 * CONTAINER.borderWidth +
  2 * PADDINGS[inputSize === 'small' ? 'small' : 'large'].vertical +
  rows * LINE_HEIGHT +
  (withCounter ? LINE_HEIGHT + CONTAINER.rowGap : 0)

/**
 * Several rows get a fixed height, 66 for three, and start at the top; a single row finds its own
 * height and is centred.
 */
export function getTextStyle(theme: KitTheme, isDisabled: boolean, rows: number): TextStyle {
  return {
    ...getFontStyles({ theme, variant: 'body', weight: 'regular' }),
    color: isDisabled ? theme.Palette.gray['04'] : theme.Palette.dark['05'],
    includeFontPadding: false,
    padding: 0,
    textAlignVertical: rows > 1 ? 'top' : 'center',
    height: rows > 1 ? rows * LINE_HEIGHT : undefined,
  }
}

// The browser draws an outline of its own around the text box, and shortens a text that has no focus itself.
const browserText: object = IS_WEB ? { outlineStyle: 'none', textOverflow: 'ellipsis' } : {}

export const styles = StyleSheet.create({
  box: { width: '100%', rowGap: CONTAINER.rowGap, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: CONTAINER.rowGap },
  // Icons and units are a little higher than the text and must not make the box higher than its neighbours.
  singleLine: { marginVertical: -3 },
  narrowRow: { columnGap: NARROW_MARGIN },
  slot: { flex: 1, minWidth: 0 },
  text: { width: '100%', ...browserText },
  hiddenText: { color: 'transparent' },
  cutText: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 },
})
