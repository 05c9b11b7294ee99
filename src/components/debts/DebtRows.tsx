import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel } from '@kit'

import type { DebtRow } from './rows'

/** Titles at the left, values at the right, a line between two rows. */
export const DebtRows = ({ rows }: { rows: readonly DebtRow[] }) => (
  <View style={styles.rows}>
    {rows.map(({ isMain = false, key, title, value }, index) => (
      <View
        key={key}
        accessible={typeof value === 'string'}
        style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: AppColors.light04 }]}
      >
        <QVLabel colorTheme={isMain ? 'dark' : 'gray'} variant={isMain ? 'body' : 'small'}>
          {title}
        </QVLabel>
        {typeof value === 'string' || typeof value === 'number' ? (
          <QVLabel
            variant={isMain ? 'subtitle1' : 'small'}
            weight={isMain ? 'semibold' : 'regular'}
            style={styles.value}
          >
            {value}
          </QVLabel>
        ) : (
          value
        )}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  rows: { width: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 32,
    paddingVertical: 4,
  },
  value: { flexShrink: 1, textAlign: 'right' },
})
