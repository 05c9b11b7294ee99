/*
 * Computes the great-circle distance between two positions and writes it as a short text.
 */
import { numberFormatter } from '@app/i18n/numbers'
import type { GeoPosition } from '@app/services/locationsService'

/**
 * In kilometres, which sets the unit of every result here.
 */
const EARTH_RADIUS = 6371
const METRES = 1000

const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** In kilometres, as the crow flies. */
export function getKilometres(from: GeoPosition, to: GeoPosition): number {
  // The signs of both differences vanish in the squares below, so swapping the ends changes
  // nothing.
  const latitude = toRadians(from.latitude - to.latitude)
  const longitude = toRadians(from.longitude - to.longitude)
  const a =
    Math.sin(latitude / 2) ** 2 +
    Math.cos(toRadians(to.latitude)) * Math.cos(toRadians(from.latitude)) * Math.sin(longitude / 2) ** 2
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a))
}

export function calculateDistance(from: GeoPosition, to: GeoPosition): string {
  const distance = getKilometres(from, to)
  // Precision falls with distance: 11.1 gives 11 km, 1.11 gives one decimal, and exactly 1 is
  // still written as 1000 m.
  if (distance >= 10) return `${Math.round(distance)} km`
  return distance > 1 ? `${numberFormatter(distance).format('0.0')} km` : `${Math.round(distance * METRES)} m`
}
