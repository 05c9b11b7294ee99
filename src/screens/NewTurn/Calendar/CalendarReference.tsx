/*
 * Draws the calendar's legend: a small sample day with the number 1 beside each meaning. Colours
 * and text looks come from `DAY_STYLES`, which the calendar uses too, so a change there reaches
 * both.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

import { DAY_STYLES } from './dayStyles'

/**
 * The labels are read once, as the module loads. They have to differ from one another, since each
 * is also its entry's key.
 */
const items = [
  { label: t('Turns:notAvailable'), look: DAY_STYLES.disabledDay, hasBorder: true },
  { label: t('Turns:available'), look: DAY_STYLES.availableDay, hasBorder: true },
  { label: t('Turns:selected'), look: DAY_STYLES.selectedDay, hasBorder: false },
]

/** What the looks of the days mean. */
export const CalendarReference = () => (
  <View style={styles.legend}>
    {items.map(({ hasBorder, label, look }) => (
      <View key={label} style={styles.entry}>
        <View
          style={[
            styles.circle,
            { backgroundColor: AppColors[look.background], borderColor: AppColors.light05 },
            hasBorder && styles.border,
          ]}
        >
          <QVLabel {...look.text} variant="small">
            1
          </QVLabel>
        </View>
        <QVLabel variant="small">{label}</QVLabel>
      </View>
    ))}
  </View>
)

/**
 * A radius of 12 is half of 24 and makes the circle round. The border colour is set on each sample
 * but shows only where `border` adds a width.
 */
const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  border: { borderWidth: 0.5 },
})
