/** From an address to its place, and back. */
import type { Point } from '@platform/maps/types'

import { geocoderAddress, placeDetailsAddress, predictionsAddress } from './geocoder'

export type FoundPlace = Point & { address: string }

/** What a place may be whose address is being typed. */
export type PlacePrediction = { description: string; placeId: string }

/** A part of a place's address; its types say which. */
export type AddressComponent = { long_name: string; short_name: string; types: readonly string[] }
export type PlaceDetails = { name: string; coordinates: Point; components: readonly AddressComponent[] }

type Location = { lat: number; lng: number }
type Answer = {
  status?: string
  results?: { formatted_address?: string; geometry?: { location?: Location } }[]
}
type Predictions = { status?: string; predictions?: { description: string; place_id: string }[] }
type Details = {
  result?: { name?: string; address_components?: AddressComponent[]; geometry?: { location?: Location } }
}

let apiKey: string | undefined

/** The search for places and their details works from here on, with the maps key of the backend's configuration. */
export function initializePlaceSearch(key: string): void {
  apiKey = key
}

/** Nothing when the service can't be reached. */
async function ask<Body>(service: string, question: Record<string, string>): Promise<Body | undefined> {
  try {
    const query = new URLSearchParams({ ...question, language: 'es', key: apiKey ?? '' })
    const response = await fetch(`${service}?${query.toString()}`)
    return (await response.json()) as Body
  } catch {
    return undefined
  }
}

async function search(question: Record<string, string>) {
  const answer = await ask<Answer>(geocoderAddress, question)
  return answer?.status === 'OK' ? answer.results?.[0] : undefined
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

/** The places that a text may mean; nothing when the service failed. */
export async function findPredictions(
  text: string,
  countries: readonly string[],
): Promise<PlacePrediction[] | undefined> {
  const components = countries.map((country) => `country:${country}`).join('|')
  const answer = await ask<Predictions>(predictionsAddress, { input: text, components })
  if (answer?.status === 'ZERO_RESULTS') return []
  if (answer?.status !== 'OK') return undefined
  return (answer.predictions ?? []).map(({ description, place_id }) => ({ description, placeId: place_id }))
}

/** The parts of a predicted place's address; nothing when the service failed. */
export async function findPlaceDetails(placeId: string): Promise<PlaceDetails | undefined> {
  const fields = 'name,address_component,geometry'
  const answer = await ask<Details>(placeDetailsAddress, { place_id: placeId, fields })
  const { address_components: components, geometry, name = '' } = answer?.result ?? {}
  if (!components || !geometry?.location) return undefined
  const { lat: latitude, lng: longitude } = geometry.location
  return { name, coordinates: { latitude, longitude }, components }
}
