/** The maps service's search for addresses, as far as the sample customers need it. */
import type { Routes } from './core'

const PLACES = [
  { name: 'Av. Mitre 1480, Quilmes', lat: -34.7203, lng: -58.2546 },
  { name: 'Rivadavia 325, Quilmes', lat: -34.7222, lng: -58.2578 },
  { name: 'Av. Calchaquí 3950, Quilmes Oeste', lat: -34.7591, lng: -58.2789 },
  { name: 'Av. Corrientes 1500, Ciudad de Buenos Aires', lat: -34.6041, lng: -58.3862 },
]

const bare = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^\p{L}\d ]/gu, '')
    .toLowerCase()

export function places({ app }: Routes) {
  app.get<{ Querystring: { address?: string; latlng?: string } }>('/peers/geocode', ({ query }) => {
    const [lat, lng] = (query.latlng ?? '').split(',').map(Number)
    const distance = (place: (typeof PLACES)[number]) => Math.hypot(place.lat - lat, place.lng - lng)
    const found = query.latlng
      ? PLACES.toSorted((one, other) => distance(one) - distance(other))[0]
      : PLACES.find(({ name }) => bare(name).includes(bare(query.address ?? '')))
    if (!found) return { status: 'ZERO_RESULTS', results: [] }
    const location = { lat: found.lat, lng: found.lng }
    return { status: 'OK', results: [{ formatted_address: found.name, geometry: { location } }] }
  })
}
