/** A place where vehicles can be charged: its sockets, and the way there. */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Charger } from '@app/components/charging/Charger'
import { calculateDistance } from '@app/components/charging/distance'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { type LocationCharger, SOCKET_STATUS } from '@app/services/locationsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as locationsActions } from '@app/store/locations/actions'
import { countSockets, filterChargers } from '@app/store/locations/selection'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVButton, QVIcon, QVLabel, QVStatusMessage, QVTabs, Surface } from '@kit'

import { openDirections } from './directions'
import { PlacePicture } from './PlacePicture'

const { AVAILABLE, UNAVAILABLE } = SOCKET_STATUS

/**
 * Builds one tab per status, available first, which makes the first tab the natural fallback
 * below. The number in the label comes from countSockets over the filtered chargers, not from the
 * length of the list. A missing charger list is handed to filterChargers as it is.
 */
const getTabs = (chargers?: readonly LocationCharger[] | null) =>
  [AVAILABLE, UNAVAILABLE].map((status) => {
    const statusChargers = filterChargers(chargers, status)
    const count = countSockets(statusChargers)
    return {
      status,
      statusChargers,
      label: t(`ChargingLocations:LocationDetail:${status}Chargers`, { count }),
    }
  })

/** Keeps the sockets' states true: after a charge, and after anybody else's. */
function useFreshLocations() {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const isStarting = useAppSelector((state) => state.locations.startChargeLoading)
  // Runs again whenever focus or the start of a charge changes. Starting a charge on the focused
  // screen moves isStarting from false to true, which requests nothing, and back to false, which
  // requests the locations once more, so the list is read after the start has ended and not during
  // it.
  useEffect(() => {
    if (isFocused && !isStarting) void dispatch(locationsActions.getLocations())
  }, [dispatch, isFocused, isStarting])
}

/**
 * Takes the place from the store and not from the route's parameters, so whoever navigates here
 * has to set activeLocation first. Fresh data that replaces it in the store redraws the tabs and
 * the cards.
 */
export function LocationDetail({ navigation }: ScreenProps<'ChargingLocationDetail'>) {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { activeLocation, activeSocket, currentLocation, startChargeLoading } = useAppSelector(
    (state) => state.locations,
  )
  // Holds the status alone, since the tabs are rebuilt at each render and a stored tab would keep
  // showing old chargers.
  const [status, setStatus] = useState<string>(AVAILABLE)
  useFreshLocations()
  // The effect does nothing but return its cleanup: when the screen unmounts, the active location
  // is cleared.
  useEffect(() => () => void dispatch(locationsActions.setActiveLocation()), [dispatch])

  // Has to stay below the hooks, whose number and order must not differ between renders. It also
  // covers the moment when the location has been cleared, and lets the code below rely on one
  // being there.
  if (!activeLocation) return <View style={[styles.screen, { backgroundColor: AppColors.light01 }]} />

  const tabs = getTabs(activeLocation.chargers)
  const { statusChargers } = tabs.find((tab) => tab.status === status) ?? tabs[0]
  // openDirections already falls back from the device's maps to the map's page, so this catch is
  // reached when that page fails as well. The rejection ends here as a message, which is why the
  // button can ignore the promise.
  const findWay = () =>
    openDirections(activeLocation).catch(() =>
      dispatch(snackbar.displayError(t('ChargingLocations:LocationDetail:openMapError'))),
    )

  // The button at the foot depends on activeSocket: with a socket it leads to the charge and is
  // disabled while one is starting, without it it opens the way there, adding the distance when
  // the current position is known. The bottom inset is added to its padding, so an inset of 34
  // gives 50.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      <PlacePicture />
      <View style={styles.header}>
        <QVLabel accessibilityRole="header" variant="subtitle1" weight="medium">
          {activeLocation.address}
        </QVLabel>
        {activeLocation.opening_hours ? (
          <View style={styles.hours}>
            <QVIcon colorTheme="gray" name="IconClock" size={16} />
            <QVLabel colorTheme="gray" style={styles.text} variant="small" weight="medium">
              {activeLocation.opening_hours}
            </QVLabel>
          </View>
        ) : null}
      </View>
      <QVTabs tabs={tabs} onChange={(tab) => setStatus(tab.status)} />
      <ScrollView contentContainerStyle={styles.chargers} style={styles.screen}>
        {statusChargers.length === 0 ? (
          <View style={[styles.empty, { backgroundColor: AppColors.light02 }]}>
            <QVStatusMessage
              colorTheme="gray"
              description={t('ChargingLocations:LocationDetail:noAvailableChargers')}
              icon="IconMap2"
              iconProps={{ size: 40 }}
              showBanner={false}
            />
          </View>
        ) : (
          statusChargers.map((charger) => <Charger key={charger.id} {...charger} />)
        )}
      </ScrollView>
      <Surface position="top" style={[styles.actions, { paddingBottom: 16 + bottom }]}>
        {activeSocket ? (
          <QVButton
            colorTheme="primary"
            disabled={startChargeLoading}
            Icon="IconGasStation"
            size="large"
            style={{ root: styles.action }}
            onPress={() => navigation.navigate(ROUTES.ChargeWorkflow)}
          >
            {t('ChargingLocations:LocationDetail:charge')}
          </QVButton>
        ) : (
          <QVButton
            colorTheme="primary"
            Icon="IconMap2"
            size="large"
            style={{ root: styles.action }}
            onPress={() => void findWay()}
          >
            {currentLocation
              ? t('ChargingLocations:LocationDetail:openMapDistanceLong', {
                  distance: calculateDistance(currentLocation, activeLocation),
                })
              : t('ChargingLocations:LocationDetail:openMap')}
          </QVButton>
        )}
      </Surface>
    </View>
  )
}

/**
 * With flexGrow the content is at least as tall as the scroll view, so the empty card can fill it
 * and centre its message, while a longer list still scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { gap: 16, marginBottom: 16, marginHorizontal: 16 },
  hours: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
  chargers: { flexGrow: 1 },
  empty: { flex: 1, justifyContent: 'center', margin: 16, padding: 16, borderRadius: 8 },
  actions: { flexDirection: 'row', gap: 8, padding: 16 },
  action: { flex: 1 },
})
