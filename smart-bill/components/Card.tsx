/*
 * Draws a padded surface with an optional header row above its content, and a column that spaces
 * such cards evenly. The caller's style comes after the card's own and so wins over it.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { QVLabel, Surface } from '@kit'

type Props = {
  /**
   * Either a title or an action brings the header. With an action alone, the empty label still
   * takes the left place and keeps the action at the right end.
   */
  title?: string
  /** At the right end of the title's row. */
  action?: ReactNode
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** One subject of the explanation. */
export const Card = ({ title, action, style, children }: Props) => (
  <Surface style={[styles.card, style]}>
    {title || action ? (
      <View style={styles.header}>
        <QVLabel accessibilityRole="header" style={styles.title} variant="subtitle1" weight="semibold">
          {title}
        </QVLabel>
        {action}
      </View>
    ) : null}
    {children}
  </Surface>
)

/** Cards below each other. */
export const Cards = ({ children }: { children?: ReactNode }) => <View style={styles.cards}>{children}</View>

const styles = StyleSheet.create({
  cards: { width: '100%', gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
})
