/*
 * Draws labelled values as horizontal bars scaled to the highest of them, with the written
 * quantity at the end of the line. Without rows it shows the message for no data instead. The
 * order of the rows is the caller's, and their keys must be unique.
 */
import { StyleSheet, View } from 'react-native'

import { writeQuantity } from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

export type Row = { key: string; label: string; value: number; unit?: string }

type Props = {
  rows: Row[]
  /** The highest ones stand out. */
  marksHighest?: boolean
}

/** One line for each value, the longest as wide as the screen allows. */
export function HorizontalBars({ rows, marksHighest = false }: Props) {
  // The 0 keeps the result finite for an empty list, and at 0 when the values are all negative.
  const highest = Math.max(0, ...rows.map(({ value }) => value))
  const { dailyMax, weeklyAverageChart } = AppColors.charts.horizontalBarsChart
  return (
    <NoResultsWrapper error={rows.length === 0} message={t('WithoutData:noDataFound')}>
      <View style={styles.rows}>
        {rows.map(({ key, label, value, unit = '' }) => {
          // With values 8 and 2 the bars take 100% and 25% of the track. A negative value gets no
          // width, and a highest of 0 would otherwise divide by zero.
          const share = highest > 0 ? (Math.max(0, value) / highest) * 100 : 0
          // Values that tie for the highest are marked alike.
          const color =
            marksHighest && value === highest ? dailyMax.exceededPower : weeklyAverageChart.stopColor
          return (
            <View key={key} style={styles.row}>
              <QVLabel colorTheme="gray" numberOfLines={1} style={styles.label}>
                {label}
              </QVLabel>
              <View style={[styles.track, { backgroundColor: AppColors.light03 }]}>
                <View style={[styles.bar, { width: `${share}%`, backgroundColor: color }]} />
              </View>
              <QVLabel numberOfLines={1} style={styles.value} weight="semibold">
                {writeQuantity(value, unit)}
              </QVLabel>
            </View>
          )
        })}
      </View>
    </NoResultsWrapper>
  )
}

const styles = StyleSheet.create({
  rows: { gap: 20, paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { width: 76 },
  track: { flex: 1, height: 12, borderRadius: 6, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: 6 },
  value: { minWidth: 76, textAlign: 'right' },
})
