/*
 * Draws the comparison as a table of three columns, one row for each entry of getComparisonRows.
 * The entries arrive as finished strings, so nothing is calculated or formatted here. With
 * temporalyDisabled the column of the year before is left out, and the same flag goes to
 * getComparisonRows, which then names the periods differently.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, Surface, useTheme } from '@kit'

import { type StepProps, useSmartBill } from '../../context'
import { getComparisonRows } from './rows'

/** What is measured in the middle, the year before at its left and the bill's period at its right. */
export function ComparisonTable({ bill, temporalyDisabled = false }: StepProps) {
  const { config } = useSmartBill()
  const { Palette } = useTheme()
  // The title is the key of a row, so two rows must not share one. The row at index 0 is styled as
  // the heading, which ties this table to the order that getComparisonRows builds.
  return (
    <Surface style={styles.table}>
      {getComparisonRows(bill, config, temporalyDisabled).map(({ current, lastYear, title }, index) => (
        <View
          key={title}
          accessible
          style={[
            styles.row,
            // The first row names the two columns.
            index === 0
              ? { backgroundColor: Palette.accent['01'] }
              : [styles.rule, { borderColor: Palette.light['04'] }],
          ]}
        >
          {temporalyDisabled ? null : (
            <QVLabel style={styles.cell} variant="small" weight={index === 0 ? 'semibold' : undefined}>
              {lastYear}
            </QVLabel>
          )}
          <QVLabel colorTheme="gray" style={[styles.cell, styles.center]} variant="small">
            {title}
          </QVLabel>
          <QVLabel colorTheme="accent" style={[styles.cell, styles.right]} variant="small" weight="semibold">
            {current}
          </QVLabel>
        </View>
      ))}
    </Surface>
  )
}

/**
 * Equal flex gives the cells the same width: thirds of the row with three cells, halves once the
 * year before is left out.
 */
const styles = StyleSheet.create({
  table: { borderRadius: 12, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  rule: { borderTopWidth: 1 },
  cell: { flex: 1 },
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
})
