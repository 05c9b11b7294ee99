/** The labelled values of which the cards of a history are made. */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import type { FormattedRow } from '@app/config/types'
import { QVIcon, QVLabel, type QVLabelProps } from '@kit'

export type DisplayRow = {
  title: string
  value: string
  visible: boolean
  /** Puts the value under the title, for long ones. */
  isColumn?: boolean
  isAmount?: boolean
  amountProps?: Partial<QVLabelProps>
  /** Drawn in place of the value. */
  Component?: ReactElement
} & Partial<FormattedRow>

/** The rows that have something to say and that the tenant shows, in its order; a row without a place comes last. */
export const arrangeRows = <Row extends DisplayRow>(rows: readonly Row[]): Row[] =>
  rows
    .filter(({ visible, enabled }) => visible && enabled)
    .sort((one, other) => (one.order ?? Infinity) - (other.order ?? Infinity) || 0)

type Props = DisplayRow & {
  /** Tells that a press on the card leads on. */
  isLink?: boolean
  /** Nothing follows it on the card. */
  isLast?: boolean
}

/** One row of a card, with a line under it. */
export function RowOfCard({
  title,
  value,
  isColumn,
  isAmount,
  amountProps,
  Component,
  isLink,
  isLast,
}: Props) {
  return (
    <View
      style={[
        styles.row,
        { borderBottomColor: AppColors.light04 },
        !isColumn && styles.beside,
        isLast && styles.last,
      ]}
    >
      <QVLabel colorTheme="gray" variant="subtitle2" weight="medium">
        {title}
      </QVLabel>
      {/* Beside the title: behind the value it would push that out of its column. */}
      {isLink ? <QVIcon colorTheme="gray" name="IconChevronRight" size={20} style={styles.link} /> : null}
      {Component ?? (
        <QVLabel
          variant="subtitle2"
          {...(isAmount ? amountProps : undefined)}
          style={isColumn ? undefined : styles.value}
        >
          {value}
        </QVLabel>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, gap: 4, paddingVertical: 12 },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  last: { borderBottomWidth: 0 },
  value: { flex: 1, textAlign: 'right' },
  link: { marginHorizontal: -12 },
})
