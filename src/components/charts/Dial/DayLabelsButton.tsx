import { Pressable, StyleSheet } from 'react-native'

import { QVIcon } from '@kit'

import { EXTENT, TEXT_RADIUS } from './polar'

const TOUCH = 44

type Props = { showsWeekdays: boolean; onPress: () => void }

/** Changes between the numbers of the days and their weekdays. */
export const DayLabelsButton = ({ showsWeekdays, onPress }: Props) => (
  <Pressable
    accessibilityLabel={showsWeekdays ? 'Mostrar los números de los días' : 'Mostrar los días de la semana'}
    accessibilityRole="button"
    style={styles.button}
    onPress={onPress}
  >
    <QVIcon colorTheme="accent" name={showsWeekdays ? 'IconCalendarEvent' : 'IconCalendarWeek'} size={18} />
  </Pressable>
)

const styles = StyleSheet.create({
  // At twelve o'clock, between the last day and the first.
  button: {
    position: 'absolute',
    left: '50%',
    top: `${((EXTENT - TEXT_RADIUS) / (2 * EXTENT)) * 100}%`,
    width: TOUCH,
    height: TOUCH,
    margin: -TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
