/** From a place of the place search to an address that products can be delivered to. */
import type { AddressDraft, Id } from '@app/services/addressService'
import type { PlaceDetails } from '@platform/placeSearch'

/** How the place search calls each part. Where it knows no third level, the town stands for it. */
const ADDRESS_KEYS = {
  STREET: ['route'],
  STREET_NUMBER: ['street_number'],
  COUNTRY: ['country'],
  POSTAL_CODE: ['postal_code'],
  ADMINISTRATIVE_AREA_LEVEL_1: ['administrative_area_level_1'],
  ADMINISTRATIVE_AREA_LEVEL_2: ['administrative_area_level_2'],
  ADMINISTRATIVE_AREA_LEVEL_3: ['administrative_area_level_3', 'locality'],
} as const

export function getAddressData(
  { components, coordinates, name }: PlaceDetails,
  { person_external_id }: { person_external_id?: Id },
): AddressDraft {
  const find = (key: keyof typeof ADDRESS_KEYS) => {
    const words: readonly string[] = ADDRESS_KEYS[key]
    return components.find(({ types }) => types.some((type) => words.includes(type)))
  }
  return {
    person_external_id,
    address: name,
    complete_address: {
      street: find('STREET')?.short_name,
      street_number: find('STREET_NUMBER')?.short_name,
      coordinates,
      country: find('COUNTRY')?.long_name,
      postal_code: find('POSTAL_CODE')?.long_name,
      administrative_area_level_1: find('ADMINISTRATIVE_AREA_LEVEL_1')?.short_name,
      administrative_area_level_2: find('ADMINISTRATIVE_AREA_LEVEL_2')?.short_name,
      administrative_area_level_3: find('ADMINISTRATIVE_AREA_LEVEL_3')?.short_name,
    },
  }
}
