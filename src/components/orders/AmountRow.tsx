/*
 * Draws a label and a price at the two ends of a row, with a separator under it unless
 * withSeparator is false.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, SeparatorBar } from '@kit'
import type { QVLabelProps } from '@kit/QVLabel'

import { formatWholePrice } from './amounts'

type Props = {
  label: string
  /**
   * Decimals are cut, not rounded: 1250.9 counts as 1250. A missing amount, or a text that doesn't
   * start with a number, shows as 0.
   */
  amount?: number | string
  withSeparator?: boolean
  /**
   * Spread after the gray theme, so it can replace it.
   */
  labelProps?: Partial<QVLabelProps>
  valueProps?: Partial<QVLabelProps>
}

/** A line of what an order costs. */
export const AmountRow = ({ amount, label, labelProps, valueProps, withSeparator = true }: Props) => (
  <>
    <View style={styles.row}>
      <QVLabel colorTheme="gray" {...labelProps}>
        {label}
      </QVLabel>
      <QVLabel {...valueProps}>{formatWholePrice(amount)}</QVLabel>
    </View>
    {withSeparator ? <SeparatorBar /> : null}
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
})
