/*
 * Draws the rows of a debt as title and value pairs, either all of them or only the main ones
 * behind a toggle. FoldedDebtRows picks the rows and hands them to DebtRows, so the folded and the
 * open view share one layout. A string or number gets a label styled after isMain, while any other
 * node is drawn as it comes, with its own styling.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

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

/** More than these push the next debts off the screen. */
const FEW_ROWS = 4

/** The main rows of a debt; the others come with a touch. */
export function FoldedDebtRows({ rows, title }: { rows: readonly DebtRow[]; title: string }) {
  // Kept per mounted debt, so each one starts folded and opening one leaves the others as they
  // are.
  const [isOpen, setIsOpen] = useState(false)
  const mainRows = rows.filter(({ isMain }) => isMain)
  // Without a main row the folded view would be empty, so everything is shown then, as it is for
  // up to four rows.
  if (rows.length <= FEW_ROWS || mainRows.length === 0) return <DebtRows rows={rows} />

  // Names what the next press does. The debt's title joins it for screen readers only, since
  // several cards can carry the same button.
  const label = t(isOpen ? 'AccountCollapsibleHeader:seeLess' : 'AccountCollapsibleHeader:seeMore')
  return (
    <>
      <DebtRows rows={isOpen ? rows : mainRows} />
      <QVButton
        accessibilityLabel={`${label}: ${title}`}
        Icon={isOpen ? 'IconChevronUp' : 'IconChevronDown'}
        iconPlacement="right"
        variant="text"
        onPress={() => setIsOpen(!isOpen)}
      >
        {label}
      </QVButton>
    </>
  )
}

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
