import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import type { CompleteAddress } from '@app/services/addressService'
import { QVIcon } from '@kit'
import { Map, type Point, type Region } from '@platform/maps'

const PIN = 48
/** The drawing ends a little above its lower edge. */
const TIP = PIN * 0.92

export const toPoint = ({ coordinates }: CompleteAddress = {}): Point => ({
  latitude: Number(coordinates?.latitude ?? 0),
  longitude: Number(coordinates?.longitude ?? 0),
})

type Props = {
  region: Region
  /** Without it the map stays where it is. */
  onRegionChange?: (region: Region) => void
  style?: StyleProp<ViewStyle>
  /** Lies over the lower edge of the map. */
  children?: ReactNode
}

/** A map that moves under a pin: the pin's tip marks the middle. */
export function DeliveryMap({ children, onRegionChange, region, style }: Props) {
  return (
    <View style={[styles.frame, style]}>
      <Map
        isStill={!onRegionChange}
        region={region}
        style={styles.map}
        onRegionChange={onRegionChange ?? (() => {})}
      />
      <View style={styles.pin}>
        <QVIcon colorTheme="accent" name="IconMapPinFilled" shade="05" size={PIN} />
      </View>
      <View style={styles.overlay}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  map: { flex: 1 },
  pin: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    marginTop: -TIP,
    marginLeft: -PIN / 2,
    pointerEvents: 'none',
  },
  overlay: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
})
