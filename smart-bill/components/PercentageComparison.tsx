import { StyleSheet, View } from 'react-native'

import { QVLabel, useTheme } from '@kit'

import { useSmartBill } from '../context'

const ICON_SIZE = 24

/** How a change of the consumption is shown: less is good, more is a warning. */
export function getProps(savings: number) {
  if (savings > 0) return { icon: 'ConsumptionReductionIcon', sign: '-', colorTheme: 'success' } as const
  if (savings < 0) return { icon: 'ConsumptionIncrementIcon', sign: '+', colorTheme: 'error' } as const
  return { icon: 'ConsumptionInvariantIcon', sign: '', colorTheme: 'warning' } as const
}

type Props = {
  /** In percent; positive when less was consumed. */
  savings: number
  sentence: string
}

/** By how much the consumption changed against the year before. */
export function PercentageComparison({ savings, sentence }: Props) {
  const { assets, config } = useSmartBill()
  const { Palette } = useTheme()
  const { colorTheme, icon, sign } = getProps(savings)
  const Icon = assets[icon]
  return (
    <View style={[styles.card, { backgroundColor: Palette[colorTheme]['01'] }]}>
      <Icon color={Palette[colorTheme]['04']} height={ICON_SIZE} width={ICON_SIZE} />
      <QVLabel colorTheme={colorTheme} variant="title2" weight="bold">
        {`${sign}${config.formatters.numberFormatter(Math.abs(savings))}%`}
      </QVLabel>
      <QVLabel style={styles.sentence} variant="small">
        {sentence}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  sentence: { flex: 1 },
})
