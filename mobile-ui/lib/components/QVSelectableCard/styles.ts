/*
 * Builds the style set of a selectable card from five sources that share one shape: fixed layout,
 * appearance, size, theme and the caller's `style`. `getStyles` hands them to one merge in that
 * order, and the card reads the result by part.
 */
import { StyleSheet, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import type { KitTheme } from '@kit/theme'
import { mergeMultipleStyles } from '@kit/utils/style'

/**
 * Every part is optional because a source sets just what it knows: `small` fills `size` and
 * nothing else.
 */
export type CardStyles = {
  outerContainer?: StyleProp<ViewStyle>
  appearance?: StyleProp<ViewStyle>
  selectedContainer?: StyleProp<ViewStyle>
  disabledContainer?: StyleProp<ViewStyle>
  size?: StyleProp<ViewStyle>
  container?: StyleProp<ViewStyle>
  icon?: StyleProp<ViewStyle>
  image?: StyleProp<ImageStyle>
  textContainer?: StyleProp<ViewStyle>
  column?: StyleProp<ViewStyle>
  leftColumn?: StyleProp<ViewStyle>
  titleAndTooltip?: StyleProp<ViewStyle>
  selectedTitleAndTooltip?: StyleProp<ViewStyle>
  titleMargin?: StyleProp<TextStyle>
  description?: StyleProp<TextStyle>
  additionalInfo?: StyleProp<TextStyle>
  checkIcon?: StyleProp<ViewStyle>
}

const ownStyles: CardStyles = StyleSheet.create({
  outerContainer: { borderRadius: 4 },
  container: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 16 },
  textContainer: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, justifyContent: 'space-between' },
  column: { justifyContent: 'center' },
  leftColumn: { flexShrink: 1 },
  titleAndTooltip: { flexDirection: 'row', alignItems: 'center' },
  selectedTitleAndTooltip: { maxWidth: 300 },
  titleMargin: { marginRight: 8 },
  description: { marginTop: 4 },
  additionalInfo: { marginLeft: 8, textAlign: 'right' },
  checkIcon: { marginLeft: 16 },
})

/**
 * An unlisted size finds undefined and adds no padding of its own.
 */
const ownSizeStyles: Record<string, CardStyles | undefined> = {
  medium: { size: { padding: 24 } },
  small: { size: { padding: 16 } },
}

function getAppearanceStyles({ Palette }: KitTheme, appearance: string): CardStyles | undefined {
  if (appearance === 'white') {
    // The invisible border is as wide as the accent border of a selected card, so selecting one
    // swaps a colour and doesn't move the content by 2.
    const plain = { borderColor: 'transparent', borderWidth: 2, borderRadius: 4 }
    return {
      appearance: { backgroundColor: Palette.light['01'], ...plain },
      disabledContainer: { backgroundColor: Palette.light['03'], ...plain },
      selectedContainer: { borderColor: Palette.accent['05'], borderWidth: 2 },
    }
  }
  // The border is 1 wide in all three states, so the content keeps its place here too.
  if (appearance === 'gray') {
    return {
      appearance: {
        backgroundColor: Palette.light['03'],
        borderColor: Palette.light['05'],
        borderWidth: 1,
        borderRadius: 4,
      },
      disabledContainer: { borderWidth: 1 },
      selectedContainer: {
        backgroundColor: Palette.accent['01'],
        borderColor: Palette.accent['03'],
        borderWidth: 1,
      },
    }
  }
  // Other names add no colours or border; the theme or `style` then has to bring them.
  return undefined
}

type Look = { appearance: string; size: string; style?: CardStyles; theme: KitTheme }

export const getStyles = ({ appearance, size, style, theme }: Look): CardStyles =>
  mergeMultipleStyles(
    ownStyles,
    getAppearanceStyles(theme, appearance),
    ownSizeStyles[size],
    theme.QVSelectableCard,
    style,
  )
