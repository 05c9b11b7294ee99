/** Maps with markers. */
import MapView, { Marker, Polygon } from 'react-native-maps'

import { buildExtra } from '@platform/build'

import type { MapProps } from './types'

export type { MapMarker, MapProps, Point, Region } from './types'

/** The system's map ends the app when it is drawn without its key. */
export const hasMaps = buildExtra.hasMaps === true

/**
 * The shown part follows `region`, so the parent should store what onRegionChange reports and pass
 * it back. isStill stops moving, zooming, turning and tilting, but long presses and markers still
 * answer.
 */
export function Map({
  region,
  onRegionChange,
  isStill = false,
  markers = [],
  polygon,
  onLongPress,
  style,
}: MapProps) {
  // Has to come before MapView is created, since drawing it without a key ends the app. The caller
  // then gets an empty place.
  if (!hasMaps) return null
  return (
    <MapView
      showsUserLocation
      pitchEnabled={!isStill}
      region={region}
      rotateEnabled={!isStill}
      scrollEnabled={!isStill}
      zoomEnabled={!isStill}
      showsCompass={false}
      showsMyLocationButton={false}
      style={style}
      onLongPress={({ nativeEvent }) => onLongPress?.(nativeEvent.coordinate)}
      onRegionChangeComplete={(next, { isGesture }) => {
        // A new `region` from the parent ends in this event too. Reporting only gestures keeps the
        // parent from being told of its own change.
        if (isGesture) onRegionChange?.(next)
      }}
    >
      {polygon ? <Polygon {...polygon} coordinates={[...polygon.points]} strokeWidth={3} /> : null}
      {markers.map(({ drawing, id, label, latitude, longitude, onPress }) => (
        <Marker
          key={id}
          accessibilityLabel={label}
          anchor={drawing && { x: 0.5, y: 1 }}
          coordinate={{ latitude, longitude }}
          onPress={onPress}
        >
          {drawing}
        </Marker>
      ))}
    </MapView>
  )
}
