/*
 * Draws a number and its unit side by side in the same style, with the unit on either side.
 */
import { StyleSheet, View } from 'react-native'

import numeral from 'numeral'

import { Label } from '../Label'

const NEGATIVE = '#D40A28'

type Props = { value: number; unit?: string; unitFirst?: boolean }

/** A number with its unit, in the app's number format. */
export function Magnitude({ value, unit, unitFirst = false }: Props) {
  // False for zero and above, so that only negative numbers get a colour here.
  const color = value < 0 && NEGATIVE
  const unitLabel = unit ? (
    <Label center h4 semibold color={color}>
      {unit}
    </Label>
  ) : null

  // The format groups thousands and keeps at most one decimal: 1234.56 becomes 1,234.6 and 1234
  // becomes 1,234 in an English locale.
  return (
    <View style={styles.container}>
      {unitFirst ? unitLabel : null}
      <Label center h4 semibold color={color}>
        {numeral(value).format('0,0.[0]')}
      </Label>
      {unitFirst ? null : unitLabel}
    </View>
  )
}

const styles = StyleSheet.create({ container: { flexDirection: 'row', alignItems: 'flex-end', gap: 5 } })
