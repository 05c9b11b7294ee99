/*
 * Draws a choice as a raised card that acts as a radio button, with a label and optional details
 * under it. Whether it is selected is up to the parent, which `onPress` tells of a press.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel, Surface, Touchable } from '@kit'

type Props = {
  label: string
  selected: boolean
  onPress: () => void
  /**
   * Centres the content and lowers its padding from 14 to 10.
   */
  centered?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** One of several offices, kinds of attention or times. */
export const ChoiceCard = ({ centered = false, children, label, onPress, selected, style }: Props) => (
  <Surface
    elevation={2}
    style={[styles.card, { borderColor: selected ? AppColors.actionAccent04 : AppColors.transparent }, style]}
  >
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      style={[styles.content, centered && styles.centered]}
      onPress={onPress}
    >
      <QVLabel colorTheme={selected ? 'accent' : 'dark'} variant="subtitle1" weight="medium">
        {label}
      </QVLabel>
      {children}
    </Touchable>
  </Surface>
)

/**
 * The border keeps its width of 2 and is only transparent when unselected, so selecting a card
 * doesn't shift its content. The inner radius of 8 is the outer 10 less that border.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 10, borderWidth: 2 },
  content: { gap: 4, minHeight: 48, justifyContent: 'center', padding: 14, borderRadius: 8 },
  centered: { alignItems: 'center', padding: 10 },
})
