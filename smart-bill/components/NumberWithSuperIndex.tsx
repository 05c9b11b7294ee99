/*
 * Shows an amount split at its decimal comma, with both halves under one accessibility label so
 * that it is read as a single number. An amount that is null, missing, NaN or infinite becomes a
 * plain dash.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { QVLabel, type QVLabelProps } from '@kit'

import { useSmartBill } from '../context'
import { DASH } from '../writing'

type Props = Omit<QVLabelProps, 'children' | 'style'> & {
  children?: number | null
  decimalProps?: Partial<QVLabelProps>
  style?: StyleProp<ViewStyle>
}

/** An amount of money whose decimals stand raised and small beside it. */
export function NumberWithSuperIndex({ children: amount, decimalProps, style, ...label }: Props) {
  const { numberFormatter } = useSmartBill().config.formatters
  if (typeof amount !== 'number' || !Number.isFinite(amount)) return <QVLabel {...label}>{DASH}</QVLabel>

  // Rounds before splitting: 1234.5 gives "1234" and "50". Taking the absolute value keeps the
  // minus out of the whole part, so the sign is worked out apart; -0.004 rounds to zero and gets
  // none.
  const [whole = '0', decimals = '00'] = Math.abs(amount).toFixed(2).split('.')
  // Written here, since "-0" has no sign once it is read as a number.
  const sign = Number(amount.toFixed(2)) < 0 ? '-' : ''
  // Falls back to the ungrouped digits when the formatter returns null or undefined.
  const grouped = numberFormatter(Number(whole)) ?? whole
  return (
    <View accessible accessibilityLabel={`${sign}$${grouped},${decimals}`} style={[styles.row, style]}>
      <QVLabel {...label}>{`${sign}$${grouped}`}</QVLabel>
      <QVLabel {...label} variant="xsmall" style={styles.decimals} {...decimalProps}>
        {decimals}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  decimals: { marginLeft: 2 },
})
