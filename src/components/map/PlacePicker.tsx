/*
 * Turns a searched address, a long press on the map or the device's position into one chosen
 * place. Each of these starts with beginPick and leads to accept, which checks the served area,
 * finds the address, moves the map and reports the place. With nothing to show at first, an effect
 * asks for the location permission, and fallBack tries the start point, the default coordinates
 * and the served area in turn. When places are given, a pick moves the map but isn't reported.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { Loading, QVButton, QVLabel } from '@kit'
import { QVSearchField } from '@kit/QVSearchField'
import { getPosition } from '@platform/location'
import { hasMaps, Map, type MapMarker, type Point, type Region } from '@platform/maps'
import { findAddress, findPlace, type FoundPlace } from '@platform/placeSearch'

import { concessionArea, isServed } from './area'
import { askForLocation, tellPositionProblem } from './location'

/**
 * Degrees of latitude shown around a single point, and the least that fitTo shows.
 */
const LATITUDE_DELTA = 0.052
const { country, defaultCoordinates } = UtilityConfiguration.mapConfig

type Props = {
  /** What was pointed at before. */
  chosen?: FoundPlace
  /** Places to choose from; without them any point can be chosen. */
  places?: readonly MapMarker[]
  /** Where the map starts when the device doesn't tell where it is. */
  start?: Partial<Point>
  /**
   * Not called when places are given.
   */
  onChange?: (place: FoundPlace) => void
  /**
   * Stops the search, the long press and the device button; the map can still be moved.
   */
  disabled?: boolean
}

/** Shows all of them, with some room around. */
function fitTo(points: readonly Point[]): Region | undefined {
  // An empty list has no middle: Math.min and Math.max would give infinities.
  if (points.length === 0) return undefined
  const span = (values: number[]) => {
    const [from, to] = [Math.min(...values), Math.max(...values)]
    // Latitudes 10 and 10.2 give the middle 10.1 and a span of 0.4, twice their distance. A single
    // point has no distance and gets the minimum.
    return [(from + to) / 2, Math.max((to - from) * 2, LATITUDE_DELTA)]
  }
  const [latitude, latitudeDelta] = span(points.map((point) => point.latitude))
  const [longitude, longitudeDelta] = span(points.map((point) => point.longitude))
  return { latitude, latitudeDelta, longitude, longitudeDelta }
}

/**
 * A coordinate of 0 counts as missing, just as undefined does.
 */
const isPoint = (point?: Partial<Point>): point is Point => Boolean(point?.latitude && point.longitude)

