/*
 * Draws one month as rows of seven cells, with a header that leads to the neighbouring months. It
 * holds no state: the month, the pressable dates and the selected one come from the parent, and
 * presses go back through callbacks. Days are matched as `YYYY-MM-DD` text, so `enabled` and
 * `selected` have to be written as `formatDate` writes them.
 */
import dayjs from 'dayjs'
import { Pressable, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVButton, QVLabel, QVLoading } from '@kit'

import { formatDate, getWeeks, type Month } from './days'
import { DAY_STYLES } from './dayStyles'
import { LOCALE_CONFIG } from './locale'

type Props = {
  /**
   * Its `month` counts from 1, hence the `- 1` where the month's name is looked up.
   */
  month: Month
  loading: boolean
  /**
   * Hides the way back. The arrow's empty 48-point box stays, so the title doesn't move.
   */
  isFirst: boolean
  /** Dates that can be pressed. */
  enabled: ReadonlySet<string>
  selected?: string
  onMonthChange: (step: 1 | -1) => void
  onDayPress: (date: string) => void
}

/** One month, and the way to the others. */
export function CustomCalendar({
  enabled,
  isFirst,
  loading,
  month,
  onDayPress,
  onMonthChange,
  selected,
}: Props) {
  // For day 7 of March 2025 the date is `2025-03-07`, which is then looked up in `enabled`.
  const drawDay = (day: number) => {
    const date = formatDate(month, day)
    const isSelected = date === selected
    const isEnabled = enabled.has(date)
    // Being selected comes before being available. A selected day is also disabled, so pressing it
    // again doesn't report it twice.
    const look = DAY_STYLES[isSelected ? 'selectedDay' : isEnabled ? 'availableDay' : 'disabledDay']
    return (
      <Pressable
        aria-selected={isSelected}
        accessibilityLabel={dayjs(date).format('dddd D [de] MMMM')}
        accessibilityRole="button"
        disabled={!isEnabled || isSelected}
        style={[styles.day, { backgroundColor: AppColors[look.background], borderColor: AppColors.light04 }]}
        onPress={() => onDayPress(date)}
      >
        <QVLabel {...look.text}>{day}</QVLabel>
      </Pressable>
    )
  }

  // March 2025 starts on a Saturday, so `getWeeks` gives six rows and the first has six empty
  // cells before day 1. Empty cells are still drawn, to keep the days under their weekday names.
  return (
    <View>
      <View style={styles.header}>
        <View style={styles.arrow}>
          {isFirst ? null : (
            <QVButton
              accessibilityLabel="Mes anterior"
              Icon="IconChevronLeft"
              variant="text"
              onPress={() => onMonthChange(-1)}
            />
          )}
        </View>
        <QVLabel aria-live="polite" variant="title3" weight="bold">
          {`${LOCALE_CONFIG.monthNames[month.month - 1]} ${month.year}`}
        </QVLabel>
        <View style={styles.arrow}>
          <QVButton
            accessibilityLabel="Mes siguiente"
            Icon="IconChevronRight"
            variant="text"
            onPress={() => onMonthChange(1)}
          />
        </View>
      </View>
      <View style={styles.week}>
        {LOCALE_CONFIG.dayNamesShort.map((name) => (
          <View key={name} style={styles.weekday}>
            <QVLabel colorTheme="gray" variant="xsmall" weight="bold">
              {name}
            </QVLabel>
          </View>
        ))}
      </View>
      <QVLoading loading={loading} style={styles.loading}>
        <View>
          {getWeeks(month).map((week, index) => (
            <View key={index} style={styles.week}>
              {week.map((day, weekday) => (
                <View key={weekday} style={styles.cell}>
                  {day ? drawDay(day) : null}
                </View>
              ))}
            </View>
          ))}
        </View>
      </QVLoading>
    </View>
  )
}

/**
 * Cells share the row's width equally and `aspectRatio` makes them square, so the days' height
 * follows the screen's width.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, alignItems: 'center', paddingVertical: 8 },
  loading: { height: 270 },
  cell: { flex: 1, aspectRatio: 1, padding: 2 },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 8 },
})
