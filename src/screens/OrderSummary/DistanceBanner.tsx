/*
 * Measures how far the device is from the address of the order being put together, and shows a
 * warning from a configured distance on. The coordinates come from the store, and each change of
 * them starts a new measurement.
 */
import { useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { getKilometres } from '@app/components/charging/distance'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVBanner } from '@kit'
import { getPosition } from '@platform/location'

const { distanceWarningThreshold } = UtilityConfiguration.orders.parameters

/** Asks whether the address is the right one when the customer is far from it. */
export function DistanceBanner({ style }: { style?: StyleProp<ViewStyle> }) {
  const { latitude, longitude } =
    useAppSelector((state) => state.order.currentOrder.complete_address.coordinates) ?? {}
  // Starts at 0, which stays below any positive threshold, so no warning shows until a position is
  // known.
  const [metres, setMetres] = useState(0)

  useEffect(() => {
    if (latitude === undefined || longitude === undefined) return undefined
    // The position may arrive after the address has changed; the cleanup turns this off and the
    // late result is dropped.
    let isCurrent = true
    const measure = async () => {
      const { point } = await getPosition()
      const place = { latitude: Number(latitude), longitude: Number(longitude) }
      if (point && isCurrent) setMetres(getKilometres(point, place) * 1000)
    }
    void measure()
    return () => {
      isCurrent = false
      // What was measured for one address says nothing about the next.
      setMetres(0)
    }
  }, [latitude, longitude])

  // The threshold is in metres: 1.2 kilometres become 1200, which warns at a threshold of 1200 but
  // not at 1201.
  if (metres < distanceWarningThreshold) return null
  return (
    <View style={style}>
      <QVBanner
        colorTheme="warning"
        icon={{ name: 'IconAlertTriangle', colorTheme: 'warning' }}
        text={t('Orders:distanceWarning')}
      />
    </View>
  )
}
