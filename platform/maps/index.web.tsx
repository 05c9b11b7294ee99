/** A plain drawn map, without real streets: enough to point at places, drag it and see markers. */
import { type PointerEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'

import type { MapProps, Point, Region } from './types'

export type { MapMarker, MapProps, Point, Region } from './types'

/**
 * The map is drawn here and needs no key.
 */
export const hasMaps = true

/**
 * Milliseconds that a pointer has to rest before it counts as a long press.
 */
const LONG_PRESS = 500
/** A finger never rests quite still. */
const STILL = 6
/**
 * The distance between two lines, in degrees.
 */
const BLOCK = 0.008
/**
 * The drawing's width and height in its own units. At 100, the results of `place` also serve as
 * percentages for the markers.
 */
const SIZE = 100

/** Lines that stay where they are on earth while the map moves. */
const lines = (from: number, to: number) => {
  // Counts in whole multiples of BLOCK, which ties the lines to the earth and not to the view's
  // edge. From 0.010 to 0.030 the multiples 2 and 3 fit, giving lines at 0.016 and 0.024.
  const first = Math.ceil(from / BLOCK)
  return Array.from(
    { length: Math.max(Math.floor(to / BLOCK) - first + 1, 0) },
    (_, i) => (first + i) * BLOCK,
  )
}

/**
 * Draws `region` and keeps no position of its own: a drag shows only after release, once the
 * parent passes the reported region back.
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
  // Shared by the three pointer handlers and the timer. A ref, because changing it must not draw
  // the map again. Undefined means that no press is open.
  const press = useRef<{ x: number; y: number; timer: ReturnType<typeof setTimeout> } | undefined>(undefined)
  // A region names its centre and its full spans, so half a span leads to the edge.
  const west = region.longitude - region.longitudeDelta / 2
  // Screen heights grow downwards while latitudes grow upwards, hence the top edge as the origin.
  // The centre lands on 50, 50.
  const north = region.latitude + region.latitudeDelta / 2
  const place = ({ latitude, longitude }: Point) => ({
    x: ((longitude - west) / region.longitudeDelta) * SIZE,
    y: ((north - latitude) / region.latitudeDelta) * SIZE,
  })

  // Works out the pressed point at once, from the region as drawn now. With the top edge at
  // latitude 10.02, a span of 0.04 and a height of 200, a press 50 pixels down means 10.01.
  const handleDown = ({ clientX: x, clientY: y, currentTarget }: PointerEvent<HTMLDivElement>) => {
    const box = currentTarget.getBoundingClientRect()
    const point = {
      latitude: north - ((y - box.top) / box.height) * region.latitudeDelta,
      longitude: west + ((x - box.left) / box.width) * region.longitudeDelta,
    }
    const timer = setTimeout(() => {
      // Ends the press, so that lifting the finger after a long press doesn't also move the map.
      press.current = undefined
      onLongPress?.(point)
    }, LONG_PRESS)
    press.current = { x, y, timer }
  }
  const handleUp = ({ clientX, clientY, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (!press.current) return
    const { timer, x, y } = press.current
    clearTimeout(timer)
    press.current = undefined
    // isStill is asked only here, which leaves long presses working on a map that can't be moved.
    // Below STILL pixels it was a tap.
    if (isStill || Math.hypot(clientX - x, clientY - y) < STILL) return
    const { height, width } = currentTarget.getBoundingClientRect()
    // The map follows the finger, so the centre goes the other way. Dragging 50 of 200 pixels down
    // with a span of 0.04 moves the centre 0.01 north, and dragging right moves it west.
    const next: Region = {
      ...region,
      latitude: region.latitude + ((clientY - y) / height) * region.latitudeDelta,
      longitude: region.longitude - ((clientX - x) / width) * region.longitudeDelta,
    }
    onRegionChange?.(next)
  }
  const handleMove = ({ clientX, clientY }: PointerEvent) => {
    // Calls off only the long press. The press itself stays, because handleUp measures the drag
    // from its start.
    if (press.current && Math.hypot(clientX - press.current.x, clientY - press.current.y) >= STILL)
      clearTimeout(press.current.timer)
  }

  // A div doesn't understand React Native's nested styles, so they are flattened and just these
  // four values are used.
  const { borderRadius, flex, height, width } = StyleSheet.flatten(style) ?? {}
  return (
    <div
      data-testid="map"
      onPointerDown={handleDown}
      onPointerMove={handleMove}
      onPointerUp={handleUp}
      style={{
        position: 'relative',
        overflow: 'hidden',
        touchAction: 'none',
        background: '#E8ECEF',
        borderRadius: Number(borderRadius) || 0,
        flex: flex ?? undefined,
        height: typeof height === 'number' ? height : undefined,
        width: typeof width === 'number' ? width : '100%',
      }}
    >
      <svg
        aria-hidden
        height="100%"
        preserveAspectRatio="none"
        style={{ display: 'block' }}
        viewBox={`0 0 ${SIZE} ${SIZE}`}
        width="100%"
      >
        <g stroke="#FFFFFF" strokeWidth={2}>
          {lines(west, west + region.longitudeDelta).map((longitude) => {
            // Only x is used; the latitude merely completes the point.
            const { x } = place({ latitude: north, longitude })
            return <line key={longitude} x1={x} x2={x} y1={0} y2={SIZE} />
          })}
          {lines(north - region.latitudeDelta, north).map((latitude) => {
            const { y } = place({ latitude, longitude: west })
            return <line key={latitude} x1={0} x2={SIZE} y1={y} y2={y} />
          })}
        </g>
        {polygon ? (
          <polygon
            fill={polygon.fillColor ?? 'none'}
            points={polygon.points
              .map(place)
              .map(({ x, y }) => `${x},${y}`)
              .join(' ')}
            stroke={polygon.strokeColor ?? '#000000'}
          />
        ) : null}
      </svg>
      {markers.map(({ drawing, id, label, onPress, ...point }) => {
        // Percentages of the map's box, matching the drawing, which is stretched to the same box.
        // The button keeps its pointer-down event to itself, so pressing a marker starts neither a
        // drag nor a long press.
        const { x, y } = place(point)
        return (
          <button
            key={id}
            aria-label={label}
            type="button"
            onClick={onPress}
            onPointerDown={(event) => event.stopPropagation()}
            style={{
              position: 'absolute',
              left: `${x}%`,
              top: `${y}%`,
              transform: 'translate(-50%, -100%)',
              padding: 0,
              border: 0,
              background: 'none',
            }}
          >
            {drawing ?? (
              <svg aria-hidden height={40} viewBox="0 0 28 40" width={28}>
                <path d="M14 39C6 27 1 21 1 14a13 13 0 0 1 26 0c0 7-5 13-13 25z" fill="#D92D20" />
                <circle cx={14} cy={14} fill="#FFFFFF" r={5} />
              </svg>
            )}
          </button>
        )
      })}
    </div>
  )
}
