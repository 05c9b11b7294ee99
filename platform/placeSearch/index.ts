/** From an address to its place, and back. */
import type { Point } from '@platform/maps/types'

import { geocoderAddress } from './geocoder'

export type FoundPlace = Point & { address: string }

type Answer = {
  status?: string
  results?: { formatted_address?: string; geometry?: { location?: { lat: number; lng: number } } }[]
}

let apiKey: string | undefined

/** The search for places and their details works from here on, with the maps key of the backend's configuration. */
export function initializePlaceSearch(key: string): void {
  apiKey = key
}

async function search(question: Record<string, string>) {
  try {
    const query = new URLSearchParams({ ...question, language: 'es', key: apiKey ?? '' })
    const response = await fetch(`${geocoderAddress}?${query.toString()}`)
    const { results, status } = (await response.json()) as Answer
    return status === 'OK' ? results?.[0] : undefined
  } catch {
    // Without a connection nothing is found either.
    return undefined
  }
}

/** The best match within a country. */
export async function findPlace(address: string, country: string): Promise<FoundPlace | undefined> {
  const found = await search({ address, components: `country:${country}` })
  const location = found?.geometry?.location
  if (!location) return undefined
  return { latitude: location.lat, longitude: location.lng, address: found?.formatted_address ?? address }
}

/** The empty text where no address is known. */
export async function findAddress({ latitude, longitude }: Point): Promise<string> {
  const found = await search({ latlng: `${latitude},${longitude}` })
  return found?.formatted_address ?? ''
}
