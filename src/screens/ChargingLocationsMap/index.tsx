/** Where vehicles can be charged, on a map and in a list that begins with the nearest place. */
import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { getKilometres } from '@app/components/charging/distance'
import { askForLocation, tellPositionProblem } from '@app/components/map/location'
import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { ChargingLocation } from '@app/services/locationsService'
import { type Region, userConfigStorage } from '@app/services/storage'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as locationsActions } from '@app/store/locations/actions'
import { QVButton, QVLoading } from '@kit'
import { getPosition } from '@platform/location'
import { hasMaps, Map } from '@platform/maps'

import { LocationRow } from './LocationRow'

/**
 * Part of the window's height that the map takes: 0.34 of a window 800 high is 272. The list
 * scrolls in what remains.
 */
const MAP_SHARE = 0.34

/**
 * Keeps only the moved region and whether a first answer came in local state; places, position and
 * last region are read from the store.
 */
export function ChargingLocationsMap() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const isFocused = useIsFocused()
  const { height } = useWindowDimensions()
  const { currentLocation, lastRegion, locations, locationsError, locationsLoading } = useAppSelector(
    (state) => state.locations,
  )
  const [moved, setMoved] = useState<Region>()
  // A region chosen during this visit wins over the stored one. While neither exists the map is
  // not drawn, but the list is.
  const region = moved ?? lastRegion

  // Tells "not asked yet" from "asked and found nothing". Without it the first render, before the
  // effect has started a request, could show the empty message for a moment.
  const [hasAnswer, setHasAnswer] = useState(false)

  const load = useCallback(
    () => void dispatch(locationsActions.getLocations()).then(() => setHasAnswer(true)),
    [dispatch],
  )
  useEffect(() => void dispatch(locationsActions.loadLastRegion()), [dispatch])
  // Asks again each time the screen regains focus. Places already in the store stay visible
  // meanwhile, because the loading view is drawn only for an empty list.
  useEffect(() => {
    if (isFocused) load()
  }, [isFocused, load])

  // Used by the map's own movement and by the jump to the customer, so both are remembered in the
  // same way.
  const show = (next: Region) => {
    setMoved(next)
    // Next time the map would only start elsewhere.
    userConfigStorage.setLastRegion(next).catch(() => undefined)
  }
  // Permission comes first, then the position, and a failure at either step leaves the region and
  // the stored position as they were.
  const goToCustomer = async () => {
    if (!(await dispatch(askForLocation()))) return
    const { point, problem } = await getPosition()
    if (problem) {
      dispatch(tellPositionProblem(problem))
      return
    }
    dispatch(locationsActions.setCurrentLocation(point))
    // The point overrides the fields it shares with the region and the others are kept. With no
    // region yet, only the list's order and distances change.
    if (region) show({ ...region, ...point })
  }
  // The chosen place travels through the store, not as a route parameter, so it is set before
  // navigating.
  const open = (location: ChargingLocation) => {
    dispatch(locationsActions.setActiveLocation(location))
    navigation.navigate(ROUTES.ChargingLocationDetail)
  }

  if (locations.length === 0) {
    if (locationsLoading || !hasAnswer) return <QVLoading loading style={styles.screen} />
    return (
      <NoResults
        message={locationsError ?? t('ChargingLocations:LocationsMap:noLocations')}
        style={styles.screen}
        onRefresh={load}
      />
    )
  }

  // `toSorted` returns a new array; sorting in place would change the store's own state. Places at
  // 5 km and 2 km compare as 5 - 2 = 3, so the nearer goes first. Without a position the store's
  // order stands.
  const nearestFirst = currentLocation
    ? locations.toSorted(
        (one, other) => getKilometres(currentLocation, one) - getKilometres(currentLocation, other),
      )
    : locations
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {hasMaps && region ? (
        <Map
          markers={locations.map((location, index) => ({
            id: index,
            label: location.address,
            latitude: location.latitude,
            longitude: location.longitude,
            // Each marker closes over its own place, so the marker's index as id need not match
            // the sorted list below.
            onPress: () => open(location),
          }))}
          region={region}
          style={{ height: MAP_SHARE * height }}
          onRegionChange={show}
        />
      ) : null}
      <View style={styles.position}>
        <QVButton Icon="IconCurrentLocation" variant="text" onPress={() => void goToCustomer()}>
          {t('ChargingLocations:LocationsMap:myPosition')}
        </QVButton>
      </View>
      <ScrollView style={styles.screen}>
        {nearestFirst.map((location) => (
          <LocationRow
            key={`${location.latitude},${location.longitude},${location.address}`}
            from={currentLocation}
            location={location}
            onPress={() => open(location)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  position: { alignItems: 'flex-start', paddingHorizontal: 8, paddingTop: 8 },
})
