/*
 * Lays out a titled card and the rows of label and value that go inside it. The caller passes the
 * rows as children; neither part keeps state.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel, Surface } from '@kit'

type CardProps = { title: string; children: ReactNode; testID?: string }

/** What a workflow is about to do, row by row. */
export const SummaryCard = ({ title, children, testID }: CardProps) => (
  <Surface elevation={3} style={[styles.card, { backgroundColor: AppColors.white }]} testID={testID}>
    <View style={[styles.header, { backgroundColor: AppColors.actionNeutral04 }]}>
      <QVLabel colorTheme="light" variant="subtitle1" weight="semibold">
        {title}
      </QVLabel>
    </View>
    {children}
  </Surface>
)

type RowProps = {
  label: string
  value: string
  /** Stands after the value, such as a way to see more of it. */
  children?: ReactNode
}

/**
 * The children share a box with the value, so they stay next to it at the right edge while the
 * label keeps to the left.
 */
export const SummaryRow = ({ label, value, children }: RowProps) => (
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

/**
 * Clipping the overflow rounds the header's coloured corners with the card. React Native doesn't
 * shrink items by default, so both the value's box and its text need flexShrink for a long value
 * to wrap within the row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { paddingHorizontal: 16, paddingVertical: 12 },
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
