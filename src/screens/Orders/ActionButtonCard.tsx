/*
 * Draws a raised card that is one single button, with its title on the left and a chevron on the
 * right.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { QVIcon, QVLabel, Surface } from '@kit'

type Props = { title: string; disabled?: boolean; style?: StyleProp<ViewStyle>; onPress: () => void }

/** A way onwards over the whole width. */
export function ActionButtonCard({ disabled = false, onPress, style, title }: Props) {
  // The caller's `style` comes after the card's own and so wins where both set the same property;
  // it reaches the outer surface, not the pressable row inside.
  return (
    <Surface elevation={4} style={[styles.card, style]}>
      <Pressable
        accessibilityRole="button"
        disabled={disabled}
        style={({ pressed }) => [styles.content, (pressed || disabled) && styles.pressed]}
        onPress={onPress}
      >
        <QVLabel style={styles.title} weight="medium">
          {title}
        </QVLabel>
        <QVIcon colorTheme="accent" name="IconChevronRight" />
      </Pressable>
    </Surface>
  )
}

/**
 * `title` takes all the free width, which keeps the chevron at the right edge.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  content: { flexDirection: 'row', alignItems: 'center', minHeight: 72, padding: 16 },
  pressed: { opacity: 0.5 },
  title: { flex: 1 },
})