/** A map on which the customer points at a place, or searches it by its address. */
export function PlacePicker({ chosen, places = [], start, onChange, disabled = false }: Props) {
  const dispatch = useAppDispatch()
  const { height, width } = useWindowDimensions()
  // Undefined when there is nothing to fit, which keeps the loading message up until a region is
  // found.
  const [region, setRegion] = useState(() => fitTo(chosen ? [chosen] : places))
  const [place, setPlace] = useState(chosen)
  const [search, setSearch] = useState(chosen?.address ?? '')
  const [isLost, setIsLost] = useState(false)
  const isChoice = places.length > 0

  // Addresses and positions take their time; whoever has pointed elsewhere meanwhile stays there.
  const picks = useRef(0)
  // Numbers each pick and returns a test of whether it is still the newest. If a search is number
  // 1 and a long press then becomes number 2, the late answer to the search compares 1 with 2 and
  // is dropped.
  const beginPick = () => {
    picks.current += 1
    const own = picks.current
    return () => own === picks.current
  }

  const fail = (key: 'locationInvalid' | 'userLocationInvalid' | 'invalidAddress') =>
    dispatch(snackbar.displayError(t(`QvMapView:${key}`)))
  const centre = ({ latitude, longitude }: Point) =>
    setRegion({
      latitude,
      longitude,
      latitudeDelta: LATITUDE_DELTA,
      longitudeDelta: (LATITUDE_DELTA * width) / height,
    })

  const accept = async (point: Point, isNewest: () => boolean, known?: string) => {
    if (!isServed(point)) {
      fail('locationInvalid')
      return
    }
    // A search result brings its address along, so only bare points are looked up.
    const address = await (known ?? findAddress(point))
    if (!isNewest()) return
    const { latitude, longitude } = point
    centre(point)
    setPlace({ latitude, longitude, address })
    setSearch(address)
    if (!isChoice) onChange?.({ latitude, longitude, address })
  }

  /** The customer's own address is a guess worth making; any other point only shows where to look. */
  const fallBack = async (isNewest: () => boolean) => {
    if (isPoint(start) && isServed(start)) {
      await accept(start, isNewest)
      return
    }
    // The area is used only without default coordinates, so these win when both are configured.
    const area = isPoint(defaultCoordinates) ? undefined : fitTo(concessionArea ?? [])
    // A region that was set in the meantime stays.
    if (area) setRegion((shown) => shown ?? area)
    else if (isPoint(defaultCoordinates)) centre(defaultCoordinates)
    else setIsLost(true)
  }

  const goToDevice = async () => {
    const isNewest = beginPick()
    const { point, problem } = await getPosition()
    if (!isNewest()) return
    if (point && isServed(point)) {
      await accept(point, isNewest)
      return
    }
    if (point) fail('userLocationInvalid')
    // Without a map the fallback finds something to show, and the problem goes unmentioned. With a
    // map already there, it stays as it is and the problem is told.
    if (!region) await fallBack(isNewest)
    else if (problem) dispatch(tellPositionProblem(problem))
  }

  // Sees the latest props and state without being a dependency, so their changes don't make the
  // effect ask for permission again.
  const begin = useEffectEvent(
    (isAllowed: boolean) => void (isAllowed ? goToDevice() : fallBack(beginPick())),
  )
  // Keeps the answer from the first render; a region that comes later doesn't change it.
  const isPlaced = useRef(region !== undefined)
  useEffect(() => {
    if (!isPlaced.current) void dispatch(askForLocation()).then(begin)
  }, [dispatch])

  const handleSearch = async () => {
    Keyboard.dismiss()
    const isNewest = beginPick()
    // A blank search skips the lookup and ends in the same message as an address that wasn't
    // found.
    const found = search.trim() ? await findPlace(search, country) : undefined
    if (!isNewest()) return
    if (!found) fail('invalidAddress')
    else if (isServed(found)) await accept(found, isNewest, found.address)
    else {
      // Puts back the last accepted address, so the field doesn't go on naming a refused place.
      setSearch(place?.address ?? '')
      fail('locationInvalid')
    }
  }

  // Once isLost is set the waiting ends, and the search field shows even without a map.
  if (!region && !isLost) return <Loading message={t('QvMapView:loadingMap')} />

  const marker = place && { ...place, id: 'place', label: place.address }
  return (
    <View style={styles.picker}>
      <QVSearchField
        disabled={disabled}
        placeholder={t('QvMapView:search')}
        returnKeyType="search"
        value={search}
        variant="gray"
        onChange={(text) => setSearch(text ?? '')}
        onSubmitEditing={() => void handleSearch()}
      />
      {region ? null : <QVLabel variant="small">{t('QvMapView:locationError')}</QVLabel>}
      {hasMaps && region ? (
        <Map
          markers={isChoice ? places : marker && [marker]}
          polygon={concessionArea && { points: concessionArea, strokeColor: AppColors.actionAccent05 }}
          region={region}
          style={{ height: 0.9 * Math.min(width, MAX_SIZE), borderRadius: 5 }}
          onLongPress={disabled || isChoice ? undefined : (point) => void accept(point, beginPick())}
          onRegionChange={setRegion}
        />
      ) : null}
      <View style={styles.device}>
        <QVButton
          Icon="IconMapPinFilled"
          disabled={disabled}
          variant="text"
          onPress={() => void goToDevice()}
        >
          {t('QvMapView:myLocation')}
        </QVButton>
      </View>
      {isChoice ? null : (
        <QVLabel colorTheme="gray" variant="xsmall">
          {t('QvMapView:locationDisclaimer')}
        </QVLabel>
      )}
    </View>
  )
}

/**
 * Limits the height of the map: a window 360 wide gives 324, one 800 wide gives 432.
 */
const MAX_SIZE = 480
const styles = StyleSheet.create({ picker: { gap: 12 }, device: { alignItems: 'flex-start' } })
