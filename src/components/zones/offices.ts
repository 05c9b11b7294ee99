/** How the records of offices and places to pay are read. */
import type { Office } from '@app/services/officesService'

/** Matches an office by its name, its street or its city. */
export function searchFilter(searchText: string): (office: Office) => boolean {
  const wanted = searchText.toLowerCase()
  return ({ address, city, name }) =>
    !wanted || [name, address, city].some((text) => text?.toLowerCase().includes(wanted))
}

const CHANNEL = 'channel'

/** Some notes are written in one line, with a question mark where a new one begins. */
export const informationParser = (text: string): string =>
  text.includes(CHANNEL) ? text.replace(`${CHANNEL}?`, '').replaceAll('?', '\n') : text

/** An empty text arrives as two quotes from some offices. */
export const cityIsValid = (city: string): boolean => !city.includes('""')

/** The street and the city, as far as they say something. */
export const getAddressLine = ({ address, city }: Pick<Office, 'address' | 'city'>): string =>
  address || (city && cityIsValid(city)) ? [address, city].filter(Boolean).join(' - ') : ''

export const isPngImageFormat = (address: string): boolean => /\.png/i.test(address)
