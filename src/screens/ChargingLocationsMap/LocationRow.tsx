/*
 * Draws one charging place as a pressable row with its address, charger count, opening hours if
 * there are any, and the distance if a starting position is given. The row holds no state: the
 * count and the distance are worked out from the props on each render. The order of the rows and
 * what a press does belong to the parent.
 */
import { StyleSheet, View } from 'react-native'

import { calculateDistance } from '@app/components/charging/distance'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { type ChargingLocation, type GeoPosition, SOCKET_STATUS } from '@app/services/locationsService'
import { countSockets, filterChargers } from '@app/store/locations/selection'
import { QVIcon, QVLabel, Touchable } from '@kit'

type Props = {
  location: ChargingLocation
  /** Where the customer is. */
  from: GeoPosition | null
  onPress: () => void
}

export function LocationRow({ location, from, onPress }: Props) {
  // One count drives both the text and its colour: 3 is written in the success colour, 0 in gray.
  // The row stays pressable at 0.
  const count = countSockets(filterChargers(location.chargers, SOCKET_STATUS.AVAILABLE))
  return (
    <Touchable
      accessibilityRole="button"
      style={[styles.row, { borderBottomColor: AppColors.light04 }]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <QVLabel weight="medium">{location.address}</QVLabel>
        <QVLabel colorTheme={count > 0 ? 'success' : 'gray'} variant="small" weight="medium">
          {t('ChargingLocations:LocationDetail:availableChargers', { count })}
        </QVLabel>
        {location.opening_hours ? (
          <QVLabel colorTheme="gray" variant="small">
            {location.opening_hours}
          </QVLabel>
        ) : null}
      </View>
      {from ? (
        <QVLabel colorTheme="gray" variant="small">
          {calculateDistance(from, location)}
        </QVLabel>
      ) : null}
      <QVIcon colorTheme="gray" name="IconChevronRight" size={20} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderBottomWidth: 1 },
  texts: { flex: 1, gap: 4 },
})
