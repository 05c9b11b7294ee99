/*
 * Shows the chosen address on a small, still map inside the address form, with a button that
 * toggles whether the pin is to be adjusted. The flag belongs to the parent, which uses it on
 * submit to choose between saving at once and opening the map step. The point comes from the
 * store's current address, and a placeholder takes the map's place while there is no usable
 * position. Switching the flag on also brings up a banner below the map.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { analyticsEvents } from '@app/services/analytics'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { trackUserEvent } from '@app/store/userEvents'
import { QVBanner, QVButton, QVIcon, QVLabel } from '@kit'
import { hasMaps } from '@platform/maps'

import { DeliveryMap, toPoint } from './DeliveryMap'

/**
 * Smaller than the deltas of the map step, 0.002 against 0.003, so this map shows a closer view.
 */
const MINIMAP_LATITUDE_DELTA = 0.002
const MINIMAP_LONGITUDE_DELTA = 0.002
const HEIGHT = 200
const SCROLL_DELAY = 100

type Props = {
  adjustMarker: boolean
  setAdjustMarker: (adjust: boolean) => void
  hasSearchedAddress: boolean
  scrollToBottom: () => void
}

/** Where exactly the order is handed over, and whether that is to be changed in the next step. */
export function Minimap({ adjustMarker, hasSearchedAddress, scrollToBottom, setAdjustMarker }: Props) {
  const dispatch = useAppDispatch()
  const point = toPoint(useAppSelector((state) => state.address.currentAddress.complete_address))
  // `toPoint` turns a missing coordinate into 0, so a zero in either one counts as no position and
  // leads to the placeholder.
  const isPlaced = hasMaps && hasSearchedAddress && Boolean(point.latitude && point.longitude)

  const handleAdjustMarker = () => {
    // Sent on both switching on and switching off, and the event's data doesn't tell the two
    // apart.
    dispatch(trackUserEvent(analyticsEvents.AJUSTAR_PIN_FLUJO_ALTA_DIRECCION, { data: {} }))
    setAdjustMarker(!adjustMarker)
    // The notice below is drawn first.
    setTimeout(scrollToBottom, SCROLL_DELAY)
  }

  return (
    <View style={styles.block}>
      <QVLabel weight="medium">{t('AddressWorkflow:minimapTitle')}</QVLabel>
      {isPlaced ? (
        <DeliveryMap
          region={{
            ...point,
            latitudeDelta: MINIMAP_LATITUDE_DELTA,
            longitudeDelta: MINIMAP_LONGITUDE_DELTA,
          }}
          style={styles.map}
        >
          <View style={styles.action}>
            <QVButton
              aria-pressed={adjustMarker}
              colorTheme={adjustMarker ? 'accent' : 'negative'}
              size="small"
              onPress={handleAdjustMarker}
            >
              {t('AddressWorkflow:minimapButton')}
            </QVButton>
          </View>
        </DeliveryMap>
      ) : (
        <View style={[styles.map, styles.empty, { backgroundColor: AppColors.light03 }]}>
          <QVIcon colorTheme="gray" name="IconMapPinOff" size={32} />
          <QVLabel colorTheme="gray" style={styles.text}>
            {t('AddressWorkflow:minimapNoData')}
          </QVLabel>
        </View>
      )}
      {adjustMarker ? (
        <QVBanner
          colorTheme="information"
          icon={{ name: 'IconInfoCircle', colorTheme: 'information' }}
          text={t('AddressWorkflow:minimapBanner')}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 24 },
  map: { height: HEIGHT, borderRadius: 12 },
  action: { alignItems: 'center', padding: 12 },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  text: { textAlign: 'center' },
})
