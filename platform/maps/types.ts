import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type Point = { latitude: number; longitude: number }
export type Region = Point & { latitudeDelta: number; longitudeDelta: number }

export type MapMarker = Point & {
  id: number | string
  /** What a screen reader calls it. */
  label?: string
  /** Stands with the middle of its lower edge on the point; without it the map's own pin does. */
  drawing?: ReactElement
  onPress?: () => void
}

export type MapProps = {
  region: Region
  /** Told once the customer has moved the map. */
  onRegionChange?: (region: Region) => void
  /** The customer can't move it. */
  isStill?: boolean
  markers?: readonly MapMarker[]
  /** An area to be outlined. */
  polygon?: { points: readonly Point[]; strokeColor?: string; fillColor?: string }
  onLongPress?: (point: Point) => void
  style?: StyleProp<ViewStyle>
}
