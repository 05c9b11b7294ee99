/** The chosen address on a map, where the customer confirms or moves it, and then its street and number. */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { askForLocation, tellPositionProblem } from '@app/components/map/location'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel, Surface } from '@kit'
import { getPosition } from '@platform/location'
import { hasMaps, type Point, type Region } from '@platform/maps'

import { AddressFields } from './AddressFields'
import { DeliveryMap, toPoint } from './DeliveryMap'
import { type Step, STEPS } from './types'

const INITIAL_LATITUDE_DELTA = 0.003
const INITIAL_LONGITUDE_DELTA = 0.003

/**
 * A region of fixed zoom centred on the point, so recentring also resets whatever zoom the
 * customer had reached.
 */
const around = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: INITIAL_LATITUDE_DELTA,
  longitudeDelta: INITIAL_LONGITUDE_DELTA,
})

/**
 * The parent owns the flags and the chosen point, because it needs them when the step is
 * submitted; the visible region stays in this component.
 */
type Props = {
  currentStep: Step
  /**
   * Set once the customer asks to adjust the pin. It frees the map here, and makes the parent go
   * on to street and number instead of saving.
   */
  shouldConfirm: boolean
  setShouldConfirm: (should: boolean) => void
  /** Nothing while the point is still that of the address. */
  setSelectedCoordinates: (point?: Point) => void
  showMinimap: boolean
}

export function MapLocation({
  currentStep,
  setSelectedCoordinates,
  setShouldConfirm,
  shouldConfirm,
  showMinimap,
}: Props) {
  const dispatch = useAppDispatch()
  const address = useAppSelector((state) => state.address.currentAddress)
  // Read from the store when the component mounts; later changes of the address don't recentre the
  // map by themselves. Missing coordinates become 0, 0 through `toPoint`.
  const [region, setRegion] = useState(() => around(toPoint(address.complete_address)))
  const isLocating = currentStep === STEPS.MAP_LOCATION
  // With the minimap the customer has already asked to move the pin in the step before, so the map
  // is free at once. Without it, "adjust" has to be pressed first.
  const canMove = isLocating && (shouldConfirm || showMinimap)

  useEffect(() => {
    void dispatch(askForLocation())
  }, [dispatch])

  // A position that comes late must not move the delivery point that the customer has settled on.
  const settled = useRef(0)
  // The cleanup runs when the step changes and on unmount, so a position request still pending
  // from the earlier step finds a different count and is dropped.
  useEffect(
    () => () => {
      settled.current += 1
    },
    [currentStep],
  )

  const move = (next: Region) => {
    // Dragging counts as settling. If a request started at count 0 and the customer drags
    // meanwhile, the count is 1 when the position arrives, and the drag stands.
    settled.current += 1
    const { latitude, longitude } = next
    setRegion(next)
    // Just the point goes up to the parent; the zoom deltas don't belong to the address.
    setSelectedCoordinates({ latitude, longitude })
  }
  const handleMyLocation = async () => {
    const before = settled.current
    const { point, problem } = await getPosition()
    // Compared before the problem is looked at, so an outdated request reports no error either.
    if (settled.current !== before) return
    if (problem) dispatch(tellPositionProblem(problem))
    else move(around(point))
  }
  const cancelAdjustment = () => {
    // Raised here as well, or a position still on its way would move the map again after the
    // customer has cancelled.
    settled.current += 1
    setShouldConfirm(false)
    setRegion(around(toPoint(address.complete_address)))
    // With no point selected, submitting the step leaves the store's coordinates as they are.
    setSelectedCoordinates(undefined)
  }

  return (
    <View style={styles.page}>
      {hasMaps ? (
        <DeliveryMap region={region} style={styles.map} onRegionChange={canMove ? move : undefined}>
          {canMove ? (
            <Surface elevation={2} style={styles.myLocation}>
              <QVButton
                accessibilityLabel={t('QvMapView:myLocation')}
                Icon="EnergyIconMyLocation"
                variant="text"
                onPress={() => void handleMyLocation()}
              />
            </Surface>
          ) : null}
          {isLocating ? (
            <Notice
              isAdjusting={shouldConfirm}
              showMinimap={showMinimap}
              onAdjust={() => setShouldConfirm(true)}
            />
          ) : null}
        </DeliveryMap>
      ) : null}
      {showMinimap ? null : (
        <View style={styles.below}>
          {isLocating ? (
            <Below isAdjusting={shouldConfirm} onCancel={cancelAdjustment} />
          ) : (
            <AddressFields step={STEPS.MAP_CONFIRMATION} />
          )}
        </View>
      )}
    </View>
  )
}

type NoticeProps = { isAdjusting: boolean; showMinimap: boolean; onAdjust: () => void }

/** What the customer can do with the pin. */
function Notice({ isAdjusting, onAdjust, showMinimap }: NoticeProps) {
  // Tested first: with the minimap the pin can be moved from the start, so neither the mismatch
  // warning nor its button applies.
  if (showMinimap) {
    return (
      <View style={[styles.notice, styles.column, { backgroundColor: AppColors.semanticInformation01 }]}>
        <QVLabel weight="medium">{t('AddressWorkflow:minimapTitle')}</QVLabel>
        <QVLabel variant="small">{t('AddressWorkflow:minimapInformation')}</QVLabel>
      </View>
    )
  }
  if (isAdjusting) {
    return (
      <View style={[styles.notice, { backgroundColor: AppColors.semanticInformation01 }]}>
        <QVIcon colorTheme="dark" name="IconInfoCircle" />
        <QVLabel style={styles.text}>{t('AddressWorkflow:adjustPinText')}</QVLabel>
      </View>
    )
  }
  return (
    <View style={[styles.notice, { backgroundColor: AppColors.actionAccent05 }]}>
      <QVIcon colorTheme="negative" name="IconInfoCircle" />
      <QVLabel colorTheme="negative" style={styles.text}>
        {t('AddressWorkflow:pinAddressMismatch')}
      </QVLabel>
      <QVButton colorTheme="negative" size="small" variant="outlined" onPress={onAdjust}>
        {t('AddressWorkflow:adjust')}
      </QVButton>
    </View>
  )
}

/** The address in one line, or the way back to it. */
function Below({ isAdjusting, onCancel }: { isAdjusting: boolean; onCancel: () => void }) {
  const { address, complete_address: parts = {} } = useAppSelector((state) => state.address.currentAddress)
  if (isAdjusting) {
    return (
      <QVButton colorTheme="error" size="large" variant="semitransparent" onPress={onCancel}>
        {t('Base:cancel')}
      </QVButton>
    )
  }
  // Empty parts are dropped before joining, so a missing level leaves no stray comma: "Main 12",
  // undefined, "Centre", "North" gives "Main 12, Centre, North".
  const line = [
    address,
    parts.administrative_area_level_3,
    parts.administrative_area_level_2,
    parts.administrative_area_level_1,
  ]
  return <QVLabel numberOfLines={1}>{line.filter(Boolean).join(', ')}</QVLabel>
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  map: { flexGrow: 1, minHeight: 320 },
  myLocation: { alignSelf: 'flex-end', margin: 16, borderRadius: 8 },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  column: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  text: { flex: 1 },
  below: { padding: 16 },
})
