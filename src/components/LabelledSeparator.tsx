import { StyleSheet, View } from 'react-native'

import { QVLabel, SeparatorBar } from '@kit'

/** A line with a word in its middle, between ways of which the customer takes one. */
export const LabelledSeparator = ({ children }: { children: string }) => (
  <View style={styles.row}>
    <SeparatorBar style={styles.line} />
    <QVLabel colorTheme="gray">{children}</QVLabel>
    <SeparatorBar style={styles.line} />
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  line: { flex: 1, alignSelf: 'center' },
})
