import { StyleSheet, View } from 'react-native'
import { QVLabel, verticalScale } from '@kit'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { numberFormatter } from '@app/i18n/numbers'

import { writeRange } from './range'

type Props = {
  amount?: number
  /** What the whole period will come to, as against what it has come to so far. */
  projected?: boolean
  /** The amount is energy, in `unit`, instead of money. */
  energy?: boolean
  unit?: string
  firstDay?: string
  lastDay?: string
}

/** What a period has come to, or will come to. */
export function PeriodAmount({ amount, projected, energy, unit, firstDay, lastDay }: Props) {
  const colorTheme = projected ? 'gray' : 'neutral'
  return (
    <View style={[styles.container, projected && { backgroundColor: AppColors.light03 }]}>
      <QVLabel colorTheme={colorTheme} variant="subtitle2">
        {projected ? 'Proyectado' : 'Acumulado'}
      </QVLabel>
      {energy ? (
        <QVLabel colorTheme="neutral" style={styles.amount} variant="title3" weight="semibold">
          {`${numberFormatter(amount).format('0,0')} ${unit ?? ''}`}
        </QVLabel>
      ) : (
        <NumberWithSuperIndex
          colorTheme={colorTheme}
          decimalProps={{ variant: 'subtitle2' }}
          style={{ root: styles.amount }}
          variant="title3"
          weight="bold"
        >
          {amount}
        </NumberWithSuperIndex>
      )}
      <QVLabel colorTheme={colorTheme}>
        {firstDay ? writeRange(firstDay, lastDay) : 'Total del período'}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', borderRadius: 6, paddingVertical: 12 },
  amount: { marginVertical: verticalScale(5) },
})
