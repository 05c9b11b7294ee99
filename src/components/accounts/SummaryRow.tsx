import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

type Props = {
  label: string
  value: string
  /** Stands after the value, such as a way to see more of it. */
  children?: ReactNode
}

/** One line of a summary. */
export const SummaryRow = ({ label, value, children }: Props) => (
  <View style={styles.row}>
    <QVLabel colorTheme="gray" weight="semibold">
      {label}
    </QVLabel>
    <View style={styles.value}>
      <QVLabel style={styles.text} weight="semibold">
        {value}
      </QVLabel>
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1, textAlign: 'right' },
})
