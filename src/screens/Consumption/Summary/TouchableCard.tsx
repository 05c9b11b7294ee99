/*
 * Draws a card that is one touch area, with its text on the left and a chevron on the right; what
 * a press does is left to the caller.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

/**
 * Without a title the description takes over its part: it becomes the accessibility label and gets
 * the dark colour instead of gray.
 */
type Props = { title?: string; description: string; onPress: () => void }

/** Leads to something that the text tells of. */
export const TouchableCard = ({ title, description, onPress }: Props) => (
  <Surface style={styles.card}>
    <Touchable accessibilityLabel={title ?? description} style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        {title ? <QVLabel weight="medium">{title}</QVLabel> : null}
        <QVLabel colorTheme={title ? 'gray' : 'dark'}>{description}</QVLabel>
      </View>
      <QVIcon colorTheme="accent" name="IconChevronRight" size={24} />
    </Touchable>
  </Surface>
)

/**
 * The touch area repeats the radius of the card, so both have the same corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
})
