import { type ComponentProps } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { QVLabel } from '@kit/QVLabel'

import {
  asLabel,
  formatFloat,
  formatMoney,
  formatNumberNoDecimals,
  isWritable,
  type NumberInput,
} from './numbers'

type LabelProps = Omit<ComponentProps<typeof QVLabel>, 'children' | 'style'>

type Props = LabelProps & {
  children?: NumberInput
  enabled?: boolean
  showZeroBalance?: boolean
  showNegativeBalance?: boolean
  style?: {
    root?: StyleProp<ViewStyle>
    currency?: StyleProp<TextStyle>
    unit?: StyleProp<TextStyle>
    decimal?: StyleProp<TextStyle>
  }
  currencyProps?: LabelProps
  unitProps?: LabelProps
  decimalProps?: LabelProps
  dataTestId?: string
}

const { prefix, superIndex } = UtilityConfiguration.currency.parameters

/** The whole part, grouped and with its sign, and the two decimals; nothing for what is no number. */
function splitAmount(value: NumberInput): { whole: string; decimals: string } | undefined {
  const amount = value ? Number.parseFloat(String(value)) : 0
  if (!isWritable(amount)) return undefined

  const [whole, decimals] = Math.abs(amount).toFixed(2).split('.')
  // The sign is written here: the formatter would drop it from "-0", and a credit of 0,50 would read as a debt.
  const sign = Number(amount.toFixed(2)) < 0 ? '-' : ''
  return { whole: `${sign}${formatNumberNoDecimals(whole)}`, decimals }
}

/** An amount whose decimals stand raised and small beside the whole part. */
export function NumberWithSuperIndex({
  children,
  enabled = superIndex.enabled,
  showZeroBalance = true,
  showNegativeBalance = false,
  style,
  currencyProps,
  unitProps,
  decimalProps,
  dataTestId,
  ...labelProps
}: Props) {
  const testID = dataTestId && `${dataTestId}.value`

  if (!enabled) {
    return (
      <View style={[styles.root, style?.root]} testID={testID}>
        <QVLabel {...labelProps} style={style?.unit} {...unitProps}>
          {formatMoney(children || '0.00', showZeroBalance, showNegativeBalance) || ''}
        </QVLabel>
      </View>
    )
  }

  const amount = splitAmount(children)
  if (!amount) return null

  return (
    <View
      accessible
      accessibilityLabel={`${prefix}${asLabel(formatFloat(children))}`}
      style={[styles.root, style?.root]}
      testID={testID}
    >
      <QVLabel {...labelProps} style={style?.currency} {...currencyProps}>
        {prefix}
      </QVLabel>
      <QVLabel {...labelProps} style={style?.unit} {...unitProps}>
        {amount.whole}
      </QVLabel>
      <QVLabel
        {...labelProps}
        // Of the same size they would read as two more digits of the whole part.
        variant={labelProps.variant?.startsWith('title') ? 'body' : 'xsmall'}
        style={[style?.decimal, styles.raised]}
        {...decimalProps}
      >
        {amount.decimals}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  root: { flexDirection: 'row', alignItems: 'flex-start' },
  raised: { top: -2, marginLeft: 1 },
})
