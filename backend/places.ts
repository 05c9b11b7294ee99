/** The maps service's search for addresses, as far as the sample customers need it. */
import type { Routes } from './core'

/**
 * A place is identified by its position here, "place-0" being the first, so reordering the list
 * changes the ids.
 */
const PLACES = [
  { name: 'Av. Mitre 1480, Quilmes', lat: -34.7203, lng: -58.2546 },
  { name: 'Rivadavia 325, Quilmes', lat: -34.7222, lng: -58.2578 },
  { name: 'Av. Calchaquí 3950, Quilmes Oeste', lat: -34.7591, lng: -58.2789 },
  { name: 'Av. Corrientes 1500, Ciudad de Buenos Aires', lat: -34.6041, lng: -58.3862 },
  // A street as a whole: nothing can be delivered there.
  { name: 'Av. Mitre, Quilmes', lat: -34.7226, lng: -58.2561 },
]

/**
 * NFD splits "í" into "i" and an accent mark, which the pattern then drops along with the
 * punctuation. "Av. Calchaquí 3950" becomes "av calchaqui 3950", so accents and case do not matter
 * in a search.
 */
const bare = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^\p{L}\d ]/gu, '')
    .toLowerCase()

/** "Av. Mitre 1480, Quilmes" in the parts that the service tells apart. */
function componentsOf({ name }: (typeof PLACES)[number]) {
  const [place = '', town = ''] = name.split(', ')
  // "Av. Mitre 1480" gives the street "Av. Mitre" and the number 1480. "Av. Mitre" does not match,
  // so the whole text is the street and no street_number is listed.
  const [, street = place, number] = /^(.*) (\d+)$/.exec(place) ?? []
  const isCapital = town.startsWith('Ciudad')
  const part = (type: string, long: string, short = long) => ({
    long_name: long,
    short_name: short,
    types: [type, ...(type === 'route' ? [] : ['political'])],
  })
  return [
    ...(number ? [part('street_number', number)] : []),
    part('route', street.replace('Av.', 'Avenida'), street),
    part('locality', town, isCapital ? 'CABA' : town),
    part('administrative_area_level_2', isCapital ? 'Comuna 1' : 'Quilmes'),
    part('administrative_area_level_1', isCapital ? 'Ciudad de Buenos Aires' : 'Provincia de Buenos Aires'),
    part('country', 'Argentina', 'AR'),
    part('postal_code', isCapital ? 'C1042' : 'B1878'),
  ]
}

export function places({ app }: Routes) {
  app.get<{ Querystring: { input?: string } }>('/peers/places', ({ query }) => {
    const text = bare(query.input ?? '')
    // Every text contains the empty one, so empty input is ruled out first. The index is that of
    // the full list, as /peers/place expects.
    const predictions = PLACES.flatMap(({ name }, index) =>
      text && bare(name).includes(text)
        ? [{ description: `${name}, Argentina`, place_id: `place-${index}` }]
        : [],
    )
    return { status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions }
  })

  app.get<{ Querystring: { place_id?: string } }>('/peers/place', ({ query }) => {
    // "place-2" becomes index 2. A missing or odd id becomes NaN, which finds nothing.
    const place = PLACES[Number(query.place_id?.replace('place-', ''))]
    if (!place) return { status: 'NOT_FOUND' }
    const geometry = { location: { lat: place.lat, lng: place.lng } }
    const [name] = place.name.split(',')
    return { status: 'OK', result: { name, geometry, address_components: componentsOf(place) } }
  })

  app.get<{ Querystring: { address?: string; latlng?: string } }>('/peers/geocode', ({ query }) => {
    const [lat, lng] = (query.latlng ?? '').split(',').map(Number)
    // Distance in plain degrees, used only to rank the places.
    const distance = (place: (typeof PLACES)[number]) => Math.hypot(place.lat - lat, place.lng - lng)
    // Coordinates win over an address and yield the nearest place, however far away. toSorted
    // works on a copy, so the positions behind the ids stay.
    const found = query.latlng
      ? PLACES.toSorted((one, other) => distance(one) - distance(other))[0]
      : PLACES.find(({ name }) => bare(name).includes(bare(query.address ?? '')))
    if (!found) return { status: 'ZERO_RESULTS', results: [] }
    const location = { lat: found.lat, lng: found.lng }
    return { status: 'OK', results: [{ formatted_address: found.name, geometry: { location } }] }
  })
}
