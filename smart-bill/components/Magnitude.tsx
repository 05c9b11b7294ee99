/*
 * Shows a number and its unit as two labels in a wrapping row, which screen readers take as one
 * element. The number's format comes from the context's configuration.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import type { QVLabelProps } from '@kit'

import { useSmartBill } from '../context'
import { stringOrDash } from '../writing'
import { Label } from './Label'

type Props = {
  /**
   * Handed to the formatter as it is, null and undefined included, so the formatter decides what a
   * missing value looks like.
   */
  value?: number | null
  unit?: string
  colorTheme?: string
  variant?: QVLabelProps['variant']
  style?: StyleProp<ViewStyle>
}

/** A quantity with its unit beside it, or below it where both would not fit. */
export function Magnitude({ value, unit, colorTheme = 'accent', variant = 'title2', style }: Props) {
  const { numberFormatter } = useSmartBill().config.formatters
  return (
    <View accessible style={[styles.row, style]}>
      <Label colorTheme={colorTheme} variant={variant} weight="semibold">
        {numberFormatter(value)}
      </Label>
      <Label colorTheme={colorTheme} variant="small">
        {stringOrDash(unit)}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
})
