/*
 * Sets a small grey text and a text button side by side, such as a question and the link that
 * answers it.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel } from '@kit'

type Props = { children: string; onPress: () => void; before?: string; dataTestId?: string }

/** A text that leads elsewhere, with a few words before it where it needs them. */
export function TextLink({ children, onPress, before, dataTestId }: Props) {
  return (
    <View style={styles.row}>
      <QVLabel colorTheme="gray" variant="small">
        {before}
      </QVLabel>
      <QVButton
        colorTheme="primary"
        dataTestId={dataTestId}
        onPress={onPress}
        size="small"
        style={{ root: styles.link }}
        variant="text"
      >
        {children}
      </QVButton>
    </View>
  )
}

/**
 * Wrapping lets the link drop to the next line on narrow screens; without padding it lines up with
 * the text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 8 },
  link: { paddingHorizontal: 0, marginLeft: 0 },
})
